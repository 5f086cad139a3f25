/*
 * Shows a centered card with an icon, a text and whatever the caller adds beneath, such as a
 * button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { HaloIcon } from '@/ui/icons/HaloIcon';
import { nightColors } from '@/ui/theme/nightColors';

type HomeNoticeProps = { icon: ArcadeIconName; text: string; children?: ReactNode };

/** In the place of the large game, when there is none. */
export const HomeNotice = ({ icon, text, children }: HomeNoticeProps) => (
  <View style={styles.card}>
    <HaloIcon name={icon} />
    <Text style={styles.text}>{text}</Text>
    {children}
  </View>
);

/**
 * The height is a minimum, so a long text or added children make the card grow. The text stops at
 * 300 to keep its lines short on wide screens.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    minHeight: 332,
    padding: 24,
    borderRadius: 18,
    backgroundColor: nightColors.card,
  },
  text: {
    maxWidth: 300,
    color: nightColors.inkSoft,
    fontSize: 16,
    lineHeight: 23,
    fontWeight: '600',
    textAlign: 'center',
  },
});
