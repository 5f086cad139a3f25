/*
 * Takes a work through opening, hiding, dropping and reaping, with times passed in rather than
 * read from a clock.
 */
import { dropWork, hideWork, idleKeepAlive, openWork, reapKeepAlive } from './keepAlive';

const A = 'https://play-a.gw.test/';
const B = 'https://play-b.gw.test/';

test('a work opened again stays the same play; another page, a drop or a restart is a new one', () => {
  const open = openWork(idleKeepAlive, A);
  expect(openWork(hideWork(open, 5), A)).toEqual(open);
  expect(openWork(open, B).mountKey).toBe(2);
  // Dropping counts up from 1 to 2 and opening again to 3, so the old play can't be mistaken for
  // the new.
  expect(openWork(dropWork(open), A).mountKey).toBeGreaterThan(open.mountKey);
  expect(dropWork(idleKeepAlive)).toBe(idleKeepAlive);
});

test('a hidden work is given up after ten minutes, or a minute of absence', () => {
  const hidden = hideWork(openWork(idleKeepAlive, A), 1000);
  expect(reapKeepAlive(hidden, 600_999)).toBe(hidden);
  expect(reapKeepAlive(hidden, 601_000).url).toBeNull();
  // Away for 59,999 ms here, and for the full 60,000 below.
  expect(reapKeepAlive(hidden, 70_000, { appHiddenSinceMs: 10_001 })).toBe(hidden);
  expect(reapKeepAlive(hidden, 70_000, { appHiddenSinceMs: 10_000 }).url).toBeNull();
});
