/*
 * Checks how a request for a rewarded hook is decided and which game is picked for it. A decision
 * passes the busy flag, then the gate, and only then asks resolveTarget, which is mocked here so
 * that a test can choose the arm and the pick. The gate that a decision returns is fed into the
 * next one to show what was counted. The picking itself is tested apart, with three made-up games.
 */
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { fakeGame } from '@/data/games/fakeGame';

import { decideRvHook, rvHookCloseReceipt, type RvHookContext } from './rvDecision';
import { initialRvHookGate } from './rvHookGate';
import { rvHookPolicyFor } from './rvHookPolicy';
import { pickRvTarget } from './rvTarget';

/**
 * Built from local time, so it is midday in whatever time zone the tests run.
 */
const NOON = new Date(2026, 2, 7, 12).getTime();

const resolveTarget = jest.fn<ReturnType<RvHookContext['resolveTarget']>, []>();
/**
 * By default the request passes the gate: one session is done and no offer is open. Tests override
 * only what they are about.
 */
const contextOf = (more: Partial<RvHookContext> = {}): RvHookContext => ({
  gate: initialRvHookGate(NOON, { sessionsDone: 1 }),
  policy: rvHookPolicyFor('bridge-lab'),
  now: NOON,
  busy: false,
  hostGame: 'live-bridge-lab',
  rewardAmount: 50,
  noTarget: 'none',
  resolveTarget,
  ...more,
});
const pick = { gameKey: 'live-sky-stack', matchKind: 'cross' } as const;

// Also removes the return value, so a test that reaches the target must set its own.
beforeEach(() => void resolveTarget.mockReset());

// The first case breaks the first-session rule as well, which shows that the busy check comes
// first.
test.each([
  ['host_busy', { busy: true, gate: initialRvHookGate(NOON) }],
  ['first_session_silent', { gate: initialRvHookGate(NOON) }],
])('refused as "%s": no arm is drawn, nothing is counted', (reason, more) => {
  const context = contextOf(more);
  const decision = decideRvHook({ kind: 'unlock', contentId: 'level-1' }, context);
  expect(decision).toMatchObject({ action: 'deny', reason, exposure: null });
  expect(decision.receipt).toEqual({
    hook: 'unlock',
    granted: false,
    amount: 0,
    contentId: 'level-1',
  });
  // The very same object, not an equal copy: a refusal must not use up any allowance.
  expect(decision.gate).toBe(context.gate);
  expect(resolveTarget).not.toHaveBeenCalled();
});

test.each([
  ['control_arm', { arm: 'c', pick }],
  ['no_target', { arm: 'a1', pick: null }],
] as const)('an offer that shows nothing (%s) counts all the same', (reason, resolution) => {
  resolveTarget.mockReturnValue({ bucket: 'same_first', sessionId: 'rv-1', ...resolution });
  const decision = decideRvHook({ kind: 'revive' }, contextOf());
  expect(decision).toMatchObject({ action: 'exposure_only', reason, render: null });
  expect(decision.receipt).toEqual({ hook: 'revive', granted: false, amount: 0 });
  // Ten seconds later another kind of hook is refused too, so the cooldown spans the hooks and
  // starts even when nothing was shown.
  const next = contextOf({ gate: decision.gate, now: NOON + 10_000 });
  expect(decideRvHook({ kind: 'double_reward' }, next).reason).toBe('cooldown');
});

test('an offer with a game to promote is shown, and answered when it closes', () => {
  resolveTarget.mockReturnValue({ arm: 'a2', bucket: 'cross_first', sessionId: 'rv-1', pick });
  const decision = decideRvHook({ kind: 'double_reward' }, contextOf());
  // No receipt yet: whether the reward is granted is known only when the offer closes.
  expect(decision).toMatchObject({ action: 'render', reason: 'ok', receipt: null });
  expect(decision.render).toEqual({
    group: 'a2',
    hostGame: 'live-bridge-lab',
    targetGame: 'live-sky-stack',
    sessionId: 'rv-1',
    hook: 'double_reward',
    touchpoint: 'settle',
    rewardAmount: 50,
    matchKind: 'cross',
    matchBucket: 'cross_first',
  });
  expect(rvHookCloseReceipt('unlock', true, 50, 'level-1')).toEqual({
    hook: 'unlock',
    granted: true,
    amount: 50,
    contentId: 'level-1',
  });
  // The offered 50 becomes 0 because nothing was granted.
  expect(rvHookCloseReceipt('revive', false, 50)).toEqual({
    hook: 'revive',
    granted: false,
    amount: 0,
  });
});

const gameOf = (key: string, category: string): ArcadeGame => ({
  ...fakeGame('a', { category }),
  key,
});
/**
 * C shares only a part of its category with A, and still counts as the same genre.
 */
const GAMES = [gameOf('A', 'Puzzle'), gameOf('B', 'Action'), gameOf('C', 'Puzzle · Merge')];

// The bucket is a preference, not a filter: B has no other action game beside it, so same_first
// still yields C, marked as cross. Arm a1 finds nothing among these games.
test.each([
  ['A', 'a2', 'same_first', 'C', 'same_genre'],
  ['A', 'a2', 'cross_first', 'B', 'cross'],
  ['B', 'b', 'same_first', 'C', 'cross'],
  ['C', 'b', 'same_first', 'A', 'same_genre'],
  ['unlisted', 'b', 'same_first', 'B', 'cross'],
  ['A', 'a1', 'same_first', undefined, undefined],
] as const)('beside %s arm %s promotes, %s: %s', (host, arm, bucket, key, matchKind) => {
  const picked = pickRvTarget(host, arm, GAMES, bucket);
  expect([picked?.game.key, picked?.matchKind]).toEqual([key, matchKind]);
});

test('a game is never promoted in itself', () => {
  expect(pickRvTarget('A', 'b', GAMES.slice(0, 1))).toBeNull();
});
