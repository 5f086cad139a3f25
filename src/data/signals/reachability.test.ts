/*
 * Checks what counts as a regain, first by feeding reports directly, then through the bridge from
 * the faked system service. The last report is kept in the module, so each test first sets it back
 * to null.
 */
import { reportFakeReachability } from '@/platform/fakes/reachability';

import { currentConnActivity } from './connActivity';
import {
  currentReachability,
  installReachabilityBridge,
  noteReachability,
  subscribeReachability,
} from './reachability';

// Only false followed directly by true counts: a null in between breaks the pair, and a repeated
// true adds nothing.
test.each([
  [[null, false, true], 1],
  [[false, null, true], 0],
  [[true, true], 0],
  [[false, true, true, false, true], 2],
])('of the reports %j, %d are a regain', (reports, regains) => {
  noteReachability(null);
  // filter keeps the reports for which the function returned true.
  expect(reports.filter(noteReachability)).toHaveLength(regains);
});

test("the system's reports reach the listeners; the internet counts before the connection", () => {
  noteReachability(null);
  const heard = jest.fn();
  const onRegained = jest.fn(() => {
    throw new Error('broken handler');
  });
  const leave = subscribeReachability(heard);
  const uninstall = installReachabilityBridge({ onRegained });
  reportFakeReachability({ isInternetReachable: false, isConnected: true });
  // With no word on the internet the connection decides: false again, so the listener hears
  // nothing new.
  reportFakeReachability({ isInternetReachable: null, isConnected: false });
  reportFakeReachability({ isInternetReachable: null, isConnected: true });
  expect(heard.mock.calls).toEqual([[false], [true]]);
  expect(onRegained).toHaveBeenCalledTimes(1);
  expect(currentConnActivity().recoveredAtMs).toBeGreaterThan(0);
  // A report with neither field reads as unknown, not as offline.
  reportFakeReachability({});
  expect(currentReachability()).toBeNull();
  uninstall();
  leave();
  reportFakeReachability({ isConnected: true });
  expect(currentReachability()).toBeNull();
});
