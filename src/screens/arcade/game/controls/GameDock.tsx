import type { BlurViewProps } from 'expo-blur';
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type HostInstance, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { focusOn, useScreenReader } from '@/platform/screenReader';
import { DOUBLE_TAP_MS } from '@/ui/motion/secondTap';
import { useDrag } from '@/ui/motion/useDrag';
import { arcadeCapsule, arcadeDock, arcadeDuration, arcadeEase } from '@/ui/theme/arcadeConstants';

import { DockCapsule, type Entrance } from './DockCapsule';
import { DockHandle, HANDLE_REACH_Y } from './DockHandle';
import {
  DOCK_CAPSULE_W,
  DOCK_DRAG_MIN_DIST,
  isDockDrag,
  snapDock,
  withinRange,
  type DockPlacement,
  type DockSide,
} from './dockPlacement';

const { handleW, handleH, margin } = arcadeDock;
const CAPSULE_DROP = Math.max(0, (handleH - arcadeCapsule.cell) / 2);

type GameDockProps = {
  reduceMotion: boolean;
  side?: DockSide;
  /** The top of the handle. */
  handleY?: number;
  /** Without it the dock can't be dragged. */
  screenW?: number;
  minY?: number;
  maxY?: number;
  onMore: () => void;
  onRestart: () => void;
  onClose: () => void;
  /** What Android blurs behind the glass; without it the glass is only tinted there. */
  blurTarget?: BlurViewProps['blurTarget'];
  testIDPrefix: string;
};

/**
 * The controls over a running game: a thin handle at the screen's edge that opens into a capsule.
 * It covers no more of its parent than itself.
 */
export function GameDock({ side = 'left', handleY = 0, ...props }: GameDockProps) {
  const { reduceMotion, screenW = 0, minY = 0, maxY, testIDPrefix } = props;
  const [open, setOpen] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const [givenSide, setGivenSide] = useState(side);
  const [dragged, setDragged] = useState<{ place: DockPlacement; drops: number } | null>(null);
  // Another side begins anew, where it is told to be, but never under a thumb.
  if (side !== givenSide && !open && !isHeld) {
    setGivenSide(side);
    setDragged(null);
  }
  const wanted = dragged?.place ?? { side: givenSide, y: handleY };
  // The window may have shrunk since.
  const place = { ...wanted, y: withinRange(wanted.y, { minY, maxY: maxY ?? Infinity }) };
  const [isShielded, shield] = useShield();
  const collapse = () => setOpen(false);
  const hears = useScreenReader();
  const poke = useAutoCollapse(open && !hears && !isHeld, collapse);
  const entrance = useEntrance(open);
  const growth = useGrowth(open, reduceMotion);

  const drop = (dx: number, dy: number) => {
    const next = snapDock({
      from: place,
      dx,
      dy,
      boxW: open ? DOCK_CAPSULE_W : handleW,
      screenW,
      minY,
      maxY: maxY ?? Math.max(minY, place.y),
    });
    setGivenSide(side);
    setDragged({ place: next, drops: (dragged?.drops ?? 0) + 1 });
    if (next.side === place.side) poke();
    else collapse();
  };
  const pokeAnd = (act: () => void) => () => {
    poke();
    act();
  };

  return (
    <>
      {isShielded && (
        <View
          testID={`${testIDPrefix}-dock-shield`}
          // Without a view of its own on the phone, it would take no touch.
          collapsable={false}
          style={[styles.shield, { top: place.y - HANDLE_REACH_Y, [place.side]: 0 }]}
        />
      )}
      <Draggable
        // A new element stands at its new place in the same frame in which the dragged one is gone.
        key={dragged?.drops}
        enabled={screenW > 0}
        reduceMotion={reduceMotion}
        onHold={setHeld}
        onDrop={drop}
        style={
          open
            ? { top: place.y + CAPSULE_DROP, [place.side]: margin }
            : { top: place.y - HANDLE_REACH_Y, [place.side]: 0 }
        }
      >
        {open ? (
          <DockCapsule
            side={place.side}
            {...growth}
            entrance={entrance}
            onCollapse={() => {
              shield();
              collapse();
            }}
            onMore={pokeAnd(props.onMore)}
            onRestart={pokeAnd(props.onRestart)}
            onClose={props.onClose}
            blurTarget={props.blurTarget}
            testIDPrefix={testIDPrefix}
          />
        ) : (
          <DockHandle
            side={place.side}
            reduceMotion={reduceMotion}
            entrance={entrance}
            onPress={() => {
              shield();
              setOpen(true);
            }}
            testID={`${testIDPrefix}-dock-handle`}
          />
        )}
      </Draggable>
    </>
  );
}

