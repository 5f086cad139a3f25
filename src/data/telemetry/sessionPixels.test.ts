/*
 * Checks both emitters against a map as storage and a mock as sender, with a clock that the test
 * sets by hand.
 */
import { createIdentityLinkEmitter, createSessionStartEmitter } from './sessionPixels';

const DAY_MS = 86_400_000;

function world() {
  const entries = new Map<string, string>();
  const send = jest.fn();
  const kvGet = (key: string) => entries.get(key);
  const kvSet = (key: string, value: string) => void entries.set(key, value);
  return { entries, send, kvGet, kvSet };
}

test('an account is linked once, as long as it is among the last eight', () => {
  const options = world();
  const link = createIdentityLinkEmitter(options);
  // Nine different hashes are sent; the empty one and the repeats are not. The ninth pushes 'h1'
  // out of the list, while 'h2' is still in it.
  ['', 'h1', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'h7', 'h8', 'h9', 'h2'].forEach(link);
  expect(options.send).toHaveBeenCalledTimes(9);
  // No longer remembered, so it is sent again, and 'h2' now drops off the front.
  link('h1');
  expect(options.send).toHaveBeenCalledTimes(10);
  expect([...options.entries.values()]).toEqual(['h3,h4,h5,h6,h7,h8,h9,h1']);
});

test('a session start counts whole days since the first one', () => {
  const options = world();
  let nowMs = 5000;
  const start = createSessionStartEmitter({ ...options, now: () => nowMs });
  const daysAt = (ms: number, entry?: string) => {
    nowMs = ms;
    start(entry);
    const [, { days_since_first_touch: days, entry_via: via }] = options.send.mock.lastCall;
    return [days, via];
  };
  expect(daysAt(5000)).toEqual([0, 'organic']);
  // One millisecond short of a day still counts as 0.
  expect(daysAt(5000 + DAY_MS - 1, 'push')).toEqual([0, 'push']);
  expect(daysAt(5000 + DAY_MS, 'elsewhere')).toEqual([1, 'organic']);
  // A clock that was ahead at the first start.
  expect(daysAt(1000)).toEqual([0, 'organic']);
  // Gives 1 only because the start at 1000 replaced the later first touch of 5000.
  expect(daysAt(1000 + DAY_MS)).toEqual([1, 'organic']);
});
