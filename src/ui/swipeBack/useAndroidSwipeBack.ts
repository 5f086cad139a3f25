/*
 * Turns a rightward drag into a screen offset and, when it went far or fast enough, into one back
 * step. Both recognisers feed the same swipe object, which writes the shared offset; the screen
 * and veil styles are derived from that offset on the UI thread. A completing release slides the
 * screen out, calls onBack and then waits, so that a screen still mounted returns to rest. Turning
 * the swipe off or unmounting resets all of it.
 */
import { useEffect, useMemo, useState } from 'react';
import {
  useCompetingGestures,
  usePanGesture,
  type PanGestureConfig,
} from 'react-native-gesture-handler';
import {
  runOnJS,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { swallowDragClick } from '@/platform/dragClick';

import {
  activeOffsetTowardHome,
  ANDROID_SWIPE_BACK_EDGE,
  androidSwipeBackRecognizers,
} from './androidSwipeBack';
import {
  armCompensatedDelta,
  peekBrightness,
  peekTranslateFraction,
  settleDurationMs,
  shouldCompleteSwipeBack,
  swipeBackProgress,
} from './swipeGeometry';

/** How long a screen waits off to the right for the back step to take it away. */
const RETURN_DELAY_MS = 500;

type SwipeBackInput = { enabled: boolean; width: number; onBack: () => void };

/** Two recognisers in a race, the offset they give the screen, and the veil beneath it. */
export function useAndroidSwipeBack({ enabled, width, onBack }: SwipeBackInput) {
  const offset = useSharedValue(0);
  // Created once per host, so a drag or completion under way survives renders and new configs.
  const [swipe] = useState(() => createSwipe(offset));

  const configs = useMemo(() => {
    const { edge, interior } = androidSwipeBackRecognizers();
    const shared: PanGestureConfig = {
      enabled,
      // The callbacks belong to the logic thread.
      disableReanimated: true,
      onUpdate: ({ translationX }) => swipe.drag(translationX),
      onDeactivate: ({ canceled, velocityX }) => {
        swallowDragClick();
        // Velocity arrives in points per second and is compared per millisecond: 300 becomes 0.3,
        // above the 0.2 that completes a swipe.
        if (!canceled) swipe.release(velocityX / 1000, width, onBack);
      },
      onFinalize: ({ canceled }) => {
        if (canceled) swipe.giveUp();
      },
    };
    return [edge, interior].map(({ activeOffset, ...limits }) => ({
      ...shared,
      ...limits,
      activeOffsetX: activeOffsetTowardHome(activeOffset),
    }));
  }, [enabled, width, onBack, swipe]);
  const pan = useCompetingGestures(usePanGesture(configs[0]), usePanGesture(configs[1]));

  // The cleanup runs when enabled changes and on unmount, so no return timer outlives the host.
  useEffect(() => () => swipe.reset(), [enabled, swipe]);

  const screenStyle = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  // At rest the veil is transparent. With a width of 400 and the screen half way, it stands at -64
  // points with a black of 0.090; both reach 0 as the screen leaves.
  const peekStyle = useAnimatedStyle(() => {
    const progress = swipeBackProgress(offset.value, width, 'left');
    return {
      opacity: offset.value > 0 ? 1 : 0,
      transform: [{ translateX: peekTranslateFraction(progress) * width }],
      backgroundColor: `rgba(0,0,0,${(1 - peekBrightness(progress)).toFixed(3)})`,
    };
  });
  return { pan, screenStyle, peekStyle };
}

/** One host's swipe, from the finger's first move to the back step or the return to rest. */
function createSwipe(offset: SharedValue<number>) {
  let lastOffset = 0;
  let completing = false;
  let returnTimer: ReturnType<typeof setTimeout> | undefined;

  // Clearing lastOffset makes a later giveUp a no-op, so it can't restart this return at another
  // pace.
  function settle(velocity: number): void {
    offset.set(withTiming(0, { duration: settleDurationMs(lastOffset, velocity) }));
    lastOffset = 0;
  }

  function comeBack(): void {
    completing = false;
    settle(0);
  }

  // Runs when the slide ends, with slidOff false if something interrupted it. The timer is set
  // before onBack, so a reset that onBack brings about finds it and clears it. Until then
  // completing stays true and drags are ignored.
  function finish(slidOff: boolean, onBack: () => void): void {
    // A reset has put the screen back meanwhile.
    if (!completing) return;
    if (!slidOff) return comeBack();
    returnTimer = setTimeout(comeBack, RETURN_DELAY_MS);
    onBack();
  }

  return {
    drag(translationX: number): void {
      if (completing) return;
      // Leftward movement is held at 0, so the screen never leaves its place to the left.
      lastOffset = Math.max(0, armCompensatedDelta(translationX));
      offset.set(lastOffset);
    },

    release(velocity: number, width: number, onBack: () => void): void {
      if (completing) return;
      const progress = swipeBackProgress(lastOffset, width, ANDROID_SWIPE_BACK_EDGE);
      if (!shouldCompleteSwipeBack(progress, velocity, ANDROID_SWIPE_BACK_EDGE)) {
        return settle(velocity);
      }
      completing = true;
      const finishHere = (slidOff: boolean) => finish(slidOff, onBack);
      // Only the way left counts: at 240 of 400 with a velocity of 1, the slide takes 160 ms.
      const duration = settleDurationMs(width - lastOffset, velocity);
      offset.set(
        withTiming(width, { duration }, (finished) => {
          'worklet';
          runOnJS(finishHere)(finished === true);
        }),
      );
    },

    giveUp(): void {
      // Every tap ends here; a screen on its way back keeps its pace.
      if (!completing && lastOffset > 0) settle(0);
    },

    // Setting the offset directly cancels a running slide. Its callback still arrives, but finds
    // completing false and takes no back step.
    reset(): void {
      clearTimeout(returnTimer);
      completing = false;
      lastOffset = 0;
      offset.set(0);
    },
  };
}
