import { memo, useMemo } from 'react';
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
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
import { makeListPlace, useListPlace } from '../listPlace';
import { arcadeCategoriesOf, primaryCategory } from './categories';
import { Chip } from './Chip';
import { GameCard, type GameCardFace } from './GameCard';

const COLUMNS = 3;

const place = makeListPlace<string | null>(null);

type HotProps = {
  /** The space that the bar above takes. */
  topInset: number;
  onOpen: OpenGame;
  onCompose: () => void;
  faceByKey?: ReadonlyMap<string, GameCardFace>;
};

/** All games in a grid, which chips narrow to one category. */
export const Hot = memo(function Hot({ topInset, onOpen, onCompose, faceByKey }: HotProps) {
  useLocale();
  const { c, m, width } = useArcadeTheme();
  const cardWidth = Math.floor((width - (2 * m.gutter + 2 * m.space3)) / COLUMNS);

  const games = useArcadeGames();
  const categories = useMemo(() => arcadeCategoriesOf(games), [games]);
  const { height: windowHeight } = useWindowDimensions();
  // A card is taller than wide.
  const list = useListPlace<string | null, ArcadeGame>(place, {
    rowHeight: cardWidth,
    windowHeight,
  });
  const { choice: category, choose: setCategory } = list;
  const shown = useMemo(
    () => (category === null ? games : games.filter((game) => primaryCategory(game) === category)),
    [games, category],
  );

  return (
    <View style={[styles.fill, { paddingTop: topInset, backgroundColor: c.bg }]}>
      <NightWash />
      <FlatList
        {...list.listProps}
        testID="arcade-hot-grid"
        data={shown}
        numColumns={COLUMNS}
        // Two games may share one key.
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <GameCard
            game={item}
            width={cardWidth}
            onPress={onOpen}
            face={faceByKey?.get(item.key)}
          />
        )}
        ListHeaderComponent={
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
          </View>
        }
        showsVerticalScrollIndicator={false}
        columnWrapperStyle={{ gap: m.space3 }}
        contentContainerStyle={{
          gap: m.space5,
          paddingHorizontal: m.gutter,
          paddingBottom: m.space10,
        }}
      />
    </View>
  );
});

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

const styles = StyleSheet.create({
  fill: { flex: 1 },
  prompt: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  promptText: { flex: 1 },
});
