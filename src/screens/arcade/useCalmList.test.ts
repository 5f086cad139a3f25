/*
 * Leads one hook through a touch, a release, a second touch and a final rest, each step building
 * on the one before.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useCalmList } from './useCalmList';

const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

test('a fresh list waits until the page is let go, and then is the latest', async () => {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook(useCalmList<string>, { initialProps: 'shipped' });
  const touch = (event: 'onTouchStart' | 'onTouchEnd') =>
    act(async () => result.current[1][event]());

  await touch('onTouchStart');
  await rerender('first');
  await touch('onTouchEnd');
  // Short of the hook's 500 ms, so the release is still pending when the next touch cancels it.
  await pass(400);
  // The next finger is there before the list has come to rest.
  await touch('onTouchStart');
  await rerender('second');
  await pass(5000);
  expect(result.current[0]).toBe('shipped');

  await touch('onTouchEnd');
  await pass(500);
  expect(result.current[0]).toBe('second');
  // Nothing holds the list now, so a new value shows without a wait.
  await rerender('third');
  expect(result.current[0]).toBe('third');
});
