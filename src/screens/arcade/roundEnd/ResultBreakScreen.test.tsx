/*
 * Drives the whole end-of-round screen through its buttons, with fake timers, web pages, video and
 * back button, and checks what it reports and which callbacks it calls. Each test picks an arm
 * with showEnd, then moves the clock or plays the part of the web page. The game list and the
 * tracking mock are shared by the file and set up afresh before each test, so a test may change
 * the list before it renders. The last test renders TargetPlayReport by itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { brandFeatures } from '@/data/build/brands';
import { GENERATED_ENV } from '@/data/build/env';
import { fakeGame } from '@/data/games/fakeGame';
import * as reachableGames from '@/data/games/reachableGames';
import type { RvArm } from '@/data/rewards/rvExperiment';
import { pressFakeBackButton } from '@/platform/fakes/backButton';
import { fakeReel } from '@/platform/fakes/videoReel';
import { fakeWebPages } from '@/platform/fakes/webView';

import { FrontContext, makeFront, type Layer } from '../front';
import { ResultBreakScreen } from './ResultBreakScreen';
import type { RoundStats } from './RoundResult';
import { TargetPlayReport } from './TargetPlayReport';

/**
 * Jest lifts jest.mock above the imports and lets its factory refer only to outer variables whose
 * names begin with "mock", so the prefix has to stay.
 */
const mockTrack = jest.fn();
// The arrow function reads mockTrack when an event is tracked, not when the module is mocked; at
// that earlier time the constant may not be initialised yet.
jest.mock('@/data/telemetry/telemetry', () => ({
  track: (name: string, props: object) => mockTrack(name, props),
}));
// As in the builds that end a round with this screen.
brandFeatures.arcadeThemeRanking = false;
// Changed in place, because the modules under test hold the same object.
Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });

/** The only game with a video. */
const REEL = { ...fakeGame('kings-escape'), key: 'kings-escape' };
const HOST = fakeGame('host');
let games = [HOST];

/**
 * The asynchronous act lets promises and state updates settle after the timers have fired.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const press = (id: string) => fireEvent.press(screen.getByTestId(id));
const pressBack = () => act(async () => void pressFakeBackButton());
/**
 * Gives the props of each event of one name, in the order they were sent.
 */
const tracked = (name: string) =>
  mockTrack.mock.calls.flatMap(([event, props]) => (event === name ? [props] : []));

beforeEach(() => {
  jest.useFakeTimers();
  mockTrack.mockClear();
  fakeReel.positionMs = 0;
  // The mock reads the variable at each call, so a list assigned later is seen at the next render.
  jest.spyOn(reachableGames, 'useArcadeGames').mockImplementation(() => games);
  games = [HOST, ...['a', 'b', 'c', 'd', 'e', 'f'].map((slug) => fakeGame(slug))];
});
afterEach(() => jest.useRealTimers());

/**
 * Renders the screen with fresh spies and a front of its own. The layers list records changes
 * only, so the layer at the start is not in it.
 */
async function showEnd(forceArm: RvArm, stats?: RoundStats) {
  const heard = {
    onReplay: jest.fn(),
    onExit: jest.fn(),
    onShare: jest.fn(),
    onPlayTarget: jest.fn(),
  };
  const front = makeFront();
  const layers: Layer[] = [];
  front.subscribe(() => layers.push(front.layer()));
  // A function, so that showAgain hands React a new element; with the same element React could
  // skip the render.
  const show = () => (
    <FrontContext value={front}>
      <ResultBreakScreen host={HOST} forceArm={forceArm} stats={stats} {...heard} />
    </FrontContext>
  );
  await render(show());
  return { ...heard, layers, showAgain: () => screen.rerender(show()) };
}

