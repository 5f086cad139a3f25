/*
 * Fills the window with a cheer for the won level, up to four other games, a button for the next
 * level and one to close. The window's size yields one scale, s, against an upright or a sideways
 * design, and most lengths are multiplied by it. The proposals are drawn from the current games
 * without the host, and in an upright window their number decides how the grid of two by two is
 * shared out. The screen changes nothing itself: every press ends in one of the callbacks.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { sameThemePool, THEME_BROVANE, themeOf } from '@/data/games/gameThemes';
import { currentArcadeGames } from '@/data/games/reachableGames';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { useFrontBackButton } from '@/platform/backButton';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { CONTENT_MAX_WIDTH } from '@/ui/theme/arcadeConstants';
import { levelWonColors, nightColors, shadeAt } from '@/ui/theme/nightColors';

import { Crown } from './art/Crown';
import { Rays } from './art/Rays';
import { RecoCard } from './RecoCard';

/**
 * Also the number of columns when sideways and of places in the upright grid, so a higher limit
 * needs a new layout and new spans too.
 */
const MAX_PROPOSALS = 4;
/**
 * The upright window at which s is 1. The fixed heights and widths below are in the same units and
 * need s before they reach a style.
 */
const DESIGN = { width: 258, height: 558 };
/** Title and button together. */
const TEXTS_H = 108;

type ThemeRecoScreenProps = {
  /** The game just played. */
  host: ArcadeGame;
  onNext: () => void;
  onPlayTarget: (game: ArcadeGame) => void;
  onClose: () => void;
};

/** Held sideways, all cards stand in one row. */
const SIDEWAYS = { width: 500, height: 330 };
/**
 * A square window counts as upright.
 */
const isSideways = (window: { width: number; height: number }) => window.width > window.height;
/** A wider card would cut its poster's face away. */
const CARD_MAX_W = 120;
const CARD_H = 150;
const CARD_GAP = 10;
const ONE_PLACE = { columns: 1, rows: 1 };
/**
 * The length of several places with the gaps between them: two cards of 150 with a gap of 10 make
 * 310. A card that spans two places thus covers the gap as well and lines up with the cards above
 * or below it.
 */
const spanned = (count: number, size: number, gap: number): number =>
  count * size + (count - 1) * gap;

/**
 * The smaller ratio wins, so that the design fits both ways. A window of 390 by 844 gives
 * min(1.512, 1.513), and the width decides.
 */
export function recoScale(window: { width: number; height: number }): number {
  const design = isSideways(window) ? SIDEWAYS : DESIGN;
  return Math.min(window.width / design.width, window.height / design.height);
}

/**
 * The host is taken out before the cut, otherwise a host among the first four would cost a
 * proposal. The order of the pool is kept.
 */
export const recoProposals = (games: readonly ArcadeGame[], host: ArcadeGame): ArcadeGame[] =>
  sameThemePool(games, host)
    .filter(({ key }) => key !== host.key)
    .slice(0, MAX_PROPOSALS);

/** How many columns and rows of the two by two a card takes: fewer than four leave none of them empty. */
export function recoSpan(index: number, count: number): { columns: number; rows: number } {
  // Of three cards the first two share the upper row and the last takes the lower one. Two cards
  // take a row each, and a single one takes both rows.
  const isWide = count < 3 || (count === 3 && index === 2);
  return { columns: isWide ? 2 : 1, rows: count === 1 ? 2 : 1 };
}

