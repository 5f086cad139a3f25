import { memo, useMemo } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { useOpenRoute } from '@/screens/openRoute';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { NightWash } from '@/ui/page/NightWash';
import { ARCADE_POSTER_RATIO } from '@/ui/theme/arcadeConstants';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { listKeysOf } from './gameLists';

type GameGridProps = { games: readonly ArcadeGame[]; testIDPrefix: string };

/** Games in two columns, as the body of a page. A tap plays the game on the arcade's root screen. */
export function GameGrid({ games, testIDPrefix }: GameGridProps) {
  const { m, width } = useArcadeTheme();
  const { bottom } = useSafeAreaInsets();
  const cardWidth = Math.floor((width - 2 * m.gutter - m.space3) / 2);
  const keys = useMemo(() => listKeysOf(games), [games]);
  return (
    <FlatList
      testID={`${testIDPrefix}-grid`}
      data={games}
      numColumns={2}
      keyExtractor={(_, index) => keys[index] ?? ''}
      renderItem={({ item }) => (
        <GameCard game={item} width={cardWidth} testID={`${testIDPrefix}-card-${item.key}`} />
      )}
      showsVerticalScrollIndicator={false}
      columnWrapperStyle={{ gap: m.space3 }}
      contentContainerStyle={{
        gap: m.space3,
        paddingHorizontal: m.gutter,
        paddingTop: m.space4,
        paddingBottom: bottom + m.space8,
      }}
    />
  );
}

type GameCardProps = { game: ArcadeGame; width: number; testID: string };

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
        resizeMode="cover"
        style={{
          width: '100%',
          height: Math.round(width / ARCADE_POSTER_RATIO),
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
    texts: { gap: 2, paddingHorizontal: m.space3, paddingTop: m.space2, paddingBottom: m.space3 },
    category: { textTransform: 'capitalize' },
  });
