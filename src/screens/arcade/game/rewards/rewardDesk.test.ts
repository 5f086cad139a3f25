import { fakeGame } from '@/data/games/fakeGame';
import { KV_KEYS, NS } from '@/data/storage/kv';

const gameOf = (slug: string) => fakeGame(slug, { category: 'Puzzle' });
const HOST = gameOf('bridge-lab');
const GAMES = [HOST, gameOf('sky-stack'), gameOf('neon-serpent')];

/** A later start of the app, on a device of the arm. */
function openDesk(arm: string) {
  jest.resetModules();
  const load = <T extends object>(path: string): T => jest.requireActual(path);
  const stored = load<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  ).fakeEntries(NS);
  stored.set(KV_KEYS.rvSessions, '3');
  load<typeof import('@/data/storage/countLaunch')>('@/data/storage/countLaunch').countLaunch(
    KV_KEYS.rvSessions,
  );
  stored.set(KV_KEYS.rvAssign, JSON.stringify({ v: 1, exp: 'rv_exp', armId: arm }));
  const { GENERATED_ENV } = load<typeof import('@/data/build/env')>('@/data/build/env');
  Object.assign(GENERATED_ENV, {
    pixelEndpoint: 'https://pixel.test/p',
    gatewayOrigin: 'https://gw.test',
    playHost: 'play.gw.test',
  });
  const request = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response());

  const desk = load<typeof import('./rewardDesk')>('./rewardDesk').makeRewardDesk();
  const receipts: unknown[] = [];
  const answer = (script: string) =>
    receipts.push(JSON.parse(/receipt=({.*?});/.exec(script)?.[1] ?? 'null'));
  return {
    desk,
    receipts,
    noteGone(slug: string): void {
      const { recordProbe } =
        load<typeof import('@/data/games/reachTable')>('@/data/games/reachTable');
      recordProbe(`https://play-${slug}.gw.test/?chrome=shell`, { status: 404 });
    },
    ask: (kind: 'revive' | 'double_reward', contentId?: string) =>
      desk.request({ kind, contentId, legacy: false }, HOST, GAMES, answer),
    reported: () =>
      request.mock.calls.flatMap(
        ([address]) => new URL(String(address)).searchParams.get('eventAction') ?? [],
      ),
  };
}

const RESULT = { optedIn: true, playTarget: false, creative: 'playable', watchedMs: 9000 } as const;
const refused = { granted: false, amount: 0 };

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('an offer is answered at its end; another request meanwhile at once, without a trace', () => {
  const { desk, receipts, ask, reported } = openDesk('a2');
  ask('revive', 'level-1');
  const moment = desk.moment();
  expect(moment).toMatchObject({ target: GAMES[1], creative: 'playable' });
  const before = reported();
  ask('double_reward', 'level-2');
  expect(receipts).toEqual([{ hook: 'double_reward', contentId: 'level-2', ...refused }]);
  expect(reported()).toEqual(before);

  if (!moment) return;
  desk.finish(moment, { ...RESULT, granted: true });
  desk.finish(moment, { ...RESULT, granted: true });
  expect(receipts.slice(1)).toEqual([
    { hook: 'revive', granted: true, amount: 50, contentId: 'level-1' },
  ]);
  expect(desk.moment()).toBeNull();
});

test('who leaves the game gives up the offer; a restart forgets it and counts a new run', () => {
  const { desk, receipts, ask } = openDesk('b');
  ask('revive');
  desk.restart();
  expect([desk.moment(), receipts]).toEqual([null, []]);
  jest.advanceTimersByTime(90_000);
  ask('revive');
  expect(desk.moment()).toMatchObject({ creative: 'video' });
  desk.leave();
  expect([desk.moment(), receipts]).toEqual([
    null,
    [{ hook: 'revive', contentId: null, ...refused }],
  ]);
});

test('a reward that is earned comes also to who leaves before the end', () => {
  const { desk, receipts, ask } = openDesk('b');
  ask('revive', 'level-1');
  desk.earn({ ...RESULT, granted: true });
  desk.leave();
  expect(receipts).toEqual([{ hook: 'revive', granted: true, amount: 50, contentId: 'level-1' }]);
});

test('a promoted game that is gone makes way for the video of another, and counts for nothing', () => {
  const { desk, receipts, ask, noteGone } = openDesk('a2');
  ask('revive');
  noteGone('sky-stack');
  desk.replace();
  const moment = desk.moment();
  expect(moment).toMatchObject({ target: GAMES[2], creative: 'video' });
  if (moment) desk.finish(moment, { ...RESULT, granted: true });
  expect(receipts).toMatchObject([{ granted: true, amount: 50 }]);
  ask('revive');
  expect(desk.moment()).not.toBeNull();
});

test('the control arm sees nothing, and is counted', () => {
  const { desk, receipts, ask, reported } = openDesk('c');
  ask('revive');
  expect([desk.moment(), receipts.length, reported().length]).toEqual([null, 1, 1]);
});
