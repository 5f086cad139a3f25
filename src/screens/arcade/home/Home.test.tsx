import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';

import { GENERATED_ENV } from '@/data/build/env';
import { signalNetworkRecovered } from '@/data/signals/networkRecovery';

import { Home } from './Home';

jest.mock('@/data/games/gamePreload', () => ({ scheduleGamePrefetch: jest.fn() }));

const request = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
afterAll(() => jest.restoreAllMocks());

test('a first start without a network says so, and a retry brings the games', async () => {
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
  const ignore = () => {};
  await render(
    <NavigationContainer>
      <Home topInset={0} onOpen={ignore} onDetail={ignore} onCompose={ignore} onMenu={ignore} />
    </NavigationContainer>,
  );
  await act(async () => {});
  const retry = await screen.findByTestId('arcade-awaited-retry');

  // Too late for the try that is under way.
  const gone: ((reason: Error) => void)[] = [];
  request.mockImplementationOnce(() => new Promise((_, reject) => gone.push(reject)));
  await fireEvent.press(retry);
  const before = request.mock.calls.length;
  await act(async () => signalNetworkRecovered());
  await act(async () => gone.forEach((lose) => lose(new Error('offline'))));
  expect(request.mock.calls.length).toBe(before + 1);

  const games = [{ key: 'a', stage: 'beta', playUrl: 'https://play-a.gw.test/', title: 'First' }];
  request.mockResolvedValueOnce(new Response(JSON.stringify({ v: 2, games })));
  await fireEvent.press(retry);
  expect(await screen.findByTestId('arcade-home-hero')).toBeVisible();
  expect(screen.queryByTestId('arcade-awaited')).toBeNull();
});
