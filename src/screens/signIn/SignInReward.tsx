/*
 * Draws a strip with a pile of gems on the left and the promised reward in words on the right. The
 * gradient and the gold of the text come from `nightColors` whatever the theme, so they stay
 * matched to each other, while spacing, corner radius and font size follow the current theme.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { GemPile } from '@/screens/gems/art/GemPile';
import { GemText } from '@/screens/gems/GemText';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { nightColors } from '@/ui/theme/nightColors';

/** What home promises for a sign-in, where the sign-in begins. */
export function SignInReward() {
  const { m, type } = useArcadeTheme();
  return (
    <LinearGradient
      colors={nightColors.treasure}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.strip, { gap: m.space4, padding: m.space3, borderRadius: m.radiusSm }]}
    >
      <View style={styles.pile}>
        <GemPile tier={0} />
      </View>
      <View style={styles.promise}>
        <GemText
          fit
          type="titleSm"
          label={at('arcade.gems.pill.signIn')}
          fontSize={type.titleSm.fontSize}
          style={styles.text}
        />
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center' },
  pile: { width: '26%', maxWidth: 92 },
  promise: { flex: 1 },
  text: { color: nightColors.gold, fontWeight: '800' },
});
