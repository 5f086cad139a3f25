/*
 * Fails for an hour so that the pauses grow long, then signals recovery in the middle of a try.
 */
import { keepTrying } from './keepTrying';
import { signalNetworkRecovered } from './networkRecovery';

test('after long pauses, a network that comes back during a try is soon used', async () => {
  jest.useFakeTimers();
  const attempt = jest.fn().mockResolvedValue(false);
  const trying = keepTrying(attempt);
  trying.start();
  await jest.advanceTimersByTimeAsync(3_600_000);

  attempt.mockImplementation(() => new Promise((end) => setTimeout(end, 1000, false)));
  trying.start();
  signalNetworkRecovered();
  // The try under way is already counted, as start() calls attempt before it returns.
  const before = attempt.mock.calls.length;
  await jest.advanceTimersByTimeAsync(2000);
  expect(attempt).toHaveBeenCalledTimes(before + 1);
  trying.stop();
});
