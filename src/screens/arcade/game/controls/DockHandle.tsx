/*
 * Draws the closed dock as a slim bar at the left or right edge, inside a pressable larger than
 * the bar. GameDock mounts it while the dock is closed and swaps it for the capsule once onPress
 * has run. The bar's opacity follows a pulse that is switched off under reduced motion.
 */
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { usePulse } from '@/ui/motion/usePulse';
import { arcadeDock } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { shadeAt } from '@/ui/theme/nightColors';

import type { Entrance } from './DockCapsule';
import type { DockSide } from './dockPlacement';

const { handleW, handleH, handleOpacityMin, handleOpacityMax } = arcadeDock;

/** How far above and below its bar the handle can be touched. */
export const HANDLE_REACH_Y = 12;

type DockHandleProps = {
  side: DockSide;
  reduceMotion: boolean;
  /**
   * GameDock hands the same ref to handle and capsule, and moves the focus to whichever has just
   * taken the other's place.
   */
  entrance: Entrance;
  onPress: () => void;
  testID: string;
};

/** The collapsed dock: a thin bar at the screen's edge. */
export function DockHandle({ side, reduceMotion, entrance, onPress, testID }: DockHandleProps) {
  useLocale();
  const { c } = useArcadeTheme();
  const pulse = usePulse(!reduceMotion, arcadeDock.handlePulseMs);
  // A pulse of 0 gives handleOpacityMin, a pulse of 1 handleOpacityMax.
  const glow = useAnimatedStyle(() => ({
    opacity: handleOpacityMin + (handleOpacityMax - handleOpacityMin) * pulse.value,
  }));
  // alignItems keeps the bar at the very edge, so the extra touch width lies towards the middle of
  // the screen.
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

/**
 * Only the corners that face into the screen are rounded.
 */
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
