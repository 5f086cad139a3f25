/*
 * Checks how calls from a page are parsed and how the vibration shim turns patterns into haptic
 * calls. The shim runs in a fresh context that is given the test's fake timers, so each pulse can
 * be compared by tier and by time since the start.
 */
import { runInNewContext } from 'node:vm';

import { messageOf } from '@/screens/arcade/game/bridge/fakePage';

import { GAME_VIBRATE_SHIM_JS, parseArtifactCall } from './artifactCalls';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const call = (cap: string, arg?: unknown) => messageOf({ tag: 'talvo.artifact.v1', cap, arg });

// Share fields are judged one by one: the title is trimmed, while the blank text and the url of
// 1025 characters are dropped. A haptic null is refused, as only a missing argument means light.
// The pad field is not one parseShareIntent reads, so that refusal must come before it.
test.each([
  [call('share', { title: ' t ', text: ' ', url: 'x'.repeat(1025) }), { title: 't' }],
  [call('share', { title: ' ' }), undefined],
  [call('haptic', null), undefined],
  [call('constructor', true), undefined],
  [call('share', { title: 't', pad: 'x'.repeat(4096) }), undefined],
])('the argument of call %#', (message, arg) => {
  expect(parseArtifactCall(message)?.arg).toEqual(arg);
});

function runInPage(script: string, navigator: { vibrate?: (pattern: unknown) => boolean } = {}) {
  const played: [string, number][] = [];
  const start = Date.now();
  const window: Record<string, unknown> = {
    ReactNativeWebView: {
      postMessage: (text: string) => played.push([JSON.parse(text).arg, Date.now() - start]),
    },
  };
  const document = { hidden: false };
  runInNewContext(script, { window, document, navigator, setTimeout, clearTimeout });
  return { window, document, navigator, played };
}

// Even places are pulses and odd ones pauses. In [10, -5, 21] the negative pause adds no time, so
// the second pulse starts at 10, and 21 is just below the 22 of medium. Fifteen tens hold eight
// pulses, of which six are played.
test.each<[unknown, [string, number][]]>([
  [200, [['heavy', 0]]],
  [
    [50, 100, 30],
    [
      ['heavy', 0],
      ['medium', 150],
    ],
  ],
  [[0, 10, 30], [['medium', 10]]],
  [
    [10, -5, 21],
    [
      ['light', 0],
      ['light', 10],
    ],
  ],
  [[], []],
  [Array(15).fill(10), [0, 20, 40, 60, 80, 100].map((at) => ['light', at])],
])('the vibration %j is played as %j', (pattern, pulses) => {
  const { navigator, played } = runInPage(GAME_VIBRATE_SHIM_JS);
  expect(navigator.vibrate?.(pattern)).toBe(true);
  jest.runAllTimers();
  expect(played).toEqual(pulses);
});

test('a new pattern ends the one before; a hidden page leaves it going', () => {
  const { navigator, document, played } = runInPage(GAME_VIBRATE_SHIM_JS);
  navigator.vibrate?.([10, 10, 50]);
  // Cancels the 50 ms pulse due at 20, so the one heavy expected below belongs to the next
  // pattern.
  navigator.vibrate?.(0);
  navigator.vibrate?.([30, 10, 50]);
  document.hidden = true;
  // A hidden page is refused before the pending timers are cleared.
  expect(navigator.vibrate?.(0)).toBe(false);
  jest.runAllTimers();
  expect(played.map(([tier]) => tier)).toEqual(['light', 'medium', 'heavy']);
});

test('the vibration of the system itself stays', () => {
  const vibrate = () => true;
  const { navigator, window } = runInPage(GAME_VIBRATE_SHIM_JS, { vibrate });
  expect(navigator.vibrate).toBe(vibrate);
  expect(window.talvo).toBeUndefined();
});
