/*
 * Asks the gateway which gem packs are on sale and checks the answer before anyone sees it. A
 * failed request, a refusal and a malformed body each come back as a result with its own reason.
 */
import { BRAND_ID } from '@/data/build/brand.gen';
import { requestGateway } from '@/data/http/gatewayRequest';
import { isRecord } from '@/data/http/jsonFields';

import type { GemsCallOptions } from './wallet';

/** One amount of gems on sale. Its price is the platform store's to tell. */
export type GemsPack = { productId: string; gems: number };

export type GemsPacksResult =
  | { kind: 'ok'; packs: GemsPack[] }
  | {
      kind: 'failed';
      reason: 'timeout' | 'network' | 'http' | 'invalid_response';
      /**
       * Present only where an answer came, so not for a timeout or a lost network.
       */
      status?: number;
    };

const PACKS_TIMEOUT_MS = 10_000;

/** All or nothing: a list with one bad entry is refused, since people pay by it. */
export function parsePacks(answer: unknown): GemsPack[] | null {
  if (!isRecord(answer) || !Array.isArray(answer.packs) || answer.packs.length === 0) return null;
  const packs = new Map<string, GemsPack>();
  for (const entry of answer.packs as unknown[]) {
    if (!isRecord(entry)) return null;
    const { productId: id, gems } = entry;
    const productId = typeof id === 'string' ? id.trim() : '';
    // Ids are compared after trimming, so "a" and " a " count as duplicates and refuse the whole
    // list.
    if (!productId || packs.has(productId)) return null;
    if (typeof gems !== 'number' || !Number.isFinite(gems) || gems <= 0) return null;
    packs.set(productId, { productId, gems });
  }
  return [...packs.values()];
}

export async function fetchGemsStorePacks(options?: GemsCallOptions): Promise<GemsPacksResult> {
  // The options are spread last, so a timeoutMs among them replaces the ten seconds.
  const answer = await requestGateway('/dovex/gems/store/packs', {
    headers: { 'x-talvo-shell-origin': BRAND_ID },
    timeoutMs: PACKS_TIMEOUT_MS,
    ...options,
  });
  if (answer.kind !== 'answer') return { kind: 'failed', reason: answer.kind };
  const { ok, status, body } = answer;
  if (!ok) return { kind: 'failed', reason: 'http', status };
  const packs = parsePacks(body);
  return packs ? { kind: 'ok', packs } : { kind: 'failed', reason: 'invalid_response', status };
}
