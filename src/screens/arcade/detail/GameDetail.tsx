/*
 * Lays out the whole page of one game over a blurred copy of its cover: poster, facts, share row,
 * leaderboard and other games scroll, while the back button, the error message and the bar with
 * the heart stay in place. The favourite state is read once here and handed down, so the heart in
 * the bar and the figure among the facts can't differ. Play and share are likewise made once and
 * used by two controls each. The outer component only sets the key that mounts the inner one anew
 * for another game.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import {
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type HostInstance,
} from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { clipped } from '@/platform/clipped';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { coverPlaceOf, type OpenGame } from '@/ui/covers/coverPlace';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { StatusBarShade } from '@/ui/page/StatusBarShade';

import { PosterCrop } from '../home/PosterCrop';
import { AlsoPlay } from './AlsoPlay';
import { DetailBar } from './DetailBar';
import { CONTENT_MAX_WIDTH } from '@/ui/theme/arcadeConstants';
import { nightColors as colors, shadeAt } from '@/ui/theme/nightColors';
import { detailLikeSlugOf, favErrorText, heroFor } from './detailRules';
import { GameFacts } from './GameFacts';
import { Leaderboard, ShareRow } from './detailRows';
import { useFavorite } from './useFavorite';

type GameDetailProps = {
  game: ArcadeGame;
  topInset: number;
  bottomInset: number;
  onBack: () => void;
  /**
   * Gets the game together with the place of its poster on the screen, not the game alone.
   */
  onPlay: OpenGame;
  onOpenOther: (game: ArcadeGame) => void;
  /**
   * Without it both ways to share are gone, the row in the page and the button in the bar.
   */
  onShare?: (game: ArcadeGame) => void;
  testIDPrefix?: string;
};

/** All about one game. Another game begins anew: at the top, with its own heart. */
export const GameDetail = (props: GameDetailProps) => (
  <DetailPage key={detailLikeSlugOf(props.game)} {...props} />
);

/**
 * Apart from GameDetail because a key starts state anew only on a child: the favourite hook and
 * the scroll position live in here.
 */
function DetailPage({
  game,
  topInset,
  bottomInset,
  onBack,
  onPlay,
  onOpenOther,
  onShare,
  testIDPrefix = 'arcade-detail',
}: GameDetailProps) {
  useLocale();
  // Takes the same slug that GameDetail uses as key, so the hook never sees its slug change while
  // mounted.
  const { selected, error, toggleFav } = useFavorite(detailLikeSlugOf(game));
  const cover = arcadeCoverOf(game);
  // Follows the window, also when it is turned. Up to the content width the poster fills the
  // width, at most 0.55 of the window's height: 360 by 640 gives 352, not the 450 a full poster
  // would take. In a wider window it stands beside the facts, at most 300 high.
  const hero = heroFor(useWindowDimensions());
  const poster = useRef<HostInstance>(null);
  // The poster's place is worked out at the press, when the ref is filled and the page may have
  // been scrolled. The cut goes along, as the poster is drawn with the same one.
  const play = () => onPlay(game, coverPlaceOf(poster.current, hero.cut));
  // Stays undefined without onShare, which is what the row and the bar test for; otherwise it
  // binds the game, so they can call it with no argument.
  const share = onShare && (() => onShare(game));

  return (
    <View testID={testIDPrefix} style={styles.screen}>
      <ArcadeCover uri={cover} blurRadius={38} resizeMode="cover" style={styles.backdrop} />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: 96 + bottomInset }}
      >
        <View style={hero.isBeside && [styles.beside, { marginTop: topInset + hero.top }]}>
          <View testID={`${testIDPrefix}-hero`}>
            <PosterCrop
              game={game}
              width={hero.width}
              height={hero.height}
              cut={hero.cut}
              ref={poster}
            />
            {!hero.isBeside && <HeroShade />}
          </View>
          <View style={hero.isBeside ? styles.factsBeside : styles.facts}>
            <GameFacts game={game} isFavorite={selected} />
          </View>
        </View>
        <View style={styles.body}>
          {share && <ShareRow game={game} onPress={share} testIDPrefix={testIDPrefix} />}
          <Leaderboard onChallenge={play} testIDPrefix={testIDPrefix} />
          <AlsoPlay game={game} onOpen={onOpenOther} testIDPrefix={testIDPrefix} />
        </View>
      </ScrollView>
      <StatusBarShade />
      <SpringPressable
        testID={`${testIDPrefix}-back`}
        accessibilityLabel={at('arcade.nav.back')}
        hitSlop={10}
        pressedScale={0.9}
        onPress={onBack}
        style={[styles.back, { top: topInset + 12 }]}
      >
        <ArcadeIcon name="chevronLeft" size={20} color={colors.ink} />
      </SpringPressable>
      {error && (
        <View
          testID={`${testIDPrefix}-fav-error`}
          accessible
          accessibilityRole="alert"
          accessibilityLabel={favErrorText(error)}
          style={[styles.toast, { bottom: 18 + bottomInset + 64 }]}
        >
          <Text style={styles.toastText}>{favErrorText(error)}</Text>
        </View>
      )}
      <DetailBar
        isFavorite={selected}
        bottomInset={bottomInset}
        onFavorite={() => void toggleFav()}
        onPlay={play}
        onShare={share}
        testIDPrefix={testIDPrefix}
      />
    </View>
  );
}

