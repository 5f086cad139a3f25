/*
 * Plays offers, declines and day changes through the gate and checks the reason of each verdict.
 * Every scenario starts from one shared gate, which works because each gate function returns a new
 * value. Time is passed in as plain numbers, so no clock has to be faked. Several expectations
 * rest on the order of the gate's checks, since more than one refusal would apply at the same
 * moment.
 */
import {
  initialRvHookGate,
  rvHookGateAfterDecline,
  rvHookGateAfterGrant,
  rvHookGateAfterShow,
  rvHookGateAllows,
  rvHookGateNewRun,
  rvHookGateSetPayer,
  type RvGateRequest,
  type RvHookGate,
} from './rvHookGate';
import { rvHookPolicyFor, type RvHookKind } from './rvHookPolicy';

/**
 * Built from local parts, because the gate counts by local day. Noon leaves room for a few pauses
 * before the date changes.
 */
const NOON = new Date(2026, 2, 7, 12).getTime();
const PAUSE = 90_000;
const EVERY_HOOK = rvHookPolicyFor('bridge-lab');

/**
 * One earlier session is needed, or each question would end at first_session_silent.
 */
const fresh = initialRvHookGate(NOON, { sessionsDone: 1 });
const ask = (gate: RvHookGate, kind: RvHookKind, nowMs: number, contentId?: string) =>
  rvHookGateAllows(gate, { kind, contentId }, EVERY_HOOK, nowMs).reason;

/** Offers these, each as soon as the pause allows; gives the gate and the next possible moment. */
function offer(gate: RvHookGate, ...requests: RvGateRequest[]): [RvHookGate, number] {
  // Recording a showing checks no limit, so a scenario can go past a cap. With three requests the
  // showings fall at 0, 90 and 180 seconds after noon, and the returned moment is 270 seconds
  // after it, a full pause since the last.
  const after = requests.reduce(
    (before, request, index) => rvHookGateAfterShow(before, request, NOON + index * PAUSE),
    gate,
  );
  return [after, NOON + requests.length * PAUSE];
}

test('the first launch is left in peace, then only declared hooks pass', () => {
  expect(ask(initialRvHookGate(NOON), 'revive', NOON)).toBe('first_session_silent');
  expect(ask(fresh, 'revive', NOON)).toBe('ok');
  // This gate is also cooling down at noon, so the expected reason shows that a disabled hook is
  // reported before the cooldown.
  const [cooling] = offer(fresh, { kind: 'double_reward' });
  const policy = rvHookPolicyFor('kings-escape');
  expect(rvHookGateAllows(cooling, { kind: 'unlock' }, policy, NOON).reason).toBe('hook_disabled');
});

test('one offer a run, three a day', () => {
  const revive = { kind: 'revive' } as const;
  const [once, later] = offer(fresh, revive);
  expect(ask(once, 'revive', later)).toBe('per_run_cap');
  expect(ask(rvHookGateNewRun(once), 'revive', later)).toBe('ok');
  // Three showings in one run put both the run's and the day's count at 3. The new run clears the
  // first, which leaves the day's cap to refuse.
  const [thrice, evening] = offer(fresh, revive, revive, revive);
  expect(ask(rvHookGateNewRun(thrice), 'revive', evening)).toBe('per_day_cap');
});

test('after three offers only the daily gift is left, and that once', () => {
  const offers = [{ kind: 'revive' }, { kind: 'double_reward' }, { kind: 'rematch_buff' }] as const;
  const [gate, later] = offer(fresh, ...offers);
  // The content id is needed here: without it the refusal would be missing_content_id, which is
  // checked before the day's total.
  expect(ask(gate, 'unlock', later, 'level-1')).toBe('daily_total_cap');
  expect(ask(gate, 'daily_gift', later)).toBe('ok');
  const [gifted, evening] = offer(fresh, ...offers, { kind: 'daily_gift' });
  expect(ask(gifted, 'daily_gift', evening)).toBe('per_day_cap');
});

test('content is unlocked by name, each once a day', () => {
  const [gate, later] = offer(fresh, { kind: 'unlock', contentId: 'level-1' });
  const reasons = [undefined, 'level-1', 'level-2'].map((id) => ask(gate, 'unlock', later, id));
  expect(reasons).toEqual(['missing_content_id', 'per_content_cap', 'ok']);
});

test('the cooldown goes on over midnight, the counts of the day do not', () => {
  const midnight = new Date(2026, 2, 8).getTime();
  const gift = { kind: 'daily_gift' } as const;
  // The gift is shown one second before midnight, so its cooldown ends 89 seconds into the next
  // day.
  const gate = rvHookGateAfterShow(fresh, gift, midnight - 1000);
  expect(ask(gate, 'daily_gift', midnight - 1)).toBe('per_day_cap');
  expect(ask(gate, 'daily_gift', midnight - 1000 + 89_999)).toBe('cooldown');
  expect(ask(gate, 'daily_gift', midnight - 1000 + 90_000)).toBe('ok');
});

test('two declines silence a hook for the day, whatever is granted later', () => {
  const once = rvHookGateAfterDecline(fresh, 'revive', NOON);
  // The grant between the two declines sets the count back to 0, so the second decline brings it
  // to 1, below the limit of 2.
  const forgiven = rvHookGateAfterDecline(
    rvHookGateAfterGrant(once, 'revive', NOON),
    'revive',
    NOON,
  );
  expect([once, forgiven].map((gate) => ask(gate, 'revive', NOON))).toEqual(['ok', 'ok']);
  // Here the grant comes after the second decline. It clears the count, but the hook is already on
  // the silenced list.
  const silenced = rvHookGateAfterGrant(
    rvHookGateAfterDecline(once, 'revive', NOON),
    'revive',
    NOON,
  );
  expect(ask(silenced, 'revive', NOON)).toBe('silenced_after_declines');
  expect(ask(silenced, 'double_reward', NOON)).toBe('ok');
  expect(ask(silenced, 'revive', NOON + 24 * 60 * 60 * 1000)).toBe('ok');
});

test('who has paid gets one offer a day', () => {
  // Half of 3 offers, rounded down, is 1. Double rewards have not been shown yet, so it is the
  // total that refuses and not their own cap.
  const [gate, later] = offer(rvHookGateSetPayer(fresh, true), { kind: 'revive' });
  expect(ask(gate, 'double_reward', later)).toBe('daily_total_cap');
});
