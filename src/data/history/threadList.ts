import { clock } from '@/data/clock';
import { fieldsOf } from '@/data/http/jsonFields';
import { randomSymbols } from '@/data/random';
import { installId } from '@/data/storage/deviceId';
import { KV_KEYS } from '@/data/storage/kv';

import {
  AUTH_DEPENDENCY_UNAVAILABLE_CODE,
  isAuthDependency503,
  parseRetryAfterMs,
} from './authDependency';
import { fetchOrTransportFail, HISTORY_PATH, type HistoryAnswer } from './historyRequest';
import { RequestFailure } from './requestFailure';
import { readThreadWire, wireVisibleInStartedByYou, type HistoryThreadWire } from './threadWire';

/** The threads of the user's agent, as the gateway lists them. A read that fails rejects. */

export const HISTORY_LIMIT_MAX = 2000;
export const LIST_DISPLAY_LIMIT = 1000;
export const FIRST_PULL_TIMEOUT_MS = 10_000;
const RC_PEER_ID_HEADER = 'X-RC-Peer-Id';

export const clampHistoryLimit = (limit: number): number =>
  Math.min(HISTORY_LIMIT_MAX, Math.max(1, Math.trunc(limit)));

export const listDisplayQuery = (limit = LIST_DISPLAY_LIMIT): string =>
  `?listable=1&limit=${clampHistoryLimit(limit)}`;

// --- who asks

const newPeerId = (): string => `rn-${clock.now().toString(36)}-${randomSymbols(8)}`;

export const devicePeerId = (): string => installId(KV_KEYS.rcSyncPeerId, undefined, newPeerId);

export const peerIdHeader = () => ({ [RC_PEER_ID_HEADER]: devicePeerId() });

// --- reads

/** How many rows the gateway sent, the hidden ones included, and how many it was asked for. */
export type ServerWindow = { served: number; limit: number };

const serverWindows = new WeakMap<readonly HistoryThreadWire[], ServerWindow>();

export const serverWindowOf = (rows: readonly HistoryThreadWire[]): ServerWindow | undefined =>
  serverWindows.get(rows);

/** The threads that the user started, in the gateway's order. */
export async function fetchHistoryThreadWires(
  token: string,
  limit = LIST_DISPLAY_LIMIT,
): Promise<HistoryThreadWire[]> {
  const all = await fetchHistoryThreadWiresRaw(token, listDisplayQuery(limit));
  const rows = all.filter(wireVisibleInStartedByYou);
  serverWindows.set(rows, { served: all.length, limit: clampHistoryLimit(limit) });
  return rows;
}

export const fetchHistoryThreadWiresRaw = (
  token: string,
  query = '',
): Promise<HistoryThreadWire[]> => readList(token, query, 'rc-history list', FIRST_PULL_TIMEOUT_MS);

/** Nothing calls this yet: agent screens with an archive will. */
export async function fetchArchivedThreadWires(
  token: string,
  limit: number,
): Promise<HistoryThreadWire[]> {
  const query = `?archived=1&limit=${clampHistoryLimit(limit)}`;
  const rows = await readList(token, query, 'rc-history archived list');
  return rows.filter(wireVisibleInStartedByYou);
}

async function readList(
  token: string,
  query: string,
  label: string,
  timeoutMs?: number,
): Promise<HistoryThreadWire[]> {
  if (!token) throw new RequestFailure('no-session', { reason: 'no-session' });
  const answer = await fetchOrTransportFail(HISTORY_PATH + query, {
    bearer: token,
    headers: peerIdHeader(),
    timeoutMs,
  });
  if (!answer.ok) throw listHttpFailure(answer, label);
  // An answer that is no JSON fails as such.
  const { threads } = fieldsOf(JSON.parse(answer.text));
  if (!Array.isArray(threads)) {
    throw new RequestFailure(`${label} malformed`, { reason: 'malformed' });
  }
  return threads.map(readThreadWire).filter((row) => row !== undefined);
}

// --- refusals

/** Since the app started. The last three count what callers do about it; none does yet. */
export const listAuthDepStats = { dependency503: 0, retry: 0, recovered: 0, gaveUp: 0 };

function listHttpFailure({ status, body, text, header }: HistoryAnswer, label: string) {
  const message = `${label} ${status}`;
  if (status === 503) noteUnreadableBody(text);
  if (!isAuthDependency503(status, body)) return new RequestFailure(message, { status });
  listAuthDepStats.dependency503 += 1;
  const retryAfterMs = parseRetryAfterMs(header('retry-after'));
  return new RequestFailure(message, {
    status,
    code: AUTH_DEPENDENCY_UNAVAILABLE_CODE,
    retryAfterMs,
  });
}

function noteUnreadableBody(text: string): void {
  try {
    JSON.parse(text);
  } catch (error) {
    const { name, message } = error as Error;
    console.info('[rc-history] 503 body not json', { err_name: name, err_msg: message });
  }
}
