/** @jest-environment node */
import { startTestWorld } from './testWorld.ts';
import type { TestWorld } from './testWorld.ts';

/**
 * The tests spell the path out again instead of importing it from the routes, so a changed address
 * fails here.
 */
const LIST = '/rt/zelk/remote/control/history';

let world: TestWorld;
let token: string;
// Each test starts its own world and guest, so threads archived or deleted in one test are still
// there in the next.
beforeEach(async () => {
  world = await startTestWorld();
  ({ token } = await world.signInGuest());
});
afterEach(() => world.close());

type Row = { thread_id: string; name?: string; count: number };
const read = async (path: string) => (await world.call(LIST + path, { token })).body;
/**
 * The list handler reads `archived` and `limit`; the default query therefore simply asks for
 * threads that are not archived.
 */
const rows = async (query = 'listable=1') => (await read(`?${query}&limit=20`)).threads as Row[];

test('a long thread comes in pages that fit together', async () => {
  const { thread_id: id } = (await rows()).find(({ name }) => name === 'Tower defence')!;
  const seqs: number[] = [];
  let page = await read(`/${id}?limit=240&body_min=12`);
  // Walks from the newest page to the oldest. A `base_seq` of 0 says that nothing older is left,
  // any other is the next `before`.
  for (;;) {
    const frames = page.frames as { seq: number }[];
    seqs.unshift(...frames.map(({ seq }) => seq));
    if (page.base_seq === 0) break;
    expect(page.base_seq).toBe(frames[0]?.seq);
    page = await read(`/${id}?limit=240&before=${page.base_seq}&body_min=12`);
  }
  expect(seqs.length).toBeGreaterThan(480);
  // Equality with 1 to `total` shows that the pages neither overlap nor leave a gap.
  expect(seqs).toEqual(Array.from({ length: Number(page.total) }, (_, index) => index + 1));
  expect(await read(`/${id}?limit=3&after=5`)).toMatchObject({
    frames: [{ seq: 6 }, { seq: 7 }, { seq: 8 }],
  });
  // However small the page, somebody says something in it.
  expect((await read(`/${id}?limit=1&body_min=3`)).frames).toHaveLength(17);
});

test('threads are changed by their owner alone', async () => {
  const [first] = await rows();
  const path = `${LIST}/${first?.thread_id}`;
  const change = (body: unknown, by = token) =>
    world.call(path, { method: 'PATCH', token: by, body });
  expect((await world.call(LIST + '?limit=1')).status).toBe(401);
  const stranger = await world.signInGuest('device-2');
  // Someone else's thread answers like one that does not exist.
  expect((await change({ archived: true }, stranger.token)).status).toBe(404);

  expect((await change({ archived: true })).body).toEqual({
    patched: true,
    thread_id: first?.thread_id,
  });
  expect(await rows()).not.toContainEqual(first);
  // The whole row is compared, so archiving must leave the count and the time of the last update
  // alone.
  expect(await rows('archived=1')).toEqual([first]);
  expect((await world.call(path, { method: 'DELETE', token })).body.deleted).toBe(true);
  expect(await rows('archived=1')).toEqual([]);
});
