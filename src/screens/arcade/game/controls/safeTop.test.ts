/*
 * Checks how the app learns that a page keeps its top free, with the injected script and the app's
 * own detectors held against the same styles. The script runs in a fake page that is already
 * complete, so its scan is scheduled at once and happens only when the fake timers run.
 */
import { openFakePage } from '@/screens/arcade/game/bridge/fakePage';

import { detectSafeTopBoxed, detectSafeTopHonored, SAFE_TOP_ACK_INJECTION_JS } from './safeTop';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const INSET = 'padding:max( 8px, var( --nupa-content-safe-top , 0 ) )';

function openStyledPage({ sheet = '', own = '', root = '', box = null as string | null }) {
  const element = (style: string) => ({
    getAttribute: (name: string) => (name === 'style' ? style : box),
  });
  const documentElement = element(root);
  const unreadable = {
    get cssRules(): never {
      throw new Error('of another origin');
    },
    ownerNode: { textContent: '' },
  };
  // Two sheets are needed: the first throws when its rules are read, and the scan has to survive
  // that to reach the second.
  const page = openFakePage({
    document: {
      readyState: 'complete',
      documentElement,
      styleSheets: [unreadable, { cssRules: [{ cssText: sheet }] }],
      querySelectorAll: () => [documentElement, element(own)],
    },
  });
  page.run(SAFE_TOP_ACK_INJECTION_JS + SAFE_TOP_ACK_INJECTION_JS);
  return page;
}

test.each<[Parameters<typeof openStyledPage>[0], string | null]>([
  [{ sheet: INSET, box: '24' }, 'css'],
  [{ own: INSET }, 'css'],
  [{ root: INSET }, null],
  [{ box: '24,x' }, 'box'],
  [{ box: '0,24' }, null],
  [{}, null],
])('a page with %j keeps clear by %s', (styles, via) => {
  const { posted } = openStyledPage(styles);
  // No report may come before the scan's delay is over, even when the styles already hold the
  // answer.
  expect(posted).toEqual([]);
  jest.runAllTimers();
  expect(posted).toEqual([{ type: 'nupa:safeTopAck', honored: via !== null, via }]);
  // The root style is left out of the texts, just as the script skips the document element.
  expect(detectSafeTopHonored([styles.sheet ?? '', styles.own ?? ''])).toBe(via === 'css');
  expect(detectSafeTopBoxed(styles.box)).toBe(parseFloat(styles.box ?? '') > 0);
});

test('a page can declare it, and its own messages go through unchanged', () => {
  const { run, posted } = openStyledPage({});
  run(
    `ReactNativeWebView.postMessage('{"safeTop":1}');ReactNativeWebView.postMessage('{"safeTop":true}');`,
  );
  // The declaration has used up the one report, so the later scan stays silent.
  jest.runAllTimers();
  expect(posted).toEqual([
    { safeTop: 1 },
    { type: 'nupa:safeTopAck', honored: true, via: 'declare' },
    { safeTop: true },
  ]);
});
