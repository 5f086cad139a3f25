import { BRAND_ID } from '@/data/build/brand.gen';
import { requestGateway } from '@/data/http/gatewayRequest';
import { filledText } from '@/data/http/jsonFields';
import { introspectSession, type SessionIntrospection } from '@/data/session/introspection';
import { noteSignedInWith } from '@/data/session/sameUser';
import {
  enterSession,
  hasSession,
  readSessionToken,
  type LoginProvider,
} from '@/data/session/sessionStore';

import { leaveUnprovenGuest } from './guestProof';
import { guestMergeDeviceId, guestMergeProofToken, makeGuestReady } from './guestSignIn';

/** Signs people in: by phone number and SMS code, or with a token won by single sign-on. */
const SMS_TIMEOUT_MS = 8000;

type ErrorBody = Readonly<Record<string, unknown>>;

// --- error texts

const ERROR_KEYS = new Map<unknown, string>([
  ['sms_send_rate_limited', 'autherr.smsRate'],
  ['sms_send_failed', 'autherr.smsFail'],
  ['otp_verify_rate_limited', 'autherr.otpRate'],
  ['otp_expired_or_missing', 'autherr.otpExpired'],
  ['otp_invalid', 'autherr.otpInvalid'],
  ['otp_max_attempts_exceeded', 'autherr.otpMaxed'],
  ['device_code_expired_or_missing', 'autherr.deviceExpired'],
  ['invalid_phone', 'autherr.invalidPhone'],
  ['invalid_request', 'autherr.invalidRequest'],
]);

const NETWORK_ERROR_KEY = 'login.networkError';

export const authErrorKey = (body: ErrorBody): string | undefined => ERROR_KEYS.get(body.code);
export const authErrorText = (body: ErrorBody): string => filledText(body.error) ?? '';

// --- asking the gateway who has signed in

let generation = 0;

/** Makes every running `establishSession` end "stale". */
export function invalidateEstablish(): void {
  generation += 1;
}

/** Introspects the token; only the newest call for the token in force gets an answer to act on. */
export async function establishSession(
  token: string,
  currentToken: () => string = readSessionToken,
): Promise<SessionIntrospection> {
  if (!token) return { kind: 'invalid' };
  generation += 1;
  const mine = generation;
  const result = await introspectSession(token);
  return generation === mine && currentToken() === token ? result : { kind: 'stale' };
}

/**
 * Puts an account's session in force once the gateway has said whose it is; without an answer it counts as
 * good. A refused or overtaken sign-in leaves the session before it.
 */
async function enterAccount(token: string, provider?: LoginProvider) {
  const hadSession = hasSession();
  // A silent sign-in that comes in between does not matter, a sign-out does.
  const isWanted = () => !hadSession || hasSession();
  const result = await establishSession(token, () => (isWanted() ? token : ''));
  if (result.kind === 'identity' || result.kind === 'unreachable') {
    leaveUnprovenGuest(token);
    const named = result.kind === 'identity' && { userId: result.userId, isNew: result.isNew };
    await enterSession({ token, provider, ...named });
  }
  return result.kind;
}

/** Rejects when the session is not accepted; the one before it then stays. */
export async function adoptSsoSessionToken(
  token: string,
  provider?: LoginProvider | '',
): Promise<void> {
  if ((await enterAccount(token, provider || undefined)) === 'invalid') {
    throw new Error('the gateway does not accept the new session');
  }
}

// --- SMS codes

export type SmsSendResult =
  | { kind: 'sent' }
  /** No answer in time. The message may well be on its way, so the user goes on to enter the code. */
  | { kind: 'timeout-optimistic' }
  | { kind: 'error'; messageKey?: string; message: string; reason?: string };

export async function sendSmsCode(phone: string): Promise<SmsSendResult> {
  const answer = await requestGateway('/dovex/auth/sms/send', {
    body: { phone },
    timeoutMs: SMS_TIMEOUT_MS,
  });
  if (answer.kind === 'timeout') return { kind: 'timeout-optimistic' };
  if (answer.kind === 'network') {
    return { kind: 'error', messageKey: NETWORK_ERROR_KEY, message: '' };
  }
  if (answer.ok) return { kind: 'sent' };
  const reason = filledText(answer.body.reason);
  return {
    kind: 'error',
    messageKey: authErrorKey(answer.body),
    message: authErrorText(answer.body),
    ...(reason ? { reason } : null),
  };
}

export type SmsVerifyResult =
  | { ok: true }
  | { ok: false; stale?: undefined; messageKey?: string; message: string }
  /** Another sign-in or sign-out came in between: there is nothing to tell. */
  | { ok: false; stale: true };

type SmsVerification = { phone: string; code: string };

export async function verifySmsCode({ phone, code }: SmsVerification): Promise<SmsVerifyResult> {
  // Only a live guest can take along what is theirs. The code is not spent before there is one.
  if (!(await makeGuestReady())) {
    return { ok: false, messageKey: NETWORK_ERROR_KEY, message: '' };
  }
  const answer = await requestGateway('/dovex/auth/sms/verify', {
    body: {
      phone,
      code,
      shell_origin: BRAND_ID,
      guestDeviceId: guestMergeDeviceId(),
      guestToken: guestMergeProofToken(),
    },
    timeoutMs: SMS_TIMEOUT_MS,
  });
  if (answer.kind !== 'answer') return { ok: false, messageKey: NETWORK_ERROR_KEY, message: '' };
  const token = filledText(answer.body.token);
  if (!answer.ok || !token) {
    return {
      ok: false,
      messageKey: authErrorKey(answer.body),
      message: authErrorText(answer.body),
    };
  }

  noteSignedInWith(token, phone);
  const kind = await enterAccount(token);
  if (kind === 'stale') return { ok: false, stale: true };
  if (kind !== 'invalid') return { ok: true };
  return { ok: false, messageKey: 'autherr.codeIncorrect', message: '' };
}
