/** @jest-environment node */
import { makeFakeStore } from '@/platform/fakes/store';
import type { StoreClient } from '@/platform/store';

import { findOrAddUser, openSession, type User } from './accounts.ts';
import { walletOf } from './gems.ts';
import { makeQuietState } from './testWorld.ts';
import { answerRequest } from './world.ts';

/**
 * The app and the gateway as they are, with everything going wrong between them: answers are lost or
 * refused, and between any two steps the app dies or somebody else signs in. The store's dialog sends the app
 * to the background, and on coming back it looks for what is unfinished. Chance comes from a fixed
 * seed, time is moved.
 */
const PACK = 'vzk_gems_500';
const SOLD = 100;

let seed = 1;
const happens = (oneIn: number): boolean => {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed % oneIn === 0;
};

const world = makeQuietState();
const people = ['1', '2'].map((proof) => findOrAddUser(world.accounts, 'phone', proof).user);
const guest = findOrAddUser(world.accounts, 'guest', 'device').user;
const store = makeFakeStore();

/** The running app; null while it is dead. Whatever a dead one still waits for never comes. */
let alive: object | null = null;
let deaths = 0;
let signOuts = 0;
let sold = 0;
let isCalm = false;

/** The purchases that a run of the app asks the gateway about right now. */
const checks = new WeakMap<object, Set<string>>();
const checksOf = (self: object | null): Set<string> => (self && checks.get(self)) ?? new Set();

let doubleChecks = 0;

const forever = new Promise<never>(() => {});

async function step(self: object | null): Promise<void> {
  if (!isCalm && self && self === alive && happens(8)) {
    alive = null;
    deaths += 1;
    jest.clearAllTimers();
  }
  if (!self || self !== alive) await forever;
  if (!isCalm && happens(25)) changeUser();
}

let appState: typeof import('@/platform/fakes/appState');
let session: typeof import('@/data/session/sessionStore');

const signIn = (user: User) =>
  void session.enterSession({ token: openSession(world.accounts, user, false) });

/** Somebody signs out, and later somebody signs in, seldom the same. */
function changeUser(): void {
  signOuts += 1;
  world.accounts.sessions.delete(session.readSessionToken());
  void session.clearSessionToken();
  const next = [...people, guest][seed % 3] ?? guest;
  setTimeout(signIn, seed % 20_000, next);
}

async function ask(method: string, address: string, init: RequestInit = {}) {
  const { pathname: path, searchParams: query, host } = new URL(address);
  return answerRequest(world, {
    site: { kind: 'gateway' },
    method,
    host,
    path,
    query,
    headers: Object.fromEntries(new Headers(init.headers).entries()),
    body: typeof init.body === 'string' ? JSON.parse(init.body) : undefined,
  });
}

const GATEWAY = 'http://vzk.localhost:8080';

async function planFault(path: string, fault: object): Promise<void> {
  const headers = { 'x-dev-gateway': '1' };
  const body = JSON.stringify({ path, ...fault });
  expect(await ask('POST', `${GATEWAY}/__dev/faults`, { headers, body })).toMatchObject({
    status: 200,
  });
}

async function planFaults(): Promise<void> {
  world.faults.length = 0;
  for (const path of ['/dovex/gems/store/verify', '/dovex/billing/purchase-intents']) {
    if (happens(4)) await planFault(path, { lose: true });
    if (happens(4)) await planFault(path, { status: 503, times: 2 });
    if (happens(6)) await planFault(path, { status: 401, body: { error: 'unauthorized' } });
    if (happens(6)) {
      await planFault(path, { status: 401, headers: { 'x-gems-verify-reason': 'upstream' } });
    }
  }
}

