import { KV_KEYS, NS } from '@/data/storage/kv';
import { makeFakeStore } from '@/platform/fakes/store';

import { isGuest, type User } from './accounts.ts';
import { askQuietly, makeQuietState } from './testWorld.ts';

/**
 * The phone and the way to the gateway, on bad days: answers are lost, requests refused, storage is full, and the app is
 * killed between any two steps.
 */

// --- chance

function makeRandom(factor: number): () => number {
  let state = Number(process.env.BAD_DAYS_SEED ?? 1);
  return () => {
    state = (state * factor) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}
export const random = makeRandom(48_271);
// The app's own chance, too: a seed tells the whole story.
jest.spyOn(Math, 'random').mockImplementation(makeRandom(16_807));

export const happens = (oneIn: number): boolean => random() < 1 / oneIn;
export const oneOf = <T>(choices: readonly [T, ...T[]]): T =>
  choices[Math.floor(random() * choices.length)] ?? choices[0];

const GATEWAY = 'http://vzk.localhost:8080';
export const world = makeQuietState();
/** What it holds outlives the app. */
export let store = makeFakeStore();

// --- the way between app and gateway

export const WEATHERS = ['fine', 'offline', 'lossy', 'broken', 'unsure'] as const;

export const day = {
  /** Nothing goes wrong. */
  isCalm: false,
  weather: 'fine' as (typeof WEATHERS)[number],
  /** The phone keeps no further spend. */
  isFull: false,
};

/** The running app; null while it is dead. What a dead one waits for never comes, nor does it write any more. */
export let alive: object | null = null;
export let deaths = 0;
let kept = { plain: new Map<string, string>(), secure: new Map<string, string>() };
export let app: ReturnType<typeof load>;

/** What must be kept before anybody is charged. */
const KEPT_KEYS: readonly string[] = [KV_KEYS.gemsSpendKeys, KV_KEYS.gemsOrders];

const forever = new Promise<never>(() => {});

function stopTimers(): void {
  const now = Date.now();
  jest.clearAllTimers();
  // Clearing turns the clock back to the first day.
  jest.setSystemTime(now);
}

/** Passed whenever the app asks for something outside itself, and whenever it gets it. */
async function cross(self: object | null): Promise<void> {
  if (!day.isCalm && self && self === alive && happens(30)) {
    deaths += 1;
    alive = null;
    kept = { plain: new Map(app.plain), secure: new Map(app.secure) };
    stopTimers();
  }
  if (!self || self !== alive) await forever;
}

export async function travel(input: unknown, init?: RequestInit): Promise<Response> {
  const self = alive;
  await cross(self);
  if (day.weather === 'offline') throw new TypeError('Network request failed');
  if (day.weather === 'broken' && happens(2)) return new Response('<html>', { status: 503 });
  // Nobody can say who anybody is, while all else works.
  if (day.weather === 'unsure' && String(input).endsWith('/introspect')) {
    return new Response('<html>', { status: 503 });
  }
  const answer = await askQuietly(world, String(input), init);
  // The first answers of a long silence come when nobody waits for them any more.
  if (day.weather === 'lossy' && happens(4)) await new Promise((done) => setTimeout(done, 30_000));
  await cross(self);
  if (day.weather === 'lossy' && happens(3)) throw new TypeError('Network request failed');
  return answer;
}

// --- the app

function load() {
  const self = {};
  jest.resetModules();
  const get = jest.requireActual;
  Object.assign(
    get<typeof import('@/data/build/buildRecord')>('@/data/build/buildRecord').GENERATED_ENV,
    { gatewayOrigin: GATEWAY },
  );
  const { fakeSecureEntries: secure, secureStore } = get<
    typeof import('@/platform/fakes/secureStore')
  >('@/platform/fakes/secureStore');
  const { getItemAsync, setItemAsync, deleteItemAsync } = secureStore ?? {};
  const crossing =
    <Args extends unknown[], Result>(operation?: (...args: Args) => Promise<Result>) =>
    async (...args: Args) => {
      await cross(self);
      const result = await operation?.(...args);
      await cross(self);
      return result;
    };
  Object.assign(secureStore ?? {}, {
    getItemAsync: crossing(getItemAsync),
    setItemAsync: crossing(setItemAsync),
    deleteItemAsync: crossing(deleteItemAsync),
  });
  const plain = get<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  ).fakeEntries(NS);
  kept.plain.forEach((text, key) => plain.set(key, text));
  kept.secure.forEach((text, key) => secure.set(key, text));
  const { appleSignIn } = get<typeof import('@/platform/fakes/appleSignIn')>(
    '@/platform/fakes/appleSignIn',
  );
  appleSignIn.isAvailable.mockResolvedValue(true);
  appleSignIn.signIn.mockImplementation(async (nonce) => {
    await cross(self);
    const identityToken = JSON.stringify({ sub: 'apple-1', nonce });
    return { user: 'apple-1', identityToken, email: null, fullName: null };
  });
  const write = plain.set.bind(plain);
  const keysIn = (text = '') => text.split('rn:').length;
  plain.set = (key, text) => {
    const isNew = KEPT_KEYS.includes(key) && keysIn(text) > keysIn(plain.get(key));
    if (day.isFull && !day.isCalm && isNew) throw new Error('disk full');
    return write(key, text);
  };
  store = openStore(self);
  get<typeof import('@/platform/fakes/store')>('@/platform/fakes/store').fakeStore.client =
    store.client;
  return {
    self,
    plain,
    secure,
    spends: get<typeof import('@/screens/arcade/game/purchases/spendDesk')>(
      '@/screens/arcade/game/purchases/spendDesk',
    ).makeSpendDesk('live-king'),
    ...get<typeof import('@/platform/fakes/appState')>('@/platform/fakes/appState'),
    ...get<typeof import('@/data/signals/appLifecycle')>('@/data/signals/appLifecycle'),
    ...get<typeof import('@/data/signals/networkRecovery')>('@/data/signals/networkRecovery'),
    ...get<typeof import('@/data/session/sessionStore')>('@/data/session/sessionStore'),
    ...get<typeof import('@/data/signIn/silentSession')>('@/data/signIn/silentSession'),
    ...get<typeof import('@/data/signIn/sessionUpkeep')>('@/data/signIn/sessionUpkeep'),
    ...get<typeof import('@/data/signIn/platformSignInTrigger')>(
      '@/data/signIn/platformSignInTrigger',
    ),
    ...get<typeof import('@/data/signIn/loginApi')>('@/data/signIn/loginApi'),
    ...get<typeof import('@/data/signIn/appleSignIn')>('@/data/signIn/appleSignIn'),
    ...get<typeof import('@/data/gems/wallet')>('@/data/gems/wallet'),
    ...get<typeof import('@/data/gems/walletUpkeep')>('@/data/gems/walletUpkeep'),
    ...get<typeof import('@/data/gems/storeProvider')>('@/data/gems/storeProvider'),
    ...get<typeof import('@/data/gems/gemsStoreReplay')>('@/data/gems/gemsStoreReplay'),
    ...get<typeof import('@/data/account/accountUpkeep')>('@/data/account/accountUpkeep'),
    ...get<typeof import('@/data/account/signOut')>('@/data/account/signOut'),
    ...get<typeof import('@/data/account/deletion')>('@/data/account/deletion'),
  };
}

