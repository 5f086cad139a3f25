/*
 * Describes each provider as data for `useSsoSignIn`: how to start its flow, its telemetry name
 * and the text for each way it can fail. Several reasons may share one text, as `persist` does
 * with `unreachable`, while telemetry still receives the exact reason.
 */
import {
  appleLoginFailServerProps,
  startAppleSsoLogin,
  type AppleReason,
} from '@/data/signIn/appleSignIn';
import { startGoogleSsoLogin, type GoogleReason } from '@/data/signIn/googleSignIn';
import { startWechatSsoLogin, type WechatReason } from '@/data/signIn/wechatSignIn';

import type { SsoWay } from './useSsoSignIn';

export const GOOGLE: SsoWay<GoogleReason> = {
  provider: 'google',
  method: 'sso',
  start: startGoogleSsoLogin,
  errors: {
    unreachable: 'arcade.signin.errGoogleUnreachable',
    denied: 'arcade.signin.errGoogleDenied',
    expired: 'arcade.signin.errGoogleExpired',
    persist: 'arcade.signin.errGoogleUnreachable',
  },
};

export const WECHAT: SsoWay<WechatReason> = {
  provider: 'wechat',
  method: 'wechat',
  start: startWechatSsoLogin,
  errors: {
    unreachable: 'arcade.signin.errWechatUnreachable',
    denied: 'arcade.signin.errWechatDenied',
    expired: 'arcade.signin.errWechatExpired',
    'not-installed': 'arcade.signin.errWechatNotInstalled',
    persist: 'arcade.signin.errWechatUnreachable',
  },
};

export const APPLE: SsoWay<AppleReason> = {
  provider: 'apple',
  method: 'apple',
  // Apple's login is a promise, so it is adapted to the callback form here, and the outcome also
  // yields extra properties for the failure event.
  start(report) {
    void startAppleSsoLogin().then((outcome) =>
      report(outcome, appleLoginFailServerProps(outcome)),
    );
    // No handle means that a press can't cancel the flow, and that a `cancelled` outcome is not
    // tracked as `login_cancel`.
    return undefined;
  },
  errors: {
    unavailable: 'arcade.signin.errAppleUnavailable',
    not_configured: 'arcade.signin.errAppleUnavailable',
    failed: 'arcade.signin.errAppleFailed',
    system_error: 'arcade.signin.errAppleFailed',
    token_invalid: 'arcade.signin.errAppleFailed',
    unreachable: 'arcade.signin.errAppleUnreachable',
    persist: 'arcade.signin.errAppleUnreachable',
  },
};