/** The store, as one run of the app sees it: it may die before and after each thing that it asks for. */
function clientOf(self: object): StoreClient {
  const listeners = new Set<Parameters<StoreClient['onPurchase']>[0]>();
  const purchaseOf = (purchaseToken: string) => ({
    productId: PACK,
    purchaseToken,
    isPending: false,
    async finish() {
      await step(self);
      // Finished without being credited, it would be lost.
      expect(world.purchases.credited.has(purchaseToken)).toBe(true);
      store.held.delete(purchaseToken);
      await step(self);
    },
  });
  return {
    connect: () => step(self),
    products: async () => [],
    async unfinishedPurchases() {
      await step(self);
      return [...store.held.keys()].map(purchaseOf);
    },
    async request() {
      await step(self);
      appState.setFakeAppState('background');
      sold += 1;
      const purchaseToken = `paid-${sold}`;
      store.hold({ productId: PACK, purchaseToken });
      await step(self);
      appState.setFakeAppState('active');
      // The store takes its time to tell, at times longer than a purchase waits.
      if (happens(3)) await new Promise((resolve) => setTimeout(resolve, seed % 100_000));
      if (self !== alive) return;
      for (const listener of [...listeners]) listener(purchaseOf(purchaseToken));
    },
    onPurchase(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    onError: () => () => {},
  };
}

function startApp() {
  const self = {};
  alive = self;
  checks.set(self, new Set());
  jest.resetModules();
  const load = jest.requireActual;
  const { GENERATED_ENV } = load<typeof import('@/data/build/buildRecord')>(
    '@/data/build/buildRecord',
  );
  Object.assign(GENERATED_ENV, { gatewayOrigin: GATEWAY });
  load<typeof import('@/platform/fakes/store')>('@/platform/fakes/store').fakeStore.client =
    clientOf(self);
  appState = load<typeof import('@/platform/fakes/appState')>('@/platform/fakes/appState');
  load<typeof import('@/data/signals/appLifecycle')>(
    '@/data/signals/appLifecycle',
  ).installAppLifecycle();
  session = load<typeof import('@/data/session/sessionStore')>('@/data/session/sessionStore');
  signIn(people[sold % 2] ?? guest);
  load<typeof import('@/data/gems/gemsStoreReplay')>(
    '@/data/gems/gemsStoreReplay',
  ).installGemsStoreReplay();
  return load<typeof import('@/data/gems/storeProvider')>(
    '@/data/gems/storeProvider',
  ).gemsStoreProvider();
}

test('a hundred packs are credited exactly once each, whatever breaks', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const self = alive;
    const address = String(input);
    const [check = ''] = String(init?.body).match(/paid-\d+/) ?? [];
    if (checksOf(self).has(check)) doubleChecks += 1;
    if (check) checksOf(self).add(check);
    await step(self);
    const reply = await ask(init?.method ?? 'GET', address, init);
    await step(self);
    checksOf(self).delete(check);
    if (reply === 'lost') throw new TypeError('Network request failed');
    return new Response(String(reply.body), { status: reply.status, headers: reply.headers });
  });

  let app = startApp();
  const outcomes = new Map<string, number>();
  while (sold < SOLD) {
    await planFaults();
    void app.purchase(PACK).then((outcome) => {
      const name = outcome.kind === 'ok' ? 'ok' : outcome.reason;
      outcomes.set(name, (outcomes.get(name) ?? 0) + 1);
      // Until then, nothing more is sold.
      if (name === 'signin_required') changeUser();
    });
    await jest.advanceTimersByTimeAsync(80_000);
    if (!alive) app = startApp();
  }
  // The world was as bad as planned.
  expect(Math.min(deaths, signOuts)).toBeGreaterThan(50);
  expect([...outcomes.keys()]).toEqual(
    expect.arrayContaining(['ok', 'network', 'service', 'signin_required', 'pending_unresolved']),
  );

  expect(doubleChecks).toBe(0);

  isCalm = true;
  world.faults.length = 0;
  startApp();
  for (const person of people) {
    signIn(person);
    await jest.advanceTimersByTimeAsync(300_000);
  }
  expect(store.held.size).toBe(0);
  expect(world.purchases.credited.size).toBe(SOLD);
  const balances = people.map((person) => walletOf(world.gems, person).balance);
  expect(balances.reduce((sum, balance) => sum + balance)).toBe(2 * 200 + SOLD * 500);
  // It loads the app over and over: on a busy machine that takes longer than a test may.
}, 120_000);
