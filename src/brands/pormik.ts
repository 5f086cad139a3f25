/*
 * Switches features for one brand by turning the listed flags on or off, and drops code from the
 * suggested domains while leaving copy, theme and legal details unset.
 */
import type { BrandOverridePack } from './BrandOverridePack';

export const pormikOverrides: BrandOverridePack = {
  features: {
    deskConnect: false,
    journeyFirstRun: false,
    arcadeTrack: false,
    themeDefaultFollowsSystem: true,
    threadListHome: true,
    showcaseTrack: false,
    iosStoreCatalog: false,
    simpleNewHome: true,
    butlerProfile: true,
    butlerFace: true,
    tgList: true,
    pormikDetailChannel: true,
    structuredCards: true,
    plainProcessSteps: true,
    butlerMoreMenu: true,
  },
  suggestDomains: { code: false },
};
