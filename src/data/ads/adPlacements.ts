/** The moments of play at which a game page may ask for a rewarded ad. */
export const AD_PLACEMENTS = ['revive', 'gems_small', 'double_reward'] as const;

export type AdPlacement = (typeof AD_PLACEMENTS)[number];

export const isAdPlacement = (value: unknown): value is AdPlacement =>
  AD_PLACEMENTS.some((placement) => placement === value);
