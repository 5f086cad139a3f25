/*
 * Runs one Google sign-in at a time and offers a single `press` that starts it or, while busy,
 * cancels it. The outcome goes from the flow to `finish`, which puts the won token in force
 * through `adopt` and then reports to telemetry and the caller. The handle in `flow` marks the
 * span in which cancelling is possible: it is set by `start` and cleared by `finish` or `cancel`.
 */
import { useEffect, useRef, useState } from 'react';

import { clock } from '@/data/clock';
import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { currentSessionIdentity } from '@/data/session/sessionStore';
import { startGoogleSsoLogin, type GoogleOutcome } from '@/data/signIn/googleSignIn';
import { adoptSsoSessionToken } from '@/data/signIn/loginApi';
import type { SsoFlowHandle } from '@/data/signIn/sso';
import { track } from '@/data/telemetry/telemetry';

import type { SignInEvents } from './usePhoneSignIn';

const method = 'sso';

const ERROR_KEYS = {
  unreachable: 'arcade.signin.errGoogleUnreachable',
  denied: 'arcade.signin.errGoogleDenied',
  expired: 'arcade.signin.errGoogleExpired',
  /** The session was won and could not be put in force. */
  persist: 'arcade.signin.errGoogleUnreachable',
} satisfies Record<string, ArcadeTextKey>;

/** Sign-in with Google. It ends with the screen, unless a session has already been won. */
export function useGoogleSignIn({ onError, onSignedIn }: SignInEvents) {
  const flow = useRef<SsoFlowHandle>(null);
  const [busy, setBusy] = useState(false);
  // The cleanup reads the ref when the screen goes, so it cancels whichever flow is running then,
  // not the one of the first render.
  useEffect(() => () => flow.current?.cancel(), []);

  function start(): void {
    setBusy(true);
    onError(null);
    const startedMs = clock.monotonic();
    track('login_start', { method });
    flow.current = startGoogleSsoLogin((outcome) => void finish(outcome, startedMs));
  }

  async function finish(outcome: GoogleOutcome, startedMs: number): Promise<void> {
    // Cleared before the wait for `adopt`, so that neither a press nor leaving the screen can
    // cancel once the outcome is in. `busy` stays true meanwhile, which keeps a second start out.
    flow.current = null;
    const failure = outcome.ok ? await adopt(outcome.token) : outcome.reason;
    setBusy(false);
    if (failure) {
      track('login_fail', { method, stage: failure });
      return onError(at(ERROR_KEYS[failure]));
    }
    // A start at 1000 and an end at 3500.6 give 2501. The identity is read only after `adopt` has
    // succeeded, so it belongs to the new session.
    track('login_done', {
      method,
      duration_ms: Math.round(clock.monotonic() - startedMs),
      is_new_user: currentSessionIdentity().isNew,
    });
    onSignedIn();
  }

  function cancel(): void {
    // It is too late once the session is won.
    if (!flow.current) return;
    flow.current.cancel();
    flow.current = null;
    track('login_cancel', { method });
    setBusy(false);
  }

  return { busy, press: busy ? cancel : start };
}

/**
 * A rejection becomes the value `persist`, so `finish` handles it like any other failure reason.
 */
const adopt = (token: string): Promise<'persist' | undefined> =>
  adoptSsoSessionToken(token, 'google').then(
    () => undefined,
    () => 'persist',
  );
