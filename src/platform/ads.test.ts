/*
 * Checks how the native ad wrapper renames the library's events, and that a shown ad ends exactly
 * once even if the library never says so. The library and the app state are fakes, and the tests
 * drive both by hand along with the clock.
 */
import { TurboModuleRegistry } from 'react-native';

import { loadNativeGma } from './ads';
import { fakeAppStateListenerCount, setFakeAppState } from './fakes/appState';

type Hear = (event: { type: string; payload?: unknown }) => void;

/**
 * Set when an ad subscribes, so the tests can play the library. Jest lets a hoisted mock factory
 * use outer variables only if their names begin with "mock".
 */
let mockHear: Hear;
jest.mock('./appState', () => jest.requireActual('./fakes/appState'));
jest.mock('react-native-google-mobile-ads', () => ({
  AdEventType: {
    LOADED: 'loaded',
    PAID: 'paid',
    OPENED: 'opened',
    ERROR: 'error',
    CLOSED: 'closed',
  },
  RewardedAdEventType: { LOADED: 'rewarded_loaded', EARNED_REWARD: 'rewarded_earned_reward' },
  RewardedAd: {
    createForAdRequest: () => ({
      addAdEventsListener: (hear: Hear) => (mockHear = hear),
      show: async () => {},
      destroy() {},
    }),
  },
}));

test("an ad's events come under their own names, others not at all", () => {
  expect(loadNativeGma()).toBeNull();
  // From here on the native module seems present; the null above needed it absent.
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({});
  const heard: unknown[] = [];
  loadNativeGma()?.createRewarded('unit', (event) => heard.push(event));
  const reward = { amount: 1 };
  // "clicked" has no counterpart and must vanish: five go in, four come out.
  for (const type of ['rewarded_loaded', 'opened', 'clicked', 'error', 'closed']) {
    mockHear({ type });
  }
  mockHear({ type: 'rewarded_earned_reward', payload: reward });
  mockHear({ type: 'paid', payload: 7 });
  expect(heard).toEqual([
    { type: 'loaded' },
    { type: 'opened' },
    { type: 'failed' },
    { type: 'closed' },
    { type: 'earned', reward },
    { type: 'paid', payment: 7 },
  ]);
});

async function showAd() {
  // Comes before `show`, whose timer must be a fake one.
  jest.useFakeTimers();
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({});
  const heard: string[] = [];
  await loadNativeGma()
    ?.createRewarded('unit', ({ type }) => heard.push(type))
    .show();
  // The live array, which goes on filling as the test moves the clock.
  return heard;
}

test.each([
  ['an end that is told', () => mockHear({ type: 'closed' })],
  ['an end that is not', () => jest.advanceTimersByTime(5000)],
])('an ad that is long in coming ends once: %s', async (_how, end) => {
  const heard = await showAd();
  // One second short of the 30 allowed for coming up. Going to the background then stops the timer
  // and cuts the next wait to 5 seconds.
  jest.advanceTimersByTime(29_000);
  setFakeAppState('background');
  jest.advanceTimersByTime(600_000);
  expect(heard).toEqual([]);
  setFakeAppState('active');
  end();
  // Time enough for a second end, if the watch were still on.
  jest.advanceTimersByTime(600_000);
  expect(heard).toEqual(['closed']);
  expect(fakeAppStateListenerCount()).toBe(0);
});

test('an ad that never comes up has an end too', async () => {
  const heard = await showAd();
  // The app stays in front, so the end comes after 30 seconds.
  jest.advanceTimersByTime(600_000);
  expect(heard).toEqual(['closed']);
  expect(fakeAppStateListenerCount()).toBe(0);
});
