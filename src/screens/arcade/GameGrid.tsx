/*
 * Lays out a list of games as a grid of tappable cards, sized from the theme's current width. The
 * grid works out the column count and card width, hands CardGrid a card height worked out in
 * advance, and renders each card at that same width. Grid and card share posterHeight and
 * LINE_GAP, so the height told to CardGrid matches what a card draws. A tap opens the Arcade route
 * with the game's key.
 */
import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { useOpenRoute } from '@/screens/openRoute';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { bundledLaunchArt } from '@/ui/covers/launchArt';
import { NightWash } from '@/ui/page/NightWash';
import { ARCADE_POSTER_RATIO } from '@/ui/theme/arcadeConstants';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { CardGrid, columnsFor } from './CardGrid';
import { makeListPlace } from './listPlace';

type GameGridProps = { games: readonly ArcadeGame[]; testIDPrefix: string };

/** Games in columns, as the body of a page. A tap plays the game on the arcade's root screen. */
export function GameGrid({ games, testIDPrefix }: GameGridProps) {
  const { m, type, width } = useArcadeTheme();
  const { bottom } = useSafeAreaInsets();
  // Made by the state initializer, so one place object lives as long as the mounted grid and is
  // not replaced on a new render.
  const [place] = useState(() => makeListPlace(null));
  const columns = columnsFor(width, 2);
  // The room left after both gutters and the gaps between columns, shared equally. With width 390,
  // gutter 16, gap 12 and 2 columns it is (390 - 32 - 12) / 2 = 173. Rounding down keeps a row
  // from growing wider than the page.
  const cardWidth = Math.floor((width - 2 * m.gutter - (columns - 1) * m.space3) / columns);
  return (
    <CardGrid
      testID={`${testIDPrefix}-grid`}
      place={place}
      games={games}
      columns={columns}
      cardHeight={{
        text: type.bodyStrong.lineHeight + type.caption.lineHeight,
        rest: posterHeight(cardWidth) + m.space2 + LINE_GAP + m.space3,
      }}
      columnGap={m.space3}
      rowGap={m.space3}
      renderCard={(game) => (
        <GameCard game={game} width={cardWidth} testID={`${testIDPrefix}-card-${game.key}`} />
      )}
      style={{
        paddingHorizontal: m.gutter,
        paddingTop: m.space4,
        paddingBottom: bottom + m.space8,
      }}
    />
  );
}

/**
 * Counted in the grid's cardHeight and used as the gap between title and category, so both follow
 * one value.
 */
const LINE_GAP = 2;
const posterHeight = (width: number): number => Math.round(width / ARCADE_POSTER_RATIO);

type GameCardProps = { game: ArcadeGame; width: number; testID: string };

/**
 * Its props are a game, a number and a string built from the key, so memo can skip cards whose
 * game and width stay the same when the grid renders again.
 */
const GameCard = memo(function GameCard({ game, width, testID }: GameCardProps) {
  const openRoute = useOpenRoute();
  const styles = useArcadeStyles(makeStyles);
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={game.title}
      onPress={() => openRoute('Arcade', { play: game.key })}
      style={({ pressed }) => [styles.card, { width }, pressed && styles.pressed]}
    >
      <NightWash />
      <ArcadeCover
        uri={arcadeCoverOf(game)}
        art={bundledLaunchArt(game, null)}
        resizeMode="cover"
        style={{
          width: '100%',
          height: posterHeight(width),
          backgroundColor: game.coverA,
        }}
      />
      <View style={styles.texts}>
        <Text type="bodyStrong" numberOfLines={1}>
          {game.title}
        </Text>
        <Text type="caption" tone="secondary" numberOfLines={1} style={styles.category}>
          {game.category}
        </Text>
      </View>
    </Pressable>
  );
});

const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    card: {
      overflow: 'hidden',
      backgroundColor: c.surface,
      borderColor: c.border,
      borderWidth: StyleSheet.hairlineWidth,
      borderRadius: m.radiusMd,
    },
    pressed: { opacity: 0.86 },
    texts: {
      gap: LINE_GAP,
      paddingHorizontal: m.space3,
      paddingTop: m.space2,
      paddingBottom: m.space3,
    },
    category: { textTransform: 'capitalize' },
  });
