/*
 * Runs the whole reward offer on fake timers, with a fake reel, web page and back button, and
 * checks what its caller hears. The video and trial tests go through accept, which renders the
 * offer by openOffer and takes it up, so that they start inside the video or the trial. Most
 * expectations compare the full list of calls, so a second close or a wrong watchedMs fails them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { GENERATED_ENV } from '@/data/build/env';
import { fakeGame } from '@/data/games/fakeGame';
import { setFakeAppState } from '@/platform/fakes/appState';
import { pressFakeBackButton } from '@/platform/fakes/backButton';
import { fakeReel } from '@/platform/fakes/videoReel';
import { fakeWebPages } from '@/platform/fakes/webView';

import { MomentRewardOverlay } from './MomentRewardOverlay';
import { RV_TRIAL_BEGIN_JS } from './trialPage';

// The reel's position outlives a test: the stalled video leaves it at 15,000. At 0 the watched
// time follows the clock, which the other video tests count on.
beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test' });
  setFakeAppState('active');
  fakeReel.positionMs = 0;
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const press = (id: string) => fireEvent.press(screen.getByTestId(id));
const pressBack = () => act(async () => void pressFakeBackButton());

/**
 * Given props win over the defaults and the mocks. end() renders the same overlay with open false,
 * so it still knows that the offer was accepted; a fresh render would not, and would show no
 * guard.
 */
async function openOffer(props: Partial<ComponentProps<typeof MomentRewardOverlay>> = {}) {
  const heard = {
    onOptIn: jest.fn(),
    onEarned: jest.fn(),
    onClose: jest.fn(),
    onBroken: jest.fn(),
  };
  const offer = (open: boolean) => (
    <MomentRewardOverlay
      open={open}
      kind="fail"
      target={fakeGame('sky-stack', { playUrl: 'https://play-sky-stack.gw.test/' })}
      creative="video"
      coins={50}
      sessionId="rv-1"
      hintKey="arcade.rv.hint.tap"
      {...heard}
      {...props}
    />
  );
  await render(offer(true));
  return { ...heard, end: () => screen.rerender(offer(false)) };
}

/**
 * The offer drops taps until the thumb has rested, hence the second of waiting. The button's id
 * holds the kind "fail", so this can't be used with "settle".
 */
async function accept(props: Parameters<typeof openOffer>[0] = {}) {
  const heard = await openOffer(props);
  await pass(1000);
  await press('rv-moment-fail-accept');
  return heard;
}

const earned = { optedIn: true, granted: true, playTarget: false };
/**
 * A declined offer reports 0 watched milliseconds, however long the player has looked.
 */
const declined = { optedIn: false, granted: false, playTarget: false, watchedMs: 0 };

