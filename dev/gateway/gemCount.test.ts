/*
 * Plays a long random series of purchases between the app's real wallet and spend modules and the
 * gateway's routes, which are called directly in the same process. Each request passes through
 * `travel`, which may apply a queued trouble and delays the answer, while `launch` starts the app
 * again with what its storage kept. The gateway's world and the tally of what the player was told
 * outlive every launch, so `count` can compare the two sides at any step.
 */
import type { SpendResult } from '@/data/gems/spend';
import type { FakeAnswer } from '@/data/http/fakeGateway';
import { fakeAccountLaunch } from '@/data/signIn/fakeAccountLaunch';

import { findOrAddUser, openSession } from './accounts.ts';
import { walletOf } from './gems.ts';
import { fieldsOf, parseJson } from './http.ts';
import { answerByRoute } from './router.ts';
import { gatewayRoutes } from './routes.ts';
import { makeQuietState } from './testWorld.ts';

/**
 * The app's own wallet against this gateway, over a connection that does all that a bad day can bring.
 * Gems are counted after every step.
 */
const SEED = 20_240_611;
const STEPS = 400;
const LANES = ['live-sky-stack', 'live-paddle-duel'];
const SKUS = ['continue', 'booster', 'skin_crown'];

/**
 * Gives numbers from 0 up to but not including 1, the same series for the same seed, so a failing
 * run can be repeated. `| 0` keeps the state within 32 bits, and `>>> 0` makes the result unsigned
 * before the division.
 */
function seededRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/**
 * All chance in this test comes from this one series, so one draw more or less changes every step
 * after it.
 */
const random = seededRandom(SEED);
const oneOf = <T>(choices: readonly T[]): T => {
  const choice = choices[Math.floor(random() * choices.length)];
  if (choice === undefined) throw new Error('nothing to choose from');
  return choice;
};

// --- the gateway, and the way to it

const world = makeQuietState();
const { user } = findOrAddUser(world.accounts, 'pgs', 'player');
/**
 * The test reads and tops up this wallet directly, so it has to be the very object the gateway
 * charges.
 */
const gems = walletOf(world.gems, user);

type Request = { method: string; path: string; headers: Record<string, string>; body: unknown };

async function reachGateway({ method, path, headers, body }: Request): Promise<FakeAnswer> {
  const [route = '', query] = path.split('?');
  const request = { method, path: route, query: new URLSearchParams(query), headers, body };
  const host = world.hosts.gateway;
  const site = { kind: 'gateway' } as const;
  const reply = await answerByRoute(gatewayRoutes, world, { ...request, host, site });
  return { status: reply.status, body: fieldsOf(parseJson(String(reply.body))) };
}

/**
 * Three of these reach the gateway first and spoil only the answer, so the gems are spent while
 * the app sees a failure. The other three leave the gateway untouched. The app cannot tell for
 * sure which it was, so its next try must reuse the same key.
 */
const TROUBLES = {
  offline: async () => 'no network',
  answerLost: async (request) => (await reachGateway(request), 'no network'),
  brokenAfterwards: async (request) => (await reachGateway(request), { status: 502 }),
  garbled: async (request) => (await reachGateway(request), { body: '<html>' }),
  broken: async () => ({ status: 503 }),
  refused: async () => ({ status: oneOf([401, 403, 429]) }),
} satisfies Record<string, (request: Request) => Promise<FakeAnswer>>;

/** What becomes of the next requests. */
let weather: ((request: Request) => Promise<FakeAnswer>)[] = [];

/**
 * The request is carried out before the wait, so only the answer is late, by 0 to 29 turns of the
 * microtask queue. With no trouble queued, it goes straight to the gateway.
 */
async function travel(request: Request): Promise<FakeAnswer> {
  const answer = (weather.shift() ?? reachGateway)(request);
  // Answers overtake each other.
  for (let turns = Math.floor(random() * 30); turns > 0; turns -= 1) await Promise.resolve();
  return answer;
}

// --- the app, started as often as it is killed

function launch(kept = new Map<string, string>()) {
  const app = fakeAccountLaunch({ token: openSession(world.accounts, user, false) });
  // Only these entries survive a kill, among them the keys of unfinished spends. Without them the
  // next try would use a new key and be charged again.
  for (const [key, text] of kept) if (key.startsWith('arcade.iap.')) app.stored.set(key, text);
  app.session.recordSessionIdentity(user.id);
  app.gateway.answer('/dovex/gems/wallet', travel);
  app.gateway.answer('/dovex/gems/spend', travel);
  return {
    stored: app.stored,
    ...jest.requireActual<typeof import('@/data/gems/wallet')>('@/data/gems/wallet'),
    ...jest.requireActual<typeof import('@/data/gems/spend')>('@/data/gems/spend'),
  };
}

