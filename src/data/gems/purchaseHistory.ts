/*
 * Fetches one page of the user's gem purchases from the gateway and turns the untyped JSON into
 * checked records. The fetch sorts transport failures, a 401 and other bad statuses into result
 * kinds, and only then has the body read entry by entry. Nothing is kept here between calls: to go
 * on, a caller passes the nextCursor of one page as the cursor of the next.
 */
import { requestGateway, whyNoAnswer, type GatewayRequest } from '@/data/http/gatewayRequest';
import { filledText, isRecord } from '@/data/http/jsonFields';
import { noteDataPlaneStatus } from '@/data/session/sessionRejected';

/** The gems that the user bought, as the gateway has recorded them. */
export type GemsPurchaseItem = {
  id: string;
  productId: string;
  gems: number;
  channel: 'google' | 'apple';
  /** "test" for a purchase that cost nothing. */
  environment: string;
  /** ISO 8601. */
  grantedAt: string;
  status: 'granted' | 'refunded';
  refundedAt?: string;
};

/** The cursor leads to the next page; the last one has none. */
export type GemsPurchasePage = { items: GemsPurchaseItem[]; nextCursor?: string };

export type GemsHistoryFetchResult =
  | { kind: 'ok'; page: GemsPurchasePage }
  | { kind: 'signed_out'; reason: 'missing_token' | 'unauthorized'; status?: number }
  | {
      kind: 'failed';
      reason: 'http' | 'invalid_response' | 'timeout' | 'aborted' | 'network';
      status?: number;
    };

const HISTORY_TIMEOUT_MS = 12_000;

const textIn = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Undefined for an entry that lacks something. */
export function mapGemsPurchaseItem(
  entry: Readonly<Record<string, unknown>>,
): GemsPurchaseItem | undefined {
  const { gems, channel, status } = entry;
  const id = filledText(entry.id);
  const grantedAt = filledText(entry.grantedAt);
  // Zero and negative amounts pass; NaN and the infinities don't.
  if (!id || !grantedAt || typeof gems !== 'number' || !Number.isFinite(gems)) return undefined;
  if (channel !== 'google' && channel !== 'apple') return undefined;
  if (status !== 'granted' && status !== 'refunded') return undefined;
  return {
    id,
    productId: textIn(entry.productId),
    gems,
    channel,
    environment: textIn(entry.environment),
    grantedAt,
    status,
    refundedAt: typeof entry.refundedAt === 'string' ? entry.refundedAt : undefined,
  };
}

function readPage({ items, nextCursor }: Record<string, unknown>): GemsPurchasePage | null {
  // A null among the entries fails the whole page, while other malformed entries are only dropped
  // by the filter below. So a page can hold fewer items than the gateway sent, or none, and still
  // have a nextCursor.
  if (!Array.isArray(items) || items.includes(null)) return null;
  const mapped = (items as unknown[]).map((entry) =>
    isRecord(entry) ? mapGemsPurchaseItem(entry) : undefined,
  );
  return {
    items: mapped.filter((item) => item !== undefined),
    nextCursor: filledText(nextCursor),
  };
}

export async function fetchGemsPurchaseHistoryPage(
  token: string,
  cursor?: string,
  {
    limit,
    ...options
  }: { limit?: number } & Pick<GatewayRequest, 'timeoutMs' | 'signal' | 'origin'> = {},
): Promise<GemsHistoryFetchResult> {
  if (!token) return { kind: 'signed_out', reason: 'missing_token' };
  // An empty cursor and a limit of 0 are falsy and stay out. Cursor "a b" with limit 20 gives
  // "cursor=a%20b&limit=20"; with neither, the path gets no question mark.
  const query = [cursor && `cursor=${encodeURIComponent(cursor)}`, limit && `limit=${limit}`]
    .filter(Boolean)
    .join('&');
  const answer = await requestGateway(`/dovex/gems/store/purchases${query && `?${query}`}`, {
    bearer: token,
    timeoutMs: HISTORY_TIMEOUT_MS,
    ...options,
  });
  if (answer.kind !== 'answer') {
    return { kind: 'failed', reason: whyNoAnswer(answer, options.signal) };
  }
  const { ok, status, body } = answer;
  // Comes before the branches, so that a 401 is noted too, together with the token it was given
  // for.
  noteDataPlaneStatus(status, token);
  if (status === 401) return { kind: 'signed_out', reason: 'unauthorized', status };
  if (!ok) return { kind: 'failed', reason: 'http', status };
  const page = readPage(body);
  return page ? { kind: 'ok', page } : { kind: 'failed', reason: 'invalid_response', status };
}
