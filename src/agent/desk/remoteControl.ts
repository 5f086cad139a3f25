// Nothing calls this yet: the agent screens will.
import { tellOwner } from '@/agent/socket/clientOptions';
import { filledText } from '@/data/http/jsonFields';
import { isPathSegment } from '@/data/http/pathSegment';

import {
  isSuccess,
  postControl,
  readSendOutcome,
  type DeskAccess,
  type DeskAnswer,
} from './deskRequest';
import {
  isStaleSteerFailure,
  knownPhase,
  readRemoteControlFailure,
  RemoteControlSendError,
} from './remoteControlFailure';
import { startWakePoll, WAKE_POLL_DEFAULT_HINT_MS, type WakePollLastState } from './wakePoll';

/**
 * Acts on the agent that runs on one of the user's desks: sends it text, opens threads, interrupts turns,
 * wakes it.
 */

export type RemoteControlTarget = { deskId: string; threadId: string; instanceId?: string };

type WakingListener = (state: { retryAfterMs: number }) => void;

type TextOptions = DeskAccess & {
  target: RemoteControlTarget;
  text: string;
  model?: string;
  /** Lets the gateway tell a repeated send from a new one. */
  clientMsgId?: string;
  /** Lets the desk answer as soon as it has the text. */
  earlyAck?: boolean;
  onWaking?: WakingListener;
  onAccepted?: () => void;
};

export type RemoteControlSendResult = {
  intent: 'start' | 'steer';
  deduped: boolean;
  queued: boolean;
  sendId?: string;
};

export type RemoteNewThreadResult = {
  threadId: string;
  cwd?: string;
  sandbox?: string;
  cwdFallback: boolean;
  turnId?: string;
};

function requireAccess(token: string, ...ids: string[]): void {
  if (!token) throw new Error('no-session');
  if (!ids.every(isPathSegment)) throw new Error('missing-control-target');
}

const hintIn = (retryAfterMs: unknown): number =>
  typeof retryAfterMs === 'number' ? retryAfterMs : WAKE_POLL_DEFAULT_HINT_MS;

/** What a desk that needs more time says; any other answer is final. */
function pollStateIn({ status, body }: DeskAnswer): WakePollLastState | undefined {
  const state = (['instance-waking', 'in_flight', 'accepted'] as const).find(
    (known) => known === body.status,
  );
  if (status !== 202 || !state) return undefined;
  const phase = knownPhase(body.phase);
  return {
    status: state,
    ...(body.unresponsive === true ? { unresponsive: true } : null),
    ...(phase ? { phase } : null),
  };
}

/** Repeats a request until its answer is final. `readOutcome` is asked before every repeat. */
async function postWithWake(
  post: () => Promise<DeskAnswer>,
  { onWaking, onAccepted }: Pick<TextOptions, 'onWaking' | 'onAccepted'>,
  readOutcome?: (sinceMs: number) => Promise<DeskAnswer | undefined>,
): Promise<DeskAnswer> {
  const poll = startWakePoll();
  let isAccepted = false;
  for (;;) {
    const answer = await post();
    const state = pollStateIn(answer);
    if (!state) return answer;
    if (state.unresponsive) poll.giveUp(state);
    const retryAfterMs = hintIn(answer.body.retry_after_ms);
    if (state.status === 'instance-waking') tellOwner(onWaking, { retryAfterMs });
    if (state.status === 'accepted' && !isAccepted) {
      isAccepted = true;
      tellOwner(onAccepted);
    }
    await poll.wait(state, retryAfterMs);
    const outcome = await readOutcome?.(poll.startedAtWallMs);
    if (outcome) return outcome;
  }
}

