import type { BrandOverridePack } from './BrandOverridePack';

/** The pet-care brand. */
export const qebOverrides: BrandOverridePack = {
  features: {
    digest: false,
    deskConnect: false,
    connectors: false,
    saver: false,
    profileQuickDirectives: false,
    dovexSemanticCards: false,
    artifactPlayback: false,
    journeyFirstRun: false,
    loginHeroLanding: true,
    butlerChatHome: true,
    composerModelPicker: true,
    butlerConvShell: true,
    maskedModelCatalog: true,
    historySidebar: true,
    mattersFamily: true,
    profileHouseholdEntries: true,
    petProfilesEntry: true,
    usageCreditsRowAtZero: true,
    purchaseHistoryParity: true,
    profileMeParity: true,
    profileLogoutCenteredCard: true,
    loginBrandOtp: true,
    loginDirectEnter: true,
    qebOnboarding: true,
    iosStoreCatalog: false,
    legalInAppDocs: true,
    structuredCards: true,
  },
};
