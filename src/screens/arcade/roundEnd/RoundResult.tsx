import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { formatScore } from '@/data/rewards/rvFormat';
import { GlowUnderlay } from '@/screens/arcade/game/rewards/rewardParts';
import { Text } from '@/ui/controls/Text';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';

import { RecordChip } from './art/RecordChip';
import type { RoundBoard } from './Leaderboard';

export type RoundStats = {
  roundNo?: number;
  isRecord?: boolean;
  score?: number;
  /** How far the score lies above the last one, and among which part of today's. */
  beatDelta?: number;
  topPercent?: number;
  board?: RoundBoard;
};

/** The score of the round; without one, only that it is over. */
export function RoundResult({ stats }: { stats: RoundStats }) {
  const styles = useArcadeStyles(makeStyles);
  const { score, beatDelta, topPercent } = stats;
  return (
    <View style={styles.result}>
      {stats.isRecord && (
        <GlowUnderlay color={rvColors.gold} bleed={20} style={styles.record}>
          <RecordChip label={at('arcade.rv.newRecord')} />
        </GlowUnderlay>
      )}
      {score === undefined ? (
        <Text type="display" tone="onMedia" heading style={styles.centred}>
          {at('arcade.rv.roundEnd')}
        </Text>
      ) : (
        <>
          <Text type="label" style={styles.dim}>
            {at('arcade.rv.scoreLabel')}
          </Text>
          <Text type="display" fit style={styles.score}>
            {formatScore(score)}
          </Text>
          {beatDelta !== undefined && topPercent !== undefined && (
            <Text type="caption" style={[styles.dim, styles.centred]}>
              {at('arcade.rv.beatLast', { delta: formatScore(beatDelta), pct: topPercent })}
            </Text>
          )}
        </>
      )}
    </View>
  );
}

const makeStyles = ({ m }: ArcadeTheme) => {
  const scoreSize = Math.round(m.space10 * 1.8);
  return StyleSheet.create({
    result: { alignItems: 'center', gap: m.space2, paddingVertical: m.space6 },
    record: { borderRadius: m.radiusSm, transform: [{ rotate: '-5deg' }] },
    centred: { textAlign: 'center' },
    dim: { color: rvColors.textDim },
    score: { color: rvColors.gold, fontSize: scoreSize, lineHeight: Math.round(scoreSize * 1.1) },
  });
};
