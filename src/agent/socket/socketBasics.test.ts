/*
 * Checks the small helpers that the socket clients share: how the token is encoded, how a
 * browser's own functions are called, how long a retry waits and how a socket is closed. Nothing
 * here needs a network, because fetch and the timers are faked and chance is passed in or mocked.
 * Mocks are restored after each test, so none of them leaks into the next.
 */
import { clock } from '@/data/clock';

import { clientTimers } from './clientOptions';
import { FakeSocket } from './fakeSocket';
import { planRetry } from './reconnectDelays';
import { base64UrlEncode, bearerSubprotocol, closeSocket, defaultFetch } from './socketBasics';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['', ''],
  ['a', 'YQ'],
  ['ab', 'YWI'],
  ['abc', 'YWJj'],
  ['~~~', 'fn5-'],
  ['???', 'Pz8_'],
  ['é', 'w6k'],
  ['\u{1F600}', '8J-YgA'],
])('%s travels as %s', (text, encoded) => {
  expect(base64UrlEncode(text)).toBe(encoded);
  expect(bearerSubprotocol(text)).toBe(`bearer.${encoded}`);
});

/** A browser's own functions work on the global object, or on none. */
function nativeFunction<Result>(result: Result) {
  return function (this: unknown) {
    if (this !== undefined && this !== globalThis) throw new TypeError('Illegal invocation');
    return result;
  };
}

test("a browser's own fetch and timers are called as it wants them", async () => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(nativeFunction(Promise.resolve(new Response())));
  // Called through an object, a function gets that object as its `this`. The faked fetch throws if
  // it is handed on.
  const holder = { fetch: defaultFetch() };
  await expect(holder.fetch('/', { method: 'GET', headers: {} })).resolves.toBeDefined();

  const arm = nativeFunction(7 as unknown as ReturnType<typeof setTimeout>);
  const timers = clientTimers({
    setTimeout: arm,
    clearTimeout: nativeFunction(undefined),
    now: Date.now,
  });
  expect(timers.setTimeout(() => {}, 1)).toBe(7);
});

test.each([
  [0, 0, 0],
  [1, 0, 1999],
  [4, 0, 15_999],
  [5, 0, 29_999],
  [7, 0, 29_999],
  [8, 15_000, 29_999],
  [99, 15_000, 29_999],
])('try %i comes after %i to %i ms', (attempt, least, most) => {
  // Try 5 has a window of 1000 * 2^5 = 32,000 ms, cut to 30,000, so the highest chance gives
  // 29,999.
  const delayAt = (chance: number) => planRetry(attempt, () => chance).delayMs;
  expect([delayAt(0), delayAt(0.99999999)]).toEqual([least, most]);
  expect(planRetry(attempt).degraded).toBe(attempt >= 8);
  // The default source of chance is looked up at each call, so a spy set this late still counts.
  jest.spyOn(clock, 'random').mockReturnValue(0);
  expect(planRetry(attempt).delayMs).toBe(least);
});

test('a long reason does not keep a socket open', () => {
  const socket = new FakeSocket();
  closeSocket(socket, '非'.repeat(100));
  // Each character takes 3 bytes in UTF-8, so 41 of them fill the 123 bytes exactly.
  expect(socket.closedWith).toEqual([1000, '非'.repeat(41)]);
});
