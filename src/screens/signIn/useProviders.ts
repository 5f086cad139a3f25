/*
 * Works out which provider buttons to show and when each is disabled. One `useSsoSignIn` runs per
 * provider, shown or not, because hooks can't be called conditionally; the availability checks
 * then decide which of them reach `buttons`.
 */
import { useEffect, useState } from 'react';

import { resolveLoginSso } from '@/data/build/env';
import { isAppleSsoAvailable } from '@/data/signIn/appleSignIn';
import { arcadeSsoButtons } from '@/data/signIn/sso';
import { isWechatInstalled } from '@/data/signIn/wechatSignIn';

import { APPLE, GOOGLE, WECHAT } from './ssoWays';
import type { SignInEvents } from './usePhoneSignIn';
import { useSsoSignIn } from './useSsoSignIn';

/** The other companies that this build and this phone can sign in with. */
export function useProviders(events: SignInEvents, isPhoneBusy: boolean) {
  const [loginSso] = useState(resolveLoginSso);
  const [hasApple, setHasApple] = useState(false);
  // Undefined until the phone has answered, which is distinct from a definite no.
  const [wechatInstalled, setWechatInstalled] = useState<boolean>();
  useEffect(() => {
    void isAppleSsoAvailable().then(setHasApple);
    if (loginSso === 'wechat') void isWechatInstalled().then(setWechatInstalled);
  }, [loginSso]);

  const google = useSsoSignIn(GOOGLE, events);
  const apple = useSsoSignIn(APPLE, events);
  const wechat = useSsoSignIn(WECHAT, {
    ...events,
    // A failed attempt can correct the earlier answer, so the buttons and the note are worked out
    // anew.
    onFailed: (reason) => reason === 'not-installed' && setWechatInstalled(false),
  });
  const shown = arcadeSsoButtons({ loginSso, platform: 'android', wechatInstalled });
  // Apple is also disabled by its own `busy`, since its flow has no handle to cancel. Google and
  // WeChat stay enabled during their own flow so that a press can call it off.
  return {
    isGoogleBusy: google.busy,
    isWechatMissing: shown.wechatNote,
    buttons: [
      ...(hasApple
        ? [{ ...apple, disabled: isPhoneBusy || google.busy || apple.busy || wechat.busy }]
        : []),
      ...(shown.google ? [{ ...google, disabled: isPhoneBusy }] : []),
      ...(shown.wechat ? [{ ...wechat, disabled: isPhoneBusy || apple.busy }] : []),
    ],
  };
}

export type Providers = ReturnType<typeof useProviders>;
