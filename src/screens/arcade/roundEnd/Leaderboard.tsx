/*
 * Draws a small board of two rows: the leader with initials and score, then the player's own score
 * and the gap to the next place. It holds no state and works out no ranks; the figures arrive in
 * board and score and are only formatted here. Each row has a button, and both call the same
 * onReplay, since another round is the way to climb.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { boardInitials, formatScore } from '@/data/rewards/rvFormat';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';

/**
 * Scores are plain numbers here and get their separators when drawn, so 20000 is shown as 20,000.
 */
export type RoundBoard = {
  /**
   * Also the source of the initials in the avatar: "Ada L" gives "AL".
   */
  leaderName: string;
  leaderScore: number;
  /** What the player lacks to the next place. */
  gapAhead: number;
};

/**
 * The score is required here though it is optional in the round's stats, so the caller has to
 * check for it before it shows the board.
 */
type LeaderboardProps = { board: RoundBoard; score: number; onReplay: () => void };

/** Today's first, and the player behind them. */
export function Leaderboard({ board, score, onReplay }: LeaderboardProps) {
  const styles = useArcadeStyles(makeStyles);
  // gapAhead is taken as given and not computed from leaderScore, because the next place need not
  // be the first.
  const { leaderName, leaderScore, gapAhead } = board;
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <Text type="bodyStrong" tone="onMedia" heading style={styles.grow}>
          {at('arcade.rv.boardTitle')}
        </Text>
        <Text type="caption" style={styles.dim}>
          {at('arcade.rv.boardFull')}
        </Text>
      </View>
      <View testID="rv-board" style={styles.panel}>
        <View style={[styles.row, styles.wrap]}>
          <Text type="labelStrong" style={styles.gold}>
            #1
          </Text>
          <LinearGradient colors={rvColors.cta} style={styles.avatar}>
            <Text type="labelStrong" tone="onMedia">
              {boardInitials(leaderName)}
            </Text>
          </LinearGradient>
          <View style={styles.name}>
            <Text type="labelStrong" tone="onMedia">
              {`${leaderName} ${formatScore(leaderScore)}`}
            </Text>
            <Text type="caption" style={styles.dim}>
              {at('arcade.rv.boardRank', { rank: 1 })}
            </Text>
          </View>
          <Button
            testID="rv-board-challenge"
            label={at('arcade.rv.challenge')}
            skin={{ background: rvColors.btnGhost, text: rvColors.text }}
            onPress={onReplay}
            style={styles.button}
          />
        </View>
        <View style={[styles.row, styles.wrap]}>
          <Text type="label" tone="onMedia" style={styles.grow}>
            {at('arcade.rv.boardMe', {
              score: formatScore(score),
              gap: formatScore(gapAhead),
            })}
          </Text>
          <Button
            testID="rv-board-again"
            label={at('arcade.rv.boardAgain')}
            skin={{ background: rvColors.btnGhost, text: rvColors.gold }}
            onPress={onReplay}
            style={styles.button}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * In a wrapping row the name asks for 150 and the automatic left margin keeps the button at the
 * right edge, also when it drops to a line of its own. The avatar's radius is half its side, which
 * makes it a circle.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    section: { gap: m.space3 },
    row: { flexDirection: 'row', alignItems: 'center', gap: m.space3 },
    grow: { flex: 1 },
    // A long name keeps its line, and the button takes the next.
    wrap: { flexWrap: 'wrap' },
    name: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
    button: { marginLeft: 'auto' },
    panel: {
      gap: m.space3,
      padding: m.space4,
      borderRadius: m.radiusLg,
      borderWidth: 1,
      borderColor: rvColors.panelStroke,
      backgroundColor: rvColors.panel,
    },
    avatar: {
      alignItems: 'center',
      justifyContent: 'center',
      width: m.controlMd,
      height: m.controlMd,
      borderRadius: m.controlMd / 2,
    },
    gold: { color: rvColors.gold },
    dim: { color: rvColors.textDim },
  });
