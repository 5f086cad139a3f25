/*
 * Runs the whole start page against a faked fetch and a faked clock, to check how it gets out of
 * the state without games. Each test opens Home offline or with unreachable games, then moves on
 * by pressing retry, signalling the network or letting time pass. The game list is cached outside
 * the component, so it is reset before each test.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';

import { GENERATED_ENV } from '@/data/build/env';
import { __resetLiveArcadeCache } from '@/data/games/liveGames';
import { recordProbe } from '@/data/games/reachTable';
import { signalNetworkRecovered } from '@/data/signals/networkRecovery';

import { Home } from './Home';

// Keeps the loading of game pages out of the requests that the tests count.
jest.mock('@/data/games/gamePreload', () => ({ scheduleGamePrefetch: jest.fn() }));

const request = jest.spyOn(globalThis, 'fetch');
jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
/**
 * A single game becomes the hero, so the hero's presence shows that the list has arrived.
 */
const games = [{ key: 'a', stage: 'beta', playUrl: 'https://play-a.gw.test/', title: 'First' }];

// mockReset also drops one-time answers left by an earlier test. After it, a request fails unless
// the test gives another answer.
beforeEach(() => {
  jest.useFakeTimers();
  __resetLiveArcadeCache();
  request.mockReset().mockRejectedValue(new Error('offline'));
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
});
afterEach(() => jest.useRealTimers());
afterAll(() => jest.restoreAllMocks());

/**
 * The async advance lets promises settle between timers. pass(0) runs what is already due without
 * moving the clock on.
 */
const pass = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));
/**
 * Looks the button up anew at each call and throws if it is missing, so using it also checks that
 * the notice is on screen.
 */
const retry = () => screen.getByTestId('arcade-awaited-retry');

async function openHome() {
  const ignore = () => {};
  await render(
    <NavigationContainer>
      <Home topInset={0} onOpen={ignore} onDetail={ignore} onCompose={ignore} onMenu={ignore} />
    </NavigationContainer>,
  );
  await pass(0);
}

test('a first start without a network says so, and a retry brings the games', async () => {
  await openHome();

  // Too late for the try that is under way.
  const gone: ((reason: Error) => void)[] = [];
  // Keeps this one request pending until the test rejects it, so that the network signal arrives
  // in the middle of a try.
  request.mockImplementationOnce(() => new Promise((_, reject) => gone.push(reject)));
  await fireEvent.press(retry());
  // Counted after the press, so the pending request is included. The signal has to lead to exactly
  // one more.
  const before = request.mock.calls.length;
  await act(async () => signalNetworkRecovered());
  await act(async () => gone.forEach((lose) => lose(new Error('offline'))));
  await pass(0);
  expect(request.mock.calls.length).toBe(before + 1);

  request.mockResolvedValueOnce(Response.json({ v: 2, games }));
  await fireEvent.press(retry());
  await pass(0);
  expect(screen.getByTestId('arcade-home-hero')).toBeVisible();
  expect(screen.queryByTestId('arcade-awaited')).toBeNull();
});

test('a list that can not be had is asked for after growing pauses, until it comes', async () => {
  await openHome();
  await pass(60_000);
  const inFirstMinute = request.mock.calls.length;
  expect(inFirstMinute).toBeGreaterThan(5);
  await pass(600_000);
  // Ten further minutes must bring fewer requests than the first one did: after 8 in the first
  // minute, the total has to stay below 16.
  expect(request.mock.calls.length).toBeLessThan(2 * inFirstMinute);

  request.mockImplementation(async () => Response.json({ v: 2, games }));
  await pass(300_000);
  expect(screen.getByTestId('arcade-home-hero')).toBeVisible();
  const asked = request.mock.calls.length;
  await pass(600_000);
  expect(request).toHaveBeenCalledTimes(asked);
});

test('when the pages of all games were gone, a retry looks whether they are back', async () => {
  // Read when a page is answered, so changing it later changes the following answers. The feed
  // itself succeeds throughout.
  let status = 404;
  request.mockImplementation(async (address) =>
    String(address).includes('feed.json')
      ? Response.json({ v: 2, games })
      : new Response('page', { status }),
  );
  await openHome();
  await act(async () => recordProbe('https://play-a.gw.test/?chrome=shell', { status }));
  await fireEvent.press(retry());
  await pass(0);
  // The page still answers 404, so the retry has to end with the button ready for another press.
  expect(retry()).toBeEnabled();

  status = 200;
  await fireEvent.press(retry());
  await pass(0);
  expect(screen.getByTestId('arcade-home-hero')).toBeVisible();
});
