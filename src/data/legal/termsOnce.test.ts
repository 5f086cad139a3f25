/*
 * Plays successive starts of the app over one fake store to see when the terms fall due. Stored
 * entries pass from launch to launch while module state does not, and each launch counts itself
 * before the terms are asked about.
 */
import { fakeEntries } from '@/platform/fakes/keyValueStore';

const SHOWN = 'nupa.arcade.vzkTermsShown.v1';
const COUNT = 'nupa.arcade.vzkSessions.v1';
let entries: Map<string, string>;

/** A new process with what the last one stored. */
function launch(): typeof import('./termsOnce') {
  const stored = [...entries];
  jest.resetModules();
  entries = require('@/platform/fakes/keyValueStore').fakeEntries('dovex.app.v1');
  for (const [key, value] of stored) entries.set(key, value);
  require('@/data/storage/countLaunch').countLaunch(COUNT);
  return require('./termsOnce');
}

beforeEach(() => {
  entries = fakeEntries('dovex.app.v1');
  entries.clear();
});

test('due from the second launch on, until they have been shown', () => {
  expect(launch().vzkTermsDue()).toBe(false);
  const second = launch();
  // Asking twice shows that the question itself does not mark the terms as shown.
  expect([second.vzkTermsDue(), second.vzkTermsDue()]).toEqual([true, true]);
  expect(entries.get(COUNT)).toBe('2');
  second.markVzkTermsShown();
  expect(entries.get(SHOWN)).toBe('1');
  expect(launch().vzkTermsDue()).toBe(false);
});

// After the restart the count is 1, below the 2 that termsDue needs.
test.each(['x', '-3', '0', '9'.repeat(400)])('a count of %s begins anew', (count) => {
  entries.set(COUNT, count);
  expect(launch().vzkTermsDue()).toBe(false);
  expect(entries.get(COUNT)).toBe('1');
});
