/** The promotional videos that ship with the app, by game key. */
const RV_REEL_SOURCES = new Map<string, number>([
  ['kings-escape', require('../../../../../assets/rv/kings-escape.mp4')],
]);

export const rvReelFor = (gameKey: string): number | undefined => RV_REEL_SOURCES.get(gameKey);
