import { statusColorsLight } from '@/ui/theme/shell/statusColors';

import type { ArcadeTheme } from './arcadeTheme';

export type TextTone = keyof ReturnType<typeof textColors>;

/** What a text may look like. The accents are made for dark ground: light ground takes deeper ones. */
export const textColors = ({ c, scheme }: ArcadeTheme) => ({
  plain: c.text,
  secondary: c.textSecondary,
  positive: scheme === 'dark' ? c.positive : statusColorsLight.done,
  negative: scheme === 'dark' ? c.negative : statusColorsLight.failed,
  onAccent: c.textOnAccent,
  onMedia: c.textOnMedia,
  onMediaSoft: c.textOnMediaSoft,
});
