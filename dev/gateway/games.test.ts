/** @jest-environment node */
import { startTestWorld } from './testWorld.ts';
import type { TestWorld } from './testWorld.ts';

/**
 * Started anew for each test, because the tests change games and leave likes behind.
 */
let world: TestWorld;
beforeEach(async () => {
  world = await startTestWorld();
});
afterEach(() => world.close());

type Row = { key: string; playUrl: string; hidden?: true; stage: string };
/**
 * Checks for an array only; what is in the rows is left to the expectations.
 */
const isRows = (value: unknown): value is Row[] => Array.isArray(value);

/**
 * Asks as a beta viewer without the internal header unless told otherwise. An answer without a
 * list of games counts as an empty feed.
 */
async function feed(query = '?stage=beta', headers?: Record<string, string>): Promise<Row[]> {
  const { games } = (await world.call(`/gamehub/feed.json${query}`, { headers })).body;
  return isRows(games) ? games : [];
}
const keys = (rows: Row[]) => rows.map((row) => row.key);

test('the feed shows a viewer the games of their stage', async () => {
  const beta = await feed();
  expect(keys(beta)).not.toContain('bridge-lab');
  expect(beta.find((row) => row.key === 'crown-run')?.hidden).toBe(true);
  expect(beta.find((row) => row.key === 'kings-escape')?.playUrl).toBe(
    `http://play-kings-escape.vzk.localhost:${world.port}/`,
  );
  expect(keys(await feed('?stage=beta', { 'x-talvo-internal-build': '1' }))).toContain(
    'bridge-lab',
  );

  // The internal header must not widen the store feed: even this viewer gets `store` rows alone.
  const store = await feed('?stage=store', { 'x-talvo-internal-build': '1' });
  expect(new Set(store.map((row) => row.stage))).toEqual(new Set(['store']));
  // All `since` dates lie at most weeks before today, so a feed frozen in 2020 has nothing to
  // list.
  expect(await feed('?stage=store&frozenAt=2020-01-01')).toEqual([]);
});

test('tests can change a game and its page, in their own world only', async () => {
  const change = { stage: 'internal', pageStatus: 410 };
  expect((await world.control('PATCH', 'games/sky-stack', change)).status).toBe(200);
  expect((await world.control('PATCH', 'games/sky-stack', { stage: 'gone' })).status).toBe(400);
  // `constructor` is a name that plain objects inherit, so a lookup without care for that would
  // find something. It has to be as unknown as any other missing slug.
  expect((await world.control('PATCH', 'games/constructor', change)).status).toBe(404);
  // The game is `internal` by now, and this viewer does not send the header.
  expect(keys(await feed())).not.toContain('sky-stack');
  expect((await world.call('/', { host: 'sky-stack' })).status).toBe(410);

  // A change that leaked into data shared between worlds would make the game vanish from this
  // second feed too.
  const other = await startTestWorld();
  expect((await other.call('/gamehub/feed.json')).text).toContain('"sky-stack"');
  await other.close();
});

test('a page learns which game it is and gets the frame script first', async () => {
  const { text, headers } = await world.call('/?chrome=shell', { host: 'comet-stack' });
  expect(text).toMatch(/<html data-game="comet-stack"/);
  // The script has to be the first thing in the head, so that it runs before any script of the
  // game.
  expect(text).toMatch(/<head>\s*<script>\s*\(function \(\) \{\s*if \(window\.parent === window\)/);
  const app = `http://localhost:${world.port}`;
  expect(headers['content-security-policy']).toBe(`frame-ancestors ${app}`);
  expect(headers['access-control-allow-origin']).toBe('*');
});

// `%2F` is an encoded slash: once decoded, the last id would read `../sky-stack` and point outside
// its own folder.
test.each([
  ['a gone game', '/', 'lost-lantern'],
  ['an unknown game', '/', 'constructor'],
  ['an unknown artifact', '/artifacts/nothing-here', 'gateway'],
  ['an artifact id that climbs', '/artifacts/..%2Fsky-stack', 'gateway'],
])('%s answers 404', async (_case, path, host) => {
  const { status, text } = await world.call(path, { host });
  expect(status).toBe(404);
  // The app learns the status of a framed page from the page itself.
  if (!path.includes('..')) expect(text).toContain("tell({ vzk: 'status', status: 404 })");
});

test('a manifest lists what a game host serves, and is missing for a gone game', async () => {
  const origin = `http://play-sky-stack.vzk.localhost:${world.port}`;
  const { body } = await world.call('/downloads/vzk-prefetch/sky-stack.json');
  expect(body).toMatchObject({
    v: 1,
    items: [{ u: `${origin}/` }, { u: `${origin}/favicon.ico` }],
  });
  // The header is needed on the 404 as well, since a browser hides the status of a cross-origin
  // answer from scripts without it.
  const gone = await world.call('/downloads/vzk-prefetch/lost-lantern.json');
  expect([gone.status, gone.headers['access-control-allow-origin']]).toEqual([404, '*']);
});

test('a like counts once per game and device', async () => {
  const path = '/templates/showcase-likes';
  const act = (device: string, action: string, slug = 'sky-stack') =>
    world.post(path, { slug, device, action });
  // The count goes 1, still 1 for the same device again, 2 with the second device, and back to 1
  // after the unlike. `likedByMe` follows the asking device, so device-two still reads true at the
  // end.
  await act('device-one', 'like');
  expect((await act('device-one', 'like')).body).toEqual({ likes: 1, likedByMe: true });
  expect((await act('device-two', 'like')).body).toEqual({ likes: 2, likedByMe: true });
  expect((await act('device-one', 'unlike')).body).toEqual({ likes: 1, likedByMe: false });
  const read = await world.call(`${path}?slug=sky-stack&device=device-two`);
  expect(read.body).toEqual({ likes: 1, likedByMe: true });
  // Three refusals: a device id that is too short and an unknown action are bad requests, an
  // unknown game is not found.
  expect((await act('short', 'like')).status).toBe(400);
  expect((await act('device-one', 'love')).status).toBe(400);
  expect((await act('device-one', 'like', 'constructor')).status).toBe(404);
});
