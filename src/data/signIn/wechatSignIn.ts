/*
 * Carries one WeChat sign-in from the request in its app to a single reported outcome.
 * `startWechatSsoLogin` makes the app known to WeChat, checks that WeChat is installed, sends a
 * request under a fresh state and takes the first result that bears this state. Two pure mappings
 * turn WeChat's result and the gateway's answer into the next step or an outcome. Each ending
 * passes through the inner `end`, which lets just the first one report. Sign-ins share nothing but
 * `isRegistered`.
 */
import { resolveWechatAppId, resolveWechatUniversalLink } from '@/data/build/env';
import { clock } from '@/data/clock';
import { filledText, isRecord } from '@/data/http/jsonFields';
import { secureRandomBytes } from '@/platform/random';
import { loadWeChat, type WeChat } from '@/platform/weChat';

import { requestWithGuest } from './guestProof';
import { makeGuestReady } from './guestSignIn';
import type { SsoFlowHandle, SsoOutcome } from './sso';

/** Sign-in with WeChat: its app asks the user and hands over a code, which the gateway trades for a session. */
export type WechatReason = 'unreachable' | 'not-installed' | 'expired' | 'cancelled' | 'denied';
type WechatOutcome = SsoOutcome<WechatReason>;

const WX_ERR_OK = 0;
const WX_ERR_USER_CANCEL = -2;
const WX_ERR_AUTH_DENIED = -4;

const AUTH_SCOPE = 'snsapi_userinfo';
/**
 * Counted from the sending of the request. A result does not stop it, so the exchange with the
 * gateway must finish within the same five minutes.
 */
const ANSWER_TIMEOUT_MS = 300_000;

// --- what the answers mean

export const sanitizeFailDetail = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9_-]+/g, '-')
    .replace(/^-+|-+$/g, '')
    .slice(0, 48);

/**
 * The detail may hold text from the gateway, so it is cut down to a plain code here: `gw-User
 * Blocked!` becomes `gw-user-blocked`.
 */
const failure = (reason: WechatReason, detail: string) =>
  ({ ok: false, reason, detail: sanitizeFailDetail(detail) }) as const;

type AuthEvent =
  { kind: 'exchange'; code: string } | { kind: 'terminal'; outcome: ReturnType<typeof failure> };

/**
 * The error code decides before the auth code does: -2 together with a code is still a
 * cancellation, and 0 without a usable code is a failure.
 */
export function mapWechatAuthEvent(errCode: unknown, authCode: unknown): AuthEvent {
  const end = (reason: WechatReason, detail: string): AuthEvent => ({
    kind: 'terminal',
    outcome: failure(reason, detail),
  });
  const code = filledText(authCode);
  if (errCode === WX_ERR_OK) {
    return code ? { kind: 'exchange', code } : end('unreachable', 'wx-ok-no-code');
  }
  if (errCode === WX_ERR_USER_CANCEL) return end('cancelled', 'wx-2');
  if (errCode === WX_ERR_AUTH_DENIED) return end('denied', 'wx-4');
  // The number brings its own minus sign as the hyphen: -3 gives `wx-3`, while a missing code
  // gives `wx-none`.
  return end('unreachable', `wx${typeof errCode === 'number' ? errCode : '-none'}`);
}

const trimmed = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');

/**
 * Success needs exactly status 200, `approved` and a token that is not blank; a 201 with a good
 * token still fails.
 */
export function mapWechatExchangeOutcome(
  httpStatus: number,
  body: Readonly<Record<string, unknown>> | null,
): WechatOutcome {
  const { status, token, reason, code, errcode } = body ?? {};
  if (httpStatus !== 200) {
    // Empty parts drop out: a bare 201 gives `http201`, and a 502 with the code "Upstream Error"
    // and errcode 40029 gives `http502-upstream-error-40029`.
    const parts = [`http${httpStatus}`, trimmed(code), typeof errcode === 'number' ? errcode : ''];
    return failure('unreachable', parts.filter((part) => part !== '').join('-'));
  }
  if (trimmed(status) === 'approved' && trimmed(token)) return { ok: true, token: trimmed(token) };
  if (trimmed(status) === 'denied') return failure('denied', `gw-${trimmed(reason) || 'denied'}`);
  return failure('unreachable', 'gw-unexpected-body');
}

// --- the app on the phone

let isRegistered = false;

