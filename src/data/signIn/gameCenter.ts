/*
 * Asks the native Game Center module for a signed identity and turns its answer, whose shape is
 * not relied on, into a checked payload or none. The fetch races the native call against a time
 * limit, then hands what came to the parser, which takes the payload only if every field is
 * usable. Failures come back as an empty result, so callers need no error handling of their own.
 */
import { filledText, isRecord } from '@/data/http/jsonFields';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';
import { loadGameCenter } from '@/platform/gameCenter';

import { answerWithin } from '@/data/answerWithin';

/** Game Center's proof of who the player is, for the iOS build. */
export type GcIdentityPayload = {
  publicKeyUrl: string;
  signature: string;
  salt: string;
  playerId: string;
  bundleId: string;
  timestamp: number;
};

/** `presented` tells whether the player has seen a sign-in. */
export type GcIdentityResult = { payload: GcIdentityPayload | undefined; presented: boolean };

const GC_IDENTITY_SILENT_TIMEOUT_MS = 8000;
export const GC_IDENTITY_INTERACTIVE_TIMEOUT_MS = 240_000;

/** Android never shows an interactive Game Center prompt. */
export const gcInteractivePromptAvailable = (): boolean => false;

/** @uncalled */
export const gcNativeAuthSeen = (): boolean => kvGet(KV_KEYS.gcNativeAuthSeen) === '1';
/** @uncalled */
export const markGcNativeAuthSeen = (): void => kvSet(KV_KEYS.gcNativeAuthSeen, '1');

function payloadOf(value: unknown): GcIdentityPayload | undefined {
  if (!isRecord(value)) return undefined;
  const publicKeyUrl = filledText(value.publicKeyUrl);
  const signature = filledText(value.signature);
  const salt = filledText(value.salt);
  const playerId = filledText(value.playerId);
  const bundleId = filledText(value.bundleId);
  const { timestamp } = value;
  if (!publicKeyUrl || !signature || !salt || !playerId || !bundleId) return undefined;
  // NaN, infinities, zero and negative numbers are refused, and one bad field costs the whole
  // payload.
  if (typeof timestamp !== 'number' || !Number.isFinite(timestamp) || timestamp <= 0) {
    return undefined;
  }
  return { publicKeyUrl, signature, salt, playerId, bundleId, timestamp };
}

/** Newer native modules wrap the payload and tell whether they showed something; older ones give it bare. */
export function parseGcIdentityResult(answer: unknown, interactive: boolean): GcIdentityResult {
  // Only a literal `true` counts in a wrapped answer, so `presented: 1` reads as false. A bare
  // answer can't tell, so the request's own `interactive` stands in: null to an interactive
  // request gives no payload but `presented: true`.
  return isRecord(answer) && Object.hasOwn(answer, 'presented')
    ? { payload: payloadOf(answer.payload), presented: answer.presented === true }
    : { payload: payloadOf(answer), presented: interactive };
}

export async function fetchGcIdentitySignature(interactive = false): Promise<GcIdentityResult> {
  const nothing = { payload: undefined, presented: false };
  // A fresh symbol equals nothing the module could return, so an answer of null or undefined is
  // still parsed and not taken for a timeout.
  const late = Symbol('late');
  try {
    const gameCenter = loadGameCenter();
    if (!gameCenter?.fetchIdentitySignature) return nothing;
    // The await has to stay inside the `try`: without it a rejected native call would reach the
    // caller.
    const answer = await answerWithin<unknown>(
      interactive ? GC_IDENTITY_INTERACTIVE_TIMEOUT_MS : GC_IDENTITY_SILENT_TIMEOUT_MS,
      late,
      gameCenter.fetchIdentitySignature(interactive),
    );
    if (answer === late) {
      console.info('[gcAuth] no answer in time');
      return nothing;
    }
    const result = parseGcIdentityResult(answer, interactive);
    console.info(`[gcAuth] ${result.payload ? 'signature received' : 'no usable signature'}`);
    return result;
  } catch {
    return nothing;
  }
}
