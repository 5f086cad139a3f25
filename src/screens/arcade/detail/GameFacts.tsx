/*
 * Shows what is known about a game as a column: its title, a wrapping row of chips, three figures
 * side by side and the blurb. Everything is derived from the two props at each render, so nothing
 * here has to be kept in step. The chips come ready from the page's rules, in an order the styling
 * relies on, and every chip and figure is laid on a plate drawn before its text.
 */
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { FitText } from '@/platform/fitText';

import { starOf } from '../home/homeGames';
import { Plate } from '@/ui/controls/Plate';
import { nightColors as colors } from '@/ui/theme/nightColors';
import { PLATE_CHIP, PLATE_STAT_CELL } from '@/ui/theme/plateLooks';
import { detailChips } from './detailRules';

/**
 * isFavorite is the page's live heart, so the favourites figure goes from 0 to 1 at the tap,
 * before the gateway has answered.
 */
type GameFactsProps = { game: ArcadeGame; isFavorite: boolean };

/** Title, chips, figures and blurb. */
export const GameFacts = ({ game, isFavorite }: GameFactsProps) => (
  <View style={styles.facts}>
    <FitText accessibilityRole="header" minimumFontScale={0.7} style={styles.title}>
      {game.title}
    </FitText>
    <View style={styles.chips}>
      {detailChips(game).map((label, index) => (
        <ChipPlate key={label} label={label} style={index === 0 && styles.category} />
      ))}
    </View>
    <View style={styles.stats}>
      <Stat value={starOf(game)} label={at('arcade.detail.statRating')} />
      <Stat value="0" label={at('arcade.detail.statWeekly')} />
      <Stat value={isFavorite ? '1' : '0'} label={at('arcade.detail.statFavs')} />
    </View>
    <Text style={styles.blurb}>{game.blurb}</Text>
  </View>
);

/**
 * The style may be false, which is what all chips but the first are given. That one is the
 * category, and is capitalised for the eye only: 'puzzle' reads 'Puzzle', the data stays as it is.
 */
type ChipPlateProps = { label: string; style?: StyleProp<TextStyle> };

const ChipPlate = ({ label, style }: ChipPlateProps) => (
  <View style={styles.chip}>
    <Plate look={PLATE_CHIP} />
    <Text numberOfLines={1} style={[styles.chipText, style]}>
      {label}
    </Text>
  </View>
);

/**
 * Takes the value as text, so a zero is passed as '0' and drawn like any other figure.
 */
const Stat = ({ value, label }: { value: string; label: string }) => (
  <View style={styles.stat}>
    <Plate look={PLATE_STAT_CELL} />
    <Text style={styles.statValue}>{value}</Text>
    <Text numberOfLines={2} style={styles.statLabel}>
      {label}
    </Text>
  </View>
);

/**
 * A chip is never wider than its row, so a long label is cut to one line instead of running off
 * the page. The figures use digits of equal width, so a change from 0 to 1 doesn't shift them.
 */
const styles = StyleSheet.create({
  facts: { gap: 12 },
  title: {
    color: colors.ink,
    fontSize: 30,
    lineHeight: 36,
    fontWeight: '900',
    letterSpacing: -0.7,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { maxWidth: '100%', minHeight: 22, justifyContent: 'center', paddingHorizontal: 10 },
  chipText: {
    color: colors.ink,
    fontSize: 11.5,
    lineHeight: 15,
    fontWeight: '600',
  },
  category: { textTransform: 'capitalize' },
  stats: { flexDirection: 'row', gap: 8, marginTop: 4 },
  // The figures stand in one line, also when a label takes two.
  stat: { flex: 1, alignItems: 'center', minHeight: 58, paddingVertical: 10, paddingHorizontal: 6 },
  statValue: {
    color: colors.gold,
    fontSize: 19,
    lineHeight: 23,
    fontWeight: '800',
    fontVariant: ['tabular-nums'],
  },
  statLabel: {
    color: colors.inkFaint,
    fontSize: 11,
    lineHeight: 13,
    fontWeight: '500',
    textAlign: 'center',
  },
  blurb: { color: colors.inkSoft, fontSize: 15, lineHeight: 22 },
});
