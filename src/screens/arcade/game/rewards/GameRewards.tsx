import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { arcadeGenreOf, rvTrialHintKeyFor } from '@/data/rewards/rvTarget';
import { MomentRewardOverlay } from './MomentRewardOverlay';
import { arcadeAbovePlayer } from '@/ui/theme/arcadeConstants';

import type { RewardDesk } from './rewardDesk';

/** The reward that a game offers at this moment, over everything else of the page. */
export function GameRewards({ desk }: { desk: RewardDesk }) {
  const moment = useSyncExternalStore(desk.subscribe, desk.moment);
  if (!moment) return null;
  const { call, target, creative, offer } = moment;
  return (
    <View style={styles.layer} pointerEvents="box-none">
      <MomentRewardOverlay
        key={offer.sessionId}
        kind={call.kind === 'revive' ? 'fail' : 'settle'}
        target={target}
        creative={creative}
        coins={offer.rewardAmount}
        sessionId={offer.sessionId}
        hintKey={rvTrialHintKeyFor(arcadeGenreOf(target))}
        onOptIn={desk.optIn}
        onClose={(result) => desk.finish(moment, result)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: arcadeAbovePlayer.zIndex + 3,
    elevation: arcadeAbovePlayer.elevation + 3,
  },
});
