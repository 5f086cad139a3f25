import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { at } from '@/data/locale/arcadeCatalog';
import { Text } from '@/ui/controls/Text';
import { arcadeDuration, arcadeLayer } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { shadeAt } from '@/ui/theme/nightColors';

export const ARCADE_HINT_MS = 2200;

const HINT_KEYS = {
  following: 'arcade.feed.followingSoon',
  like: 'arcade.feed.socialSoon',
  comment: 'arcade.feed.socialSoon',
  publisher: 'arcade.feed.publisherSoon',
  play: 'arcade.play.unavailable',
} as const;

export type ArcadeHint = keyof typeof HINT_KEYS;

export const unavailableHintKey = (hint: ArcadeHint) => HINT_KEYS[hint];

/** The hint on screen and the way to raise one. Each stays its full time, also right after another. */
export function useArcadeHint(): [ArcadeHint | null, (hint: ArcadeHint) => void] {
  const [raised, setRaised] = useState<{ hint: ArcadeHint } | null>(null);
  const [raise] = useState(() => (hint: ArcadeHint) => setRaised({ hint }));
  useEffect(() => {
    if (!raised) return;
    const timer = setTimeout(() => setRaised(null), ARCADE_HINT_MS);
    return () => clearTimeout(timer);
  }, [raised]);
  return [raised?.hint ?? null, raise];
}

/** A short notice near the bottom. */
export function HintToast({ hint }: { hint: ArcadeHint | null }) {
  const { c, m } = useArcadeTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[styles.place, { bottom: bottom + m.space10, paddingHorizontal: m.gutter }]}
    >
      {hint && (
        <Animated.View
          key={hint}
          testID="arcade-hint"
          entering={FadeInDown.duration(arcadeDuration.base)}
          exiting={FadeOutDown.duration(arcadeDuration.baseOut)}
          style={[
            styles.toast,
            {
              paddingHorizontal: m.space5,
              paddingVertical: m.space3,
              borderRadius: m.radiusLg,
              backgroundColor: c.surface,
              borderColor: c.border,
            },
          ]}
        >
          <Text type="label" style={styles.text}>
            {at(unavailableHintKey(hint))}
          </Text>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    zIndex: arcadeLayer.chrome,
    pointerEvents: 'none',
  },
  toast: {
    borderWidth: StyleSheet.hairlineWidth,
    boxShadow: `0 8px 24px ${shadeAt(0.32)}`,
  },
  text: { textAlign: 'center' },
});
