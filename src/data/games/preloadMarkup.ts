import { isPageAddress } from '@/data/build/env';

/** Pages that show nothing: they only tell the web view what will be needed. */

const escapeAttribute = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('"', '&quot;').replaceAll('<', '&lt;');

function hintPage(
  addresses: readonly string[],
  attributesOf: (address: string) => string,
  scriptFor = (_linkCount: number): string => '',
): string {
  const links = [...new Set(addresses)]
    .filter(isPageAddress)
    .map((address) => `<link ${attributesOf(address)} href="${escapeAttribute(address)}">`);
  const script = scriptFor(links.length);
  return `<!doctype html><html><head><meta charset="utf-8">${script}${links.join('')}</head><body></body></html>`;
}

export const preconnectHtml = (origins: readonly string[]): string =>
  hintPage(origins, () => 'rel="preconnect" crossorigin');

/** A page counts as loaded long before its hints are followed, so this one says itself when that is done. */
const tellWhenFetched = (linkCount: number): string => `<script>(function (left) {
  function end() { if (--left === 0) window.ReactNativeWebView.postMessage('fetched'); }
  document.addEventListener('load', end, true);
  document.addEventListener('error', end, true);
})(${linkCount})</script>`;

export const prefetchHtml = (
  addresses: readonly string[],
  corsAddresses: readonly string[] = [],
): string =>
  hintPage(
    addresses,
    (address) =>
      corsAddresses.includes(address) ? 'rel="prefetch" crossorigin' : 'rel="prefetch"',
    tellWhenFetched,
  );
