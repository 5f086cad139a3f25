/*
 * Holds two parts of a passing notice: a hook that lets a raised record count for some
 * milliseconds, and a view that fades a text in and out above the bottom inset. The hook keeps the
 * timing and the view none, so the notice goes when its caller passes null.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from '@/ui/controls/Text';
import { arcadeDuration, arcadeLayer } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { shadeAt } from '@/ui/theme/nightColors';

/** Gives back what was raised last, for its time. Each record stays its full time, also right after another. */
export function useBriefly<Raised extends object>(raised: Raised | null, ms: number) {
  // The record whose time is up, rather than a flag: a newer record differs from it and shows
  // without a reset.
  const [ended, setEnded] = useState<Raised | null>(null);
  useEffect(() => {
    if (!raised) return;
    const timer = setTimeout(() => setEnded(raised), ms);
    // Another record or another ms stops the old timer. With ms at 3000, a record raised at 0 and
    // a second at 2000, the second shows until 5000.
    return () => clearTimeout(timer);
  }, [raised, ms]);
  // Compared by identity, so showing the same words again takes a new object; an ended one stays
  // hidden.
  return raised === ended ? null : raised;
}

/** A short notice near the bottom, which takes no touch from what it lies over. */
export function Toast({ text, testID }: { text: string | null; testID: string }) {
  // The outer view stays mounted without a text, which keeps the live region in place and gives
  // the fade-out a parent to run in. The text is the key, so other words come in as a new view
  // while the old one fades out.
  const { c, m } = useArcadeTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[styles.place, { bottom: bottom + m.space10, paddingHorizontal: m.gutter }]}
    >
      {text !== null && (
        <Animated.View
          key={text}
          testID={testID}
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
            {text}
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
