import { URL_SCHEME } from '@/data/build/brand.gen';
import { resolveGatewayOrigin } from '@/data/build/env';
import { clock } from '@/data/clock';
import { requestGateway } from '@/data/http/gatewayRequest';
import { filledText } from '@/data/http/jsonFields';
import { authBrowser } from '@/platform/authBrowser';

import { requestWithGuest } from './guestProof';
import { makeGuestReady } from './guestSignIn';
import type { SsoFlowHandle, SsoOutcome } from './sso';

/**
 * Google sign-in. The gateway talks to Google on its own page; the app shows that page and asks the
 * gateway how it ended.
 */
export type GoogleReason = 'unreachable' | 'denied' | 'expired';
type GoogleOutcome = SsoOutcome<GoogleReason>;

const SHORTEST_POLL_INTERVAL_MS = 2000;
const DEFAULT_POLL_INTERVAL_SECS = 5;
const DEFAULT_LIFETIME_SECS = 600;
/** A request that has gone astray must not keep the user waiting. */
const REQUEST_TIMEOUT_MS = 20_000;

const RETURN_ADDRESS = `${URL_SCHEME}://login-auth-complete`;

const signInPage = (userCode: string): string =>
  `${resolveGatewayOrigin()}/dovex/auth/oauth/google?user_code=${encodeURIComponent(userCode)}` +
  `&surface=web&return_to=${encodeURIComponent(RETURN_ADDRESS)}`;

const secondsOr = (value: unknown, otherwise: number): number =>
  typeof value === 'number' && Number.isFinite(value) ? value : otherwise;

/** Reports once, unless it is cancelled first. Closing the page is no cancel: an answer may still come. */
export function startGoogleSsoLogin(report: (outcome: GoogleOutcome) => void): SsoFlowHandle {
  let isOver = false;
  let pollTimer: ReturnType<typeof setTimeout> | undefined;

  function end(outcome?: GoogleOutcome): void {
    if (isOver) return;
    isOver = true;
    clearTimeout(pollTimer);
    authBrowser.dismiss();
    if (outcome) report(outcome);
  }

  async function start(): Promise<void> {
    const answer = await requestGateway('/dovex/auth/device/start', {
      body: {},
      timeoutMs: REQUEST_TIMEOUT_MS,
    });
    const body = answer.kind === 'answer' && answer.ok ? answer.body : {};
    const deviceCode = filledText(body.device_code);
    const userCode = filledText(body.user_code);
    if (!deviceCode || !userCode) return end({ ok: false, reason: 'unreachable' });
    if (isOver) return;

    const intervalSecs = secondsOr(body.interval_secs, DEFAULT_POLL_INTERVAL_SECS);
    const lifetimeSecs = secondsOr(body.expires_in_secs, 0);
    const poll = makePoll({
      deviceCode,
      intervalMs: Math.max(SHORTEST_POLL_INTERVAL_MS, intervalSecs * 1000),
      deadline:
        clock.monotonic() + (lifetimeSecs > 0 ? lifetimeSecs : DEFAULT_LIFETIME_SECS) * 1000,
    });
    authBrowser
      .open(signInPage(userCode), RETURN_ADDRESS)
      .then(poll.now, () => end({ ok: false, reason: 'unreachable' }));
    poll.later();
  }

  function makePoll(flow: { deviceCode: string; intervalMs: number; deadline: number }) {
    let isAsking = false;
    let isGuestReady = false;

    function later(): void {
      clearTimeout(pollTimer);
      if (!isOver) pollTimer = setTimeout(now, flow.intervalMs);
    }

    async function now(): Promise<void> {
      if (isOver || isAsking) return;
      if (clock.monotonic() > flow.deadline) return end({ ok: false, reason: 'expired' });
      isAsking = true;
      const outcome = await ask();
      isAsking = false;
      if (outcome) end(outcome);
      else later();
    }

    /** Undefined while the user has not decided, and without an answer. */
    async function ask(): Promise<GoogleOutcome | undefined> {
      // Whoever is handed the account's session must have shown the guest's: it takes along what is theirs.
      isGuestReady ||= await makeGuestReady();
      if (!isGuestReady || isOver) return undefined;
      const answer = await requestWithGuest(
        '/dovex/auth/device/poll',
        { device_code: flow.deviceCode },
        REQUEST_TIMEOUT_MS,
      );
      if (answer.kind !== 'answer') return undefined;
      const { status } = answer.body;
      const token = filledText(answer.body.token);
      if (status === 'approved' && token) return { ok: true, token };
      return status === 'denied' || status === 'expired'
        ? { ok: false, reason: status }
        : undefined;
    }

    return { now, later };
  }

  void start();
  return { cancel: () => end() };
}
