/**
 * The constants of the build's brand: the arcade's, unless the build names another. An empty text means that
 * the brand does not provide the value.
 */

export const BRAND_ID: string = process.env.EXPO_PUBLIC_BRAND_ID || 'vzk';
/**
 * The ledger project is the brand id itself, so a build made with another EXPO_PUBLIC_BRAND_ID
 * changes both together.
 */
export const LEDGER_PROJECT = BRAND_ID;
/**
 * Because of || rather than ??, a variable that is set but empty also gives the default name.
 */
export const PRODUCT_NAME = process.env.EXPO_PUBLIC_PRODUCT_NAME || 'Lumbrado Now';
/**
 * The string annotation widens the type. Without it TypeScript would infer the literal text as the
 * type and reject comparisons with other texts.
 */
export const PRODUCT_NAME_ZH: string = '';
export const PROFILE_FALLBACK_NAME: string = '';
export const PROFILE_FALLBACK_NAME_ZH: string = '';
export const APP_ID = 'com.ferrowindinc.lumbradonow';
export const URL_SCHEME = 'com.ferrowindinc.lumbradonow';
/**
 * The gateway resolver in env.ts takes scheme and host from this address. Where it has them, a
 * configured gateway must have the same ones or resolving throws, and without a configured gateway
 * they serve as the origin.
 */
export const SERVER_URL: string = '';
export const IOS_SEARCH_NAME = 'Lumbrado';
export const MOBILE_SUBJECT = 'Lumbrado, tap to play';
export const APK_ARTIFACT = 'lumbrado-now.apk';
export const APK_ARTIFACT_CN = 'lumbrado-now-cn.apk';
export const VERSION_FEED = 'vzk-android.version';
export const VERSION_FEED_CN = 'vzk-cn-android.version';
/**
 * An unset variable becomes an empty text here, so readers get a string and not undefined.
 */
export const ADJUST_APP_TOKEN_ANDROID = process.env.EXPO_PUBLIC_ADJUST_APP_TOKEN_ANDROID || '';
export const ADJUST_APP_TOKEN_IOS: string = '';
/** Tokens of engagement events, as in "play_start=abc123,publish=def456". */
export const ADJUST_EVENT_TOKENS_ANDROID =
  process.env.EXPO_PUBLIC_ADJUST_EVENT_TOKENS_ANDROID || '';
export const ADJUST_EVENT_TOKENS_IOS: string = '';
export const STORE_SALE_KINDS: string = 'credit_pack';
export const META_APP_ID: string = '';
export const META_CLIENT_TOKEN: string = '';
export const ADJUST_MIR_FB_APP_ID = process.env.EXPO_PUBLIC_ADJUST_MIR_FB_APP_ID || '';
export const ABOUT_VERSION_STYLE: string = '';
export const PET_REPORT_PUSH_PREF: string = '';
export const ADMOB_ANDROID_APP_ID: string = '';
export const ADMOB_ANDROID_UNIT_REVIVE: string = '';
export const ADMOB_ANDROID_UNIT_GEMS_SMALL: string = '';
export const ADMOB_ANDROID_UNIT_DOUBLE_REWARD: string = '';
export const ADMOB_ANDROID_UNIT_LEVEL_END: string = '';
export const ADMOB_IOS_APP_ID: string = '';
export const ADMOB_IOS_UNIT_REVIVE: string = '';
export const ADMOB_IOS_UNIT_GEMS_SMALL: string = '';
export const ADMOB_IOS_UNIT_DOUBLE_REWARD: string = '';
export const ADMOB_IOS_UNIT_LEVEL_END: string = '';
