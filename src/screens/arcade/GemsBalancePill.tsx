/*
 * Shows the gems balance, or an invitation to sign in, as a small pill that may lead onward.
 * gemsPillModel turns session, balance and store availability into a label, a plus sign and a
 * target, without touching React state; the component reads those inputs and draws the result. The
 * session is checked first, so a signed-out user is sent to sign in whether or not a store is
 * available.
 */
import { StyleSheet, Text } from 'react-native';

import { gemsSignedIn } from '@/data/gems/gemsAccess';
import { gemsStoreAvailable } from '@/data/gems/gemsStore';
import { readGems } from '@/data/gems/wallet';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { useSession } from '@/data/session/useSession';
import { GemText, spokenGems } from '@/screens/gems/GemText';
import { useOpenRoute, type RootRoutes } from '@/screens/openRoute';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { nightColors } from '@/ui/theme/nightColors';

export type GemsPillModel = {
  label: string;
  showPlus: boolean;
  /**
   * Null means the pill leads nowhere, and the component disables the press for it.
   */
  target: 'store' | 'signin' | null;
};

export function gemsPillModel({
  signedIn,
  gems,
  storeAvailable,
}: {
  signedIn: boolean;
  gems: number | null;
  storeAvailable: boolean;
}): GemsPillModel {
  if (!signedIn) {
    return { label: at('arcade.gems.pill.signIn'), showPlus: false, target: 'signin' };
  }
  // A balance not yet known is null and gives '◆ —', while 0 stays '◆ 0', since ?? replaces only
  // null and undefined. The plus and the store target go together.
  return {
    label: `◆ ${gems ?? '—'}`,
    showPlus: storeAvailable,
    target: storeAvailable ? 'store' : null,
  };
}

type GemsBalancePillProps = {
  size?: 'md' | 'sm';
  source: RootRoutes['ArcadeGemsStore']['source'];
};

/** The user's gems, and the way to more of them. */
export function GemsBalancePill({ size = 'md', source }: GemsBalancePillProps) {
  // Called without using its result: the texts come from at(), which is not a hook, so this is the
  // pill's tie to the locale.
  useLocale();
  const openRoute = useOpenRoute();
  const { label, showPlus, target } = gemsPillModel({
    signedIn: useSession(gemsSignedIn),
    gems: useSession(readGems),
    storeAvailable: gemsStoreAvailable(),
  });
  // With a null target the pill is disabled, so the second branch of onPress is left with 'store'
  // alone.
  return (
    <SpringPressable
      testID="arcade-gems-pill"
      accessibilityLabel={`${at('arcade.gems.pill.a11y')} ${spokenGems(label)}`.trim()}
      disabled={target === null}
      hitSlop={10}
      pressedScale={0.95}
      pressedOpacity={0.7}
      onPress={() =>
        target === 'signin' ? openRoute('ArcadeSignIn') : openRoute('ArcadeGemsStore', { source })
      }
      style={[styles.pill, size === 'sm' ? styles.sm : styles.md]}
    >
      <GemText
        fit
        label={label}
        fontSize={size === 'sm' ? 11.5 : 13.5}
        minimumFontScale={0.65}
        style={styles.label}
      >
        {showPlus && <Text style={styles.plus}> +</Text>}
      </GemText>
    </SpringPressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexShrink: 1,
    justifyContent: 'center',
    backgroundColor: nightColors.bgAt(0.62),
    borderWidth: 1,
    borderColor: nightColors.goldLine,
  },
  md: { minHeight: 30, paddingHorizontal: 12, borderRadius: 15 },
  sm: { minHeight: 24, paddingHorizontal: 9, borderRadius: 12 },
  label: {
    color: nightColors.gold,
    lineHeight: 18,
    fontWeight: '800',
    fontVariant: ['tabular-nums'],
  },
  plus: { color: nightColors.teal },
});
