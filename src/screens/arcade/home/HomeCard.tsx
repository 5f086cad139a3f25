/*
 * Draws one cell of the start page's grid: a cut of the poster, the title, a line with rating and
 * category, and a ribbon where the position earns one. useGameCard supplies the refs and the open
 * and detail actions, as it does for the hero. The grid learns the height of a cell from
 * homeCardHeight before drawing it, so that sum and the styles below have to agree.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { namedAction } from '@/platform/screenReader';
import type { OpenGame } from '@/ui/covers/coverPlace';
import { SpringPressable } from '@/ui/motion/SpringPressable';

import { nightColors } from '@/ui/theme/nightColors';
import type { ListPlace } from '../listPlace';
import { useGameCard } from '../useGameCard';
import { homeBadge, starOf, type HomeChip } from './homeGames';
import { PosterCrop } from './PosterCrop';
import { Ribbon } from './Ribbon';

/** The cover, and two lines with some space around them. */
export const homeCardHeight = (coverHeight: number) => ({ text: 20 + 17, rest: coverHeight + 24 });
/**
 * Cuts little above: of a surplus of 100, 14 goes at the top and 86 at the bottom.
 */
const CUT = { radius: 18, cutAbove: 0.14 };

type HomeCardProps = {
  game: ArcadeGame;
  /** In the grid, counted row by row. */
  position: number;
  width: number;
  coverHeight: number;
  place: ListPlace<HomeChip>;
  onOpen: OpenGame;
  onDetail: (game: ArcadeGame) => void;
};

export const HomeCard = memo(function HomeCard(props: HomeCardProps) {
  const { game, position, width, coverHeight, place, onOpen, onDetail } = props;
  // Called so that the memoized card follows a change of language, which its props don't show.
  useLocale();
  const { card, cover, open, detail } = useGameCard({ game, place, cut: CUT, onOpen, onDetail });
  // Depends on the place in the grid as well as on the game, so the same game can change its
  // ribbon under another chip. Without a badge no ribbon is drawn.
  const badge = homeBadge(game, position);
  return (
    <SpringPressable
      ref={card}
      testID={`arcade-home-card-${game.key}`}
      onPress={open}
      onLongPress={detail}
      {...namedAction(at('arcade.me.aboutTitle'), detail)}
      style={[styles.card, { width }]}
    >
      <PosterCrop game={game} width={width} height={coverHeight} cut={CUT} ref={cover} />
      <Text numberOfLines={1} style={styles.title}>
        {game.title}
      </Text>
      <Text numberOfLines={1} style={styles.facts}>
        <Text style={styles.stars}>★ {starOf(game)}</Text>
        {' · '}
        <Text style={styles.category}>{game.category}</Text>
      </Text>
      {badge && <Ribbon icon={badge.icon} label={at(badge.labelKey)} color={badge.color} />}
    </SpringPressable>
  );
});

/**
 * homeCardHeight rests on these numbers: the line heights 20 and 17 are its text, and the margins
 * 10 and 2 with 12 left free below are its 24. A cover of 118 gives 37 and 142, together 179.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 18, backgroundColor: nightColors.card },
  title: {
    marginTop: 10,
    marginHorizontal: 12,
    color: nightColors.ink,
    fontSize: 15.5,
    lineHeight: 20,
    fontWeight: '700',
  },
  facts: {
    marginTop: 2,
    marginHorizontal: 12,
    color: nightColors.inkFaint,
    fontSize: 12.5,
    lineHeight: 17,
  },
  stars: { color: nightColors.gold, fontWeight: '700' },
  category: { textTransform: 'capitalize' },
});
