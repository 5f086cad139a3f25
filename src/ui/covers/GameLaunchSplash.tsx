import { useEffect, useRef, useState } from 'react';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { brandFeatures } from '@/data/build/brands';
import { clock } from '@/data/clock';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeDuration, arcadeEase } from '@/ui/theme/arcadeConstants';
import { useAppActive } from '@/ui/useAppActive';

import { CoverLook } from './CoverLook';
import { PlainLook } from './PlainLook';

const MIN_SHOWN_MS = 420;
const SLOW_AFTER_MS = 8000;
/** Then the player sees what there is: some pages never tell that they are ready. */
const MAX_SHOWN_MS = 30_000;
const PROGRESS_LEG_MS = arcadeDuration.slow * 2;

const VZK_COVER = brandFeatures.arcadeThemeRanking;

type GameLaunchSplashProps = { game: ArcadeGame; reduceMotion: boolean; ready: boolean };

/** Covers a game until it is ready, or has had time enough, then fades for good. A new launch mounts a new one. */
export function GameLaunchSplash(props: GameLaunchSplashProps) {
  const [gone, setGone] = useState(false);
  return gone ? null : <ShownSplash {...props} setGone={setGone} />;
}

function ShownSplash({
  game,
  reduceMotion,
  ready,
  setGone,
}: GameLaunchSplashProps & { setGone: (gone: boolean) => void }) {
  const slow = useHasPassed(SLOW_AFTER_MS);
  const isOverdue = useHasPassed(MAX_SHOWN_MS);
  const fade = useLift(ready || isOverdue, reduceMotion, setGone);
  const slide = useProgress(reduceMotion);
  const Look = VZK_COVER ? CoverLook : PlainLook;
  return <Look game={game} slow={slow} fade={fade} slide={slide} />;
}

function useHasPassed(ms: number): boolean {
  const [hasPassed, setPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setPassed(true), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return hasPassed;
}

/** The opacity. Once the fade has begun, nothing holds it up. */
function useLift(
  ready: boolean,
  reduceMotion: boolean,
  setGone: (gone: boolean) => void,
): SharedValue<number> {
  const fade = useSharedValue(1);
  const [shownAtMs] = useState(() => clock.monotonic());
  const endOfFade = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!ready || endOfFade.current !== undefined) return;
    const lift = () => {
      const duration = reduceMotion ? 0 : arcadeDuration.base;
      fade.set(withTiming(0, { duration }));
      endOfFade.current = setTimeout(() => setGone(true), duration);
    };
    const timer = setTimeout(lift, Math.max(0, MIN_SHOWN_MS - (clock.monotonic() - shownAtMs)));
    return () => clearTimeout(timer);
  }, [ready, reduceMotion, shownAtMs, fade, setGone]);

  useEffect(() => () => clearTimeout(endOfFade.current), []);

  return fade;
}

/** The progress bar's place, from 0 to 1; it stands still while nobody looks. */
function useProgress(reduceMotion: boolean): SharedValue<number> {
  const slide = useSharedValue(0);
  const active = useAppActive();
  useEffect(() => {
    if (!active) return;
    if (reduceMotion) {
      slide.set(VZK_COVER ? 0 : 0.5);
      return;
    }
    // A repetition returns to where it began, which must be the bar's start.
    slide.set(0);
    const leg = withTiming(1, {
      duration: PROGRESS_LEG_MS,
      easing: Easing.bezier(...arcadeEase.standard),
    });
    slide.set(withRepeat(leg, -1, VZK_COVER));
    return () => cancelAnimation(slide);
  }, [active, reduceMotion, slide]);
  return slide;
}