/**
 * Drawn only where the poster spans the window. The first gradient lies over the picture, the
 * second starts at its lower edge and runs on behind the facts.
 */
const HeroShade = () => (
  <>
    <LinearGradient colors={HERO_SHADE} locations={HERO_SHADE_AT} style={StyleSheet.absoluteFill} />
    {/* The dark foot goes on beneath the picture and gives way to the backdrop. */}
    <LinearGradient colors={FOOT_SHADE} style={styles.foot} />
  </>
);

const { bgAt } = colors;
/**
 * Each colour belongs to the stop at the same index below, so both lists need the same length. The
 * upper half stays nearly clear, up to 0.08, and the dark gathers from there to 0.98 near the
 * foot, where the title begins.
 */
const HERO_SHADE = [bgAt(0), bgAt(0.08), bgAt(0.62), bgAt(0.98)] as const;
const HERO_SHADE_AT = [0, 0.5, 0.8, 0.96] as const;
/**
 * Starts at the 0.98 with which the shade over the picture ends; another value would show a seam
 * at the poster's edge.
 */
const FOOT_SHADE = [bgAt(0.98), bgAt(0)] as const;

/**
 * Shared by the wide window's top row and the body, so both keep the same edges.
 */
const COLUMN = { alignSelf: 'center', width: '100%', maxWidth: CONTENT_MAX_WIDTH } as const;

/**
 * The distances at the foot go with the bar's height. With an inset of 34 the bar takes 10 + 59 +
 * 10 + 34 = 113 points; the scrolled content ends 130 above the edge and the message stands at
 * 116, so both clear it. Make the bar higher and both have to grow. The facts' margin of -46 draws
 * them up onto the poster's dark foot.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, ...clipped, backgroundColor: colors.bg },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.55 },
  shade: { backgroundColor: bgAt(0.45) },
  foot: { position: 'absolute', top: '100%', left: 0, right: 0, height: 240 },
  back: {
    position: 'absolute',
    left: 14,
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: bgAt(0.8),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.rim,
  },
  facts: { marginTop: -46, paddingHorizontal: 18 },
  beside: { ...COLUMN, flexDirection: 'row', gap: 22, paddingHorizontal: 18 },
  factsBeside: { flex: 1, justifyContent: 'center' },
  body: { ...COLUMN, gap: 22, marginTop: 22, paddingHorizontal: 18 },
  toast: {
    position: 'absolute',
    left: 18,
    right: 18,
    paddingHorizontal: 16,
    paddingVertical: 13,
    borderRadius: 16,
    backgroundColor: colors.toast,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    boxShadow: `0 10px 30px ${shadeAt(0.5)}`,
  },
  toastText: { color: colors.ink, fontSize: 14, lineHeight: 20, fontWeight: '500' },
});
