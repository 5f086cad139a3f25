/*
 * Puts a throwing listener ahead of a counting one. The epoch rises before the listeners are
 * called, so the first signal is heard as 1.
 */
import {
  networkRecoveryEpoch,
  signalNetworkRecovered,
  subscribeNetworkRecovery,
} from './networkRecovery';

test('each recovery reaches every listener, past a broken one', () => {
  const heard = jest.fn();
  subscribeNetworkRecovery(() => {
    throw new Error('broken listener');
  });
  const leave = subscribeNetworkRecovery(() => heard(networkRecoveryEpoch()));
  signalNetworkRecovered();
  leave();
  signalNetworkRecovered();
  expect(heard.mock.calls).toEqual([[1]]);
});
