/*
 * Checks the pool as plain functions: which addresses count as the same page, and which pages stay
 * after a switch. `open` takes the time and the list as arguments, so each case branches from an
 * earlier list without changing it.
 */
import { poolKeyOf, poolTransition, type PoolEntry } from './pagePool';

const A = 'https://play-a.gw.test/';
const B = 'https://play-b.gw.test/';
const C = 'https://play-c.gw.test/';

test.each([
  [`${A}?lsid=1&a=2#top`, `${A}?a=2`],
  [`${A}?a=2&&lt0=5&lst=x`, `${A}?a=2`],
  [`${A}?lsid=1`, A],
  [`${A}#x?a=1`, A],
  [`${A}?b=%20&a=?`, `${A}?b=%20&a=?`],
])('the page key of %s is %s', (url, key) => {
  expect(poolKeyOf(url)).toBe(key);
});

describe('the pages of a stage', () => {
  let id = 0;
  const open = (list: PoolEntry[], url: string, now = 0, fresh = false) =>
    poolTransition(list, url, fresh, () => (id += 1), now);
  const urls = (list: PoolEntry[]) => list.map(({ url }) => url);

  test('one page waits, for ten minutes at most', () => {
    const onB = open(open([], A).list, B, 1000).list;
    expect(open(onB, `${A}#again`, 2000)).toMatchObject({ reused: true, cur: { url: A } });
    // Only one parked page is kept, and the list runs from oldest to newest, so A is dropped and B
    // stays.
    expect(urls(open(onB, C, 2000).list)).toEqual([B, C]);
    // B is restarted.
    expect(urls(open(onB, B, 601_000, true).list)).toEqual([A, B]);
    // A was parked at 1000: at 601,000 its age is exactly 600,000 ms and still allowed, one
    // millisecond later it is not.
    expect(urls(open(onB, B, 601_001, true).list)).toEqual([B]);
  });

  test('a game never runs twice, whatever its address carries', () => {
    const onA = open([], `${A}?level=1`).list;
    expect(urls(open(onA, `${A}?level=2`).list)).toEqual([`${A}?level=2`]);
    const backFromB = open(open(onA, B).list, `${A}?level=2`);
    expect(urls(backFromB.list)).toEqual([B, `${A}?level=2`]);
    expect(backFromB.reused).toBe(false);
  });

  test('a broken page is loaded anew', () => {
    const onB = open(open([], A).list, B).list.map((entry) => ({ ...entry, failed: true }));
    const { list, reused } = open(onB, A);
    expect([urls(list), reused]).toEqual([[A], false]);
  });
});