/** In the order of the app's own start. */
export function launch(): void {
  // The app before may have died in the middle of a call that then started further timers.
  stopTimers();
  app = load();
  alive = app.self;
  app.subscribeSessionToken(noteWhoIsHere);
  const booted = app.bootstrapSessionToken();
  app.installArcadePlatformAuth();
  app.installSessionUpkeep();
  app.installWalletUpkeep();
  app.installAppLifecycle();
  app.installGemsStoreReplay();
  app.installAccountUpkeep();
  const { requestPlatformAuthAttempt } = app;
  app.onForegroundReturn(() => void requestPlatformAuthAttempt('foreground'));
  void booted.then(() => requestPlatformAuthAttempt('boot'));
}

// --- the phone's store

/**
 * Who has ordered what, by the store's token. What a guest has ordered follows them into their account; when the app
 * dies on the way in, it may go on with the guest, who then enters another.
 */
export const buyers = new Map<string, User[]>();
export let here: User | undefined;
/** Whose each session was, also once it has ended. */
const holders = new Map<string, User>();

export const userNow = (): User | undefined =>
  world.accounts.sessions.get(app.readSessionToken())?.user;

function noteWhoIsHere(): void {
  const before = here;
  const token = app.readSessionToken();
  here = userNow() ?? holders.get(token);
  if (here) holders.set(token, here);
  if (!before || !here || here === before) return;
  for (const owners of buyers.values()) {
    if (owners.at(-1) === before && owners[0] && isGuest(owners[0])) owners.push(here);
  }
}

/** People pay at the till what they have ordered. */
export function payOrders(): void {
  for (const order of store.held.values()) {
    if (order.isPending) store.sell({ ...order, isPending: false });
  }
}

function openStore(self: object): typeof store {
  const opened = makeFakeStore();
  store.held.forEach(opened.hold);
  opened.client.finish.mockImplementation(async (purchaseToken) => {
    await cross(self);
    // Finished without being credited, it would be lost.
    expect(world.purchases.credited.has(purchaseToken)).toBe(true);
    opened.held.delete(purchaseToken);
  });
  opened.client.request.mockImplementation(async ({ productId, accountId }) => {
    await cross(self);
    if ([...opened.held.values()].some((one) => one.productId === productId)) {
      return opened.fail('already-owned');
    }
    app.setFakeAppState('background');
    const purchaseToken = `paid-${buyers.size + 1}`;
    buyers.set(purchaseToken, here ? [here] : []);
    const bought = { productId, purchaseToken, accountId, isPending: happens(4) };
    opened.hold(bought);
    await cross(self);
    app.setFakeAppState('active');
    opened.sell(bought);
  });
  return opened;
}
