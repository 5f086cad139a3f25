import { fieldsOf, isRecord } from '@/data/http/jsonFields';

import type { TurnNotice } from './chatMessage';
import { asText } from './frameFields';

/** Ends of a turn that somebody wanted. */
export const TURN_NON_FAILURE_ABORT_REASONS: readonly string[] = [
  'interrupted',
  'replaced',
  'review_ended',
  'shutdown',
];

const USAGE_DETAIL = 'usageLimitExceededDetailed';

export const tellsUsageLimit = (notice: TurnNotice): boolean =>
  notice.errorDetail?.includes(USAGE_DETAIL) ?? false;

/** Why the turn failed, from the params of the event that ended it; undefined when it did not. */
export function turnFailureOf(params: Record<string, unknown>): TurnNotice | undefined {
  const turn = fieldsOf(params.turn);
  const turnId = asText(params.turnId) || asText(turn.id);
  if (!turnId) return undefined;

  const error = params.error ?? turn.error;
  const { message, codexErrorInfo } = fieldsOf(error);
  const usage = fieldsOf(codexErrorInfo)[USAGE_DETAIL];
  const failure = usage ? 'usage_limit_reached' : 'error';
  const reason = asText(params.reason) || (turn.status === 'failed' ? failure : '');
  if (!reason || TURN_NON_FAILURE_ABORT_REASONS.includes(reason)) return undefined;

  const resetsAt = Number(fieldsOf(usage).resetsAt ?? NaN);
  return {
    turnId,
    reason,
    message: asText(message),
    ...(Number.isFinite(resetsAt) && { resetsAt }),
    ...(isRecord(error) && { errorDetail: JSON.stringify(error) }),
  };
}

/** The first notice of a turn, told what a later one knows of the usage limit; else undefined. */
export function mergeTurnNotice(held: TurnNotice, incoming: TurnNotice): TurnNotice | undefined {
  if (tellsUsageLimit(held) || !tellsUsageLimit(incoming)) return undefined;
  const reason = held.reason === 'error' ? incoming.reason : held.reason;
  return { ...held, ...incoming, reason };
}
