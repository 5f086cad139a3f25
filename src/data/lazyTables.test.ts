/*
 * Checks that listing keys or asking for one makes no table, and that reading a table twice makes
 * it once.
 */
import { lazyTables } from './lazyTables';

it('makes a table when it is first read, and only then', () => {
  const made: string[] = [];
  // push returns the new length, so the tag read back is the one just added.
  const make = (tag: string) => () => ({ tag: made[made.push(tag) - 1] });
  const tables = lazyTables({ en: make('en'), de: make('de'), ko: make('ko') });
  expect(Object.keys(tables)).toEqual(['en', 'de', 'ko']);
  expect(Object.hasOwn(tables, 'ko')).toBe(true);
  expect(made).toEqual([]);
  expect(tables.de).toEqual({ tag: 'de' });
  expect(tables.de).toBe(tables.de);
  expect(made).toEqual(['de']);
});
