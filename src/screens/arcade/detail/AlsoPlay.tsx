/*
 * Shows a row of other games beneath a heading, for a page about one game. alsoPlayGames picks
 * them from the current arcade games, and a tap hands the picked game to onOpen, leaving the
 * navigation to the caller.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { useArcadeGames } from '@/data/games/reachableGames';
import { at } from '@/data/locale/arcadeCatalog';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { SpringPressable } from '@/ui/motion/SpringPressable';

import { nightColors as colors } from '@/ui/theme/nightColors';
import { alsoPlayGames } from './detailRules';

type AlsoPlayProps = {
  game: ArcadeGame;
  onOpen: (game: ArcadeGame) => void;
  testIDPrefix: string;
};

export function AlsoPlay({ game, onOpen, testIDPrefix }: AlsoPlayProps) {
  const games = useArcadeGames();
  // Picked again only when the game or the list changes, so a render for another reason keeps the
  // same choice and order.
  const others = useMemo(() => alsoPlayGames(game, games), [game, games]);
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.heading}>
        {at('arcade.detail.alsoPlay')}
      </Text>
      <View style={styles.row}>
        {others.map((other, index) => (
          <SpringPressable
            // Two games may share one key.
            key={index}
            testID={`${testIDPrefix}-also-${other.key}`}
            accessibilityLabel={other.title}
            onPress={() => onOpen(other)}
            style={styles.card}
          >
            <ArcadeCover
              uri={arcadeCoverOf(other)}
              resizeMode="cover"
              style={[styles.cover, { backgroundColor: other.coverA }]}
            />
            <Text numberOfLines={1} style={styles.title}>
              {other.title}
            </Text>
          </SpringPressable>
        ))}
      </View>
    </View>
  );
}

/**
 * Cards share the row equally through flex: three of them in 330 points, with two gaps of 10, get
 * about 103 each. The cover has a fixed height, so its shape changes with the card's width, and
 * the one-line title keeps the cards equally tall.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  heading: { color: colors.ink, fontSize: 18, lineHeight: 24, fontWeight: '800' },
  row: { flexDirection: 'row', gap: 10 },
  card: { flex: 1, gap: 7 },
  cover: { width: '100%', height: 86, borderRadius: 12 },
  title: { color: colors.inkSoft, fontSize: 13, lineHeight: 17, fontWeight: '600' },
});