test('the control arm offers games but no reward, and others at each refresh', async () => {
  const { onPlayTarget, onExit, showAgain } = await showEnd('c');
  expect(screen.queryByTestId(/^rv-entry-/)).toBeNull();
  // The same games in a new array, as after a reload of the list. The slot must still be reported
  // as shown only once.
  games = [...games];
  await showAgain();
  expect(tracked('rv_slot_shown')).toEqual([
    expect.objectContaining({ group: 'c', target_game: 'none', match_kind: 'none' }),
  ]);

  // "a" is the game on the card, which leaves five.
  const pairs = [];
  // With b to f at places 0 to 4, each refresh moves the start by two and wraps round: 0, 2, 4, 1,
  // 3, 0. The third pair is therefore "fb", and the sixth is the first again.
  for (let refresh = 0; refresh < 6; refresh += 1) {
    pairs.push(screen.getAllByTestId(/^rv-also-live/).map(({ props }) => props.testID.slice(-1)));
    await press('rv-also-more');
  }
  expect(pairs.map((pair) => pair.join(''))).toEqual(['bc', 'de', 'fb', 'cd', 'ef', 'bc']);

  // Pressed twice on purpose: a quick second tap must not hand the player over again.
  await press('rv-break-reccard');
  await press('rv-break-reccard');
  const info = { group: 'c', handoff: 'jump', preheated: false };
  expect(onPlayTarget.mock.calls).toEqual([[games[1], expect.objectContaining(info)]]);
  await pressBack();
  expect(onExit).toHaveBeenCalledTimes(1);
});

// No time passes here, so the reward has to follow from the press alone.
test('the arm with somebody else’s ad grants at once', async () => {
  await showEnd('b');
  await press('rv-entry-go');
  expect(tracked('ext_ad_revenue')).toEqual([
    expect.objectContaining({ ecpm: 0, network: 'stub', reward_amount: 50, host_game: HOST.key }),
  ]);
  expect(screen.getByText('Reward granted')).toBeTruthy();
  expect(screen.queryByTestId('rv-entry-go')).toBeNull();
});

describe('a video', () => {
  // Runs after the outer beforeEach, which has just built a new list, so the game with the video
  // is added once per test.
  beforeEach(() => games.push(REEL));

  test('counts once when it was watched to its end, and not when the phone’s button closes it', async () => {
    const { onPlayTarget, onExit, layers } = await showEnd('a1');
    await pass(400);
    // The hidden page finishes loading here, and the handoff at the end of the test tells of it as
    // preheated.
    await act(async () => fakeWebPages[0]?.props.onLoadEnd?.());
    await press('rv-entry-go');
    expect(layers).toEqual(['reward']);
    // 16 seconds would be enough for the reward, so it is the way of leaving that makes this view
    // not count. The press closes the video and leaves the screen standing.
    await pass(16_000);
    await pressBack();
    expect(screen.queryByTestId('rv-video-overlay')).toBeNull();
    expect([tracked('rv_complete').length, onExit.mock.calls.length]).toEqual([0, 0]);

    await press('rv-entry-go');
    // Leaving by the video's own button does count, but 14 seconds are too few.
    await pass(14_000);
    await press('rv-video-back');
    expect(tracked('rv_complete')).toEqual([]);
    await press('rv-entry-go');
    // The two earlier views add nothing: watch_ms is 16,000 and not the sum of all three.
    await pass(16_000);
    await press('rv-video-play');
    expect(tracked('rv_complete')).toEqual([
      expect.objectContaining({ creative_kind: 'video', watch_ms: 16_000 }),
    ]);
    expect(tracked('rv_play_click')).toHaveLength(1);
    const info = { preheated: true, firstFrameMs: expect.any(Number) };
    expect(onPlayTarget.mock.calls).toEqual([[REEL, expect.objectContaining(info)]]);
  });

  test('is not offered without a game that has one', async () => {
    // Takes away the one game with a video. The offer remains, but its button does nothing.
    games.pop();
    await showEnd('a1');
    expect(screen.queryByTestId('rv-break-reccard')).toBeNull();
    await press('rv-entry-go');
    expect([tracked('rv_opt_in').length, fakeWebPages.length]).toEqual([0, 0]);
  });
});

