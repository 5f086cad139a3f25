/*
 * Puts the end-of-round screen together: the result, the ways on, the promoted game, further games
 * and the leaderboard. It turns the list of games into a pool and gives it to useRewardSlot, whose
 * slot then feeds both ForYou, where the player opts in, and RewardCreatives, which lies over the
 * scrolling part. While something covers the screen, the slot's isCovered changes the layer and
 * hides the content from screen readers. Leaving, replaying and sharing go straight to the
 * caller's callbacks.
 */
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { brandFeatures } from '@/data/build/brands';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { sameThemePool } from '@/data/games/gameThemes';
import { useArcadeGames } from '@/data/games/reachableGames';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import type { RvArm } from '@/data/rewards/rvExperiment';
import { useBackButton } from '@/platform/backButton';
import { useLayer } from '@/screens/arcade/front';
import { CtaButton } from '@/screens/arcade/game/rewards/rewardParts';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { CONTENT_MAX_WIDTH } from '@/ui/theme/arcadeConstants';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';

import { AlsoLike } from './AlsoLike';
import { RoundBackdrop } from './art/RoundBackdrop';
import { ForYou } from './ForYou';
import { Leaderboard } from './Leaderboard';
import { RewardCreatives } from './RewardCreatives';
import { RoundResult, type RoundStats } from './RoundResult';
import { useRewardSlot, type PlayTargetInfo } from './useRewardSlot';

type ResultBreakScreenProps = {
  /** The game whose round has ended. */
  host: ArcadeGame;
  /**
   * Each part may be missing. Without stats the screen shows the host's cover, a general title and
   * no board.
   */
  stats?: RoundStats;
  /** In place of the arm that this device has drawn. */
  forceArm?: RvArm;
  onReplay: () => void;
  onExit: () => void;
  onShare: (game: ArcadeGame) => void;
  onPlayTarget: (game: ArcadeGame, info: PlayTargetInfo) => void;
};

/** Stands between a game and the way back: play again, share, or go on to another game. */
export function ResultBreakScreen(props: ResultBreakScreenProps) {
  const { host, stats = {}, onReplay, onExit, onShare, onPlayTarget } = props;
  // The result is not used. The texts come from at(), a plain function, so the hook is called here
  // to have them drawn again when the language changes.
  useLocale();
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  const insets = useSafeAreaInsets();
  const games = useArcadeGames();
  // Keeps one array for as long as games and host stay the same, so the slot and AlsoLike do not
  // get a new pool at each render. Without the theme ranking it is the full list, host included,
  // which is why AlsoLike is told to leave the host out.
  const pool = useMemo(
    () => (brandFeatures.arcadeThemeRanking ? sameThemePool(games, host) : games),
    [games, host],
  );
  const slot = useRewardSlot({ host, pool, forceArm: props.forceArm, onPlayTarget });

  const { isCovered } = slot;
  useLayer('reward', isCovered);
  // Returning true marks the press as handled, so the system does not act on it as well. An open
  // video takes the press first, through the handler in RewardCreatives.
  useBackButton(() => {
    onExit();
    return true;
  });

  const { title } = host;
  // Compared with undefined further down, so a round numbered 0 would still be named.
  const { roundNo: round } = stats;
  // There is nothing to show to friends without one.
  const hasScore = stats.score !== undefined;
  // One button is always the prominent one, 1.2 wide to the other's 1. With a score that is
  // sharing, and replay turns ghost; without a score they swap. The empty view after the title is
  // as wide as the back button, which keeps the title in the middle. Games from AlsoLike are
  // handed over with preheated false, because only the promoted game's page is loaded ahead.
  return (
    <View testID="rv-break-screen" style={styles.screen}>
      <RoundBackdrop />
      <ScrollView
        aria-hidden={isCovered}
        contentContainerStyle={[
          styles.content,
          {
            paddingTop: Math.max(insets.top, m.space6) + m.space2,
            paddingBottom: insets.bottom + m.space6,
          },
        ]}
      >
        <View style={styles.head}>
          <SpringPressable
            testID="rv-break-close"
            accessibilityLabel={at('arcade.nav.back')}
            hitSlop={m.space2}
            onPress={onExit}
            style={styles.back}
          >
            <ArcadeIcon name="chevronLeft" size={m.iconLg} color={rvColors.text} />
          </SpringPressable>
          <Text type="labelStrong" tone="onMedia" numberOfLines={1} style={styles.title}>
            {round === undefined
              ? `${title} · ${at('arcade.rv.roundEnd')}`
              : at('arcade.rv.roundOfGame', { title, round })}
          </Text>
          <View style={styles.back} />
        </View>
        <RoundResult host={host} stats={stats} />
        <View style={styles.buttons}>
          <Button
            testID="rv-break-replay"
            label={at(
              brandFeatures.arcadeThemeRanking ? 'arcade.rv.nextLevel' : 'arcade.rv.replay',
            )}
            skin={hasScore ? GHOST : undefined}
            onPress={onReplay}
            style={hasScore ? styles.way : styles.first}
          />
          {hasScore ? (
            <CtaButton
              testID="rv-break-share"
              label={at('arcade.rv.share')}
              onPress={() => onShare(host)}
              style={styles.first}
            />
          ) : (
            <Button
              testID="rv-break-share"
              label={at('arcade.rv.share')}
              skin={GHOST}
              onPress={() => onShare(host)}
              style={styles.way}
            />
          )}
        </View>
        <ForYou slot={slot} />
        <AlsoLike
          games={pool}
          leftOut={[host.key, slot.target?.key]}
          onPress={(game) =>
            onPlayTarget(game, {
              group: slot.arm,
              sessionId: slot.sessionId,
              handoff: 'jump',
              preheated: false,
            })
          }
        />
        {stats.board && stats.score !== undefined && (
          <Leaderboard board={stats.board} score={stats.score} onReplay={onReplay} />
        )}
      </ScrollView>
      <RewardCreatives slot={slot} />
    </View>
  );
}

/**
 * Shared by both buttons. It may stand below the component because it is read only when the
 * component renders.
 */
const GHOST = { background: rvColors.btnGhost, text: rvColors.text };

/**
 * With 220 to share, first gets 120 and way 100. On wide windows the content stops at its maximum
 * width and is centred.
 */
const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: c.immersiveBg },
    content: {
      flexGrow: 1,
      alignSelf: 'center',
      gap: m.space5,
      width: '100%',
      maxWidth: CONTENT_MAX_WIDTH,
      paddingHorizontal: m.gutter,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: m.space2 },
    back: {
      alignItems: 'center',
      justifyContent: 'center',
      width: m.controlSm,
      height: m.controlSm,
    },
    title: { flex: 1, textAlign: 'center' },
    buttons: { flexDirection: 'row', gap: m.space3 },
    way: { flex: 1 },
    first: { flex: 1.2 },
  });
