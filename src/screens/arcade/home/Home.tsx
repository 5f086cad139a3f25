/*
 * Lays out the arcade's start page from the list of reachable games. The kept chip, the landing
 * theme and the likes turn that list into the shown one, whose first game becomes the hero in the
 * grid's header while the rest fill two columns. With no hero, the header holds either an empty
 * notice or the waiting state. Each new list also starts loading ahead, pictures first and pages
 * after them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { brandFeatures } from '@/data/build/brands';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { scheduleGamePrefetch, type PrefetchTarget } from '@/data/games/gamePreload';
import { DEFAULT_LANDING_THEME } from '@/data/games/gameThemes';
import { useArcadeGames } from '@/data/games/reachableGames';
import { noteChoice } from '@/data/landing/firstOpen';
import { useLikedMirror } from '@/data/likes/likedMirror';
import { useLocale } from '@/data/locale/locale';
import { KV_KEYS, kvGet } from '@/data/storage/kv';
import { at } from '@/data/locale/arcadeCatalog';
import type { OpenGame } from '@/ui/covers/coverPlace';
import { warmGamePictures } from '@/ui/covers/warmPictures';

import { CardGrid } from '../CardGrid';
import { gameHostUrl } from '../game/page/pageAddress';
import { makeListPlace, useKeptChoice } from '../listPlace';
import { useCalmList } from '../useCalmList';
import { AwaitedGames } from './AwaitedGames';
import { HeroCard } from './HeroCard';
import { HomeCard, homeCardHeight } from './HomeCard';
import { HomeChips } from './HomeChips';
import { StatusBarShade } from '@/ui/page/StatusBarShade';
import { nightColors } from '@/ui/theme/nightColors';
import { gamesUnderChip, HOME_CHIPS, homeEmptyState, type HomeChip } from './homeGames';
import { cardCoverHeight, HOME_GAP } from './homeSizes';
import { HomeHeader } from './HomeHeader';
import { HomeNotice } from './HomeNotice';

/**
 * Used for the padding and for the width calculation, which have to agree: a window of 392 leaves
 * 360 for the hero, and the two cards share that less the gap.
 */
const MARGIN = 16;
/**
 * Counted from the full list, so it covers the hero and up to eleven cards.
 */
const WARM_COVERS = 12;
const PREFETCHED_GAMES = 6;

/**
 * Made once outside the component, so the kept choice, the grid, the hero and the cards all work
 * with the same object, also after a remount.
 */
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
  const window = useWindowDimensions();
  const width = window.width - 2 * MARGIN;
  const cardWidth = (width - HOME_GAP) / 2;
  const coverHeight = cardCoverHeight(cardWidth, window);
  const cardHeight = homeCardHeight(coverHeight);

  // The second value is spread on the page's root view, so it covers the header as well as the
  // grid.
  const [games, touch] = useCalmList(useArcadeGames());
  const [chip, choose] = useKeptChoice(place);
  // Passed as a function, so storage is read once per mount and a theme stored later doesn't
  // reorder an open page. It is null when the brand has no theme ranking, and the default theme
  // when nothing is stored.
  const [landingTheme] = useState(readLandingTheme);
  const liked = useLikedMirror();
  // The memo also protects useLoadAhead, whose effect depends on this array. A new array at each
  // render would abort the loading and start it over.
  const listed = useMemo(
    () => gamesUnderChip(chip, games, landingTheme, liked),
    [chip, games, landingTheme, liked],
  );
  // An empty list gives an undefined hero and an empty rest, which leaves the grid with its header
  // alone.
  const [hero, ...rest] = listed;

  const chooseChip = (next: HomeChip) => {
    noteChoice();
    choose(next);
  };

  useLoadAhead(listed);

  // Without a hero, EmptyList is for cases where waiting doesn't help: there are games but none
  // under this chip, or nothing is liked yet. With likes but no games loaded, the favourites wait
  // like the other chips, because the liked games may still come.
  return (
    <View {...touch} style={styles.page}>
      <LinearGradient colors={nightColors.glow} style={styles.glow} />
      <CardGrid
        testID="arcade-home"
        place={place}
        games={rest}
        columns={2}
        cardHeight={cardHeight}
        columnGap={HOME_GAP}
        rowGap={HOME_GAP}
        renderCard={(game, position) => (
          <HomeCard
            game={game}
            position={position}
            width={cardWidth}
            coverHeight={coverHeight}
            place={place}
            onOpen={onOpen}
            onDetail={onDetail}
          />
        )}
        header={
          <View style={styles.top}>
            <HomeHeader onMenu={onMenu} onCompose={onCompose} />
            <HomeChips chosen={chip} onChoose={chooseChip} />
            {hero ? (
              <HeroCard
                game={hero}
                width={width}
                place={place}
                onOpen={onOpen}
                onDetail={onDetail}
              />
            ) : games.length > 0 || (chip === 'fav' && liked.size === 0) ? (
              <EmptyList chip={chip} />
            ) : (
              <AwaitedGames width={width} />
            )}
          </View>
        }
        style={[styles.content, { paddingTop: topInset + 6 }]}
      />
      <StatusBarShade />
    </View>
  );
});

/**
 * The chip's label is passed on for the message to use, and an empty string stands in if the chip
 * is not in HOME_CHIPS.
 */
function EmptyList({ chip }: { chip: HomeChip }) {
  const label = HOME_CHIPS.find(({ key }) => key === chip)?.labelKey;
  const { key, vars } = homeEmptyState(chip, label ? at(label) : '');
  return <HomeNotice icon={chip === 'fav' ? 'heart' : 'grid'} text={at(key, vars)} />;
}

/** The pictures that are seen next, and only then the pages that may be opened, each at the address of a tap. */
function useLoadAhead(games: readonly ArcadeGame[]): void {
  // When the list changes or the page unmounts, the cleanup aborts the warming of the old list.
  // Pages are scheduled only after the warming reports that it is done.
  useEffect(() => {
    const leaving = new AbortController();
    void warmGamePictures(games.slice(0, WARM_COVERS), leaving.signal).then((isDone) => {
      if (isDone) scheduleGamePrefetch(games.slice(0, PREFETCHED_GAMES).flatMap(pageOf));
    });
    return () => leaving.abort();
  }, [games]);
}

/**
 * Returns an array so that flatMap drops games without an address. The cut to six comes before
 * that: if one of the six has none, five are scheduled and the seventh doesn't move up.
 */
function pageOf(game: ArcadeGame): PrefetchTarget[] {
  const url = gameHostUrl(game);
  return url === null ? [] : [{ key: game.key, url }];
}

/** "For you" begins with the line of games that brought the player. */
const readLandingTheme = (): string | null =>
  brandFeatures.arcadeThemeRanking
    ? (kvGet(KV_KEYS.arcadeLandingTheme) ?? DEFAULT_LANDING_THEME)
    : null;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: nightColors.bg },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 320, pointerEvents: 'none' },
  content: { paddingHorizontal: MARGIN, paddingBottom: 24 },
  top: { gap: 14, marginBottom: 4 },
});
