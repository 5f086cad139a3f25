/*
 * Shows two further games side by side, with a button that brings the next two. Games that already
 * stand elsewhere are filtered out first, and the number of refreshes, the only state here, then
 * picks the pair from the rest. With nothing left the whole section is gone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';

/** Each refresh moves two places on, round the list. */
export function alsoLikePair<T>(others: readonly T[], refreshes: number): readonly T[] {
  // Up to two games are shown as they are, so a refresh changes nothing for them.
  if (others.length <= 2) return others;
  // With five games the offsets run 0, 2, 4, 1, 3, so each game comes up in both places; with four
  // they just alternate between 0 and 2.
  const offset = (2 * refreshes) % others.length;
  // The doubled list lets a pair run over the end: offset 4 of five gives the last game and the
  // first.
  return [...others, ...others].slice(offset, offset + 2);
}

type AlsoLikeProps = {
  games: readonly ArcadeGame[];
  /** The keys of games that stand elsewhere on the screen. */
  leftOut: readonly (string | undefined)[];
  onPress: (game: ArcadeGame) => void;
};

/**
 * The note under a card goes by its place in the pair, not by the game, so a game can carry
 * another note after a refresh.
 */
export function AlsoLike({ games, leftOut, onPress }: AlsoLikeProps) {
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  // Only counts up. The remainder in alsoLikePair keeps it within the list, even when the list has
  // become shorter.
  const [refreshes, setRefreshes] = useState(0);
  // An undefined entry matches no key, so a caller may pass the key of a game that it may not
  // have.
  const others = games.filter(({ key }) => !leftOut.includes(key));
  // Has to stay below the hooks, which must run in the same order on every render.
  if (others.length === 0) return null;
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text type="bodyStrong" tone="onMedia" heading style={styles.title}>
          {at('arcade.rv.alsoLike')}
        </Text>
        <SpringPressable
          testID="rv-also-more"
          hitSlop={m.space4}
          pressedOpacity={0.6}
          onPress={() => setRefreshes(refreshes + 1)}
          style={styles.more}
        >
          <ArcadeIcon name="refresh" size={m.iconSm} color={rvColors.textDim} />
          <Text type="label" style={styles.dim}>
            {at('arcade.rv.alsoMore')}
          </Text>
        </SpringPressable>
      </View>
      <View style={styles.row}>
        {alsoLikePair(others, refreshes).map((game, index) => (
          <SpringPressable
            key={game.key}
            testID={`rv-also-${game.key}`}
            accessibilityLabel={game.title}
            pressedOpacity={0.85}
            onPress={() => onPress(game)}
            style={styles.card}
          >
            <ArcadeCover
              uri={arcadeCoverOf(game)}
              resizeMode="cover"
              style={[styles.cover, { backgroundColor: game.coverB }]}
            />
            <Text type="labelStrong" tone="onMedia" numberOfLines={1}>
              {game.title}
            </Text>
            <Text type="caption" numberOfLines={2} style={styles.dim}>
              {at(index === 0 ? 'arcade.rv.alsoNoteNew' : 'arcade.rv.alsoNoteSwap')}
            </Text>
          </SpringPressable>
        ))}
      </View>
    </View>
  );
}

/**
 * Cards share the row evenly, so a single one takes its full width.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    section: { gap: m.space3 },
    head: { flexDirection: 'row', alignItems: 'center', gap: m.space3 },
    title: { flex: 1 },
    more: { flexDirection: 'row', alignItems: 'center', gap: m.space1 },
    dim: { color: rvColors.textDim },
    row: { flexDirection: 'row', gap: m.space3 },
    card: { flex: 1, gap: m.space1 },
    cover: { width: '100%', aspectRatio: 1.45, borderRadius: m.radiusMd },
  });