/** Cheers a won level and offers the next one, or other games of the same line. */
export function ThemeRecoScreen({ host, onNext, onPlayTarget, onClose }: ThemeRecoScreenProps) {
  useLocale();
  const window = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // Chosen once for each host, so a new render, such as after turning the device, does not
  // exchange the cards under the player's finger.
  const proposals = useMemo(() => recoProposals(currentArcadeGames(), host), [host]);
  const s = recoScale(window);
  const isCrowned = themeOf(host) === THEME_BROVANE;
  const texts = isCrowned ? 'arcade.reco.king' : 'arcade.reco';
  // The rays burst from behind the title, wherever the middle of the window puts it.
  const isInRow = isSideways(window);
  // The row of cards wraps, so its width is made for exactly this many columns, plus one for
  // rounding that could otherwise push the last card into the next row.
  const columns = isInRow ? MAX_PROPOSALS : 2;
  // Not yet scaled: 150 sideways, 310 upright. It is also the least height of the card area, so
  // the page stays as tall with few or no proposals and titleY still holds.
  const cardsH = isInRow ? CARD_H : spanned(2, CARD_H, CARD_GAP);
  // The content is centred, so half of the space left over lies above it. In a window of 258 by
  // 558 that is (558 - 418) / 2 = 70, and 14 more reach into the title. A change in the height of
  // the texts or the button has to go into TEXTS_H, or the rays drift off the title.
  const titleY = (window.height - (TEXTS_H + cardsH) * s) / 2 + 14 * s;
  // At the design size this is (258 - 38) / 2 = 110. At 516 by 558 s is still 1, and the limit of
  // 120 holds instead of 239.
  const cardWidth = Math.min((window.width - 38 * s) / 2, CARD_MAX_W * s);

  useFrontBackButton(() => {
    onClose();
    return true;
  });

  return (
    <LinearGradient
      testID={`vzk-reco-${host.key}`}
      colors={levelWonColors.backdrop}
      style={styles.page}
    >
      <Rays size={window.width * 1.9} top={titleY} />
      <View style={[styles.titleRow, { marginTop: 4 * s, marginBottom: 2 * s, gap: 5 * s }]}>
        {isCrowned && <Crown size={19 * s} testID="vzk-reco-crown" />}
        <Text
          accessibilityRole="header"
          testID="vzk-reco-title"
          style={[styles.title, { fontSize: 17 * s }]}
        >
          {at(`${texts}.title`)}
        </Text>
      </View>
      <Text style={[styles.subtitle, { marginBottom: 12 * s, fontSize: 11 * s }]}>
        {at(`${texts}.sub`)}
      </Text>
      <View
        style={[
          styles.cards,
          {
            minHeight: cardsH * s,
            width: spanned(columns, cardWidth, CARD_GAP * s) + 1,
            gap: CARD_GAP * s,
          },
        ]}
      >
        {proposals.map((game, index) => {
          // Sideways each card keeps to one place, and fewer than four stand centred in the row. A
          // card two rows high gets its text and corners half as large again.
          const span = isInRow ? ONE_PLACE : recoSpan(index, proposals.length);
          return (
            <RecoCard
              key={index}
              game={game}
              width={spanned(span.columns, cardWidth, CARD_GAP * s)}
              height={spanned(span.rows, CARD_H, CARD_GAP) * s}
              s={span.rows === 2 ? s * 1.5 : s}
              onPress={onPlayTarget}
            />
          );
        })}
      </View>
      <SpringPressable
        testID="vzk-reco-next"
        hitSlop={4}
        pressedOpacity={0.85}
        onPress={onNext}
        style={[styles.next, { marginTop: 14 * s }]}
      >
        <LinearGradient
          colors={nightColors.goldFace}
          style={[styles.nextFace, { height: 42 * s, borderRadius: 21 * s }]}
        >
          <Text style={[styles.nextText, { fontSize: 15 * s }]}>{at('arcade.rv.nextLevel')}</Text>
          <ArcadeIcon name="playSolid" size={14 * s} color={nightColors.inkOnGold} />
        </LinearGradient>
      </SpringPressable>
      <SpringPressable
        testID="vzk-reco-close"
        accessibilityLabel={at('arcade.reco.close')}
        hitSlop={8}
        pressedOpacity={0.6}
        onPress={onClose}
        style={[styles.close, { top: top + 8 }]}
      >
        <ArcadeIcon name="close" size={22} color={nightColors.ink} />
      </SpringPressable>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: {
    color: levelWonColors.title,
    fontWeight: '800',
    textShadowColor: levelWonColors.titleShadow,
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 6,
  },
  subtitle: { color: nightColors.inkSoft, textAlign: 'center' },
  cards: {
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    justifyContent: 'center',
  },
  next: {
    alignSelf: 'center',
    width: '90%',
    maxWidth: CONTENT_MAX_WIDTH,
    boxShadow: `0 6px 18px ${shadeAt(0.35)}`,
  },
  nextFace: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  nextText: { color: nightColors.inkOnGold, fontWeight: '800' },
  close: {
    position: 'absolute',
    right: 10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: shadeAt(0.28),
  },
});
