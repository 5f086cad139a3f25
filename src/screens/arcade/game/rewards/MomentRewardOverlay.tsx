import { useEffect, useEffectEvent } from 'react';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import type { RvCreativeKind } from '@/data/rewards/rvEvents';

export type MomentRewardResult = {
  optedIn: boolean;
  granted: boolean;
  /** The player wants to go on to the promoted game. */
  playTarget: boolean;
  creative: RvCreativeKind;
  watchedMs: number;
};

type MomentRewardOverlayProps = {
  /** "settle" is every moment but a revive. */
  kind: 'fail' | 'settle';
  /** The promoted game. */
  target: ArcadeGame;
  creative: RvCreativeKind;
  coins: number;
  sessionId: string;
  /** The message that tells how the promoted game is played. */
  hintKey: string;
  onOptIn: (creative: RvCreativeKind) => void;
  onClose: (result: MomentRewardResult) => void;
};

/** Offers the reward. Without creatives on the device nothing can be earned, which is its answer at once. */
export function MomentRewardOverlay({ creative, onClose }: MomentRewardOverlayProps) {
  const decline = useEffectEvent(() =>
    onClose({ optedIn: false, granted: false, playTarget: false, creative, watchedMs: 0 }),
  );
  useEffect(() => decline(), []);
  return null;
}
