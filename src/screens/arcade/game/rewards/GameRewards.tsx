import { useIsFocused } from '@react-navigation/native';
import { lazy, Suspense, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { arcadeGenreOf, rvTrialHintKeyFor } from '@/data/rewards/rvTarget';
import { HintToast, useArcadeHint } from '@/screens/arcade/HintToast';
import { arcadeAbovePlayer } from '@/ui/theme/arcadeConstants';

import type { RewardDesk, RewardMoment } from './rewardDesk';

/** Few games lead to an offer, and not in the first minutes. */
const MomentRewardOverlay = lazy(async () => ({
  default: (await import('./MomentRewardOverlay')).MomentRewardOverlay,
}));

/** The reward that a game offers at this moment, over everything else of the page. */
export function GameRewards({ desk }: { desk: RewardDesk }) {
  const moment = useSyncExternalStore(desk.subscribe, desk.moment);
  const focused = useIsFocused();
  const [latest, setLatest] = useState<RewardMoment | null>(null);
  // A page may ask while the player is on another screen; the offer waits for the way back.
  if (moment && focused && moment !== latest) setLatest(moment);
  const [hint, raiseHint] = useArcadeHint();
  if (!latest) return null;
  const { call, target, creative, offer } = latest;
  return (
    <View style={styles.layer}>
      <Suspense fallback={null}>
        <MomentRewardOverlay
          key={offer.sessionId}
          open={moment === latest}
          kind={call.kind === 'revive' ? 'fail' : 'settle'}
          target={target}
          creative={creative}
          coins={offer.rewardAmount}
          sessionId={offer.sessionId}
          hintKey={rvTrialHintKeyFor(arcadeGenreOf(target))}
          onOptIn={desk.optIn}
          onEarned={desk.earn}
          onClose={(result) => desk.finish(latest, result)}
          onBroken={() => raiseHint('play')}
        />
      </Suspense>
      <HintToast hint={hint} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: arcadeAbovePlayer.zIndex + 3,
    elevation: arcadeAbovePlayer.elevation + 3,
    pointerEvents: 'box-none',
  },
});
