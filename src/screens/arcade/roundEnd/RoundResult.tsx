/*
 * Shows how the round went. With a score it draws the number and, if known, how it compares with
 * the last run and with today's players; without one it shows the game's cover and says that the
 * round is over. A record chip can stand above either form.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { formatScore } from '@/data/rewards/rvFormat';
import { GlowUnderlay } from '@/screens/arcade/game/rewards/rewardParts';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { ARCADE_POSTER_RATIO } from '@/ui/theme/arcadeConstants';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';

import { RecordChip } from './art/RecordChip';
import type { RoundBoard } from './Leaderboard';

/**
 * All fields are optional, and what is missing is left out of the picture.
 */
export type RoundStats = {
  roundNo?: number;
  isRecord?: boolean;
  score?: number;
  /** How far the score lies above the last one, and among which part of today's. */
  beatDelta?: number;
  /**
   * Used only together with beatDelta, since one sentence holds both: 1200 and 4 give "1,200 above
   * your last run · top 4% today".
   */
  topPercent?: number;
  board?: RoundBoard;
};

type RoundResultProps = { host: ArcadeGame; stats: RoundStats };

/** The score of the round; without one, the game and that it is over. */
export function RoundResult({ host, stats }: RoundResultProps) {
  const styles = useArcadeStyles(makeStyles);
  // The checks below are against undefined and not for truth, so a score of 0 is shown as a score
  // and a beatDelta of 0 still gets its line.
  const { score, beatDelta, topPercent } = stats;
  return (
    <View style={styles.result}>
      {stats.isRecord && (
        <GlowUnderlay color={rvColors.gold} bleed={20} style={styles.record}>
          <RecordChip label={at('arcade.rv.newRecord')} />
        </GlowUnderlay>
      )}
      {score === undefined ? (
        <>
          <Cover game={host} />
          <Text type="display" tone="onMedia" heading style={styles.centred}>
            {at('arcade.rv.roundEnd')}
          </Text>
        </>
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

/** The part of the window's height that the cover may take. */
const COVER_MAX = 0.24;

/**
 * The height is the smaller of 1.5 hero posters and 0.24 of the window: a window 800 high allows
 * at most 192, one of 400 only 96. The width follows from the height, so the cover keeps its shape
 * when the window turns.
 */
function Cover({ game }: { game: ArcadeGame }) {
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  const window = useWindowDimensions();
  const height = Math.min(1.5 * m.posterHeroH, window.height * COVER_MAX);
  return (
    <GlowUnderlay color={rvColors.gold} bleed={36} style={styles.cover}>
      <ArcadeCover
        uri={arcadeCoverOf(game)}
        resizeMode="cover"
        style={[
          styles.cover,
          { width: height * ARCADE_POSTER_RATIO, height, backgroundColor: game.coverA },
        ]}
      />
    </GlowUnderlay>
  );
}

/**
 * The size of the score follows the theme's spacing. Were m.space10 40, it would be 72, with a
 * line height of 79.
 */
const makeStyles = ({ m }: ArcadeTheme) => {
  const scoreSize = Math.round(m.space10 * 1.8);
  return StyleSheet.create({
    result: { alignItems: 'center', gap: m.space3, paddingVertical: m.space4 },
    record: { borderRadius: m.radiusSm, transform: [{ rotate: '-5deg' }] },
    cover: { borderRadius: m.radiusMd },
    centred: { textAlign: 'center' },
    dim: { color: rvColors.textDim },
    score: { color: rvColors.gold, fontSize: scoreSize, lineHeight: Math.round(scoreSize * 1.1) },
  });
};
