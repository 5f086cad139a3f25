/** @jest-environment node */
import { KV_KEYS, NS } from '@/data/storage/kv';
import { makeFakeStore } from '@/platform/fakes/store';

import { isGuest, type User } from './accounts.ts';
import { walletOf } from './gems.ts';
import { askQuietly, makeQuietState } from './testWorld.ts';

/**
 * A player's bad days: the app as it is plays against this gateway while answers are lost, requests refused, sessions
 * ended, and the app is killed between any two steps. The gateway knows the truth, so nothing may be lost or doubled:
 * no item, no gem, no sign-out and no deletion. BAD_DAYS_STEPS and BAD_DAYS_SEED make it a longer run or another one.
 */
const STEPS = Number(process.env.BAD_DAYS_STEPS ?? 250);
let seed = Number(process.env.BAD_DAYS_SEED ?? 1);

function random(): number {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed / 2_147_483_647;
}
const happens = (oneIn: number): boolean => random() < 1 / oneIn;
const oneOf = <T>(choices: readonly [T, ...T[]]): T =>
  choices[Math.floor(random() * choices.length)] ?? choices[0];

const GATEWAY = 'http://vzk.localhost:8080';
const PACKS = ['vzk_gems_100', 'vzk_gems_500'] as const;
const PHONES = ['+14155550101', '+14155550102'] as const;
const LANE = 'live-king';
const PRICES = { continue: 50, booster: 30 };
type Sku = keyof typeof PRICES;
const SKUS = ['continue', 'booster'] as const;

const world = makeQuietState();
/** What it holds outlives the app. */
let store = makeFakeStore();

// --- the way between app and gateway

let isCalm = false;
let weather: 'fine' | 'offline' | 'lossy' | 'broken' | 'unsure' = 'fine';
/** The phone keeps no further spend. */
let isFull = false;

/** The running app; null while it is dead. What a dead one waits for never comes, nor does it write any more. */
let alive: object | null = null;
let deaths = 0;
let kept = { plain: new Map<string, string>(), secure: new Map<string, string>() };
let app: ReturnType<typeof load>;

const forever = new Promise<never>(() => {});

/** Passed whenever the app asks for something outside itself, and whenever it gets it. */
async function cross(self: object | null): Promise<void> {
  if (!isCalm && self && self === alive && happens(30)) {
    deaths += 1;
    alive = null;
    kept = { plain: new Map(app.plain), secure: new Map(app.secure) };
    jest.clearAllTimers();
  }
  if (!self || self !== alive) await forever;
}

