/** @jest-environment node */
import { isGuest, type User } from './accounts.ts';
import {
  alive,
  app,
  buyers,
  day,
  deaths,
  happens,
  here,
  launch,
  oneOf,
  payOrders,
  random,
  store,
  travel,
  userNow,
  WEATHERS,
  world,
} from './badDaysWorld.ts';
import { walletOf } from './gems.ts';

/**
 * A player's bad days: the app as it is plays against this gateway while nothing can be relied upon. The gateway knows
 * the truth, so nothing may be lost or doubled: no item, no gem, no sign-out and no deletion. BAD_DAYS_STEPS and
 * BAD_DAYS_SEED make it a longer run or another one.
 */
const STEPS = Number(process.env.BAD_DAYS_STEPS ?? 250);

const PACKS = ['vzk_gems_100', 'vzk_gems_500'] as const;
const PHONES = ['+14155550101', '+14155550102'] as const;
const PRICES = { continue: 50, booster: 30 };
type Sku = keyof typeof PRICES;
const SKUS = ['continue', 'booster'] as const;

// --- the player

/** The items that games have heard of. */
const heard: { sku: Sku; id?: string }[] = [];
const timesHeard = (of: Sku): number => heard.filter(({ sku }) => sku === of).length;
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
  const heardBefore = timesHeard(sku);
  const ask = () =>
    spends.receive({
      op: 'purchase',
      sku,
      price: 1,
      answer(script) {
        const isHeard = self === alive && (day.isCalm || !happens(4));
        if (isHeard && script.includes('"ok":true')) {
          heard.push({ sku, id: /"entitlement":{"id":"([^"]+)/.exec(script)?.[1] });
        }
        return isHeard;
      },
    });
  ask();
  // Whoever has bought it before sees what it costs, unless that is more than they have: it may be cheaper now.
  const isAffordable = Number(app.readGems()) >= PRICES[sku];
  if (heardBefore > 0 && isAffordable)
    expect(spends.view().request?.price ?? PRICES[sku]).toBe(PRICES[sku]);
  const paying = spends.confirm();
  if (happens(3)) {
    spends.cancel();
    ask();
  }
  await paying;
  await spends.confirm();
  spends.cancel();
  expect(timesHeard(sku)).toBeLessThanOrEqual(heardBefore + 1);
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
  day.isCalm = true;
  day.weather = 'fine';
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
      day.weather = oneOf(WEATHERS);
      day.isFull = happens(4);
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
      day.isCalm = false;
    }
  }
  expect(deaths).toBeGreaterThan(STEPS / 50);
  expect(Math.min(...done.values())).toBeGreaterThan(0);

  // In the end everybody comes back and gets what is theirs.
  await rest();
  const collect = async () => {
    give(20_000);
    // The longer the days were, the more has gone unheard, and each purchase brings one of them.
    for (let round = 0; round < 15 + STEPS / 100; round += 1) {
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

  const sold = [...world.gems.wallets.values()].flatMap(({ items }) => items.map(({ id }) => id));
  const heardIds = new Set(heard.map(({ id }) => id));
  expect(heard).toHaveLength(heardIds.size);
  expect(sold.filter((id) => !heardIds.has(id))).toEqual([]);
  for (const [token, { owner }] of world.purchases.credited) {
    expect(buyers.get(token)?.map(({ id }) => id)).toContain(owner.id);
  }
  expect([...store.held.keys()]).toEqual([]);
}, 600_000);
