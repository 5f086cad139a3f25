import { BRAND_ID } from '@/data/build/brand.gen';
import { requestGateway } from '@/data/http/gatewayRequest';
import { filledText } from '@/data/http/jsonFields';
import { recordSessionIdentity } from '@/data/session/sessionIdentity';
import {
  clearSessionToken,
  persistSessionToken,
  readSessionToken,
} from '@/data/session/sessionStore';
import { KV_KEYS, kvDelete, kvGet, kvSet } from '@/data/storage/kv';

import {
  changeIdentityWithToken,
  guestMergeDeviceId,
  guestMergeProofToken,
  readIdentityString,
} from './guestIdentity';
import { introspectSession, type SessionIntrospection } from './introspection';

/** Signs people in: by phone number and SMS code, or with a token won by single sign-on. */
const SMS_TIMEOUT_MS = 8000;

type ErrorBody = Readonly<Record<string, unknown>>;
type WriteToken = (token: string) => Promise<void>;
type ReadToken = () => string;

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

// --- which single sign-on was used

const LOGIN_PROVIDERS = ['apple', 'google', 'wechat'] as const;
export type LoginProvider = (typeof LOGIN_PROVIDERS)[number];

export function readLoginProvider(): LoginProvider | undefined {
  const stored = kvGet(KV_KEYS.loginProvider);
  return LOGIN_PROVIDERS.find((provider) => provider === stored);
}

export const clearLoginProvider = (): void => kvDelete(KV_KEYS.loginProvider);

function writeLoginProvider(provider: string | undefined): void {
  if (provider) kvSet(KV_KEYS.loginProvider, provider);
  else clearLoginProvider();
}

// --- installing an account's session

/**
 * Puts an account's token in force. Rejects when it can't be stored, with the session before it back in
 * place; the result puts that session back later on. Both do nothing once someone else has changed the token.
 */
async function enterAccount(
  token: string,
  persist: WriteToken = persistSessionToken,
  readToken: ReadToken = readSessionToken,
): Promise<() => Promise<void>> {
  const tokenBefore = readToken();
  const identityBefore = readIdentityString();
  const providerBefore = readLoginProvider();

  const restoreToken = () =>
    tokenBefore || persist !== persistSessionToken ? persist(tokenBefore) : clearSessionToken();
  const putBack = async () => {
    if (readToken() !== token) return;
    writeLoginProvider(providerBefore);
    // Where storage fails, the running app at least has its session back.
    await changeIdentityWithToken(identityBefore, restoreToken).catch(() => undefined);
  };

  try {
    await changeIdentityWithToken(undefined, () => persist(token));
  } catch (error) {
    await putBack();
    throw error;
  }
  return putBack;
}

export async function adoptRealSessionToken(token: string, persist?: WriteToken): Promise<void> {
  await enterAccount(token, persist);
}

// --- asking the gateway who has signed in

let generation = 0;

/** Makes every running `establishSession` end "stale". */
export function invalidateEstablish(): void {
  generation += 1;
}

/** Introspects the token; only the newest call for the token in force gets an answer to act on. */
export async function establishSession(
  token: string,
  currentToken: ReadToken = readSessionToken,
): Promise<SessionIntrospection> {
  if (!token) return { kind: 'invalid' };
  generation += 1;
  const mine = generation;
  const result = await introspectSession(token);
  return generation === mine && currentToken() === token ? result : { kind: 'stale' };
}

/** Rejects when the session can't be stored or is not accepted; the session before it then stays. */
export async function adoptSsoSessionToken(
  token: string,
  provider?: LoginProvider | '',
): Promise<void> {
  const putBack = await enterAccount(token);
  writeLoginProvider(provider);
  const result = await establishSession(token);
  if (result.kind === 'identity') recordSessionIdentity(result.userId, result.isNew);
  if (result.kind !== 'invalid') return;
  await putBack();
  throw new Error('the gateway does not accept the new session');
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

type SmsVerification = {
  phone: string;
  code: string;
  persistToken?: WriteToken;
  currentToken?: ReadToken;
};

export async function verifySmsCode(verification: SmsVerification): Promise<SmsVerifyResult> {
  const { phone, code, persistToken, currentToken } = verification;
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
  if (answer.kind === 'timeout') return { ok: false, messageKey: NETWORK_ERROR_KEY, message: '' };
  if (answer.kind === 'network') return { ok: false, message: answer.message };
  const token = filledText(answer.body.token);
  if (!answer.ok || !token) {
    return {
      ok: false,
      messageKey: authErrorKey(answer.body) ?? `http.${answer.status}`,
      message: authErrorText(answer.body),
    };
  }

  let putBack;
  try {
    putBack = await enterAccount(token, persistToken, currentToken);
  } catch (error) {
    return { ok: false, message: error instanceof Error ? error.message : String(error) };
  }
  const result = await establishSession(token, currentToken);
  if (result.kind === 'stale') return { ok: false, stale: true };
  if (result.kind === 'invalid') {
    await putBack();
    return { ok: false, messageKey: 'autherr.codeIncorrect', message: '' };
  }
  clearLoginProvider();
  if (result.kind === 'identity') recordSessionIdentity(result.userId, result.isNew);
  return { ok: true };
}
