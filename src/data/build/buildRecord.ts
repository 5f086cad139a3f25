/**
 * What differs between builds. The record is written for the brand and region being built; the
 * build values are fixed into the code from `EXPO_PUBLIC_…` variables. An empty text means "not set".
 */
const EMPTY_RECORD = {
  gatewayOrigin: '',
  updatesUrl: '',
  loginSso: '',
  wechatAppId: '',
  wechatUniversalLink: '',
  appDisplayNameEn: '',
  appDisplayNameZh: '',
  payChannel: '',
  connectors: '',
  pixelEndpoint: '',
  playHost: '',
  legalEntity: '',
  icpFiling: '',
  icpLicense: '',
  beianLink: '',
  tfInternal: process.env.EXPO_PUBLIC_STORE_FREEZE_DATE ? '' : '1',
  installChannel: '',
  releaseChannel: '',
  region: '',
  buildTag: '',
};

export type BuildRecord = Record<keyof typeof EMPTY_RECORD, string>;

// Expo replaces each `process.env.EXPO_PUBLIC_…` by its text while bundling, so every one is spelled out.
const writtenRecord = process.env.EXPO_PUBLIC_BUILD_RECORD;

export const GENERATED_ENV: Readonly<BuildRecord> = {
  ...EMPTY_RECORD,
  ...(writtenRecord ? (JSON.parse(writtenRecord) as Partial<BuildRecord>) : null),
};

export const BUILD_VALUES = {
  gatewayOrigin: process.env.EXPO_PUBLIC_GATEWAY_ORIGIN || '',
  updatesUrl: process.env.EXPO_PUBLIC_UPDATES_URL || '',
  loginSso: process.env.EXPO_PUBLIC_LOGIN_SSO || 'google',
  wechatAppId: process.env.EXPO_PUBLIC_WECHAT_APP_ID || '',
  wechatUniversalLink: process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK || '',
  appDisplayNameEn: process.env.EXPO_PUBLIC_APP_DISPLAY_NAME_EN || '',
  appDisplayNameZh: process.env.EXPO_PUBLIC_APP_DISPLAY_NAME_ZH || '',
  payChannel: process.env.EXPO_PUBLIC_PAY_CHANNEL || 'store',
  connectors: process.env.EXPO_PUBLIC_CONNECTORS || 'hub',
  pixelEndpoint: process.env.EXPO_PUBLIC_PIXEL_ENDPOINT || '',
  playHost: process.env.EXPO_PUBLIC_PLAY_HOST || '',
  legalEntity: process.env.EXPO_PUBLIC_LEGAL_ENTITY || 'Brellix INC',
  icpFiling: process.env.EXPO_PUBLIC_ICP_FILING || '',
  icpLicense: process.env.EXPO_PUBLIC_ICP_LICENSE || '',
  beianLink: process.env.EXPO_PUBLIC_BEIAN_LINK || '',
  installChannel: process.env.EXPO_PUBLIC_INSTALL_CHANNEL || 'google_play',
  releaseChannel: process.env.EXPO_PUBLIC_RELEASE_CHANNEL || 'stable',
  region: process.env.EXPO_PUBLIC_REGION || 'us',
  storeFreezeDate: process.env.EXPO_PUBLIC_STORE_FREEZE_DATE || '',
  rtUrl: process.env.EXPO_PUBLIC_RT_URL || '',
  rtHttpBase: process.env.EXPO_PUBLIC_RT_HTTP_BASE || '',
  threadStartCwd: process.env.EXPO_PUBLIC_THREAD_START_CWD || '',
  /** The maker's web domain in China: a gateway there is under Chinese law. Without one none is. */
  chineseWebDomain: process.env.EXPO_PUBLIC_CHINESE_WEB_DOMAIN || '',
  pushAndroidChannel: process.env.EXPO_PUBLIC_PUSH_ANDROID || 'push-android=fcm',
};

/** The build's own switch for planted attribution and telemetry values; automation builds turn it on. */
export const E2E_INJECTION_ENABLED = process.env.EXPO_PUBLIC_E2E_INJECTION === '1';
