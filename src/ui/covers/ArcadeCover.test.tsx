/*
 * Tests on fake timers how a cover is retried, what stands in for it, and how a recovered network
 * starts it afresh. Load and error events are fired by hand, and a new attempt is recognised by a
 * new element, because the cover renders each attempt under a new key.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { signalNetworkRecovered } from '@/data/signals/networkRecovery';

import { ArcadeCover } from './ArcadeCover';

const cover = (uri: string) => <ArcadeCover testID="cover" uri={uri} />;
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const fail = () => fireEvent(screen.getByTestId('cover'), 'error', {});

/** Whether a new load begins within the time: a failed cover answers only once it has begun again. */
async function failAndWait(ms: number): Promise<boolean> {
  const before = screen.getByTestId('cover');
  await fail();
  await pass(ms);
  return screen.getByTestId('cover') !== before;
}

beforeEach(() => jest.useFakeTimers());

test('a dead address is tried again five times, ever later', async () => {
  await render(cover('https://a.example/1.webp'));
  // Each delay is checked from both sides. The second call reports another error on the cover that
  // has already failed, and the 1 ms left must still be enough, so a repeated error may not
  // restart the wait.
  for (const ms of [1000, 2000, 4000, 8000, 16_000]) {
    expect(await failAndWait(ms - 1)).toBe(false);
    expect(await failAndWait(1)).toBe(true);
  }
  expect(await failAndWait(100_000)).toBe(false);

  // Another address mounts a fresh cover, whose first delay is 1000 ms again.
  await screen.rerender(cover('https://a.example/2.webp'));
  expect(await failAndWait(1000)).toBe(true);
});

test('the picture that ships with the app stands in for a cover that does not come', async () => {
  const art = { uri: 'shipped.webp' };
  await render(<ArcadeCover testID="cover" uri="https://a.example/1.webp" art={art} />);
  const standIn = () => screen.getByTestId('cover').props.defaultSource;
  expect(standIn()).toBeUndefined();
  await fail();
  expect(standIn()).toEqual(art);
  await pass(1000);
  expect(standIn()).toEqual(art);
  await fireEvent(screen.getByTestId('cover'), 'load', {});
  expect(standIn()).toBeUndefined();
});

test.each([
  ['waits for its next try', 2],
  ['has used up its tries', 6],
])('a cover that %s begins afresh when the network is back', async (_when, failures) => {
  await render(cover('https://a.example/1.webp'));
  // With `failures` at 6 this spends all five retries, so the failure below is final; 20 000 ms
  // outlasts the longest delay of 16 000.
  for (let tries = 1; tries < failures; tries += 1) await failAndWait(20_000);
  const failed = screen.getByTestId('cover');
  await fail();
  await act(async () => signalNetworkRecovered());
  expect(screen.getByTestId('cover')).not.toBe(failed);
  for (let tries = 0; tries < 3; tries += 1) expect(await failAndWait(16_000)).toBe(true);
});
