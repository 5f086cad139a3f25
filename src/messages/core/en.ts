/** The base: no other language holds a key that is missing here. */
export const en = {
  'autherr.smsRate': 'Too many code requests — please try again later',
  'autherr.smsFail': "Couldn't send the code, please try again later",
  'autherr.otpRate': 'Too many attempts, please try again later',
  'autherr.otpExpired': 'The code has expired, please request a new one',
  'autherr.otpInvalid': "That code isn't right, please try again",
  'autherr.otpMaxed': 'This code is no longer valid — request a new one',
  'autherr.deviceExpired': 'Terminal sign-in expired — go back to the terminal and start again',
  'autherr.invalidPhone':
    "Phone number looks wrong — check the country code isn't doubled and the digits are complete",
  'autherr.invalidRequest': 'Something was missing from the request, please try again',
  'autherr.codeIncorrect': "That code isn't right, please try again",
  'login.networkError': 'Looks like the network dropped. Check your connection and try again.',
  'login.resendPost': '',
  'region.CN': 'China',
  'region.US': 'United States',
  'region.HK': 'Hong Kong',
  'region.TW': 'Taiwan',
  'region.GB': 'United Kingdom',
  'region.JP': 'Japan',
  'region.SG': 'Singapore',
  'region.AU': 'Australia',
  'time.rel.min': '{n}m ago',
  'time.rel.hour': '{n}h ago',
  'time.rel.day': '{n}d ago',
};

/**
 * Derived from the keys of en, so a key added there is at once allowed in the translations, and
 * one removed there becomes a compile error wherever a translation still holds it. Partial makes
 * each key optional: a table without 'time.rel.day' compiles, but one with a key unknown to en,
 * such as 'region.FR', does not. Only the keys are checked, so a translation that loses its {n}
 * still compiles.
 */
export type CoreMessages = Partial<Record<keyof typeof en, string>>;
