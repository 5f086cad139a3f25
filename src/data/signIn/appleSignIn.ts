/*
 * Takes one Apple sign-in from the system's prompt to a gateway session. Silent platform sign-ins
 * are held off first; then a fresh nonce is made, Apple gets its digest, and the gateway gets
 * Apple's token with the nonce itself. Refusals and native errors come back as outcomes with a
 * reason, and cleaned server codes travel along for telemetry.
 */
import { answerWithin } from '@/data/answerWithin';
import { fieldsOf, filledText } from '@/data/http/jsonFields';
import { noteSignedInWith } from '@/data/session/sameUser';
import { sha256Hex } from '@/data/sha256';
import { appleSignIn, type AppleCredential } from '@/platform/appleSignIn';
import { secureRandomBytes } from '@/platform/random';

import { stashAppleDisplayHint } from './appleDisplayHint';
import { requestWithGuest } from './guestProof';
import { makeGuestReady } from './guestSignIn';
import { holdPlatformAuthAttempts, platformAuthAttemptInFlight } from './platformSignInTrigger';
import type { SsoOutcome } from './sso';

/** Sign-in with Apple: the system asks the user, and the gateway trades its token for a session. */
export type AppleReason =
  | 'unavailable'
  | 'cancelled'
  | 'system_error'
  | 'failed'
  | 'unreachable'
  | 'token_invalid'
  | 'not_configured';

/**
 * expiresAt is passed on unchecked, as the gateway gave it, or null.
 */
type AppleOutcome =
  | (Extract<SsoOutcome, { ok: true }> & { created: boolean; linked: boolean; expiresAt: unknown })
  | (Extract<SsoOutcome<AppleReason>, { ok: false }> & {
      /** What the gateway said, fit for telemetry. */
      serverErrorCode?: string;
      serverDetail?: string;
    });

const RETRY_DELAY_MS = 700;
/**
 * The longest wait for a platform attempt already running; after it the Apple sign-in starts
 * anyway.
 */
const PLATFORM_ATTEMPT_WAIT_MS = 10_000;

const CANCEL_CODES: unknown[] = ['ERR_REQUEST_CANCELED', 'ERR_REQUEST_CANCELLED', 'ERR_CANCELED'];

const APPLE_SERVER_DETAIL_CODES = [
  'audience_not_allowed',
  'token_expired',
  'invalid_signature',
  'nonce_mismatch',
];

// --- what telemetry may hear of a refusal

export function sanitizeServerErrorCode(value: unknown): string | undefined {
  if (typeof value !== 'string') return undefined;
  // 'Invalid Token!' becomes 'invalid_token_' and then 'invalid_token'; a lone '!' ends up empty
  // and so undefined.
  const code = value
    .toLowerCase()
    .replace(/[^a-z0-9_]+/g, '_')
    .replace(/^_+|_+$/g, '');
  return code.slice(0, 40) || undefined;
}

/**
 * Lets through listed codes only, so free text from the gateway doesn't reach telemetry.
 */
export function sanitizeServerDetail(value: unknown): string | undefined {
  const detail = typeof value === 'string' ? value.trim() : '';
  return APPLE_SERVER_DETAIL_CODES.includes(detail) ? detail : undefined;
}

export const appleLoginFailServerProps = (outcome: AppleOutcome) =>
  outcome.ok
    ? {}
    : {
        ...(outcome.serverErrorCode && { server_error_code: outcome.serverErrorCode }),
        ...(outcome.serverDetail && { server_detail: outcome.serverDetail }),
      };

// --- the system's part

export const isAppleSsoAvailable = (): Promise<boolean> =>
  appleSignIn.isAvailable().catch(() => false);

/**
 * Code 'E1' with a message of 200 characters gives 'E1:' and the first 117 of them.
 */
function nativeErrorDetail(error: unknown): string {
  const { code, message } = fieldsOf(error);
  const parts = [filledText(code), filledText(message)].filter((part) => part !== undefined);
  return parts.join(':').slice(0, 120) || 'unknown_native_error';
}

