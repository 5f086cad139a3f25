/*
 * Checks how each probe result maps to a kind, and that an unknown kind counts as available while
 * a known fault does not.
 */
import { gmsCountsAsAvailable, mapGmsProbe } from './gmsStatus';

/**
 * The code differs from successCode, so a row fails unless it overrides code with 0.
 */
const failing = { source: 'gms', code: 2, successCode: 0 };

test.each([
  [undefined, 'unknown', true],
  [{ source: 'absent' }, 'unknown', true],
  [{ source: 'error' }, 'unknown', true],
  [{ ...failing, code: 0 }, 'available', true],
  [{ ...failing, resolvable: true, hasResolver: true }, 'resolvable', false],
  [{ ...failing, resolvable: true, hasResolver: false }, 'unavailable', false],
])('the probe %j', (probe, kind, isAvailable) => {
  const status = mapGmsProbe(probe);
  expect([status.kind, gmsCountsAsAvailable(status)]).toEqual([kind, isAvailable]);
});
