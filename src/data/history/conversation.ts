import { fieldsOf, filledText, flagOf, isRecord, numberOf } from '@/data/http/jsonFields';
import { isPathSegment } from '@/data/http/pathSegment';

import { fetchOrTransportFail, threadPath } from './historyRequest';
import { RequestFailure } from './requestFailure';
import { normalizeWireDeskId } from './threadWire';

/** What happened in one thread, page by page. A read that fails rejects. */

/** The record of one event. */
export type HistoryFrame = {
  /** Rises from frame to frame. */
  seq?: number;
  method?: string;
  params: Record<string, unknown>;
  /** ISO 8601. */
  at?: string;
  kind?: string;
};

export type ConversationPage = {
  /** The oldest first. */
  frames: HistoryFrame[];
  /** Of the whole thread. */
  total: number;
  /** Where the page begins; 0 when nothing is older. */
  base_seq: number;
  desk_id?: string;
  instance_id?: string;
  online?: boolean;
  thread_online?: boolean;
  controllable?: boolean;
};

/** A page holds at least so many messages that people read. */
export const CONV_BODY_MIN = 12;
export const RC_CONV_FETCH_TIMEOUT_MS = 12_000;

const NEWEST_PAGE_SIZE = 240;
const OLDER_PAGE_SIZE = 80;

const bodyMinQuery = (bodyMin = 0): string =>
  Number.isInteger(bodyMin) && bodyMin > 0 ? `&body_min=${bodyMin}` : '';

/** The newest page, or the one that follows `after`. */
export async function fetchHistoryConversation(
  token: string,
  threadId: string,
  limit = NEWEST_PAGE_SIZE,
  after = -1,
  bodyMin?: number,
): Promise<ConversationPage> {
  const isNext = Number.isInteger(after) && after >= 0;
  const query = `?limit=${limit}${isNext ? `&after=${after}` : bodyMinQuery(bodyMin)}`;
  const body = await readPage(token, threadId, query, 'rc-history conv');
  return {
    ...pageOf(body),
    desk_id: normalizeWireDeskId(body.desk_id),
    instance_id: filledText(body.instance_id),
    online: flagOf(body.online),
    thread_online: flagOf(body.thread_online),
    controllable: flagOf(body.controllable),
  };
}

/** The page that ends before `before`; null when nothing is older. */
export async function fetchOlderConversation(
  token: string,
  threadId: string,
  before: number,
  limit = OLDER_PAGE_SIZE,
  bodyMin?: number,
): Promise<ConversationPage | null> {
  if (!Number.isInteger(before) || before <= 0) return null;
  const query = `?limit=${limit}&before=${before}${bodyMinQuery(bodyMin)}`;
  const page = pageOf(await readPage(token, threadId, query, 'rc-history older'));
  return page.frames.length > 0 ? page : null;
}

async function readPage(
  token: string,
  threadId: string,
  query: string,
  label: string,
): Promise<Record<string, unknown>> {
  if (!token) throw new Error('no-session');
  if (!isPathSegment(threadId)) throw new Error('no-thread');
  const { ok, status, text } = await fetchOrTransportFail(threadPath(threadId) + query, {
    bearer: token,
    timeoutMs: RC_CONV_FETCH_TIMEOUT_MS,
  });
  if (!ok) throw new RequestFailure(`${label} ${status}`, { status });
  // An answer that is cut short must not pass for an empty conversation.
  const body: unknown = JSON.parse(text);
  return fieldsOf(body);
}

const pageOf = ({ frames, total, base_seq }: Record<string, unknown>): ConversationPage => ({
  frames: Array.isArray(frames) ? frames.filter(isRecord).map(frameOf) : [],
  total: numberOf(total) ?? 0,
  base_seq: numberOf(base_seq) ?? 0,
});

const frameOf = ({ seq, method, params, at, kind }: Record<string, unknown>): HistoryFrame => ({
  seq: numberOf(seq),
  method: filledText(method),
  params: fieldsOf(params),
  at: filledText(at),
  kind: filledText(kind),
});
