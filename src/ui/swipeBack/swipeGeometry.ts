/** What a drag means for swiping back. Lengths in points, times in milliseconds, velocities in points per millisecond. */
export const EDGE_ZONE_PX = 50;
export const ARM_THRESHOLD_PX = 5;
export const COMPLETE_VELOCITY = 0.2;
export const COMPLETE_DISTANCE_FRACTION = 0.5;
export const MAX_SETTLE_DURATION_MS = 540;
export const MIN_SETTLE_DISTANCE_PX = 5;
export const INTERIOR_LOCK_RATIO = 1.5;
export const INTERIOR_LOCK_MIN_PX = 10;
/** @uncalled */
export const DETAIL_INTERIOR_LOCK_RATIO = INTERIOR_LOCK_RATIO;
export const PEEK_TRANSLATE_FRACTION = 0.32;
export const PEEK_BRIGHTNESS_FROM = 0.82;

/** The edge that a swipe starts from; home lies at the other one. */
export type SwipeEdge = 'left' | 'right';

/** Horizontal movement counted toward home. */
const towardHome = (dx: number, edge: SwipeEdge): number => {
  'worklet';
  return edge === 'left' ? dx : -dx;
};

const clamp01 = (value: number): number => {
  'worklet';
  return Math.min(1, Math.max(0, value));
};

/** The recogniser reports movement from where it armed: this adds what it took to arm. */
export const armCompensatedDelta = (dx: number): number =>
  Number.isFinite(dx) && dx !== 0 ? dx + Math.sign(dx) * ARM_THRESHOLD_PX : 0;

/** @uncalled */
export const edgeForPlatform = (platform: string): SwipeEdge =>
  platform === 'ios' ? 'left' : 'right';

export function atEdgeForSwipeBack(
  x: number,
  width: number,
  edge: SwipeEdge,
  zone: number = EDGE_ZONE_PX,
): boolean {
  if (!Number.isFinite(x) || !Number.isFinite(width) || width <= 0) return false;
  return edge === 'left' ? x <= zone : x >= width - zone;
}

export const fullscreenSwipeBackEnabled = (platform: string): boolean => platform === 'ios';

export function armModeForStart(
  x: number,
  width: number,
  edge: SwipeEdge,
  platform: string,
): 'edge' | 'interior' | 'reject' {
  if (atEdgeForSwipeBack(x, width, edge)) return 'edge';
  return fullscreenSwipeBackEnabled(platform) ? 'interior' : 'reject';
}

export function interiorIntentLocked(dx: number, dy: number, edge: SwipeEdge): boolean {
  const distance = towardHome(dx, edge);
  if (distance < INTERIOR_LOCK_MIN_PX) return false;
  return dy === 0 || distance / Math.abs(dy) >= INTERIOR_LOCK_RATIO;
}

export function swipeBackProgress(offset: number, width: number, edge: SwipeEdge): number {
  'worklet';
  return Number.isFinite(width) && width > 0 ? clamp01(towardHome(offset, edge) / width) : 0;
}

export const shouldCompleteSwipeBack = (
  progress: number,
  velocity: number,
  edge: SwipeEdge,
): boolean =>
  towardHome(velocity, edge) > COMPLETE_VELOCITY || progress >= COMPLETE_DISTANCE_FRACTION;

export function settleDurationMs(distance: number, velocity: number): number {
  if (Math.abs(distance) <= MIN_SETTLE_DISTANCE_PX) return 0;
  if (velocity === 0) return MAX_SETTLE_DURATION_MS;
  return Math.min(MAX_SETTLE_DURATION_MS, Math.round(Math.abs(distance) / Math.abs(velocity)));
}

/** Where the veil beneath the screen stands, as a part of the width. */
export const peekTranslateFraction = (progress: number): number => {
  'worklet';
  return (progress - 1) * PEEK_TRANSLATE_FRACTION;
};

export const peekBrightness = (progress: number): number => {
  'worklet';
  return PEEK_BRIGHTNESS_FROM + (1 - PEEK_BRIGHTNESS_FROM) * clamp01(progress);
};

type DetailGestureOptions = {
  gestureEnabled: boolean;
  fullScreenGestureEnabled: boolean;
  gestureResponseDistance?: { start: number };
};

/** The stack navigator's own back gesture. */
export const detailGestureOptions = (platform: string): DetailGestureOptions =>
  fullscreenSwipeBackEnabled(platform)
    ? { gestureEnabled: true, fullScreenGestureEnabled: true }
    : {
        gestureEnabled: true,
        fullScreenGestureEnabled: false,
        gestureResponseDistance: { start: EDGE_ZONE_PX },
      };
