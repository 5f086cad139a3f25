/*
 * Draws the bar that stays at the foot of a game's page while the page scrolls beneath it: the
 * heart on the left, the wide play button in the middle and, where sharing is offered, a share
 * button on the right. It holds no state. Whether the heart is filled comes in as a prop and each
 * press goes straight out through a callback, so the owner has to pass the new value back before
 * the heart changes. The two outer buttons share one component, which tells a switch from a plain
 * button.
 */
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { FitText } from '@/platform/fitText';
import { ArcadeIcon, type ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';

import { Plate } from '@/ui/controls/Plate';
import { CONTENT_MAX_WIDTH, TIGHT_TEXT_SCALE } from '@/ui/theme/arcadeConstants';
import { nightColors as colors } from '@/ui/theme/nightColors';
import { PLATE_BTN_SIDE, PLATE_PLAY_BIG } from '@/ui/theme/plateLooks';

type DetailBarProps = {
  isFavorite: boolean;
  /**
   * Added to the bar's own 10 points of foot padding: an inset of 34 gives 44, and the buttons
   * stay clear of the screen's lower edge.
   */
  bottomInset: number;
  onFavorite: () => void;
  onPlay: () => void;
  /**
   * Left out, there is no share button, and the play button, the one that stretches, takes its
   * room.
   */
  onShare?: () => void;
  /**
   * Begins the id of each button: 'arcade-detail' gives 'arcade-detail-fav', which the tests
   * press.
   */
  testIDPrefix: string;
};

export const DetailBar = (props: DetailBarProps) => {
  const { isFavorite, bottomInset, onFavorite, onPlay, onShare, testIDPrefix } = props;
  return (
    <View style={[styles.bar, { paddingBottom: 10 + bottomInset }]}>
      <View style={styles.buttons}>
        <SideButton
          testID={`${testIDPrefix}-fav`}
          label={at('arcade.home.chipFavorites')}
          isOn={isFavorite}
          icon={isFavorite ? 'heartSolid' : 'heart'}
          color={isFavorite ? colors.hot : colors.ink}
          onPress={onFavorite}
        />
        <SpringPressable testID={`${testIDPrefix}-play`} onPress={onPlay} style={styles.play}>
          <Plate look={PLATE_PLAY_BIG} />
          <ArcadeIcon name="playSolid" size={20} color={colors.inkOnGold} />
          <FitText maxFontSizeMultiplier={TIGHT_TEXT_SCALE} style={styles.playText}>
            {at('arcade.home.play')}
          </FitText>
        </SpringPressable>
        {onShare && (
          <SideButton
            testID={`${testIDPrefix}-share`}
            label={at('arcade.game.share')}
            icon="share"
            color={colors.ink}
            onPress={onShare}
          />
        )}
      </View>
    </View>
  );
};

type SideButtonProps = {
  testID: string;
  label: string;
  /** For one that is switched on and off. */
  isOn?: boolean;
  icon: ArcadeIconName;
  color: string;
  onPress: () => void;
};

/**
 * The role hangs on undefined, not on falsiness: an empty heart passes false and still has to be
 * announced as a switch that is off, while share passes nothing and is a button without a checked
 * state.
 */
const SideButton = ({ testID, label, isOn, icon, color, onPress }: SideButtonProps) => (
  <SpringPressable
    testID={testID}
    accessibilityLabel={label}
    role={isOn === undefined ? 'button' : 'switch'}
    aria-checked={isOn}
    pressedScale={0.88}
    onPress={onPress}
    style={styles.side}
  >
    <Plate look={PLATE_BTN_SIDE} />
    <ArcadeIcon name={icon} size={24} color={color} />
  </SpringPressable>
);

/**
 * The row is narrower than the content column by the bar's two side paddings of 18, so its edges
 * line up with the page's body, whose own 18 lie inside the column's width.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 10,
    paddingHorizontal: 18,
    backgroundColor: colors.bg,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 10,
    width: '100%',
    maxWidth: CONTENT_MAX_WIDTH - 2 * 18,
  },
  side: { alignItems: 'center', justifyContent: 'center', width: 52, height: 52 },
  play: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 59,
    paddingHorizontal: 16,
    paddingBottom: 3,
  },
  playText: {
    flexShrink: 1,
    color: colors.inkOnGold,
    fontSize: 20,
    lineHeight: 26,
    fontWeight: '900',
  },
});
