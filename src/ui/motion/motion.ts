import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** How the app moves, and how it moves for a person who asked the system for less motion. */
export const MOTION_MS = {
  fast: 140,
  base: 220,
  slow: 320,
  morph: 180,
  grow: 150,
  panelMorph: 280,
  rowExit: 200,
  rowCollapse: 220,
  pulse: 550,
  highlight: 1500,
  freshGlow: 3600,
  confetti: 1100,
  tabTint: 200,
  tabRipplePress: 225,
  tabRippleRelease: 150,
  likeBeat: 120,
  spin: 900,
} as const;

export const MOTION_MS_REDUCED = {
  fast: 180,
  base: 260,
  slow: 360,
  morph: 220,
  grow: 200,
  panelMorph: 340,
  rowExit: 240,
  rowCollapse: 260,
  pulse: 700,
  highlight: 1500,
  freshGlow: 3600,
  confetti: 1100,
  tabTint: 260,
  tabRipplePress: 260,
  tabRippleRelease: 200,
  likeBeat: 160,
  spin: 900,
} as const;

/** @uncalled */
export const MOTION_STAGGER_MS = 45;
/** @uncalled */
export const MOTION_CONFETTI_GAP_MS = 900;
/** @uncalled */
export const SHELL_SWAP_ANIMATION = 'none';
/** For an overlay that runs its own entry and exit. */
export const SELF_DRIVEN_OVERLAY_ANIMATION = 'none';

/** @uncalled */
export const motionDuration = (name: keyof typeof MOTION_MS, reduced: boolean): number =>
  (reduced ? MOTION_MS_REDUCED : MOTION_MS)[name];

/** Options for a screen of the navigator; none leaves it its own transition. */
export const screenTransition = (
  reduced: boolean,
): { animation?: 'fade'; animationDuration?: number } =>
  reduced ? { animation: 'fade', animationDuration: MOTION_MS_REDUCED.slow } : {};

export function useReduceMotion(enabled: boolean = true): boolean {
  const [reduced, setReduced] = useState(false);
  useEffect(() => {
    if (!enabled) return;
    let shown = true;
    const show = (setting: boolean) => {
      if (shown) setReduced(setting);
    };
    // Without an answer the last value stands until the system reports a change.
    AccessibilityInfo.isReduceMotionEnabled().then(show, () => undefined);
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', show);
    return () => {
      shown = false;
      subscription.remove();
    };
  }, [enabled]);
  return reduced;
}
