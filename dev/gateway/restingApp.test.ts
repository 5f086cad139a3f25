/** @jest-environment node */
import { sha256Hex } from '@/data/sha256';
import { KV_KEYS, NS } from '@/data/storage/kv';
import { makeFakeNotifications } from '@/platform/fakes/notifications';
import { makeFakeStore } from '@/platform/fakes/store';

import { signInUser } from './accounts.ts';
import { parseFault } from './faults.ts';
import { askQuietly, makeQuietState } from './testWorld.ts';

/**
 * Every phone has the app. So whatever the gateway answers, an app that nobody touches asks for little: here for ten
 * minutes, with one path that never gives what the app wants of it.
 */
const GATEWAY = 'http://vzk.localhost:8080';
const TEN_MINUTES_MS = 600_000;
/** A start asks for much, and then it is over. */
const START_MS = 2000;

const ANSWERS = {
  '401': { status: 401 },
  '403': { status: 403 },
  '404': { status: 404 },
  '429': { status: 429 },
  '500': { status: 500 },
  HTML: { body: '<html></html>' },
  '{}': { body: {} },
  nothing: { lose: true },
};

const ASKED_BY = {
  guest: [
    '/dovex/auth/guest',
    '/dovex/auth/introspect',
    '/dovex/push/register',
    '/gamehub/feed.json',
  ],
  /** Of Play Games. */
  player: [
    '/dovex/auth/introspect',
    '/dovex/auth/platform',
    '/dovex/gems/store/verify',
    '/dovex/gems/wallet',
  ],
  account: [
    '/dovex/auth/introspect',
    '/dovex/auth/logout',
    '/dovex/gems/store/verify',
    '/dovex/gems/wallet',
    '/gamehub/feed.json',
    '/rt/zelk/remote/control/telemetry',
  ],
};

// What only screens need takes long to load.
jest.mock('@/app/routes', () => ({ NEARBY_SCREENS: [] }));
jest.mock('@/screens/arcade/warmUpGame', () => ({ warmUpGame() {} }));

beforeEach(() => {
  jest.useFakeTimers({ now: 1_800_000_000_000 });
  for (const method of ['warn', 'info', 'log'] as const) {
    jest.spyOn(console, method).mockImplementation();
  }
});
afterEach(() => {
  jest.clearAllTimers();
  jest.restoreAllMocks();
});

/** Starts the app with everything left over that it has to see through by itself. */
function start(player: keyof typeof ASKED_BY) {
  const world = makeQuietState();
  jest.clearAllTimers();
  jest.resetModules();
  const get = jest.requireActual;
  Object.assign(
    get<typeof import('@/data/build/buildRecord')>('@/data/build/buildRecord').GENERATED_ENV,
    { gatewayOrigin: GATEWAY, pixelEndpoint: `${GATEWAY}/pixel.jpg` },
  );
  const plain = get<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  ).fakeEntries(NS);
  plain.set(KV_KEYS.pushEnabled, '1');
  if (player === 'player') {
    get<typeof import('@/platform/fakes/playGames')>(
      '@/platform/fakes/playGames',
    ).fakePlayGames.module = { requestServerAuthCode: async () => 'code' };
  }
  if (player === 'account') {
    const { token } = signInUser(world.accounts, 'phone', '+14155550101');
    plain.set(KV_KEYS.session, token);
    plain.set(KV_KEYS.deletionAsked, JSON.stringify({ session: sha256Hex(token) }));
    get<typeof import('@/platform/fakes/secureStore')>(
      '@/platform/fakes/secureStore',
    ).fakeSecureEntries.set('nupa.session.ended.v1', JSON.stringify(['vzs_ended']));
  }
  get<typeof import('@/platform/fakes/notifications')>(
    '@/platform/fakes/notifications',
  ).fakeNotifications.service = makeFakeNotifications('granted').service;
  const store = makeFakeStore();
  store.hold({ productId: 'vzk_gems_500', purchaseToken: 'paid' });
  get<typeof import('@/platform/fakes/store')>('@/platform/fakes/store').fakeStore.client =
    store.client;

  const { FIRST_STEPS, START_UP_STEPS } =
    get<typeof import('@/app/startUpSteps')>('@/app/startUpSteps');
  const { runStartUpSteps } = get<typeof import('@/app/startUp')>('@/app/startUp');
  const startedMs = Date.now();
  const asked: { path: string; atMs: number }[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    asked.push({ path: new URL(String(input)).pathname, atMs: Date.now() - startedMs });
    await new Promise((done) => setTimeout(done, 50));
    return askQuietly(world, String(input), init);
  });
  return {
    world,
    asked,
    run() {
      runStartUpSteps([...FIRST_STEPS, ...START_UP_STEPS]);
      get<typeof import('@/data/signals/firstScreen')>(
        '@/data/signals/firstScreen',
      ).noteFirstScreen();
    },
  };
}

const CASES = (['guest', 'player', 'account'] as const).flatMap((player) =>
  ASKED_BY[player].map((path) => [player, path] as const),
);

test.each(CASES)('a resting %s asks for little, whatever %s answers', async (player, path) => {
  for (const [name, answer] of Object.entries(ANSWERS)) {
    const { world, asked, run } = start(player);
    const fault = parseFault({ path, times: 1_000_000, ...answer });
    if (fault) world.faults.push(fault);
    run();
    await jest.advanceTimersByTimeAsync(TEN_MINUTES_MS);

    const resting = asked.map(({ atMs }) => atMs).filter((atMs) => atMs > START_MS);
    const within8s = resting.map(
      (from) => resting.filter((atMs) => atMs >= from && atMs < from + 8000).length,
    );
    const isAsked = asked.some((one) => one.path === path);
    expect({
      name,
      isAsked,
      isCalm: Math.max(0, ...within8s) < 12 && resting.length < 100,
    }).toEqual({
      name,
      isAsked: true,
      isCalm: true,
    });
  }
});