test('an offer hears no tap that was meant for the game, and is declined once', async () => {
  const { onOptIn, onClose } = await openOffer({ kind: 'settle' });
  expect(screen.getByText("Double this run's reward")).toBeTruthy();
  await press('rv-moment-settle-accept');
  await press('rv-moment-settle-decline');
  expect([onOptIn, onClose].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  // The first two taps were dropped, not kept for later. Of the next two, both reach the overlay,
  // as nothing here sets open to false, and its isClosed ref lets one through.
  await pass(1000);
  await press('rv-moment-settle-decline');
  await press('rv-moment-settle-decline');
  expect(onClose.mock.calls).toEqual([[{ ...declined, creative: 'video' }]]);
  expect(onOptIn).not.toHaveBeenCalled();
});

// Without a playUrl the address is empty, so the overlay declines in an effect and the sheet stays
// hidden.
test('a promoted game without a page is not offered', async () => {
  const { onClose } = await openOffer({ creative: 'playable', target: fakeGame('sky-stack') });
  expect(onClose.mock.calls).toEqual([[{ ...declined, creative: 'playable' }]]);
  expect(screen.queryByTestId('rv-offer')).toBeNull();
});

// --- the video

test('the reward is earned after 13 seconds, and there is a way out before and after', async () => {
  const { onOptIn, onEarned, onClose } = await accept();
  expect(onOptIn.mock.calls).toEqual([['video']]);
  expect(screen.getByText('Reward in 15s')).toBeTruthy();
  await pass(1000);
  expect(screen.getByText('Reward in 14s')).toBeTruthy();
  // This makes 12,750 ms, one tick of 250 ms short of the grant; the next tick reaches 13,000.
  await pass(11_750);
  expect(screen.queryByTestId('rv-video-back')).toBeNull();
  await pass(250);
  const result = { ...earned, creative: 'video', watchedMs: 13_000 };
  expect(onEarned.mock.calls).toEqual([[result]]);
  // The first answer closes the offer with playTarget true, and the second changes nothing.
  await press('rv-video-play');
  await press('rv-video-back');
  expect(onClose.mock.calls).toEqual([[{ ...result, playTarget: true }]]);
});

test.each([
  ['before it is earned', 12_000, declined],
  ['after it', 14_000, { ...earned, watchedMs: 14_000 }],
])("the phone's back button keeps the reward or not: %s", async (_when, ms, result) => {
  const { onClose } = await accept();
  await pass(ms);
  await pressBack();
  expect(onClose.mock.calls).toEqual([[{ ...result, creative: 'video' }]]);
});

test('a video that stalls holds the count back', async () => {
  const target = { ...fakeGame('kings-escape'), key: 'kings-escape' };
  await accept({ target });
  // The count takes the smaller of clock and position: 9,000 ms have passed but the picture stands
  // at 5,000, so 10 of the 15 seconds are left.
  fakeReel.positionMs = 5000;
  await pass(9000);
  expect(screen.getByText('Reward in 10s')).toBeTruthy();
  expect(fakeReel.playing).toBe(true);
  fakeReel.positionMs = 15_000;
  await pass(6000);
  expect(screen.getAllByText('Reward granted')).toHaveLength(2);
  expect(fakeReel.playing).toBe(false);
});

// --- the trial

const page = () => fakeWebPages[0];
/**
 * Messages reach the overlay as JSON text, so parsing is tested along with what follows from it.
 */
const post = (message: object) =>
  act(async () => page()?.props.onMessage?.(JSON.stringify(message)));
const begins = () => page()?.scripts.filter((script) => script === RV_TRIAL_BEGIN_JS).length;
const TRIAL = { creative: 'playable' } as const;
const END = { type: 'trial_end', end_state: 'lose', trial_ms: 15_000 };

test("a trial begins with the page's first frame, and its end earns the reward once", async () => {
  const { onClose } = await accept(TRIAL);
  await pass(5000);
  // An end that comes before the beginning must not use up the one end a trial has, or the real
  // one below would earn nothing.
  await post(END);
  expect([begins(), onClose.mock.calls.length]).toEqual([0, 0]);
  await act(async () => page()?.props.onLoadEnd?.());
  await act(async () => page()?.props.onLoadEnd?.());
  expect(begins()).toBe(1);
  // A negative time is not believed, so the full 15,000 ms stand in for it. The END after it comes
  // too late to count.
  await post({ ...END, trial_ms: -1 });
  await post(END);
  expect(onClose.mock.calls).toEqual([[{ ...earned, ...TRIAL, watchedMs: 15_000 }]]);
});

// A limit of 0 marks a page that fails at once; the others have to run out of time.
test.each<[string, number, () => void]>([
  ['does not come', 30_000, () => {}],
  ['never ends', 25_000, () => page()?.props.onLoadEnd?.()],
  ['is not found', 0, () => page()?.props.onError?.({ kind: 'http', description: '404' })],
  ['crashes', 0, () => page()?.props.onError?.({ kind: 'render', description: '' })],
])('a page that %s is replaced, and the offer stands', async (_how, limitMs, happen) => {
  const { onClose, onBroken } = await accept(TRIAL);
  await act(async () => happen());
  if (limitMs > 0) {
    await pass(limitMs - 1);
    // Who leaves the app for a while finds the trial where it was.
    await act(async () => setFakeAppState('background'));
    await pass(60_000);
    await act(async () => setFakeAppState('active'));
    expect(onClose).not.toHaveBeenCalled();
    // Coming back starts the whole limit anew, not the last millisecond of it.
    await pass(limitMs);
  }
  expect(onBroken).toHaveBeenCalledTimes(1);
  expect(onClose).not.toHaveBeenCalled();
});

test('the player may leave a trial, and in a hurry does not leave the game too', async () => {
  const { onClose, onBroken, end } = await accept(TRIAL);
  await press('rv-leave');
  // Leaving has already ended the trial, so this message earns nothing.
  await post(END);
  expect(onClose.mock.calls).toEqual([[{ ...declined, ...TRIAL }]]);
  expect(onBroken).not.toHaveBeenCalled();
  await end();
  // The guard takes the back button for a moment after the offer is gone; 400 ms later the press
  // goes unhandled again.
  expect(pressFakeBackButton()).toBe(true);
  await pass(400);
  expect(pressFakeBackButton()).toBe(false);
});
