import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect, useMemo, useState } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import { brandFeatures } from '@/data/build/brands';
import { arcadeShareUrl, type ArcadeGame } from '@/data/games/arcadeGame';
import { scheduleGamePrefetch } from '@/data/games/gamePreload';
import { DEFAULT_LANDING_THEME } from '@/data/games/gameThemes';
import { useArcadeGames } from '@/data/games/reachableGames';
import { useLocale } from '@/data/locale/locale';
import { KV_KEYS, kvGet } from '@/data/storage/kv';
import { at } from '@/data/locale/arcadeCatalog';
import type { OpenGame } from '@/ui/covers/coverPlace';
import { useWarmPictures } from '@/ui/covers/warmPictures';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';

import { makeListPlace, useListPlace } from '../listPlace';
import { HeroCard } from './HeroCard';
import { HomeCard } from './HomeCard';
import { HomeChips } from './HomeChips';
import { StatusBarShade } from '@/ui/page/StatusBarShade';
import { nightColors } from '@/ui/theme/nightColors';
import { gamesUnderChip, HOME_CHIPS, homeEmptyState, type HomeChip } from './homeGames';
import { HomeHeader } from './HomeHeader';

const MARGIN = 16;
const GAP = 12;
const PREFETCHED_GAMES = 6;
/** The least that a row of cards takes. */
const ROW_HEIGHT = 120;

const place = makeListPlace<HomeChip>('forYou');

export type HomeProps = {
  topInset: number;
  onOpen: OpenGame;
  onDetail: (game: ArcadeGame) => void;
  onCompose: () => void;
  onMenu: () => void;
};

/** The arcade's start page: one game large, the others in two columns. */
export const Home = memo(function Home(props: HomeProps) {
  const { topInset, onOpen, onDetail, onCompose, onMenu } = props;
  useLocale();
  const { width: windowWidth, height: windowHeight } = useWindowDimensions();
  const width = windowWidth - 2 * MARGIN;
  const cardWidth = (width - GAP) / 2;

  const games = useArcadeGames();
  const list = useListPlace<HomeChip, ArcadeGame>(place, { rowHeight: ROW_HEIGHT, windowHeight });
  const { choice: chip } = list;
  const [landingTheme] = useState(readLandingTheme);
  const listed = useMemo(
    () => gamesUnderChip(chip, games, landingTheme),
    [chip, games, landingTheme],
  );
  const [hero, ...rest] = listed;

  useWarmPictures(games);
  useEffect(() => {
    const first = listed.slice(0, PREFETCHED_GAMES);
    scheduleGamePrefetch(first.map((game) => ({ key: game.key, url: arcadeShareUrl(game) })));
  }, [listed]);

  return (
    <View style={styles.page}>
      <LinearGradient colors={nightColors.glow} style={styles.glow} />
      <FlatList
        {...list.listProps}
        testID="arcade-home"
        data={rest}
        numColumns={2}
        // Two games may share one key.
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => (
          <HomeCard
            game={item}
            position={index}
            width={cardWidth}
            onOpen={onOpen}
            onDetail={onDetail}
          />
        )}
        ListHeaderComponent={
          <View style={styles.top}>
            <HomeHeader onMenu={onMenu} onCompose={onCompose} />
            <HomeChips chosen={chip} onChoose={list.choose} />
            {hero ? (
              <HeroCard game={hero} width={width} onOpen={onOpen} onDetail={onDetail} />
            ) : (
              <EmptyList chip={chip} />
            )}
          </View>
        }
        showsVerticalScrollIndicator={false}
        columnWrapperStyle={styles.row}
        contentContainerStyle={[styles.content, { paddingTop: topInset + 6 }]}
      />
      <StatusBarShade />
    </View>
  );
});

function EmptyList({ chip }: { chip: HomeChip }) {
  const label = HOME_CHIPS.find(({ key }) => key === chip)?.labelKey;
  const { key, vars } = homeEmptyState(chip, label ? at(label) : '');
  return (
    <View style={styles.empty}>
      <ArcadeIcon name={chip === 'fav' ? 'heart' : 'grid'} size={40} color={nightColors.magenta} />
      <Text style={styles.emptyText}>{at(key, vars)}</Text>
    </View>
  );
}

/** "For you" begins with the line of games that brought the player. */
const readLandingTheme = (): string | null =>
  brandFeatures.arcadeThemeRanking
    ? (kvGet(KV_KEYS.arcadeLandingTheme) ?? DEFAULT_LANDING_THEME)
    : null;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: nightColors.bg },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 320, pointerEvents: 'none' },
  content: { gap: GAP, paddingHorizontal: MARGIN, paddingBottom: 24 },
  row: { gap: GAP },
  top: { gap: 14, marginBottom: 4 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    height: 332,
    padding: 32,
    borderRadius: 18,
    backgroundColor: nightColors.card,
  },
  emptyText: {
    color: nightColors.inkSoft,
    fontSize: 16,
    lineHeight: 23,
    fontWeight: '600',
    textAlign: 'center',
  },
});
