/*
 * Shows the games in a grid under a row of category chips. The list of games yields the chips, and
 * the kept choice filters the same list into what the grid shows. A press on a chip sets that
 * choice, and a press on a card goes to the caller's onOpen. The module's one place object ties
 * the choice, the grid and the cards together, so all three must be given the same one.
 */
import { memo, useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useArcadeGames } from '@/data/games/reachableGames';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { Text } from '@/ui/controls/Text';
import type { OpenGame } from '@/ui/covers/coverPlace';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { NightWash } from '@/ui/page/NightWash';
import { SidewaysScroll } from '@/ui/swipeBack/SidewaysScroll';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { textColors } from '@/ui/theme/textTone';

import { HOT_PROMPT_HIDDEN } from '../creationEntries';
import { CardGrid, columnsFor } from '../CardGrid';
import { AwaitedGames } from '../home/AwaitedGames';
import { makeListPlace, useKeptChoice } from '../listPlace';
import { arcadeCategoriesOf, primaryCategory } from './categories';
import { Chip } from './Chip';
import { GameCard, gameCardHeight, type GameCardFace } from './GameCard';

/**
 * Created once, outside the component, so that it stays the same object across renders and mounts.
 * Null is the choice "all games".
 */
const place = makeListPlace<string | null>(null);

type HotProps = {
  /** The space that the bar above takes. */
  topInset: number;
  onOpen: OpenGame;
  onCompose: () => void;
  /**
   * A game without an entry gets no face, and its card then shows the category.
   */
  faceByKey?: ReadonlyMap<string, GameCardFace>;
};

/** All games in a grid, which chips narrow to one category. */
export const Hot = memo(function Hot({ topInset, onOpen, onCompose, faceByKey }: HotProps) {
  useLocale();
  const theme = useArcadeTheme();
  const { c, m, width } = theme;
  const columns = columnsFor(width, 3);
  // Takes off both gutters and the gaps between columns, one fewer than the columns. With a width
  // of 390, gutters of 16, gaps of 12 and three columns: 390 - 32 - 24 = 334, and a third of it is
  // 111 rounded down. Rounding up could make a row wider than the screen.
  const cardWidth = Math.floor((width - 2 * m.gutter - (columns - 1) * m.space3) / columns);

  const games = useArcadeGames();
  // Built from all games, not from those shown, or choosing one chip would remove the others.
  const categories = useMemo(() => arcadeCategoriesOf(games), [games]);
  const [category, setCategory] = useKeptChoice(place);
  // A kept category that no game has any more gives an empty grid; the choice isn't reset here.
  const shown = useMemo(
    () => (category === null ? games : games.filter((game) => primaryCategory(game) === category)),
    [games, category],
  );

  // The chips' negative margin cancels the grid's gutter, so they scroll to the screen's edges,
  // and their own padding lines the first one up with the cards again. The placeholder asks for an
  // empty list of games, not an empty selection, so a category without games doesn't bring it up.
  return (
    <View style={[styles.fill, { paddingTop: topInset, backgroundColor: c.bg }]}>
      <NightWash />
      <CardGrid
        testID="arcade-hot-grid"
        place={place}
        games={shown}
        columns={columns}
        cardHeight={gameCardHeight(theme, cardWidth)}
        columnGap={m.space3}
        rowGap={m.space5}
        renderCard={(game) => (
          <GameCard
            game={game}
            width={cardWidth}
            place={place}
            onPress={onOpen}
            face={faceByKey?.get(game.key)}
          />
        )}
        header={
          <View style={{ gap: m.space4, paddingTop: m.space4 }}>
            {!HOT_PROMPT_HIDDEN && <ComposePrompt onPress={onCompose} />}
            <View role="radiogroup">
              <SidewaysScroll
                style={{ marginHorizontal: -m.gutter }}
                contentContainerStyle={{ gap: m.space2, paddingHorizontal: m.gutter }}
              >
                <Chip
                  label={at('arcade.hot.all')}
                  active={category === null}
                  onPress={() => setCategory(null)}
                />
                {categories.map((name) => (
                  <Chip
                    key={name}
                    label={name}
                    active={category === name}
                    onPress={() => setCategory(name)}
                  />
                ))}
              </SidewaysScroll>
            </View>
            {games.length === 0 && <AwaitedGames width={width - 2 * m.gutter} />}
          </View>
        }
        style={{ paddingHorizontal: m.gutter, paddingBottom: m.space10 }}
      />
    </View>
  );
});

/**
 * Looks like a text field but is a button: it takes no input and only calls onPress.
 */
function ComposePrompt({ onPress }: { onPress: () => void }) {
  const theme = useArcadeTheme();
  const { c, m } = theme;
  return (
    <Pressable
      testID="arcade-hot-prompt"
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.prompt,
        {
          height: m.controlXl,
          paddingHorizontal: m.space4,
          borderRadius: m.radiusMd,
          backgroundColor: pressed ? c.surfaceHover : c.surfaceSubtle,
        },
      ]}
    >
      <Text numberOfLines={1} tone="secondary" style={styles.promptText}>
        {at('arcade.hot.prompt')}
      </Text>
      <ArcadeIcon name="wand" size={m.iconMd} color={textColors(theme).positive} />
    </Pressable>
  );
}

/**
 * The prompt's text takes all free width, which pushes the wand to the right end and cuts a long
 * text before it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  prompt: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  promptText: { flex: 1 },
});
