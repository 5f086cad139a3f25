/*
 * Reads thread lists from a fake gateway and checks the query, the rows that are kept, the
 * failures and the effect on the session. Each test starts with an empty list as the answer and
 * replaces it where it needs another. Time is faked too, so the timeout can be reached without
 * waiting. The peer id and the stored session live outside the fake gateway, and two tests depend
 * on them across several requests.
 */
import { installFakeGateway } from '@/data/http/fakeGateway';
import { isSessionRejected, subscribeSessionRejected } from '@/data/session/sessionRejected';
import { persistSessionToken } from '@/data/session/sessionStore';

import { HISTORY_PATH } from './historyRequest';
import { fetchArchivedThreadWires, fetchHistoryThreadWires, serverWindowOf } from './threadList';

let gateway: ReturnType<typeof installFakeGateway>;
beforeEach(() => {
  jest.useFakeTimers();
  gateway = installFakeGateway();
  // A later answer for the same path takes the place of this one.
  gateway.answer(HISTORY_PATH, { body: { threads: [] } });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const requests = () => gateway.requestsTo(HISTORY_PATH);

test('asks for as many threads as the gateway allows, always as the same device', async () => {
  // The limit is cut to a whole number and held between 1 and 2000: 0 becomes 1, 2500 becomes 2000
  // and 7.9 becomes 7. Undefined takes the default of 1000.
  for (const limit of [20, 0, 2500, 7.9, undefined]) await fetchHistoryThreadWires('tok', limit);
  await fetchArchivedThreadWires('tok', 5);
  expect(requests().map(({ path }) => path.replace(HISTORY_PATH, ''))).toEqual([
    ...[20, 1, 2000, 7, 1000].map((limit) => `?listable=1&limit=${limit}`),
    '?archived=1&limit=5',
  ]);
  // A set of one shows that all six requests carried the same id, which is made once and then
  // kept.
  const peers = new Set(requests().map(({ headers }) => headers['x-rc-peer-id']));
  expect([...peers]).toEqual([expect.stringMatching(/^rn-[\da-z]+-[\da-z]{8}$/)]);
  expect(requests()[0]?.headers.authorization).toBe('Bearer tok');
});

test("shows the user's own threads, and knows how many there were", async () => {
  // A row that would be shown; each case changes what matters to it.
  const row = (thread_id: string, more: object) => ({ thread_id, source_kind: 'cli', ...more });
  // Only a and f are to be shown: b to e have a kind or a source that is left out, and the last
  // two entries are no threads. The word constructor must not pass as a known kind, though every
  // plain object has a property of that name.
  gateway.answer(HISTORY_PATH, {
    body: {
      threads: [
        row('a', { source_kind: 'App_Server', desk_id: ' desk ', terminal: { state: 'failed' } }),
        row('b', { source_kind: 'exec' }),
        row('c', { source_kind: undefined }),
        row('d', { thread_source: 'internal' }),
        row('e', { source_kind: 'constructor' }),
        row('f', { desk_id: 'unknown', terminal: null, count: '3', name: 7, extra: 1 }),
        null,
        'text',
      ],
    },
  });
  const rows = await fetchHistoryThreadWires('tok', 20);
  // Undefined fields are ignored by toEqual, so the count and name of f, which came with wrong
  // types, need not be listed.
  expect(rows).toEqual([
    row('a', { source_kind: 'App_Server', desk_id: 'desk', terminal: { state: 'failed' } }),
    row('f', { extra: 1 }),
  ]);
  // Eight entries less the two that are no threads make 6 served, the four hidden rows included.
  expect(serverWindowOf(rows)).toEqual({ served: 6, limit: 20 });
  // The window is kept by the identity of the array, so another array has none, whatever it holds.
  expect(serverWindowOf([])).toBeUndefined();
});

test('every failure says why', async () => {
  await expect(fetchHistoryThreadWires('')).rejects.toMatchObject({ reason: 'no-session' });
  expect(requests()).toEqual([]);

  gateway.answer(HISTORY_PATH, 'no answer');
  // The expectation is attached before the clock moves, so the rejection already has a handler
  // when it comes.
  const late = expect(fetchHistoryThreadWires('tok')).rejects.toMatchObject({ reason: 'timeout' });
  await jest.advanceTimersByTimeAsync(10_000);
  await late;

  const unavailable = { code: 'auth_dependency_unavailable' };
  // Two minutes, of which the failure passes on no more than 30 seconds.
  const headers = { 'Retry-After': '120' };
  const info = jest.spyOn(console, 'info').mockReturnValue();
  // The code is set only for a 503 whose body tells of the dependency; the same body with a 502
  // gets none.
  for (const [answer, facts] of [
    ['no network', { reason: 'transport' }],
    [{ body: { threads: {} } }, { reason: 'malformed' }],
    [{ body: '<html>' }, { name: 'SyntaxError' }],
    [{ status: 500 }, { status: 500, code: undefined }],
    [
      { status: 502, body: unavailable },
      { status: 502, code: undefined },
    ],
    [
      { status: 503, body: '<html>' },
      { status: 503, code: undefined },
    ],
    [
      { status: 503, body: unavailable, headers },
      { ...unavailable, retryAfterMs: 30_000 },
    ],
    [
      { status: 503, body: { retryable: true } },
      { ...unavailable, retryAfterMs: undefined },
    ],
  ] as const) {
    gateway.answer(HISTORY_PATH, answer);
    await expect(fetchHistoryThreadWires('tok')).rejects.toMatchObject(facts);
  }
  // Only the 503 with an HTML body is logged. The unreadable 200 rejects with its SyntaxError and
  // logs nothing.
  expect(info).toHaveBeenCalledTimes(1);
});

test('a refused session is told once, and taken back by the next answer', async () => {
  // Stored as the current session, since a 401 counts only against the token in use.
  await persistSessionToken('tok');
  const heard: boolean[] = [];
  const unsubscribe = subscribeSessionRejected(() => heard.push(isSessionRejected()));
  // Five answers lead to two calls of the listener: the second 401 and the second 200 change
  // nothing.
  for (const status of [401, 401, 500, 200, 200]) {
    gateway.answer(HISTORY_PATH, { status, body: { threads: [] } });
    await fetchHistoryThreadWires('tok').catch(() => {});
  }
  // It was asked with the session before this one.
  gateway.answer(HISTORY_PATH, { status: 401 });
  await fetchHistoryThreadWires('older').catch(() => {});
  unsubscribe();
  expect(heard).toEqual([true, false]);
});
