/*
 * Draws the line of the promoted panel that offers coins for a video, a trial or an outside
 * advert. A press on the button calls the slot's optIn, and the slot does the rest. Once the slot
 * says isGranted, the offer and its button give way to the coins received.
 */
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { RV_REWARD_MS } from '@/data/rewards/rvDecision';
import { CoinPicture } from '@/screens/arcade/game/rewards/art/CoinPicture';
import { GlowUnderlay } from '@/screens/arcade/game/rewards/rewardParts';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';

import type { RewardSlot } from './useRewardSlot';

/**
 * The kind is passed beside the slot because the caller has already ruled out an empty one, which
 * the slot's own type cannot express.
 */
type RewardEntryProps = { slot: RewardSlot; kind: NonNullable<RewardSlot['entryKind']> };

/**
 * An outside advert has no game to name, and neither has a slot without a target, so both get the
 * text with the coins alone.
 */
function callToAction({ slot, kind }: RewardEntryProps): string {
  const { target, reward: coins } = slot;
  if (!target || kind === 'external') return at('arcade.rv.extCta', { coins });
  // The duration is told in seconds: 15,000 ms would read as 15.
  const values = { s: RV_REWARD_MS / 1000, title: target.title, coins };
  return at(kind === 'video' ? 'arcade.rv.watchCta' : 'arcade.rv.tryCta', values);
}

/** Offers the reward, and says so once the player has it. */
export function RewardEntry({ slot, kind }: RewardEntryProps) {
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  const { target, reward, isGranted } = slot;
  // Only a trial has its own wording for the note and the button; an outside advert shares that of
  // the video.
  const isTrial = kind === 'playable';
  // The granted line is a polite live region, so a screen reader tells of it without breaking into
  // speech. The button leaves with the offer, so a reward once granted cannot be asked for again
  // here.
  return (
    <View testID={`rv-entry-${kind}`} style={styles.entry}>
      {isGranted ? (
        <View style={styles.granted} accessibilityLiveRegion="polite">
          <Text type="labelStrong" tone="onMedia" style={styles.shrink}>
            {at('arcade.rv.rewardGranted')}
          </Text>
          <CoinPicture size={m.iconLg} />
          <Text type="labelStrong" style={styles.gold}>{`+${reward}`}</Text>
        </View>
      ) : (
        <View style={styles.texts}>
          <Text type="labelStrong" style={styles.gold}>
            {callToAction({ slot, kind })}
          </Text>
          <Text type="caption" style={styles.dim}>
            {at(isTrial ? 'arcade.rv.tryNote' : 'arcade.rv.watchNote')}
          </Text>
        </View>
      )}
      {!isGranted && (
        <GlowUnderlay color={rvColors.greenWash} bleed={m.space4} style={styles.go}>
          <Button
            testID="rv-entry-go"
            label={at(isTrial ? 'arcade.rv.goTry' : 'arcade.rv.goWatch')}
            skin={{ background: rvColors.green, text: rvColors.greenInkOn }}
            disabled={!target}
            onPress={slot.optIn}
          />
        </GlowUnderlay>
      )}
    </View>
  );
}

/**
 * On a shared line the texts take nearly all the spare width, 1000 parts of 1001. When the button
 * wraps to its own line, its single part is the only one there, and it fills the whole width.
 */
const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    // The button goes beneath where the offer needs the line.
    entry: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: m.space3,
      paddingTop: m.space4,
      borderTopWidth: 1,
      borderTopColor: rvColors.panelStroke,
    },
    texts: { flexGrow: 1000, flexShrink: 1, flexBasis: 190, gap: m.space1 },
    granted: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: m.space2 },
    shrink: { flexShrink: 1 },
    gold: { color: rvColors.gold },
    dim: { color: rvColors.textDim },
    go: { flexGrow: 1, borderRadius: m.radiusSm },
  });
