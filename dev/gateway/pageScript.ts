import { originOf } from './hosts.ts';
import type { Hosts } from './hosts.ts';

/**
 * In the browser build a page runs in an iframe that the app cannot reach into. This script gives the
 * page the channel that a phone's web view has, and runs what the app wants run. Outside a frame it
 * does nothing.
 */
function pageScript(appOrigin: string, status: number): string {
  return `<script>
(function () {
  if (window.parent === window) return;
  var app = ${JSON.stringify(appOrigin)};
  function tell(message) { window.parent.postMessage(message, app); }
  function run(js) {
    try { (0, eval)(js); } catch (error) { console.error(error); }
  }
  window.ReactNativeWebView = {
    postMessage: function (text) { tell({ vzk: 'message', text: String(text) }); }
  };
  window.addEventListener('message', function (event) {
    if (event.source !== window.parent || event.origin !== app) return;
    var data = event.data;
    if (data && data.vzk === 'run' && typeof data.js === 'string') run(data.js);
  });
  tell({ vzk: 'status', status: ${status} });
  if (window.name) run(window.name);
})();
</script>`;
}

/** Puts the script before everything else in the head. */
export function withPageScript(hosts: Hosts, status: number, page: string): string {
  const script = pageScript(originOf(hosts.app), status);
  const start =
    /<head\b[^>]*>/i.exec(page) ?? /<html\b[^>]*>/i.exec(page) ?? /<!doctype[^>]*>/i.exec(page);
  const end = start ? start.index + start[0].length : 0;
  return page.slice(0, end) + script + page.slice(end);
}

export function framePolicy(hosts: Hosts): Record<string, string> {
  return { 'content-security-policy': `frame-ancestors ${originOf(hosts.app)}` };
}
