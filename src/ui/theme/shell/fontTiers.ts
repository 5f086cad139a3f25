// Nothing calls this yet: a setting for the text size will.
/** The steps of the text-size setting. */
export const FONT_TIERS = [
  { id: 'min', factor: 0.65 },
  { id: 'xxxs', factor: 0.74 },
  { id: 'xxs', factor: 0.85 },
  { id: 'xs', factor: 0.92 },
  { id: 'std', factor: 1 },
  { id: 'md', factor: 1.08 },
  { id: 'lg', factor: 1.16 },
  { id: 'xl', factor: 1.26 },
  { id: 'max', factor: 1.4 },
] as const;

export const FONT_TIER_FACTORS: readonly number[] = FONT_TIERS.map((tier) => tier.factor);
export const FONT_TIER_IDS: readonly string[] = FONT_TIERS.map((tier) => tier.id);
export const MIN_FONT_SCALE = 0.65;
export const MAX_FONT_SCALE = 1.4;

export const fontTierLabelKey = (id: string): string => `profile.fontsize.tier.${id}.nm`;
