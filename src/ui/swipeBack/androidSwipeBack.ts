import {
  ARM_THRESHOLD_PX,
  EDGE_ZONE_PX,
  INTERIOR_LOCK_MIN_PX,
  INTERIOR_LOCK_RATIO,
  type SwipeEdge,
} from './swipeGeometry';

/** When Android's own swipe is on, and what its two recognisers listen for. */
export const ANDROID_SWIPE_BACK_EDGE: SwipeEdge = 'left';
export const INTERIOR_ACTIVE_OFFSET_PX = INTERIOR_LOCK_MIN_PX * INTERIOR_LOCK_RATIO;

type SwipeBackSituation = {
  canGoBack: boolean;
  playerVisible: boolean;
  voiceHolding: boolean;
  sheetOpen: boolean;
};

type SwipeRecogniser = {
  /** Where the finger must go down; anywhere when absent. */
  hitSlop?: { left: number; width: number };
  activeOffset: number;
  failOffsetY: [number, number];
};

export const androidSwipeBackAvailable = (platform: string): boolean => platform === 'android';

export const androidSwipeBackEnabled = (
  platform: string,
  { canGoBack, playerVisible, voiceHolding, sheetOpen }: SwipeBackSituation,
): boolean =>
  androidSwipeBackAvailable(platform) && canGoBack && !playerVisible && !voiceHolding && !sheetOpen;

export const androidSwipeBackRecognizers = (): {
  edge: SwipeRecogniser;
  interior: SwipeRecogniser;
} => ({
  edge: {
    hitSlop: { left: 0, width: EDGE_ZONE_PX },
    activeOffset: ARM_THRESHOLD_PX,
    failOffsetY: [-INTERIOR_LOCK_MIN_PX, INTERIOR_LOCK_MIN_PX],
  },
  interior: {
    activeOffset: INTERIOR_ACTIVE_OFFSET_PX,
    failOffsetY: [-INTERIOR_LOCK_MIN_PX, INTERIOR_LOCK_MIN_PX],
  },
});

/** An activation distance as a signed horizontal offset. */
export const activeOffsetTowardHome = (
  offset: number,
  edge: SwipeEdge = ANDROID_SWIPE_BACK_EDGE,
): number => (edge === 'left' ? offset : -offset);
