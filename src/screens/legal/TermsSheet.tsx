/*
 * Draws the notice about the terms as a panel at the bottom of a transparent modal, over a scrim.
 * The parent owns visible, and the scrim, the system's close request and both buttons do nothing
 * but call onClose. That the notice was shown is recorded when it appears, so no way out has to do
 * it. The two links open documents in the system browser and leave the panel open.
 */
import { useEffect, useMemo } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { brandOverrides } from '@/data/build/brands';
import { arcadeLegalDirectUrl, type LegalDoc } from '@/data/legal/legalDirectUrl';
import { useLocale } from '@/data/locale/locale';
import { markVzkTermsShown } from '@/data/legal/termsOnce';
import { at } from '@/data/locale/arcadeCatalog';
import { openInSystemBrowser } from '@/platform/links';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

type VzkTermsSheetProps = { visible: boolean; onClose: () => void };

/** Tells once that playing on means agreeing to the terms. Every way out counts the same. */
export function VzkTermsSheet({ visible, onClose }: VzkTermsSheetProps) {
  // The result goes unused because at() takes no locale. The hook ties the component to the
  // locale, and a new render looks the texts up again.
  useLocale();
  const theme = useArcadeTheme();
  // The style sheet is built again only when the theme object changes.
  const styles = useMemo(() => makeStyles(theme), [theme]);
  // Added to the panel's own padding, so that the last button stays clear of the system bar; an
  // inset of 0 leaves just space4.
  const { bottom } = useSafeAreaInsets();

  // Runs when visible turns true, before the user has answered. It has to stand above the early
  // return, since hooks must be called in the same order on every render.
  useEffect(() => {
    if (visible) markVzkTermsShown();
  }, [visible]);

  // The modal gets no visible prop, which counts as true, so mounting it is what shows it and this
  // return is what takes it away.
  if (!visible) return null;
  // The scrim comes before the panel and so lies beneath it: a tap beside the panel closes, a tap
  // on the panel's empty parts doesn't reach the scrim.
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <View style={styles.screen}>
        <Pressable
          testID="vzk-terms-scrim"
          accessibilityRole="button"
          accessibilityLabel={at('arcade.terms.close')}
          onPress={onClose}
          style={styles.scrim}
        />
        <View
          testID="vzk-terms-sheet"
          style={[styles.panel, { paddingBottom: bottom + theme.m.space4 }]}
        >
          <View style={styles.grab} />
          <Text accessibilityRole="header" style={styles.title}>
            {at('arcade.terms.title')}
          </Text>
          <Text style={styles.body}>{at('arcade.terms.body')}</Text>
          <View style={styles.links}>
            <DocLink doc="terms" label={at('arcade.terms.linkTerms')} style={styles.link} />
            <DocLink doc="privacy" label={at('arcade.terms.linkPrivacy')} style={styles.link} />
          </View>
          <SpringPressable testID="vzk-terms-agree" onPress={onClose} style={styles.agree}>
            <Text style={styles.agreeText}>{at('arcade.terms.agree')}</Text>
          </SpringPressable>
          <SpringPressable
            testID="vzk-terms-close"
            pressedOpacity={0.6}
            onPress={onClose}
            style={styles.close}
          >
            <Text style={styles.closeText}>{at('arcade.terms.close')}</Text>
          </SpringPressable>
        </View>
      </View>
    </Modal>
  );
}

type DocLinkProps = { doc: LegalDoc; label: string; style: object };

const DocLink = ({ doc, label, style }: DocLinkProps) => (
  <Text
    testID={`vzk-terms-${doc}`}
    accessibilityRole="link"
    onPress={() => {
      // Looked up at the press, not at render. Without an address the press does nothing, and a
      // browser that fails to open is passed over in silence.
      const address = arcadeLegalDirectUrl(doc, brandOverrides.legal);
      if (address) openInSystemBrowser(address).catch(() => {});
    }}
    style={style}
  >
    {label}
  </Text>
);

/**
 * The scrim is positioned absolutely and takes no room in the column, so flex-end puts the panel
 * alone at the bottom edge. Text styles spread the theme's type first, and what follows it wins,
 * as lineHeight does in agreeText.
 */
const makeStyles = ({ c, m, type }: ArcadeTheme) =>
  StyleSheet.create({
    screen: { flex: 1, justifyContent: 'flex-end' },
    scrim: { ...StyleSheet.absoluteFill, backgroundColor: c.scrim },
    panel: {
      paddingTop: m.space3,
      paddingHorizontal: m.gutter,
      backgroundColor: c.surfaceSheet,
      borderTopLeftRadius: m.radiusXl,
      borderTopRightRadius: m.radiusXl,
    },
    grab: {
      alignSelf: 'center',
      width: 40,
      height: 4,
      borderRadius: 2,
      backgroundColor: c.borderStrong,
    },
    title: { ...type.titleMd, marginTop: m.space5, color: c.text },
    body: { ...type.body, marginTop: m.space2, color: c.textSecondary },
    links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: m.space5, marginTop: m.space2 },
    link: {
      ...type.labelStrong,
      paddingVertical: m.space3,
      color: c.text,
      textDecorationLine: 'underline',
    },
    agree: {
      alignItems: 'center',
      justifyContent: 'center',
      height: m.controlXl,
      marginTop: m.space4,
      borderRadius: m.radiusMd,
      backgroundColor: c.accent,
    },
    agreeText: { ...type.button, lineHeight: type.body.lineHeight, color: c.textOnAccent },
    close: { alignItems: 'center', justifyContent: 'center', height: m.controlLg },
    closeText: { ...type.bodyStrong, color: c.textSecondary },
  });
