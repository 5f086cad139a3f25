import { createContext, runInContext } from 'node:vm';

import { parsePageMessage, type PageMessage } from './pageMessage';

/** The fields as a page would post them. */
export const messageOf = (fields: unknown): PageMessage => parsePageMessage(JSON.stringify(fields));

/**
 * A game page for tests: scripts run in it for real. It notes the messages that it posts, the document
 * events that it fires, and what its scripts hand to `hear`.
 */
export function openFakePage(globals: Record<string, unknown> = {}) {
  const posted: unknown[] = [];
  const events: [name: string, detail: unknown][] = [];
  const heard: unknown[] = [];
  const window: Record<string, unknown> = {
    ReactNativeWebView: { postMessage: (text: string) => void posted.push(JSON.parse(text)) },
    document: {
      dispatchEvent: ({ type, detail }: { type: string; detail?: unknown }) =>
        void events.push([type, detail]),
    },
    CustomEvent: function (this: object, type: string, init: { detail: unknown }) {
      Object.assign(this, { type, detail: init.detail });
    },
    hear: (value: unknown) => void heard.push(value),
    console: { log: jest.fn() },
    setTimeout,
    ...globals,
  };
  window.window = window;
  const context = createContext(window);
  const run = (script: string): unknown => runInContext(script, context);
  return { window, posted, events, heard, run };
}
