/*
 * Draws the controls that lie over a rewarded offer: the head with the way out, small panels of
 * text, a glowing gold button and the card at the end. Nothing here keeps state of its own;
 * amounts and handlers come in as props, and a press goes straight back to the caller. The
 * components share one style sheet made from the theme's measures, while the offer's colours come
 * from rvColors. CreativeHead and RewardEndCard fix themselves to the top and bottom edge of their
 * parent and add the safe area themselves, so that parent has to reach the edges of the screen.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';

import { CoinPicture } from './art/CoinPicture';

/** What the video and the trial of a rewarded offer have in common. */

type GlowUnderlayProps = {
  /**
   * Goes into the boxShadow string as it is, so it has to be a colour written as text.
   */
  color: string;
  /** How far the glow reaches beyond the children. */
  bleed: number;
  /**
   * Stands after the glow in the style list: a boxShadow given here would replace the glow, not
   * join it.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The glow is a shadow without offset or spread, so the bleed is its blur alone: 12 gives 0 0 12px
 * and the colour. A shadow takes no room in the layout, so neighbours need a gap of their own to
 * stay out of it.
 */
export const GlowUnderlay = ({ color, bleed, style, children }: GlowUnderlayProps) => (
  <View style={[{ boxShadow: `0 0 ${bleed}px ${color}` }, style]}>{children}</View>
);

type CreativeHeadProps = {
  onLeave: () => void;
  /** Beside the way out. */
  children: ReactNode;
  /**
   * A second row, one space2 beneath the first. A caller who passes it needs creativeHeadH with
   * rows = 2: with a controlMd of 44 and a space2 of 8 that is 112, against 60 for one row.
   */
  below?: ReactNode;
};

/** How much of a creative's top its head takes. */
export const creativeHeadH = ({ space2, controlMd }: ArcadeTheme['m'], rows = 1): number =>
  rows * (controlMd + space2) + space2;

/** Lies over a creative, and over the picture with which a game starts. */
export function CreativeHead({ onLeave, children, below }: CreativeHeadProps) {
  // Head and row are box-none: they take no touch themselves, so one that falls between the
  // controls reaches the creative beneath, while the close button still answers.
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  // The inset is added here and is not part of creativeHeadH. Whoever keeps content clear of the
  // head has to add it as well: 60 for one row becomes 107 under an inset of 47.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.head, { paddingTop: top + m.space2 }]}>
      <View style={styles.headRow}>
        <CloseButton label={at('arcade.iap.close')} onPress={onLeave} testID="rv-leave" />
        {children}
      </View>
      {below}
    </View>
  );
}

type CloseButtonProps = { label: string; onPress: () => void; testID: string };

/**
 * Shows the cross alone; the label is there for screen readers. Width and minimum height are both
 * controlMd and the radius is half of it, which makes the panel a circle.
 */
export function CloseButton({ label, onPress, testID }: CloseButtonProps) {
  const styles = useArcadeStyles(makeStyles);
  // As hitSlop, space2 widens the touch area on each side without moving the layout: a button of
  // 44 with a slop of 8 answers over 60.
  const { m } = useArcadeTheme();
  return (
    <SpringPressable
      testID={testID}
      accessibilityLabel={label}
      hitSlop={m.space2}
      onPress={onPress}
      style={[styles.panel, styles.close]}
    >
      <ArcadeIcon name="close" size={m.iconMd} color={rvColors.text} />
    </SpringPressable>
  );
}

/** A game beneath it is touched through it, and through the pill. */
export function Chip({ label }: { label: string }) {
  // In a column, such as the one the head makes of its rows, alignSelf keeps the chip as wide as
  // its text instead of stretching it across.
  const styles = useArcadeStyles(makeStyles);
  return (
    <View style={[styles.panel, styles.chip]}>
      <Text type="label" tone="onMedia" numberOfLines={1}>
        {label}
      </Text>
    </View>
  );
}

/** What is known of the reward, and how much it is. */
export function RewardPill({ label, coins }: { label: string; coins?: number }) {
  // The coins are compared with undefined and not tested for truth, so an amount of 0 still shows
  // as +0. The label may wrap to a second line, and the panel sets only a minimum height, so the
  // pill can grow taller than controlMd.
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  return (
    <GlowUnderlay color={rvColors.green} bleed={m.space3} style={[styles.panel, styles.pill]}>
      <CoinPicture size={m.iconMd} />
      <Text type="labelStrong" numberOfLines={2} style={styles.pillText}>
        {label}
      </Text>
      {coins !== undefined && <Text type="labelStrong" style={styles.gold}>{`+${coins}`}</Text>}
    </GlowUnderlay>
  );
}

