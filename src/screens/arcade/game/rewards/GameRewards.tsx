import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { arcadeGenreOf, rvTrialHintKeyFor } from '@/data/rewards/rvTarget';
import { useLayer } from '@/screens/arcade/front';
import { lateComponent } from '@/ui/lateComponent';

import { noReward } from './momentResult';
import type { RewardDesk, RewardMoment } from './rewardDesk';

/** Few games lead to an offer, and not in the first minutes. */
const MomentRewardOverlay = lateComponent(
  async () => (await import('./MomentRewardOverlay')).MomentRewardOverlay,
  ({ phase }, { creative, onClose }) =>
    phase === 'failed' && <GivenUp onClose={() => onClose(noReward(creative))} />,
);

/** The game waits for an answer. */
function GivenUp({ onClose }: { onClose: () => void }) {
  const close = useEffectEvent(onClose);
  useEffect(() => close(), []);
  return null;
}

/** The reward that a game offers at this moment, over everything else of the page. */
export function GameRewards({ desk }: { desk: RewardDesk }) {
  const moment = useSyncExternalStore(desk.subscribe, desk.moment);
  const isFirst = useLayer('reward', moment !== null);
  const [latest, setLatest] = useState<RewardMoment | null>(null);
  // A page may ask while something else lies before the player; then the offer waits.
  if (moment && isFirst && moment !== latest) setLatest(moment);
  if (!latest) return null;
  const { call, target, creative, offer } = latest;
  return (
    <View style={styles.layer}>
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
        onBroken={desk.replace}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'box-none',
  },
});
