import { StyleSheet } from 'react-native';

import { CONTENT_MAX_WIDTH } from '@/ui/theme/arcadeConstants';
import type { ArcadeTheme } from '@/ui/theme/arcadeTheme';

/** The styles that the arcade's secondary screens share. */
export const makeArcadeShellStyles = ({ c, m, type }: ArcadeTheme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: c.bg },
    navbar: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: m.navbarH,
      paddingHorizontal: m.space3,
    },
    backBtn: {
      alignItems: 'center',
      justifyContent: 'center',
      width: m.controlSm,
      height: m.controlSm,
    },
    backDisc: {
      backgroundColor: c.surfaceSubtle,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: c.borderStrong,
      borderRadius: m.controlSm / 2,
    },
    rightSlot: { position: 'absolute', right: m.space3 },
    navTitle: { ...type.titleSm, color: c.text },
    pressed: { opacity: 0.7 },
    // What has no neighbours may stand in the middle of the free height, or at its foot.
    scroll: {
      flexGrow: 1,
      alignSelf: 'center',
      gap: m.space4,
      width: '100%',
      maxWidth: CONTENT_MAX_WIDTH,
      paddingHorizontal: m.gutter,
      paddingTop: m.space4,
    },
    card: {
      gap: m.space2,
      padding: m.space4,
      overflow: 'hidden',
      backgroundColor: c.surface,
      borderColor: c.border,
      borderWidth: StyleSheet.hairlineWidth,
      borderRadius: m.radiusMd,
    },
    cardTitle: { ...type.bodyStrong, color: c.text },
    cardBody: { ...type.body, color: c.textSecondary },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingTop: m.space1,
    },
    rowLabel: { ...type.body, color: c.textSecondary },
    rowValue: { ...type.body, color: c.text },
    cta: {
      alignItems: 'center',
      justifyContent: 'center',
      height: m.controlLg,
      backgroundColor: c.accent,
      borderRadius: m.radiusSm,
    },
    ctaText: { ...type.button, color: c.textOnAccent },
  });