type CtaButtonProps = {
  label: string;
  icon?: ReactNode;
  onPress: () => void;
  testID: string;
  /**
   * For the place in the caller's layout. The flexGrow and borderRadius of the cta style come
   * later in the list and win over any given here.
   */
  style?: StyleProp<ViewStyle>;
};

/** What the player would rather do. */
export function CtaButton({ style, ...button }: CtaButtonProps) {
  // The same cta style goes on the glow and on the gradient, so that the shadow follows the
  // gradient's corners. The button itself is transparent, or it would cover the gradient.
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  return (
    <GlowUnderlay color={rvColors.gold} bleed={m.space3} style={[style, styles.cta]}>
      <LinearGradient
        colors={rvColors.cta}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.cta}
      >
        <Button
          {...button}
          fit
          skin={{ background: 'transparent', text: rvColors.ctaInk }}
          style={styles.ctaButton}
        />
      </LinearGradient>
    </GlowUnderlay>
  );
}

type RewardEndCardProps = {
  coins: number;
  /** Above the reward and below it. */
  children?: ReactNode;
  cover?: ReactNode;
  /**
   * Left out only when undefined; an empty string would still be drawn as a Text of its own.
   */
  detail?: string;
  /**
   * Brings no label, because the card has one fixed text for the way back; play has to bring its
   * own.
   */
  back: { onPress: () => void; testID: string };
  play: { label: string; onPress: () => void; testID: string };
};

/** The reward is earned: back to the game that it is for, or on to the other. */
export function RewardEndCard({ coins, children, cover, detail, back, play }: RewardEndCardProps) {
  // Both choices have flex 1 and so share the row equally. The cta style adds only a flexGrow of 1
  // to that, which changes nothing.
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  // Added to the padding and not to the position: the buttons stay clear of the system's bar,
  // while the card's background still reaches the edge.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.card, { paddingBottom: bottom + m.space4 }]}>
      {children}
      <View style={styles.reward}>
        {cover}
        <View style={styles.rewardTexts}>
          <View style={styles.amount}>
            <Text type="titleSm" tone="onMedia" style={styles.granted}>
              {at('arcade.rv.rewardGranted')}
            </Text>
            <CoinPicture size={m.iconLg} />
            <Text type="titleSm" style={styles.gold}>{`+${coins}`}</Text>
          </View>
          {detail !== undefined && (
            <Text type="caption" style={styles.dim}>
              {detail}
            </Text>
          )}
        </View>
      </View>
      <View style={styles.choices}>
        <Button
          label={at('arcade.rv.backToClaim')}
          skin={{ background: rvColors.btnGhost, text: rvColors.text }}
          onPress={back.onPress}
          testID={back.testID}
          style={styles.choice}
        />
        <CtaButton
          label={play.label}
          icon={<ArcadeIcon name="playSolid" size={m.iconSm} color={rvColors.ctaInk} />}
          onPress={play.onPress}
          testID={play.testID}
          style={styles.choice}
        />
      </View>
    </View>
  );
}

/**
 * The head and the card are absolute and take no room in their parent, so content that must not
 * lie beneath them has to leave that room itself.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    head: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      gap: m.space2,
      paddingHorizontal: m.space3,
      pointerEvents: 'box-none',
    },
    headRow: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space2,
      pointerEvents: 'box-none',
    },
    panel: {
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: m.controlMd,
      borderRadius: m.controlMd / 2,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: rvColors.panelStroke,
      backgroundColor: rvColors.panel,
    },
    close: { width: m.controlMd },
    pill: {
      flexDirection: 'row',
      flexShrink: 1,
      gap: m.space2,
      paddingHorizontal: m.space3,
      pointerEvents: 'none',
    },
    chip: {
      flexShrink: 1,
      alignSelf: 'flex-start',
      paddingHorizontal: m.space3,
      pointerEvents: 'none',
      // Once more from within: what a game writes there must not be read through the panel.
      boxShadow: `inset 0 0 0 ${m.space8}px ${rvColors.panel}`,
    },
    pillText: { flexShrink: 1, color: rvColors.green, fontVariant: ['tabular-nums'] },
    card: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      gap: m.space4,
      paddingTop: m.space5,
      paddingHorizontal: m.gutter,
      borderTopLeftRadius: m.radiusXl,
      borderTopRightRadius: m.radiusXl,
      backgroundColor: rvColors.endScrim,
    },
    reward: { flexDirection: 'row', alignItems: 'center', gap: m.space3 },
    rewardTexts: { flex: 1, gap: m.space1 },
    amount: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: m.space2 },
    granted: { flexShrink: 1 },
    gold: { color: rvColors.gold },
    dim: { color: rvColors.textDim },
    choices: { flexDirection: 'row', gap: m.space3 },
    choice: { flex: 1 },
    cta: { flexGrow: 1, borderRadius: m.radiusSm },
    ctaButton: { flexGrow: 1 },
  });
