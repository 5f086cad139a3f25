import type { DeskAnswer } from './deskRequest';

/** Why a desk refused what it was sent. */

export const FAIL_REASONS = [
  'no_control_candidate',
  'control_initialize_timeout',
  'control_thread_start_error',
  'control_resume_error',
  'control_turn_timeout',
  'control_steer_error',
  'return_flow_timeout',
  'attachment_write_failed',
  'history_persist_failed',
  'control_unavailable',
  'control_error',
  'desk_unresponsive',
  'send_in_flight',
  'send_queue_replay_failed',
  'desk_draining',
  'cloud_wake_refused',
  'cloud_drive_failed',
  'thread_rollout_missing',
] as const;

const FAIL_PHASES = [
  'candidate-selection',
  'initialize',
  'thread/start',
  'thread/resume',
  'turn/start',
  'turn/steer',
  'return-flow',
  'attachment/write',
  'history-persist',
  'instance-waking',
  'unknown',
] as const;

export type FailReason = (typeof FAIL_REASONS)[number];
export type FailPhase = (typeof FAIL_PHASES)[number];

export type RemoteControlFailure = {
  reason: FailReason;
  phase: FailPhase;
  /** Of the HTTP answer. */
  status: number;
  retryAfterMs?: number;
  higherBuildOnline?: boolean;
};

export class RemoteControlSendError extends Error {
  override readonly name = 'RemoteControlSendError';
  readonly reason: FailReason;
  readonly phase: FailPhase;
  readonly status: number;
  readonly higherBuildOnline?: boolean;

  constructor({ reason, phase, status, higherBuildOnline }: RemoteControlFailure) {
    super(`remote-control send ${reason} (${phase}, http ${status})`);
    this.reason = reason;
    this.phase = phase;
    this.status = status;
    this.higherBuildOnline = higherBuildOnline;
  }
}

/** The turn had ended before the text that was to steer it arrived. */
export const isStaleSteerFailure = (error: unknown): boolean =>
  error instanceof RemoteControlSendError &&
  error.status === 409 &&
  (error.reason === 'control_steer_error' || error.phase === 'turn/steer');

const REASON_OF_PHASE: Partial<Record<FailPhase, FailReason>> = {
  initialize: 'control_initialize_timeout',
  'thread/start': 'control_thread_start_error',
  'thread/resume': 'control_resume_error',
  'turn/start': 'control_turn_timeout',
  'turn/steer': 'control_steer_error',
  'return-flow': 'return_flow_timeout',
  'attachment/write': 'attachment_write_failed',
};

function reasonFromPhase(status: number, phase: FailPhase): FailReason {
  if (status === 409) return 'no_control_candidate';
  if (status === 500) return 'history_persist_failed';
  return REASON_OF_PHASE[phase] ?? (status === 504 ? 'control_unavailable' : 'control_error');
}

export const knownPhase = (value: unknown): FailPhase | undefined =>
  FAIL_PHASES.find((phase) => phase === value);

/** Null when the answer tells nothing that is known. */
export function readRemoteControlFailure({
  status,
  body,
}: DeskAnswer): RemoteControlFailure | null {
  const knownReason = FAIL_REASONS.find((reason) => reason === body.reason);
  const phase = knownPhase(body.phase);
  if (status !== 409 && !phase && !knownReason) return null;
  const { retry_after_ms: retryAfterMs, higher_build_online: higherBuildOnline } = body;
  return {
    reason: knownReason ?? reasonFromPhase(status, phase ?? 'candidate-selection'),
    phase: phase ?? 'candidate-selection',
    status,
    ...(typeof retryAfterMs === 'number' ? { retryAfterMs } : null),
    ...(typeof higherBuildOnline === 'boolean' ? { higherBuildOnline } : null),
  };
}