test('a trial loads out of sight; back leaves it first, and it can be begun again', async () => {
  const { onExit, layers } = await showEnd('a2');
  // Looks up the page at each call, so after a restart it speaks to the new page and not to the
  // one that was left.
  const load = () => act(async () => fakeWebPages[0]?.props.onLoadEnd?.());
  const end = { type: 'trial_end', end_state: 'win', trial_ms: 15_000 };
  const post = () => act(async () => fakeWebPages[0]?.props.onMessage?.(JSON.stringify(end)));
  expect(fakeWebPages).toHaveLength(1);
  await load();
  await press('rv-entry-go');
  await pressBack();
  expect(layers).toEqual(['reward', 'game']);
  // A page that reports its end after the player has left the trial, and before a new start, earns
  // nothing.
  await post();
  expect(tracked('rv_complete')).toEqual([]);

  await load();
  await press('rv-entry-go');
  await post();
  expect(tracked('rv_complete')).toEqual([
    expect.objectContaining({ trial_ms: 15_000, trial_end_state: 'win' }),
  ]);
  await press('rv-trial-back');
  // Leaving a finished trial removes its page and stays on the screen; only the next press of back
  // exits.
  expect([fakeWebPages.length, onExit.mock.calls.length]).toEqual([0, 0]);
  await pressBack();
  expect(onExit).toHaveBeenCalledTimes(1);
});

test('a trial whose page is gone is not loaded over and over, and the video of another game stands in', async () => {
  await showEnd('a2');
  const fail = () =>
    act(async () => fakeWebPages[0]?.props.onError?.({ kind: 'http', description: '404' }));
  // The page fails while still out of sight. It is not loaded again at once, and no video opens,
  // since the player has not asked for anything yet.
  await fail();
  expect(fakeWebPages).toHaveLength(0);
  expect(screen.queryByTestId('rv-video-overlay')).toBeNull();
  await press('rv-entry-go');
  await fail();
  expect(fakeWebPages).toHaveLength(0);
  // The label names "b", while the first game in line was "a": the reward can still be earned,
  // with another game's video.
  expect(screen.getByTestId('rv-video-overlay').props['aria-label']).toBe('b');
  await pass(16_000);
  await press('rv-video-back');
  expect(screen.getByText('Reward granted')).toBeTruthy();
});

test('a score is told with its record and the board; a board needs a score', async () => {
  const board = { leaderName: 'Ada L', leaderScore: 20_000, gapAhead: 5000 };
  const round = { roundNo: 3, isRecord: true, beatDelta: 1200, topPercent: 4, board };
  const { onReplay } = await showEnd('c', { ...round, score: 15_000 });
  for (const text of ['host · Round 3', 'New record!', '15,000', 'AL', 'Ada L 20,000']) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  expect(screen.getByText('1,200 above your last run · top 4% today')).toBeTruthy();
  // The three buttons share one callback, hence three calls.
  for (const button of ['rv-board-challenge', 'rv-board-again', 'rv-break-replay']) {
    await press(button);
  }
  expect(onReplay).toHaveBeenCalledTimes(3);
  await screen.unmount();
  // The same round with its board but without a score.
  await showEnd('c', round);
  expect(screen.queryByTestId('rv-board')).toBeNull();
});

test('half a minute with the promoted game is reported once', async () => {
  const info = { group: 'b', sessionId: 's', handoff: 'jump', preheated: false } as const;
  const onReported = jest.fn();
  const report = <TargetPlayReport handoff={{ ...info, targetKey: 'a' }} onReported={onReported} />;
  await render(report);
  // One millisecond short of the half minute. Unmounting must cancel the timer, or the next second
  // would send the report.
  await pass(29_999);
  await screen.unmount();
  await pass(1000);
  expect(tracked('rv_target_play')).toEqual([]);
  await render(report);
  // The count starts from zero at the new mount. 90 seconds hold three half minutes, yet one
  // report is expected.
  await pass(90_000);
  expect(tracked('rv_target_play')).toEqual([
    expect.objectContaining({ target_game: 'a', play_ms: 30_000, first_play: true }),
  ]);
  expect(onReported).toHaveBeenCalledTimes(1);
});
