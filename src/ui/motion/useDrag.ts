import { useRef } from 'react';
import { usePanGesture, type PanGestureConfig } from 'react-native-gesture-handler';

import { swallowDragClick } from '@/platform/dragClick';

type Way = { dx: number; dy: number };

type Recognition = Pick<
  PanGestureConfig,
  'enabled' | 'hitSlop' | 'minDistance' | 'activeOffsetX' | 'failOffsetY'
>;

type Drag = Recognition & {
  onStart?: () => void;
  onMove?: (way: Way) => void;
  onEnd: (way: Way & { startX: number; canceled: boolean }) => void;
};

/** A drag that counts from where the finger came down. The library counts from where it recognised a drag. */
export function useDrag({ onStart, onMove, onEnd, ...when }: Drag) {
  const touch = useRef({ x: 0, y: 0 });
  const headStart = useRef({ x: 0, y: 0 });
  const wayOf = (event: { translationX: number; translationY: number }): Way => ({
    dx: event.translationX + headStart.current.x,
    dy: event.translationY + headStart.current.y,
  });

  return usePanGesture({
    // One by one: the library's compiler takes no others.
    enabled: when.enabled ?? true,
    hitSlop: when.hitSlop,
    minDistance: when.minDistance,
    activeOffsetX: when.activeOffsetX,
    failOffsetY: when.failOffsetY,
    // The callbacks belong to the logic thread.
    disableReanimated: true,
    onBegin: ({ absoluteX, absoluteY }) => {
      touch.current = { x: absoluteX, y: absoluteY };
    },
    onActivate: ({ absoluteX, absoluteY }) => {
      headStart.current = { x: absoluteX - touch.current.x, y: absoluteY - touch.current.y };
      onStart?.();
    },
    onUpdate: (event) => onMove?.(wayOf(event)),
    onDeactivate: (event) => {
      swallowDragClick();
      onEnd({ ...wayOf(event), startX: touch.current.x, canceled: event.canceled });
    },
  });
}
