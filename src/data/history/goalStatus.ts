// Nothing calls this yet: the agent's own thread list will.
import { createSightings } from './sightings';

/** What the gateway says of a thread's goal. */
export const WIRE_GOAL_STATUSES = [
  'active',
  'paused',
  'blocked',
  'usageLimited',
  'budgetLimited',
  'complete',
  'none',
  'unknown',
] as const;

/** The goal waits for the user. */
export const GOAL_HELD_STATUSES = ['paused', 'blocked', 'usageLimited', 'budgetLimited'] as const;

const unknownStatuses = createSightings(
  (status, count) =>
    `[listState] goal_status outside contract 48 value set: goal_status="${status}" count=${count}` +
    ' -> treated as unknown (never as active/complete)',
);
export const unknownGoalStatusReport = unknownStatuses.report;
export const resetUnknownGoalStatusCounts = unknownStatuses.reset;

export const isGoalHeld = (status: unknown): boolean =>
  GOAL_HELD_STATUSES.some((held) => held === status);

export function noteGoalStatusIfUnknown(status: unknown): void {
  if (typeof status !== 'string' || status === '') return;
  if (!WIRE_GOAL_STATUSES.some((known) => known === status)) unknownStatuses.note(status);
}

/** Whether the thread really waits: its goal is held, or "waiting" is backed by something else. */
export function corroboratedWaiting(
  wireStatus: unknown,
  goalStatus: unknown,
  corroborated: boolean,
): boolean {
  noteGoalStatusIfUnknown(goalStatus);
  return isGoalHeld(goalStatus) || (wireStatus === 'waiting' && corroborated);
}