/** What the gateway has sold, by lane and item. */
const sold = (lane: string, sku: string) =>
  gems.items.filter((item) => item.lane_id === lane && item.virtual_sku === sku).length;

/** How often the player was told that the item is theirs. */
const told = new Map<string, number>();

const shelf = LANES.flatMap((lane) => SKUS.map((sku) => ({ lane, sku, name: `${lane}/${sku}` })));

/** Whether the item is paid for, and will be given to the next try without a charge. */
function isWaiting(stored: Map<string, string>, name: string): boolean {
  // The stored record maps each key to the user and item it was made for. A key that the gateway
  // has not recorded does not count, since nothing was charged for it.
  const keys = fieldsOf(parseJson(stored.get('arcade.iap.spend.idem.v1') ?? ''));
  return Object.keys(keys).some(
    (key) => keys[key] === `${user.id} ${name}` && gems.spends.has(key),
  );
}

/**
 * Holds the rule that sold equals told plus waiting. When an answer is lost, one is sold, none
 * told and one waiting; the retry with the same key makes that one told and none waiting, with
 * still one sold.
 */
function count({ stored }: { stored: Map<string, string> }): void {
  for (const { lane, sku, name } of shelf) {
    const known = (told.get(name) ?? 0) + (isWaiting(stored, name) ? 1 : 0);
    expect([name, sold(lane, sku)]).toEqual([name, known]);
  }
}

test('no gem is lost and none is paid twice, whatever happens on the way', async () => {
  let app = launch();
  const buy = ({ lane, sku, name }: (typeof shelf)[number]) =>
    new Promise<SpendResult>((resolve) => {
      // Remembers which launch asked. After a kill `app` is another object, so a late result is
      // refused, not tallied, and the promise stays open.
      const asking = app;
      void app.spendOnSku(lane, sku, (result) => {
        // A killed app tells nobody.
        if (asking !== app) return false;
        if (result.ok) told.set(name, (told.get(name) ?? 0) + 1);
        resolve(result);
        return true;
      });
    });
  let bought = 0;
  for (let step = 0; step < STEPS; step += 1) {
    if (random() < 0.1) gems.balance += 150;
    if (random() < 0.5) {
      const trouble = oneOf(Object.values(TROUBLES));
      // The same trouble meets the next one to three requests and replaces what was left in the
      // queue. Otherwise leftovers carry over into later steps.
      weather = Array.from({ length: Math.ceil(random() * 3) }, () => trouble);
    }
    const item = oneOf(shelf);
    if (random() < 0.1) {
      // The app is killed in the middle of a spend.
      void buy(item);
      // Waits 0 to 99 turns, so the kill can fall at any point of the spend. The storage is then
      // copied, which keeps later writes of the old app out of the new one. Nobody awaits this
      // purchase, as it may never resolve.
      for (let turns = Math.floor(random() * 100); turns > 0; turns -= 1) await Promise.resolve();
      app = launch(new Map(app.stored));
    } else {
      // Has to be read before the requests start, because they empty the queue.
      const isCalm = weather.length === 0;
      // The wallet is read while the purchase runs, so an older balance may arrive after the newer
      // one. The app must still show the right number once both are done.
      const reading = app.refreshWallet(oneOf(LANES));
      const result = await buy(item);
      await reading;
      if (result.ok) bought += 1;
      if (result.ok && isCalm) expect(app.walletSnapshot().gems).toBe(gems.balance);
    }
    count(app);
  }
  // More than 40 of the 400 steps must end in a purchase, or the counts would prove little.
  expect(bought).toBeGreaterThan(STEPS / 10);

  // In the end all is well again, and every open purchase is completed.
  weather = [];
  gems.balance += 1000;
  for (const item of shelf) expect(await buy(item)).toMatchObject({ ok: true });
  count(app);
  for (const lane of LANES) {
    await app.refreshWallet(lane);
    const owned = SKUS.map((sku) => sold(lane, sku));
    // The inventory is that of the lane just refreshed, so it is compared inside the loop.
    const { gems: shown, inv } = app.walletSnapshot();
    expect([shown, SKUS.map((sku) => inv[sku])]).toEqual([gems.balance, owned]);
  }
});
