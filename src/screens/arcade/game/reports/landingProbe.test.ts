import { runInNewContext } from 'node:vm';

import { messageOf } from '@/screens/arcade/game/bridge/fakePage';
import { parsePageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import { buildLandingInjectJs, LANDING_TAG, parseLandingMessage } from './landingProbe';

const CONTEXT = { sid: 's1', t0: 5, state: 'hot', slug: 'a' } as const;

function openPage() {
  const page = {
    center: 'DIV',
    loader: null as { offsetParent: object | null; offsetWidth: number } | null,
  };
  const posted: unknown[] = [];
  const window = {
    ReactNativeWebView: {
      postMessage: (text: string) => posted.push(parseLandingMessage(parsePageMessage(text))),
    },
  };
  const document = {
    readyState: 'interactive',
    elementFromPoint: () => ({ tagName: page.center }),
    querySelector: () => page.loader,
  };
  const globals = { window, document, innerWidth: 400, innerHeight: 800, Date };
  const timers = { setInterval, clearInterval, requestAnimationFrame: (run: () => void) => run() };
  // The globals are new for each run but `window` is shared, so the mark left by the first run is
  // there to stop the second.
  const run = () =>
    runInNewContext(buildLandingInjectJs(CONTEXT), Object.assign({}, globals, timers));
  return { page, posted, run, window };
}

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

test('tells the first frame, and once that the game can be played, also when it runs twice', () => {
  const { page, posted, run, window } = openPage();
  run();
  run();
  expect(window).toMatchObject({ __VZK_LANDING__: CONTEXT });
  page.center = 'CANVAS';
  // The page is 400 wide, so a loader of 201 is just over half and holds back `playable`.
  page.loader = { offsetParent: {}, offsetWidth: 201 };
  jest.advanceTimersByTime(1000);
  expect(posted).toEqual([{ op: 'first_frame', t: 0, crit: '' }]);
  page.loader.offsetParent = null;
  jest.advanceTimersByTime(1000);
  // The loader went away at 1000, and the next look comes 50 ms later.
  expect(posted.slice(1)).toEqual([{ op: 'playable', t: 1050, crit: 'center_canvas' }]);
  expect(jest.getTimerCount()).toBe(0);
});

test('stops looking after half a minute', () => {
  const { posted, run } = openPage();
  run();
  // At 30,000 the limit is reached but not passed, so the look at 30,050 is the one that stops the
  // timer.
  jest.advanceTimersByTime(30_050);
  expect([jest.getTimerCount(), posted.length]).toEqual([0, 1]);
});

// A time that is not a number falls back to the clock, which stands at 0 here. A tag found in
// another field does not count, and the last message is too long as a whole.
test.each([
  [
    { tag: LANDING_TAG, op: 'x', t: 5, crit: 'c'.repeat(50) },
    { op: 'x', t: 5, crit: 'c'.repeat(40) },
  ],
  [
    { tag: LANDING_TAG, op: 'x', t: '5' },
    { op: 'x', t: 0, crit: '' },
  ],
  [{ tag: LANDING_TAG, op: 1 }, null],
  [{ op: 'x', more: LANDING_TAG }, null],
  [{ tag: LANDING_TAG, op: 'x'.repeat(512) }, null],
])('reads the report %j', (message, report) => {
  expect(parseLandingMessage(messageOf(message))).toEqual(report);
});