/** Gives null where the app is built without WeChat; throws when WeChat can't be told who asks. */
async function reachWechat(): Promise<WeChat | null> {
  const weChat = loadWeChat();
  if (isRegistered) return weChat;
  const appId = resolveWechatAppId();
  const universalLink = resolveWechatUniversalLink();
  if (!appId || !universalLink) throw new Error('This build has no WeChat app id.');
  await weChat?.register(appId, universalLink);
  // Set only once `register` has succeeded, so that after a failure the next call tries again.
  isRegistered = true;
  return weChat;
}

/**
 * Nothing but a strict `true` counts as yes. A throw, a rejection and the `undefined` of a missing
 * library all become false, so callers need no error handling of their own.
 */
const asksYes = async (ask: () => Promise<unknown> | undefined): Promise<boolean> => {
  try {
    return (await ask()) === true;
  } catch {
    return false;
  }
};

/**
 * A failed registration gives false here too, just like a phone without WeChat.
 */
export const isWechatInstalled = (): Promise<boolean> =>
  asksYes(async () => (await reachWechat())?.isInstalled());

/** Tells the results of one sign-in from those of another, and from forged ones. */
function newRequestState(): string {
  const bytes = secureRandomBytes(16);
  // Thrown inside `asksYes` during a sign-in, so it ends there as `send-req-failed`.
  if (!bytes) throw new Error('No secure random source.');
  // Each byte gives one base-36 character (47 % 36 = 11, which is "b"), so 16 bytes fill the two
  // blocks of eight.
  const symbols = Array.from(bytes, (byte) => (byte % 36).toString(36)).join('');
  return `wx-${clock.now().toString(36)}-${symbols.slice(0, 8)}-${symbols.slice(8)}`;
}

// --- one sign-in

/** Reports once, unless it is cancelled first. */
export function startWechatSsoLogin(report: (outcome: WechatOutcome) => void): SsoFlowHandle {
  let isOver = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  // Does nothing until `start` listens, because a cancel can come before that.
  let stopListening = () => {};

  // The first call wins and releases timer and listener; later calls change nothing. Without an
  // outcome it is a cancel, which stays silent.
  function end(outcome?: WechatOutcome): void {
    if (isOver) return;
    isOver = true;
    clearTimeout(timer);
    stopListening();
    if (outcome) report(outcome);
  }

  async function exchange(code: string, state: string): Promise<void> {
    // The exchange carries the guest's token as proof, so that session has to be live before the
    // code is spent.
    if (!(await makeGuestReady())) return end(failure('unreachable', 'net'));
    // A cancel or the timeout may have come during the wait; the code must then not be traded for
    // a session that nobody awaits.
    if (isOver) return;
    const answer = await requestWithGuest('/dovex/auth/wechat/exchange', {
      code,
      state,
      appid: resolveWechatAppId(),
    });
    end(
      answer.kind === 'answer'
        ? mapWechatExchangeOutcome(answer.status, answer.body)
        : failure('unreachable', 'net'),
    );
  }

  async function start(): Promise<void> {
    let weChat: WeChat | null;
    try {
      weChat = await reachWechat();
    } catch {
      return end(failure('unreachable', 'register-failed'));
    }
    if (!weChat || !(await asksYes(() => weChat.isInstalled()))) {
      return end(failure('not-installed', 'wx-absent'));
    }
    // After a cancel during the checks, WeChat must not open any more.
    if (isOver) return;

    const wasSent = await asksYes(() => {
      const state = newRequestState();
      // Listening starts before the request goes out, so that a quick result is not missed.
      stopListening = weChat.onAuthResult((result) => {
        if (!isRecord(result) || result.state !== state) return;
        // A code works once: a result that comes twice must not spend it twice.
        stopListening();
        const event = mapWechatAuthEvent(result.errCode, result.code);
        if (event.kind === 'terminal') end(event.outcome);
        else void exchange(event.code, state);
      });
      return weChat.requestAuth(AUTH_SCOPE, state);
    });
    if (!wasSent) end(failure('unreachable', 'send-req-failed'));
    // `end` may have run while the request was being sent. A timer set now would be cleared by
    // nobody.
    if (isOver) return;
    timer = setTimeout(() => end(failure('expired', 'no-callback')), ANSWER_TIMEOUT_MS);
  }

  // `start` gives way at its first await before it can end, so `report` is not called until the
  // caller holds the handle.
  void start();
  return { cancel: () => end() };
}
