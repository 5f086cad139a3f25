/** Single sign-on: what the ways to sign in with another company's account have in common. */
export type SsoOutcome<Reason extends string = string> =
  | { ok: true; token: string }
  /** The detail is a short code for diagnosis. */
  | { ok: false; reason: Reason; detail?: string };

/** After `cancel` the flow reports nothing any more. */
export type SsoFlowHandle = { cancel(): void };

type SsoSetting = {
  loginSso: 'google' | 'wechat' | 'sms';
  platform: string;
  /** Undefined while that is being looked up. */
  wechatInstalled?: boolean;
};

/** Which buttons the sign-in screen shows, and whether it tells that WeChat is missing. */
export function arcadeSsoButtons({ loginSso, platform, wechatInstalled }: SsoSetting) {
  const asksWechat = loginSso === 'wechat';
  return {
    google: loginSso === 'google',
    wechat: asksWechat && (wechatInstalled ?? platform === 'android'),
    wechatNote: asksWechat && wechatInstalled === false,
  };
}
