import { resolveGatewayOrigin } from '@/data/build/env';
import {
  requestGateway,
  type GatewayAnswer,
  type GatewayRequest,
} from '@/data/http/gatewayRequest';
import { noteDataPlaneStatus } from '@/data/session/sessionRejected';

import { RequestFailure } from './requestFailure';

/** How the task history is asked: what its list and its conversations have in common. */

export const ROUTER_RT_PREFIX = '/rt';
export const HISTORY_BASE = '/zelk/remote/control/history';
export const HISTORY_PATH = ROUTER_RT_PREFIX + HISTORY_BASE;

/** The thread's own path. Whoever asks has made sure that the id can stand in one. */
export const threadPath = (threadId: string): string =>
  `${HISTORY_PATH}/${encodeURIComponent(threadId)}`;

export type HistoryAnswer = Extract<GatewayAnswer, { kind: 'answer' }>;

/** A read: fails when no answer comes, and lets the app know whether its session is still accepted. */
export async function fetchOrTransportFail(
  path: string,
  request: GatewayRequest,
): Promise<HistoryAnswer> {
  const answer = await requestGateway(path, {
    origin: resolveGatewayOrigin(),
    isLongAnswer: true,
    ...request,
  });
  if (answer.kind === 'timeout') {
    throw new RequestFailure(`timeout after ${request.timeoutMs}ms`, { reason: 'timeout' });
  }
  if (answer.kind === 'network') {
    throw new RequestFailure(`transport: ${answer.message}`, { reason: 'transport' });
  }
  noteDataPlaneStatus(answer.status, request.bearer);
  return answer;
}