async function travel(input: unknown, init?: RequestInit): Promise<Response> {
  const self = alive;
  await cross(self);
  if (weather === 'offline') throw new TypeError('Network request failed');
  if (weather === 'broken' && happens(2)) return new Response('<html>', { status: 503 });
  // Nobody can say who anybody is, while all else works.
  if (weather === 'unsure' && String(input).endsWith('/introspect')) {
    return new Response('<html>', { status: 503 });
  }
  const answer = await askQuietly(world, String(input), init);
  // The first answers of a long silence come when nobody waits for them any more.
  if (weather === 'lossy' && happens(4)) await new Promise((done) => setTimeout(done, 30_000));
  await cross(self);
  if (weather === 'lossy' && happens(3)) throw new TypeError('Network request failed');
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
    const isNew = key === KV_KEYS.gemsSpendKeys && keysIn(text) > keysIn(plain.get(key));
    if (isFull && !isCalm && isNew) throw new Error('disk full');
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
    ).makeSpendDesk(LANE),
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
function launch(): void {
  app = load();
  alive = app.self;
  app.subscribeSessionToken(noteWhoIsHere);
  app.subscribeSession(() => (isNamed = app.currentSession().userId !== ''));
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
const buyers = new Map<string, User[]>();
let here: User | undefined;
let isNamed = false;
/** Ordered by somebody who left before the gateway could say who it was. The store gives them their money back. */
const refunds = new Set<string>();

function noteWhoIsHere(): void {
  const before = here;
  here = userNow() ?? (app.readSessionToken() ? here : undefined);
  if (!before || here === before) return;
  for (const [token, owners] of buyers) {
    if (owners.at(-1) !== before) continue;
    if (!isGuest(before) && !isNamed) refunds.add(token);
    if (here && owners[0] && isGuest(owners[0])) owners.push(here);
  }
}

/** People pay at the till what they have ordered. */
function payOrders(): void {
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

// --- the player

const userNow = (): User | undefined => world.accounts.sessions.get(app.readSessionToken())?.user;

const told = new Map<string, number>();
const done = new Map<string, number>();

function give(gems: number): void {
  const user = userNow();
  if (!user) return;
  walletOf(world.gems, user).balance += gems;
}

/** Tokens of sessions that the player has ended. */
const endedTokens = new Set<string>();
/** Who asked for the deletion of their account, for as long as nobody has signed in since. */
let leaving: User | undefined;

/** The game names a price of its own, and an impatient player closes the sheet, asks again and taps on. */
async function spend(sku: Sku): Promise<void> {
  give(50);
  const self = alive;
  const { spends } = app;
  const toldBefore = told.get(sku) ?? 0;
  const ask = () =>
    spends.receive({
      op: 'purchase',
      sku,
      price: 1,
      answer(script) {
        const isHeard = self === alive && (isCalm || !happens(4));
        if (isHeard && script.includes('"ok":true')) told.set(sku, (told.get(sku) ?? 0) + 1);
        return isHeard;
      },
    });
  ask();
  // Whoever has bought it before sees what it costs.
  if (toldBefore > 0) expect(spends.view().request?.price ?? PRICES[sku]).toBe(PRICES[sku]);
  const paying = spends.confirm();
  if (happens(3)) {
    spends.cancel();
    ask();
  }
  await paying;
  await spends.confirm();
  spends.cancel();
  expect(told.get(sku) ?? 0).toBeLessThanOrEqual(toldBefore + 1);
}

async function signIn(signInSomehow: () => Promise<boolean>): Promise<void> {
  if (app.isSignedIn()) return;
  const before = userNow();
  if (!(await signInSomehow())) return;
  // A guest leaves nothing behind.
  if (before && isGuest(before)) {
    const { balance, items } = walletOf(world.gems, before);
    expect([balance, items]).toEqual([0, []]);
  }
}

async function enterCode(phone: string): Promise<boolean> {
  world.sms.phones.clear();
  const { sendSmsCode, verifySmsCode } = app;
  await sendSmsCode(phone);
  const code = world.sms.printed.findLast((sent) => sent.phone === phone)?.code;
  if (!code) return false;
  leaving = undefined;
  return (await verifySmsCode({ phone, code })).ok;
}

async function askApple(): Promise<boolean> {
  const { startAppleSsoLogin, adoptSsoSessionToken } = app;
  const outcome = await startAppleSsoLogin();
  if (!outcome.ok) return false;
  leaving = undefined;
  return adoptSsoSessionToken(outcome.token, 'apple').then(
    () => true,
    () => false,
  );
}

const WAYS_IN = [() => enterCode(PHONES[0]), () => enterCode(PHONES[1]), askApple] as const;

async function signOut(): Promise<void> {
  if (!app.isSignedIn()) return;
  endedTokens.add(app.readSessionToken());
  await app.arcadeSignOut();
}

async function deleteAccount(): Promise<void> {
  const user = userNow();
  if (!app.isSignedIn() || !user) return;
  leaving = user;
  const result = await app.deleteAccount();
  if (result === 'accepted') expect(user.deletedAt).toBeDefined();
}

function comeBack(): void {
  app.setFakeAppState('background');
  app.setFakeAppState('active');
  app.signalNetworkRecovered();
}

const endSession = () => world.accounts.sessions.delete(app.readSessionToken());
const buyGems = () => app.gemsStoreProvider().purchase(oneOf(PACKS));
const shop = () => spend(oneOf(SKUS));

const WITH_ACCOUNT = {
  shop,
  shopMore: shop,
  buyGems,
  signOut,
  deleteAccount,
  endSession,
  comeBack,
  payOrders,
};
const AS_GUEST = {
  buyGems: () => (app.hasSession() && here && isGuest(here) ? buyGems() : undefined),
  shop,
  shopMore: shop,
  endSession,
  signIn: () => signIn(oneOf(WAYS_IN)),
  signInAgain: () => signIn(oneOf(WAYS_IN)),
};

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/** Does it to the end, while all is well. */
async function doCalmly(action: () => Promise<unknown>): Promise<void> {
  let isDone = false;
  void action().then(() => (isDone = true));
  for (let seconds = 0; !isDone && seconds < 300; seconds += 1) await pass(1000);
  expect(isDone).toBe(true);
}

/** Some minutes in which everything works and nobody does anything. */
async function rest(): Promise<void> {
  isCalm = true;
  weather = 'fine';
  if (!alive) launch();
  for (let times = 0; times < 3; times += 1) {
    comeBack();
    await pass(400_000);
  }
}

function checkAll(): void {
  const user = userNow();
  const token = app.readSessionToken();
  // Only an account whose session has ended waits for its owner.
  if (!user)
    expect([token !== '', app.isSignedIn(), app.currentSession().identity]).toEqual([
      true,
      false,
      undefined,
    ]);
  if (user && app.readGems() !== null) {
    expect(app.readGems()).toBe(walletOf(world.gems, user).balance);
  }
  endedTokens.delete(token);
  if (leaving?.deletedAt) expect([app.isSignedIn(), app.daysToReturn() > 0]).toEqual([false, true]);
  expect([...endedTokens].filter((ended) => world.accounts.sessions.has(ended))).toEqual([]);
}

test("nothing is lost or doubled on a player's bad days", async () => {
  jest.useFakeTimers({ now: 1_800_000_000_000 });
  for (const method of ['warn', 'info'] as const) jest.spyOn(console, method).mockImplementation();
  jest.spyOn(globalThis, 'fetch').mockImplementation(travel);
  launch();

  let busy: object | null = null;
  for (let step = 1; step <= STEPS; step += 1) {
    if (!alive) {
      await pass(0);
      launch();
      await pass(1000);
    }
    if (happens(5)) {
      weather = oneOf(['fine', 'offline', 'lossy', 'broken', 'unsure']);
      isFull = happens(4);
    }
    if (busy !== alive) {
      const self = (busy = alive);
      // The app died before a sign-out had begun.
      endedTokens.delete(app.readSessionToken());
      const actions: Record<string, () => unknown> = app.isSignedIn() ? WITH_ACCOUNT : AS_GUEST;
      const [name, action] = oneOf(Object.entries(actions) as [[string, () => unknown]]);
      done.set(name, (done.get(name) ?? 0) + 1);
      void Promise.resolve(action()).then(() => {
        if (busy === self) busy = null;
      });
    }
    await pass(random() * 10_000);
    if (step % 50 === 0) {
      await rest();
      checkAll();
      isCalm = false;
    }
  }
  expect(deaths).toBeGreaterThan(STEPS / 50);
  expect(Math.min(...done.values())).toBeGreaterThan(0);

  // In the end everybody comes back and gets what is theirs.
  await rest();
  const collect = async () => {
    give(10_000);
    for (let round = 0; round < 15; round += 1) {
      for (const sku of SKUS) await doCalmly(() => spend(sku));
    }
    await rest();
    checkAll();
  };
  payOrders();
  await doCalmly(signOut);
  await collect();
  for (const way of WAYS_IN) {
    await doCalmly(() => signIn(way));
    await collect();
    await doCalmly(signOut);
  }

  const wallets = [...world.gems.wallets.values()];
  const sold = (sku: string) =>
    wallets.flatMap(({ items }) => items).filter((item) => item.virtual_sku === sku).length;
  expect(SKUS.map((sku) => [sku, told.get(sku)])).toEqual(SKUS.map((sku) => [sku, sold(sku)]));
  for (const [token, { owner }] of world.purchases.credited) {
    expect(buyers.get(token)?.map(({ id }) => id)).toContain(owner.id);
  }
  expect([...store.held.keys()].filter((token) => !refunds.has(token))).toEqual([]);
}, 600_000);
