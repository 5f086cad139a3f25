/*
 * Draws one game as a large pressable card: a cut of its poster, then title, category line, play
 * button, two pills and two ribbons. useGameCard supplies the refs and the two actions, and
 * heroSizes decides from the width and the window how large the picture is and whether the text
 * stands beside it. Without room beside, the text lies over the lower part of the picture, on a
 * shade that keeps it readable. A press on the card or on its button runs the same open action,
 * while a long press or the named screen reader action runs detail.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { FitText } from '@/platform/fitText';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { namedAction } from '@/platform/screenReader';
import type { OpenGame } from '@/ui/covers/coverPlace';
import { SpringPressable } from '@/ui/motion/SpringPressable';

import { nightColors, shadeAt } from '@/ui/theme/nightColors';
import type { ListPlace } from '../listPlace';
import { useGameCard } from '../useGameCard';
import { starOf, type HomeChip } from './homeGames';
import { heroSizes } from './homeSizes';
import { PosterCrop } from './PosterCrop';
import { Ribbon } from './Ribbon';

/**
 * The radius equals the card's own borderRadius of 18, so the picture fills its corners. Of the
 * poster's surplus height, 0.3 is cut away above and the rest below: a poster 100 too high starts
 * 30 above the frame. It is one constant because useGameCard and PosterCrop must be given the same
 * cut.
 */
const CUT = { radius: 18, cutAbove: 0.3 };

type HeroCardProps = {
  game: ArcadeGame;
  /**
   * The width of the whole card. The picture gets pictureW from heroSizes, which leaves room for
   * the text when isBeside is true.
   */
  width: number;
  place: ListPlace<HomeChip>;
  onOpen: OpenGame;
  /**
   * Called by way of detail, for a long press and for the named action alike.
   */
  onDetail: (game: ArcadeGame) => void;
};

/** The first game of the list, in its full size. */
export const HeroCard = memo(function HeroCard(props: HeroCardProps) {
  const { game, width, place, onOpen, onDetail } = props;
  // The value is not used. The call ties this memoized card to the language, since its props stay
  // the same when only the texts of at() change.
  useLocale();
  // The two refs belong to different views: card to the whole pressable, cover to the clipped
  // picture inside it. Swapping them would hand useGameCard the wrong frame for each.
  const { card, cover, open, detail } = useGameCard({ game, place, cut: CUT, onOpen, onDetail });
  // With isBeside the foot starts 20 to the right of the picture, so a pictureW of 300 puts the
  // text at 320. The shade is then left out, as no text lies on the picture.
  const { height, isBeside, pictureW } = heroSizes(width, useWindowDimensions());
  return (
    <SpringPressable
      ref={card}
      testID="arcade-home-hero"
      pressedScale={0.985}
      onPress={open}
      onLongPress={detail}
      {...namedAction(at('arcade.me.aboutTitle'), detail)}
      style={styles.card}
    >
      <PosterCrop game={game} width={pictureW} height={height} cut={CUT} ref={cover} />
      {!isBeside && <LinearGradient colors={SHADE} locations={SHADE_AT} style={styles.shade} />}
      {/* Read aloud, the name comes first. */}
      <View style={[styles.foot, isBeside && { top: 16, left: pictureW + 20 }]}>
        <View style={styles.row}>
          <View style={styles.names}>
            <FitText minimumFontScale={0.7} style={styles.title}>
              {game.title}
            </FitText>
            <Text numberOfLines={isBeside ? 3 : 1} style={styles.line}>
              <Text style={styles.category}>{game.category}</Text>
              {game.blurb && ` · ${game.blurb}`}
            </Text>
          </View>
          <SpringPressable
            testID="arcade-home-hero-play"
            // The card around it does the same.
            accessible={false}
            role="presentation"
            tabIndex={-1}
            pressedScale={0.94}
            onPress={open}
            style={styles.play}
          >
            <LinearGradient colors={goldFace} style={styles.playFace}>
              <ArcadeIcon name="playSolid" size={17} color={nightColors.inkOnGold} />
              <FitText minimumFontScale={0.75} style={styles.playText}>
                {at('arcade.home.play')}
              </FitText>
            </LinearGradient>
          </SpringPressable>
        </View>
        <View style={styles.pills}>
          <View style={styles.pill}>
            <View style={styles.dot} />
            <Text numberOfLines={1} style={styles.pillText}>
              {at('arcade.home.instantPlay')}
            </Text>
          </View>
          <View style={styles.pill}>
            <Text numberOfLines={1} style={styles.pillText}>
              {`★ ${starOf(game)} · ${at('arcade.home.editorRating')}`}
            </Text>
          </View>
        </View>
      </View>
      <Ribbon
        icon="medal"
        label={at('arcade.home.editorsChoice')}
        color="gold"
        style={styles.first}
      />
      <Ribbon
        icon="flame"
        label={at('arcade.home.weekFeature')}
        color="magenta"
        style={styles.second}
      />
    </SpringPressable>
  );
});

/**
 * Has to stand above the styles, which read rim while the module loads. The component above reads
 * these constants only when it renders, so it may come first.
 */
const { bgAt, goldFace, rim } = nightColors;
/**
 * Colours and places pair up by index, so both arrays need the same length. On a picture 400 high
 * the shade starts at 200, reaches bgAt(0.5) at 288 and bgAt(0.92) at the lower edge.
 */
const SHADE = [bgAt(0), bgAt(0.5), bgAt(0.92)] as const;
const SHADE_AT = [0.5, 0.72, 1] as const;

/**
 * The foot is a reversed column: the row with the name comes first in the tree, and so is read
 * first, but is drawn below the pills. Its centering shows only beside the picture, where top and
 * bottom together give it a height. In the row, names grows 1000 times as strongly as play, so the
 * button keeps about its natural width on a shared line, yet fills a line of its own after
 * wrapping.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: 18,
    backgroundColor: nightColors.card,
    boxShadow: `0 14px 32px ${shadeAt(0.45)}`,
  },
  shade: { ...StyleSheet.absoluteFill, borderRadius: 18, pointerEvents: 'none' },
  first: { top: 14 },
  second: { top: 44 },
  foot: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 16,
    flexDirection: 'column-reverse',
    justifyContent: 'center',
    gap: 10,
  },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 7 },
  pill: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    gap: 6,
    minHeight: 26,
    paddingHorizontal: 10,
    borderRadius: 13,
    backgroundColor: nightColors.bgAt(0.62),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: rim,
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: nightColors.lime },
  pillText: {
    flexShrink: 1,
    color: nightColors.ink,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '600',
  },
  // In a narrow window the button takes a line of its own.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 14, rowGap: 8 },
  names: { flexGrow: 1000, flexShrink: 1, flexBasis: 130, gap: 2 },
  title: {
    color: nightColors.ink,
    fontSize: 26,
    lineHeight: 32,
    fontWeight: '800',
    letterSpacing: -0.5,
  },
  line: { color: nightColors.inkSoft, fontSize: 13.5, lineHeight: 18 },
  category: { textTransform: 'capitalize' },
  play: { flexGrow: 1, borderRadius: 23, boxShadow: `0 4px 16px ${nightColors.goldLine}` },
  playFace: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 46,
    paddingLeft: 16,
    paddingRight: 20,
    borderRadius: 23,
  },
  playText: {
    flexShrink: 1,
    color: nightColors.inkOnGold,
    fontSize: 16,
    lineHeight: 21,
    fontWeight: '800',
  },
});
