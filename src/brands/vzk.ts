/*
 * Supplies an arcade brand's feature switches, its English sign-in wording and its legal details.
 * The two legal URLs are put together from makerWeb when the module loads, so they follow its host
 * and its choice between http and https.
 */
import type { BrandOverridePack } from './BrandOverridePack';
import { makerWeb } from './makerWeb';

/**
 * Used for both "*" and "en", so the two entries can't drift apart.
 */
const copy = {
  'auth.inAppPill': 'Lumbrado, tap to play',
  'auth.headline': 'Lumbrado. Play now.',
  'auth.copy':
    "Sign in to keep your progress and saves across devices. No downloads, no waiting — tap a game and you're in.",
};

/** The arcade brand. */
export const vzkOverrides: BrandOverridePack = {
  features: {
    digest: false,
    deskConnect: false,
    connectors: false,
    saver: false,
    profileQuickDirectives: false,
    dovexSemanticCards: false,
    journeyFirstRun: false,
    arcadeStoreCatalog: true,
    iosStoreCatalog: false,
    iosTfStoreCatalog: true,
    arcadeMakeEntry: false,
    arcadeThemeRanking: true,
    arcadeShareHideDomain: true,
    arcadeInterstitial: false,
    arcadePushSettings: false,
    arcadeGameVibrate: true,
    arcadeTermsOnce: true,
  },
  copy: { '*': copy, en: copy },
  legal: {
    termsUrl: `${makerWeb}/Terms.html`,
    privacyUrl: `${makerWeb}/PrivacyPolicy.html`,
  },
  legalEntity: 'Ferrowind Inc.',
};