/** Undefined when the user says no. Anything else that goes wrong is tried once more. */
async function askApple(nonce: string): Promise<AppleCredential | undefined> {
  const ask = () =>
    appleSignIn.signIn(nonce).catch((error: unknown) => {
      // A cancel resolves instead of rejecting, so the retry below isn't reached and the user
      // isn't asked again.
      if (CANCEL_CODES.includes(fieldsOf(error).code)) return undefined;
      throw error;
    });
  // The second ask uses the same nonce. If it fails too, its error goes to the caller; a cancel
  // still gives undefined.
  return ask().catch(async () => {
    await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY_MS));
    return ask();
  });
}

function newRawNonce(): string {
  const bytes = secureRandomBytes(32);
  if (!bytes) throw new Error('no secure random source');
  // Padding keeps two digits a byte (10 becomes '0a'), so 32 bytes always give 64 digits.
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
}

// --- the gateway's part

function personOf({ email, fullName }: AppleCredential) {
  // Filtering first means 'Ada' with an empty family name gives 'Ada', without a trailing space.
  const name = [fullName?.givenName, fullName?.familyName].filter(Boolean).join(' ');
  return { ...(email && { email }), ...(name && { full_name: name }) };
}

async function exchange(credential: AppleCredential, rawNonce: string): Promise<AppleOutcome> {
  const person = personOf(credential);
  // The request carries the guest's proof, so the guest session must be live before it is sent.
  if (!(await makeGuestReady())) return { ok: false, reason: 'unreachable' };
  const answer = await requestWithGuest('/dovex/auth/oauth/apple/native', {
    identity_token: credential.identityToken,
    raw_nonce: rawNonce,
    user: Object.keys(person).length > 0 ? person : undefined,
  });
  if (answer.kind !== 'answer') return { ok: false, reason: 'unreachable' };
  const { status, body } = answer;
  const token = filledText(body.token);
  // A 200 without status 'ok' or without a token falls through and ends as 'unreachable' with
  // detail 'http_200'.
  if (status === 200 && body.status === 'ok' && token) {
    noteSignedInWith(token, `apple:${credential.user}`);
    // Stored only once the gateway has accepted. A missing name or address doesn't erase what is
    // known for the same user.
    stashAppleDisplayHint({
      sub: credential.user,
      fullName: person.full_name,
      email: person.email,
    });
    return {
      ok: true,
      token,
      created: body.created === true,
      linked: body.linked === true,
      expiresAt: body.expires_at ?? null,
    };
  }

  const errorText = filledText(body.error)?.slice(0, 40);
  // Cleaned for telemetry, whereas errorText keeps the gateway's own wording, cut to 40
  // characters.
  const server = {
    serverErrorCode: sanitizeServerErrorCode(body.error),
    serverDetail: sanitizeServerDetail(body.detail),
  };
  if (status === 401) return { ok: false, reason: 'token_invalid', detail: errorText, ...server };
  if (status === 501) return { ok: false, reason: 'not_configured', detail: errorText, ...server };
  // 400 and 409 count as a refusal; other statuses left here, such as 500, are treated as a
  // gateway out of reach.
  const reason = status === 400 || status === 409 ? 'failed' : 'unreachable';
  return { ok: false, reason, detail: errorText ?? `http_${status}`, ...server };
}

// --- one sign-in

async function signIn(): Promise<AppleOutcome> {
  let rawNonce: string;
  let credential: AppleCredential | undefined;
  // Covers the nonce as well as the prompt, so a missing random source also ends as
  // 'system_error'.
  try {
    rawNonce = newRawNonce();
    credential = await askApple(sha256Hex(rawNonce));
  } catch (error) {
    return { ok: false, reason: 'system_error', detail: nativeErrorDetail(error) };
  }
  if (!credential) return { ok: false, reason: 'cancelled' };
  if (!credential.identityToken) {
    return { ok: false, reason: 'failed', detail: 'missing_identity_token' };
  }
  return exchange(credential, rawNonce);
}

/** Can't be called off. No silent sign-in comes in between. */
export async function startAppleSsoLogin(): Promise<AppleOutcome> {
  if (!(await isAppleSsoAvailable())) return { ok: false, reason: 'unavailable' };
  // Taken before looking for a running attempt, so no new one can start between that look and the
  // prompt.
  const release = holdPlatformAuthAttempts();
  try {
    const running = platformAuthAttemptInFlight();
    if (running) await answerWithin(PLATFORM_ATTEMPT_WAIT_MS, undefined, running);
    // The await matters: without it, finally would release the hold while the prompt is still
    // open.
    return await signIn();
  } finally {
    release();
  }
}
