/*
 * Renders nothing and runs one timer from mount; when it fires, the handoff is reported and the
 * game marked as played.
 */
import { useEffect, useEffectEvent } from 'react';

import { RV_TARGET_PLAY_MS } from '@/data/rewards/rvDecision';
import { trackRvTargetPlay } from '@/data/rewards/rvEvents';
import { markRvTargetPlayed } from '@/data/rewards/rvExperiment';

import type { PlayTargetInfo } from './useRewardSlot';

export type TargetHandoff = PlayTargetInfo & { targetKey: string };

type TargetPlayReportProps = { handoff: TargetHandoff; onReported: () => void };

/** Stands beside a promoted game while it runs, and tells once that the player has stayed with it. */
export function TargetPlayReport({ handoff, onReported }: TargetPlayReportProps): null {
  // An effect event sees the latest props without being a dependency, so a new onReported does not
  // restart the clock.
  const report = useEffectEvent(() => {
    const { targetKey, ...info } = handoff;
    onReported();
    trackRvTargetPlay({
      ...info,
      targetGame: targetKey,
      playMs: RV_TARGET_PLAY_MS,
      firstPlay: markRvTargetPlayed(targetKey),
      hook: 'double_reward',
      touchpoint: 'settle',
    });
  });
  // Unmounting earlier cancels the report; the time does not carry over.
  useEffect(() => {
    const timer = setTimeout(() => report(), RV_TARGET_PLAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return null;
}