/** Handle and capsule differ in size: beside the new one, an impatient thumb's second tap would reach the game. */
function useShield(): [isUp: boolean, raise: () => void] {
  const [isUp, setUp] = useState(false);
  useEffect(() => {
    if (!isUp) return;
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [isUp]);
  return [isUp, () => setUp(true)];
}

/** Collapses the open dock some time after its last use; the returned function tells of a use. */
function useAutoCollapse(open: boolean, collapse: () => void): () => void {
  const [uses, setUses] = useState(0);
  const collapseNow = useEffectEvent(collapse);
  useEffect(() => {
    if (!open) return;
    const timer = setTimeout(() => collapseNow(), arcadeDock.handleAutoMinimizeMs);
    return () => clearTimeout(timer);
  }, [open, uses]);
  return () => setUses((count) => count + 1);
}

/** Handle and capsule take each other's place, and with it the keyboard and the screen reader. */
function useEntrance(open: boolean): Entrance {
  const entrance = useRef<HostInstance>(null);
  const shown = useRef(open);
  useEffect(() => {
    if (shown.current === open) return;
    shown.current = open;
    if (entrance.current) focusOn(entrance.current);
  }, [open]);
  return entrance;
}

/** How far the capsule has grown, and whether its buttons take touches yet. */
function useGrowth(open: boolean, reduceMotion: boolean) {
  const progress = useSharedValue(0);
  const [grown, setGrown] = useState(false);
  useEffect(() => {
    if (!open) return;
    progress.set(withTiming(1, settling(reduceMotion)));
    const timer = setTimeout(() => setGrown(true), arcadeDuration.base);
    return () => {
      clearTimeout(timer);
      setGrown(false);
      progress.set(0);
    };
  }, [open, reduceMotion, progress]);
  return { progress, interactive: grown || reduceMotion };
}

const settling = (reduceMotion: boolean) => ({
  duration: reduceMotion ? 0 : arcadeDuration.base,
  easing: Easing.bezier(...arcadeEase.decelerate),
});

type DraggableProps = {
  enabled: boolean;
  reduceMotion: boolean;
  onHold: (isHeld: boolean) => void;
  /** Told after a real drag only, with the way from the first touch. */
  onDrop: (dx: number, dy: number) => void;
  style: ViewStyle;
  children: ReactNode;
};

function Draggable(props: DraggableProps) {
  const { enabled, reduceMotion, onHold, onDrop, style, children } = props;
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }],
  }));

  const drag = useDrag({
    enabled,
    minDistance: DOCK_DRAG_MIN_DIST,
    onStart: () => onHold(true),
    onMove: ({ dx, dy }) => {
      x.set(dx);
      y.set(dy);
    },
    onEnd: ({ dx, dy }) => {
      onHold(false);
      x.set(withTiming(0, settling(reduceMotion)));
      y.set(withTiming(0, settling(reduceMotion)));
      if (isDockDrag(dx, dy)) onDrop(dx, dy);
    },
  });

  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.dock, style, moved]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  dock: { position: 'absolute' },
  shield: {
    position: 'absolute',
    width: margin + DOCK_CAPSULE_W,
    height: handleH + 2 * HANDLE_REACH_Y,
  },
});
