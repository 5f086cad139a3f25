/*
 * Draws the open dock and reports its button presses through callbacks; it holds no state of its
 * own. The owner drives `progress`, which widens the pill from a single button to full size and at
 * the same time fades the lone icon out and the row of buttons in. `interactive` is separate from
 * that, so the owner decides when the buttons take touches. `side` mirrors the row, so the same
 * cells serve both edges of the screen.
 */
import { BlurView, type BlurViewProps } from 'expo-blur';
import { LinearGradient } from 'expo-linear-gradient';
import { Fragment, type RefObject } from 'react';
import { Platform, Pressable, StyleSheet, View, type HostInstance } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { ArcadeIcon, type ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { arcadeCapsule, arcadeDock, arcadeGlass } from '@/ui/theme/arcadeConstants';
import { arcadeBlurMethod, useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { shadeAt } from '@/ui/theme/nightColors';

import { DOCK_CAPSULE_W, type DockSide } from './dockPlacement';

/**
 * The platform's version is a number on Android and a string on iOS, hence the conversion.
 */
const BLUR_METHOD = arcadeBlurMethod(Platform.OS, Number(Platform.Version));

/** The button that the keyboard and the screen reader come in by. */
export type Entrance = RefObject<HostInstance | null>;

type DockActions = {
  onCollapse: () => void;
  onMore: () => void;
  onRestart: () => void;
  onClose: () => void;
};

type DockCapsuleProps = DockActions & {
  side: DockSide;
  /** From 0, as wide as one button, to 1. */
  progress: SharedValue<number>;
  /**
   * False lets touches pass the buttons by, even while they are still visible during the fade.
   */
  interactive: boolean;
  entrance: Entrance;
  /**
   * Without a target no blur method is passed either, and `BlurView` uses its default.
   */
  blurTarget?: BlurViewProps['blurTarget'];
  testIDPrefix: string;
};

/** The open dock: a pill of frosted glass with its buttons. */
export function DockCapsule(props: DockCapsuleProps) {
  const { side, progress, interactive, entrance, blurTarget, testIDPrefix: prefix } = props;
  useLocale();
  const { c } = useArcadeTheme();
  // The width runs in a straight line: 0 gives `minSize`, 0.5 the midpoint and 1 `DOCK_CAPSULE_W`.
  // It reads a shared value, so the animation needs no React render.
  const width = useAnimatedStyle(() => ({
    width: arcadeDock.minSize + (DOCK_CAPSULE_W - arcadeDock.minSize) * progress.value,
  }));
  const fadeIn = useAnimatedStyle(() => ({ opacity: progress.value }));
  // The two opacities add up to 1: at a progress of 0.25 the buttons are at 0.25 and the lone icon
  // at 0.75.
  const fadeOut = useAnimatedStyle(() => ({ opacity: 1 - progress.value }));

  // The order counts. After the collapse button, the right side shows more, restart and close from
  // left to right, and the left side reverses this. The id is both the key and the end of the test
  // id.
  const cells = [
    { id: 'more', icon: 'more', a11y: at('arcade.game.more'), onPress: props.onMore },
    { id: 'restart', icon: 'refresh', a11y: at('arcade.game.restart'), onPress: props.onRestart },
    { id: 'close', icon: 'close', a11y: at('arcade.game.close'), onPress: props.onClose },
  ] as const;

  // The row keeps its full width and is anchored to the screen's side, while the glass clips it.
  // The buttons are therefore uncovered as the pill grows, not squeezed. The shadow sits on the
  // outer view, because the glass would clip it, and the edge is drawn last, over the glass.
  return (
    <Animated.View testID={`${prefix}-dock`} style={[styles.capsule, width]}>
      <View style={styles.glass}>
        <BlurView
          intensity={arcadeGlass.intensity}
          tint="dark"
          blurTarget={blurTarget}
          blurMethod={blurTarget && BLUR_METHOD}
          style={StyleSheet.absoluteFill}
        />
        <LinearGradient
          colors={[arcadeGlass.sheenTop, arcadeGlass.sheenBottom]}
          style={styles.sheen}
        />
        <Animated.View style={[styles.seed, fadeOut]}>
          <ArcadeIcon name="more" size={arcadeCapsule.icon} color={c.textOnMedia} />
        </Animated.View>
        <Animated.View
          // In a browser an animated view takes this only as a property.
          pointerEvents={interactive ? 'auto' : 'none'}
          style={[styles.row, side === 'left' ? styles.rowAtLeft : styles.rowAtRight, fadeIn]}
        >
          <Pressable
            ref={entrance}
            testID={`${prefix}-dock-collapse`}
            accessibilityRole="button"
            accessibilityLabel={at('arcade.game.collapseDock')}
            onPress={props.onCollapse}
            style={({ pressed }) => [
              styles.button,
              styles.collapse,
              side === 'left' && styles.mirrored,
              pressed && styles.pressed,
            ]}
          >
            <ArcadeIcon name="chevronLeft" size={arcadeCapsule.icon} color={c.textOnMedia} />
          </Pressable>
          {cells.map(({ id, ...cell }) => (
            <Fragment key={id}>
              <View style={[styles.seam, { backgroundColor: c.textOnMediaSoft }]} />
              <Cell {...cell} color={c.textOnMedia} testID={`${prefix}-${id}`} />
            </Fragment>
          ))}
        </Animated.View>
      </View>
      <View style={styles.edge} />
    </Animated.View>
  );
}

type CellProps = {
  icon: ArcadeIconName;
  a11y: string;
  onPress: () => void;
  color: string;
  testID: string;
};

/**
 * The icon carries no text, so `a11y` is what a screen reader says for the button.
 */
export function Cell({ icon, a11y, onPress, color, testID }: CellProps) {
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={a11y}
      onPress={onPress}
      style={({ pressed }) => [styles.button, styles.cell, pressed && styles.pressed]}
    >
      <ArcadeIcon name={icon} size={arcadeCapsule.icon} color={color} />
    </Pressable>
  );
}

const { shadowOffsetY, shadowRadius, shadowOpacity } = arcadeGlass;
/**
 * Half the height as the radius makes the ends full half circles.
 */
const round = arcadeCapsule.cell / 2;
/**
 * Negative margins of half this width on both sides cancel it out, so the seams take no room and
 * the row's width depends on the buttons alone.
 */
const seamW = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  capsule: {
    height: arcadeCapsule.cell,
    borderRadius: round,
    // Unlike an elevation, it leaves the glass itself clear.
    boxShadow: `0px ${shadowOffsetY}px ${shadowRadius}px ${shadeAt(shadowOpacity)}`,
  },
  glass: { ...StyleSheet.absoluteFill, borderRadius: round, overflow: 'hidden' },
  sheen: { ...StyleSheet.absoluteFill, backgroundColor: arcadeGlass.tint },
  edge: {
    ...StyleSheet.absoluteFill,
    borderRadius: round,
    borderWidth: arcadeGlass.edgeWidth,
    borderColor: arcadeGlass.edge,
    pointerEvents: 'none',
  },
  seed: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  row: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: DOCK_CAPSULE_W,
    alignItems: 'center',
  },
  // Close is always next to the screen's edge.
  rowAtLeft: { left: 0, flexDirection: 'row-reverse' },
  rowAtRight: { right: 0, flexDirection: 'row' },
  button: { height: '100%', alignItems: 'center', justifyContent: 'center' },
  collapse: { width: arcadeDock.toggleW },
  cell: { width: arcadeCapsule.cell },
  mirrored: { transform: [{ scaleX: -1 }] },
  pressed: { opacity: 0.6 },
  seam: {
    width: seamW,
    marginHorizontal: -seamW / 2,
    height: '52%',
    opacity: arcadeCapsule.seam,
  },
});
