import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { clock } from '@/data/clock';
import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { currentSessionIdentity, type LoginProvider } from '@/data/session/sessionStore';
import { adoptSsoSessionToken } from '@/data/signIn/loginApi';
import type { SsoFlowHandle, SsoOutcome } from '@/data/signIn/sso';
import { track } from '@/data/telemetry/telemetry';

import type { SignInEvents } from './usePhoneSignIn';

export type SsoWay<Reason extends string> = {
  provider: LoginProvider;
  /** Its name in telemetry. */
  method: 'sso' | 'wechat' | 'apple';
  /** Without a handle it can't be called off. */
  start(
    report: (outcome: SsoOutcome<Reason>, failProps?: object) => void,
  ): SsoFlowHandle | undefined;
  /** "persist": the session was won and could not be put in force. Who says no themselves is told nothing. */
  errors: Readonly<Record<Exclude<Reason, 'cancelled'> | 'persist', ArcadeTextKey>>;
};

/** Within this time after the first tap, another one is an impatient thumb's and calls nothing off. */
const DOUBLE_TAP_MS = 500;

type SsoEvents<Reason> = SignInEvents & { onFailed?: (reason: Reason | 'persist') => void };

/** Sign-in with one provider. It ends with the screen, unless a session has already been won. */
export function useSsoSignIn<Reason extends string>(
  { provider, method, start: startFlow, errors }: SsoWay<Reason>,
  { onError, onSignedIn, onFailed }: SsoEvents<Reason>,
) {
  const flow = useRef<SsoFlowHandle>(undefined);
  const startedAtMs = useRef(0);
  const [busy, setBusy] = useState(false);
  useEffect(() => () => flow.current?.cancel(), []);

  function start(): void {
    Keyboard.dismiss();
    setBusy(true);
    onError(null);
    startedAtMs.current = clock.monotonic();
    track('login_start', { method });
    flow.current = startFlow((outcome, failProps) => void finish(outcome, failProps));
  }

  async function finish(outcome: SsoOutcome<Reason>, failProps?: object): Promise<void> {
    const couldBeCancelled = flow.current !== undefined;
    flow.current = undefined;
    const failure = outcome.ok ? await adopt(outcome.token, provider) : outcome.reason;
    setBusy(false);
    if (failure === undefined) {
      track('login_done', {
        method,
        duration_ms: Math.round(clock.monotonic() - startedAtMs.current),
        is_new_user: currentSessionIdentity().isNew,
      });
      return onSignedIn();
    }
    if (isCancel(failure)) {
      if (couldBeCancelled) track('login_cancel', { method });
      return;
    }
    track('login_fail', { method, stage: failure, ...failProps });
    onFailed?.(failure);
    onError(at(errors[failure]));
  }

  function cancel(): void {
    // It is too late once the session is won.
    if (!flow.current || clock.monotonic() - startedAtMs.current < DOUBLE_TAP_MS) return;
    flow.current.cancel();
    flow.current = undefined;
    track('login_cancel', { method });
    setBusy(false);
  }

  return { provider, busy, press: busy ? cancel : start };
}

const isCancel = (failure: string): failure is 'cancelled' => failure === 'cancelled';

const adopt = (token: string, provider: LoginProvider): Promise<'persist' | undefined> =>
  adoptSsoSessionToken(token, provider).then(
    () => undefined,
    () => 'persist',
  );
