/*
 * Picks the unit id for a rewarded ad or an interstitial. Both pickers line up their candidates by
 * rank, the build's environment first and the brand's table second, and firstUnitId takes the
 * first well-formed one or falls back to a sample. So a missing or malformed id leads to a sample
 * unit instead of an error.
 */
import {
  ADMOB_ANDROID_UNIT_DOUBLE_REWARD,
  ADMOB_ANDROID_UNIT_GEMS_SMALL,
  ADMOB_ANDROID_UNIT_LEVEL_END,
  ADMOB_ANDROID_UNIT_REVIVE,
  ADMOB_IOS_UNIT_DOUBLE_REWARD,
  ADMOB_IOS_UNIT_GEMS_SMALL,
  ADMOB_IOS_UNIT_LEVEL_END,
  ADMOB_IOS_UNIT_REVIVE,
} from '@/data/build/brand.gen';

/** The ad network's ids of the places where ads show: a build's, its brand's, or samples that only show test ads. */

export const AD_NETWORK = 'admob';
export const INTERSTITIAL_PLACEMENT = 'level_end';

export const ADMOB_TEST_REWARDED_UNIT_ID = 'ca-app-pub-3940256099942544/5224354917';
export const ADMOB_TEST_INTERSTITIAL_UNIT_ID_ANDROID = 'ca-app-pub-3940256099942544/1033173712';
export const ADMOB_TEST_INTERSTITIAL_UNIT_ID_IOS = 'ca-app-pub-3940256099942544/4411468910';

/**
 * Expo fills in EXPO_PUBLIC_ values at bundling, which needs the full process.env.NAME written out
 * as here.
 */
const BUILD_REWARDED_UNIT = process.env.EXPO_PUBLIC_ADMOB_REWARDED_UNIT;
const BUILD_INTERSTITIAL_UNIT = process.env.EXPO_PUBLIC_ADMOB_INTERSTITIAL_UNIT;

/**
 * Keyed by platform, a space and placement; a pair that isn't listed gives undefined, which
 * firstUnitId passes over.
 */
const REWARDED_UNITS = new Map([
  ['android revive', ADMOB_ANDROID_UNIT_REVIVE],
  ['android gems_small', ADMOB_ANDROID_UNIT_GEMS_SMALL],
  ['android double_reward', ADMOB_ANDROID_UNIT_DOUBLE_REWARD],
  ['ios revive', ADMOB_IOS_UNIT_REVIVE],
  ['ios gems_small', ADMOB_IOS_UNIT_GEMS_SMALL],
  ['ios double_reward', ADMOB_IOS_UNIT_DOUBLE_REWARD],
]);
const INTERSTITIAL_UNITS = new Map([
  ['android', ADMOB_ANDROID_UNIT_LEVEL_END],
  ['ios', ADMOB_IOS_UNIT_LEVEL_END],
]);

/** The first that is an id of the network's form. */
export const firstUnitId = (candidates: readonly (string | undefined)[], sample: string): string =>
  candidates.find((id) => id !== undefined && /^ca-app-pub-\d{16}\/\d{10}$/.test(id)) ?? sample;

export const rewardedUnitId = (placement = 'revive', platform = 'android'): string =>
  firstUnitId(
    [BUILD_REWARDED_UNIT, REWARDED_UNITS.get(`${platform} ${placement}`)],
    ADMOB_TEST_REWARDED_UNIT_ID,
  );

/**
 * Without a build's id, 'web' finds no entry in the table and ends at the Android sample.
 */
export const interstitialUnitId = (platform: string): string =>
  firstUnitId(
    [BUILD_INTERSTITIAL_UNIT, INTERSTITIAL_UNITS.get(platform)],
    platform === 'ios'
      ? ADMOB_TEST_INTERSTITIAL_UNIT_ID_IOS
      : ADMOB_TEST_INTERSTITIAL_UNIT_ID_ANDROID,
  );
