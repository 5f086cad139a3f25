/*
 * Holds two panels of the game page that lead to an action: one invites a friend, the other shows
 * an open first place and a button to go for it. Neither keeps state or knows what its press leads
 * to; the page hands in the callbacks. Both are built from the same panel, row and badge styles,
 * with smaller ones laid over them, and their button texts go through one component that keeps
 * them inside a low plate.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { FitText } from '@/platform/fitText';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';

import { isForTwo } from '../home/homeGames';
import { Plate } from '@/ui/controls/Plate';
import { nightColors as colors } from '@/ui/theme/nightColors';
import { PLATE_BTN_GHOST, PLATE_BTN_HOT, PLATE_STAT_CELL } from '@/ui/theme/plateLooks';

/**
 * The game only picks the line below the title, one for two players or one for solo games; onPress
 * takes no argument, as the page has already bound the game to it. The whole panel is one button:
 * the plate that looks like a button is a plain view, and a tap on it counts for the panel.
 */
type ShareRowProps = { game: ArcadeGame; onPress: () => void; testIDPrefix: string };

/** Invites a friend. */
export const ShareRow = ({ game, onPress, testIDPrefix }: ShareRowProps) => (
  <SpringPressable
    testID={`${testIDPrefix}-share-row`}
    accessibilityLabel={at('arcade.detail.shareTitle')}
    pressedScale={0.98}
    onPress={onPress}
    style={styles.panel}
  >
    <Plate look={PLATE_STAT_CELL} />
    <View style={styles.row}>
      <View style={styles.badge}>
        <ArcadeIcon name="share" size={20} color={colors.gold} />
      </View>
      <Text numberOfLines={2} style={[styles.title, styles.texts]}>
        {at('arcade.detail.shareTitle')}
      </Text>
      <View testID={`${testIDPrefix}-share-cta`} style={[styles.plate, styles.cta]}>
        <Plate look={PLATE_BTN_HOT} />
        <PlateText color={colors.inkOnGold}>{at('arcade.detail.shareCta')}</PlateText>
      </View>
    </View>
    {/* Two lines are enough only over the whole width. */}
    <Text numberOfLines={2} style={styles.subtitle}>
      {at(isForTwo(game) ? 'arcade.detail.shareSubDuo' : 'arcade.detail.shareSub')}
    </Text>
  </SpringPressable>
);

/**
 * The page passes the same function that its play button uses, so a challenge starts the game.
 */
type LeaderboardProps = { onChallenge: () => void; testIDPrefix: string };

/** Nobody is ranked yet: the first place is the player's to take. */
export const Leaderboard = ({ onChallenge, testIDPrefix }: LeaderboardProps) => (
  <View style={styles.section}>
    <View style={styles.headings}>
      <FitText accessibilityRole="header" minimumFontScale={0.7} style={styles.heading}>
        {at('arcade.detail.lbTitle')}
      </FitText>
      <Text style={[styles.subtitle, styles.all]}>{at('arcade.detail.lbAll')}</Text>
    </View>
    <View style={[styles.panel, styles.row, styles.ranked]}>
      <Plate look={PLATE_STAT_CELL} />
      <Text style={styles.rank}>#1</Text>
      <View style={[styles.badge, styles.avatar]}>
        <Text style={styles.unknown}>?</Text>
      </View>
      <View style={[styles.texts, styles.player]}>
        <Text style={styles.title}>{at('arcade.detail.lbEmptyName')}</Text>
        <Text style={styles.subtitle}>{at('arcade.detail.lbEmptySub')}</Text>
      </View>
      <SpringPressable
        testID={`${testIDPrefix}-challenge`}
        hitSlop={6}
        pressedScale={0.94}
        onPress={onChallenge}
        style={[styles.plate, styles.ghost]}
      >
        <Plate look={PLATE_BTN_GHOST} />
        <PlateText>{at('arcade.detail.challenge')}</PlateText>
      </SpringPressable>
    </View>
  </View>
);

type PlateTextProps = { children: string; color?: string };

/**
 * Text may shrink to 0.7 of its size, from 12.5 to 8.75, and grows with the system's setting by no
 * more than 1.2, to 15, because the plates have a fixed height of 34. The colour has to suit the
 * plate: ink by default, inkOnGold on the hot one.
 */
const PlateText = ({ children, color = colors.ink }: PlateTextProps) => (
  <FitText minimumFontScale={0.7} maxFontSizeMultiplier={1.2} style={[styles.plateText, { color }]}>
    {children}
  </FitText>
);

/**
 * In the style arrays the later entry wins: avatar makes the badge of 40 a circle of 34, and row
 * turns the panel's gap of 8 into 10. The growth of 1000 against 1 settles who gets spare width:
 * of 100 points beside each other the player takes 99.9 and the button 0.1, but once wrapped the
 * button is alone on its line and takes it all. The player's basis of 130 decides when that
 * happens.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  headings: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: 12,
  },
  heading: {
    flexShrink: 1,
    color: colors.ink,
    fontSize: 18,
    lineHeight: 24,
    fontWeight: '800',
  },
  panel: { gap: 8, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  all: { flexShrink: 0 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 13,
    backgroundColor: colors.goldWash,
  },
  avatar: { width: 34, height: 34, borderRadius: 17, backgroundColor: colors.line },
  unknown: { color: colors.inkSoft, fontSize: 18, lineHeight: 24, fontWeight: '700' },
  rank: { color: colors.gold, fontSize: 17, lineHeight: 22, fontWeight: '900' },
  texts: { flex: 1, gap: 2 },
  // Where the button has no room beside the player, it takes a line of its own, and fills that.
  ranked: { flexWrap: 'wrap' },
  player: { flexGrow: 1000, flexBasis: 130 },
  title: { color: colors.ink, fontSize: 15, lineHeight: 20, fontWeight: '700' },
  subtitle: { color: colors.inkFaint, fontSize: 12.5, lineHeight: 17 },
  plate: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 34,
    paddingHorizontal: 10,
  },
  cta: { minWidth: 69, maxWidth: '40%' },
  ghost: { flexGrow: 1, minWidth: 52 },
  plateText: { fontSize: 12.5, lineHeight: 17, fontWeight: '800' },
});
