/*
 * Runs the trial's scripts in a fake page and checks the messages that it posts. The timers are
 * fake, so frames, countdown and time stamps all follow the same clock and the milliseconds can be
 * expected exactly. Each test opens a page, moves the clock, and plays the app by running a script
 * or the player by calling a listener.
 */
import { messageOf, openFakePage } from '@/screens/arcade/game/bridge/fakePage';
import { parsePageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import { buildTrialInjection, parseRvTrialMessage, RV_TRIAL_BEGIN_JS } from './trialPage';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const CONFIG = { seconds: 15, ctaText: '', continueText: '', autoStart: false, showCta: false };

/** A page without a body: it counts and reports, and shows nothing. */
function openTrialPage(config = CONFIG) {
  const listeners = new Map<string, () => void>();
  const page = openFakePage({
    performance: { now: () => performance.now() },
    // The script waits for two frames before it reports the first one, so first_frame comes at 2 ×
    // 16 = 32 ms.
    requestAnimationFrame: (draw: () => void) => setTimeout(draw, 16),
    setInterval,
    clearInterval,
    addEventListener: (name: string, hear: () => void) => listeners.set(name, hear),
    removeEventListener: (name: string) => listeners.delete(name),
  });
  // No element is ever found, so the script's changes to badge and bar are skipped while it goes
  // on counting.
  Object.assign(page.window.document as object, { getElementById: () => null });
  // Comes before the wrapper is there: the guard in the script makes it do nothing, and it is not
  // remembered for later.
  page.run(RV_TRIAL_BEGIN_JS);
  // Where the system promises no order, it comes more than once.
  page.run(buildTrialInjection(config));
  page.run(buildTrialInjection(config));
  return { ...page, touch: (name: string) => listeners.get(name)?.() };
}

test('the countdown waits for the app, and runs once', () => {
  const { run, posted, touch } = openTrialPage();
  jest.advanceTimersByTime(20_000);
  expect(posted).toEqual([{ type: 'first_frame', t_ms: 32 }]);
  run(RV_TRIAL_BEGIN_JS);
  jest.advanceTimersByTime(5000);
  // A second begin after 5 s must not start the 15 s again or add another timer.
  run(RV_TRIAL_BEGIN_JS);
  touch('touchstart');
  // The first touch has taken away the listeners for all the input names, so this one finds none.
  touch('keydown');
  jest.advanceTimersByTime(30_000);
  expect(posted.slice(1)).toEqual([
    { type: 'first_input', t_ms: 5000 },
    { type: 'trial_end', end_state: 'cutoff', trial_ms: 15_000 },
  ]);
});

test.each([
  ['lose', 'lose'],
  ['win', 'win'],
  ['paused', 'cutoff'],
])('a game that says %s ends with %s', (state, end) => {
  const { posted, window } = openTrialPage({ ...CONFIG, autoStart: true });
  window.__rvGameState = state;
  // The count begins with the first frame at 32 ms and ends at 15,032 ms, just within this time.
  jest.advanceTimersByTime(16_000);
  expect(posted.at(-1)).toMatchObject({ type: 'trial_end', end_state: end });
});

test('going on is told, and ends the count', () => {
  const { run, posted } = openTrialPage({ ...CONFIG, autoStart: true });
  // 32 ms to the first frame and one tick of the countdown. The message counts from the
  // installation, hence 1032 and not 1000.
  jest.advanceTimersByTime(1032);
  run('__rvTrialContinue()');
  jest.advanceTimersByTime(30_000);
  expect(posted.slice(1)).toEqual([{ type: 'trial_continue', t_ms: 1032 }]);
});

test('only the type of a message is checked', () => {
  expect(parseRvTrialMessage(messageOf({ type: 'trial_end' }))).toEqual({ type: 'trial_end' });
  for (const text of ['{"type":"ready"}', '["trial_end"]', '7', 'trial_end']) {
    expect(parseRvTrialMessage(parsePageMessage(text))).toBeNull();
  }
});