/** Starts a turn with the text, or steers the one that runs. */
export async function sendRemoteControlTurn({
  target,
  text,
  model,
  intent = 'start',
  clientMsgId,
  earlyAck,
  onWaking,
  onAccepted,
  ...access
}: TextOptions & { intent?: 'start' | 'steer' }): Promise<RemoteControlSendResult> {
  requireAccess(access.token, target.deskId, target.threadId);
  const post = () =>
    postControl(access, target.deskId, {
      thread_id: target.threadId,
      text,
      instance_id: target.instanceId,
      intent: intent === 'steer' ? intent : undefined,
      client_msg_id: clientMsgId,
      ack_mode: earlyAck && clientMsgId ? 'early' : undefined,
      model,
    });
  const readOutcome = clientMsgId
    ? (sinceMs: number) => readSendOutcome(access, clientMsgId, sinceMs)
    : undefined;

  // An earlier send that is still under way has a budget of its own, beside that of each poll.
  const inFlight = startWakePoll();
  for (;;) {
    const answer = await postWithWake(post, { onWaking, onAccepted }, readOutcome);
    if (isSuccess(answer)) {
      const { deduped, queued, send_id: sendId } = answer.body;
      return {
        intent,
        deduped: deduped === true,
        queued: queued === true,
        ...(queued === true && typeof sendId === 'string' ? { sendId } : null),
      };
    }
    const failure = readRemoteControlFailure(answer);
    if (!failure) throw new Error(`remote-control send ${answer.status}`);
    if (failure.reason !== 'send_in_flight') throw new RemoteControlSendError(failure);
    await inFlight.wait(
      { status: 'in_flight', phase: failure.phase },
      hintIn(failure.retryAfterMs),
    );
  }
}

/** Steers the running turn, or starts one; also when the running one had ended meanwhile. */
export async function sendRemoteControlThreadText({
  running,
  ...send
}: TextOptions & { running?: boolean }): Promise<RemoteControlSendResult> {
  if (running) {
    try {
      return await sendRemoteControlTurn({ ...send, intent: 'steer' });
    } catch (error) {
      if (!isStaleSteerFailure(error)) throw error;
    }
  }
  return sendRemoteControlTurn(send);
}

export async function sendRemoteControlNewThread({
  deskId,
  text,
  model,
  cwd,
  sandbox,
  clientMsgId,
  developerInstructions,
  userLanguage,
  onWaking,
  ...access
}: DeskAccess & {
  deskId: string;
  text: string;
  model?: string;
  cwd?: string;
  sandbox?: string;
  clientMsgId?: string;
  developerInstructions?: string;
  userLanguage?: string;
  onWaking?: WakingListener;
}): Promise<RemoteNewThreadResult> {
  requireAccess(access.token, deskId);
  const post = () =>
    postControl(access, deskId, {
      intent: 'new',
      text,
      client_msg_id: clientMsgId,
      developer_instructions: developerInstructions,
      user_language: userLanguage,
      model,
      cwd,
      sandbox,
    });
  const answer = await postWithWake(post, { onWaking });
  if (!isSuccess(answer)) throw new Error(`remote-control new-thread ${answer.status}`);
  const { body } = answer;
  const threadId = filledText(body.thread_id);
  if (!threadId) throw new Error('remote-control new-thread missing thread_id');
  const turnId = filledText(body.turn_id);
  return {
    threadId,
    ...(typeof body.cwd === 'string' ? { cwd: body.cwd } : null),
    ...(typeof body.sandbox === 'string' ? { sandbox: body.sandbox } : null),
    cwdFallback: body.cwd_fallback === true,
    ...(turnId ? { turnId } : null),
  };
}

export async function interruptRemoteControlTurn({
  deskId,
  threadId,
  turnId,
  instanceId,
  ...access
}: DeskAccess & {
  deskId: string;
  threadId: string;
  turnId: string;
  instanceId?: string;
}): Promise<void> {
  requireAccess(access.token, deskId);
  if (!isPathSegment(threadId) || !turnId) throw new Error('missing-interrupt-target');
  const { status } = await postControl(access, deskId, {
    intent: 'interrupt',
    thread_id: threadId,
    turn_id: turnId,
    instance_id: instanceId,
  });
  // A mere promise (202) does not stop the turn.
  if (status !== 200) throw new Error(`remote-control interrupt ${status}`);
}

export async function wakeRemoteControlInstance({
  deskId,
  ...access
}: DeskAccess & { deskId: string }): Promise<'ready' | 'waking' | 'unavailable'> {
  requireAccess(access.token, deskId);
  const { status } = await postControl(access, deskId, { intent: 'wake' });
  if (status === 200) return 'ready';
  return status === 202 ? 'waking' : 'unavailable';
}
