import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { arcadeDock } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { shadeAt } from '@/ui/theme/nightColors';
import { useAppActive } from '@/ui/useAppActive';

import type { Entrance } from './DockCapsule';
import type { DockSide } from './dockPlacement';

const { handleW, handleH, handleOpacityMin, handleOpacityMax } = arcadeDock;

/** How far above and below its bar the handle can be touched. */
export const HANDLE_REACH_Y = 12;

type DockHandleProps = {
  side: DockSide;
  reduceMotion: boolean;
  entrance: Entrance;
  onPress: () => void;
  testID: string;
};

/** The collapsed dock: a thin bar at the screen's edge. */
export function DockHandle({ side, reduceMotion, entrance, onPress, testID }: DockHandleProps) {
  useLocale();
  const { c } = useArcadeTheme();
  const pulse = usePulse(reduceMotion);
  const glow = useAnimatedStyle(() => ({
    opacity: handleOpacityMin + (handleOpacityMax - handleOpacityMin) * pulse.value,
  }));
  return (
    <Pressable
      ref={entrance}
      accessibilityRole="button"
      accessibilityLabel={at('arcade.game.expandDock')}
      onPress={onPress}
      style={[styles.handle, { alignItems: side === 'left' ? 'flex-start' : 'flex-end' }]}
    >
      <Animated.View
        testID={testID}
        style={[
          styles.bar,
          side === 'left' ? styles.barAtLeft : styles.barAtRight,
          { backgroundColor: c.textOnMedia },
          glow,
        ]}
      />
    </Pressable>
  );
}

/** Swings between 1 and 0; it rests at 1 while nobody looks. */
function usePulse(reduceMotion: boolean) {
  const pulse = useSharedValue(1);
  const swings = useAppActive() && !reduceMotion;
  useEffect(() => {
    if (!swings) return;
    const leg = withTiming(0, {
      duration: arcadeDock.handlePulseMs,
      easing: Easing.inOut(Easing.sin),
    });
    pulse.set(withRepeat(leg, -1, true));
    return () => {
      cancelAnimation(pulse);
      pulse.set(1);
    };
  }, [swings, pulse]);
  return pulse;
}

const styles = StyleSheet.create({
  handle: {
    width: handleW + arcadeDock.handleHitSlop,
    paddingVertical: HANDLE_REACH_Y,
  },
  // The shadow shows it on white games too.
  bar: { width: handleW, height: handleH, boxShadow: `0px 0px 6px ${shadeAt(0.5)}` },
  barAtLeft: { borderTopRightRadius: handleW, borderBottomRightRadius: handleW },
  barAtRight: { borderTopLeftRadius: handleW, borderBottomLeftRadius: handleW },
});
