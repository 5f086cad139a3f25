/*
 * Checks how a native Game Center answer is read and how fetching one fails. The reader gets a
 * table of answers directly, while the fetch runs against a fake module that is swapped between
 * calls. Fake timers let the longest wait pass without real time.
 */
import { fakeGameCenter } from '@/platform/fakes/gameCenter';

import { fetchGcIdentitySignature, parseGcIdentityResult } from './gameCenter';

const payload = {
  publicKeyUrl: 'https://keys.test/k',
  signature: 's',
  salt: 'x',
  playerId: 'p',
  bundleId: 'b',
  timestamp: 1,
};

// `toEqual` ignores undefined keys, so an expected result without `payload` means that none was
// accepted.
test.each<[unknown, boolean, object]>([
  [payload, true, { payload, presented: true }],
  [{ payload, presented: 1 }, true, { payload, presented: false }],
  [{ payload: { ...payload, salt: '' }, presented: true }, false, { presented: true }],
  [{ ...payload, timestamp: 0 }, false, { presented: false }],
  [null, true, { presented: true }],
])('reads %j', (answer, interactive, result) => {
  expect(parseGcIdentityResult(answer, interactive)).toEqual(result);
});

test('no module, a failure and silence all give nothing', async () => {
  jest.useFakeTimers();
  const info = jest.spyOn(console, 'info').mockImplementation(() => {});
  const nothing = { payload: undefined, presented: false };
  await expect(fetchGcIdentitySignature()).resolves.toEqual(nothing);
  fakeGameCenter.module = { fetchIdentitySignature: () => Promise.reject(new Error('no')) };
  await expect(fetchGcIdentitySignature()).resolves.toEqual(nothing);
  fakeGameCenter.module = { fetchIdentitySignature: () => new Promise(() => {}) };
  const silent = fetchGcIdentitySignature(true);
  await jest.advanceTimersByTimeAsync(240_000);
  await expect(silent).resolves.toEqual(nothing);
  // Only the late answer is logged; a missing module and a rejected call both return before any
  // log line.
  expect(info).toHaveBeenCalledTimes(1);
  info.mockRestore();
  jest.useRealTimers();
});
