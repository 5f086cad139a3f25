/*
 * Draws the panel that promotes one game at the end of a round: a heading, a card for the game
 * and, beneath it, the offer of a reward. Its state comes in through the slot: a press on the card
 * calls the slot's jump, and the whole slot goes on to RewardEntry, whose button starts what earns
 * the reward. Card and offer appear independently of each other.
 */
import { StyleSheet, View } from 'react-native';

import { PRODUCT_NAME } from '@/data/build/brand.gen';
import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';

import { RewardEntry } from './RewardEntry';
import type { RewardSlot } from './useRewardSlot';

/** The game to go on with, and what a look at it earns. */
export function ForYou({ slot }: { slot: RewardSlot }) {
  const styles = useArcadeStyles(makeStyles);
  const { m } = useArcadeTheme();
  // The control arm has a target and no entryKind, so the card stands alone. An arm that needs a
  // video when no game has one gives the reverse: the offer stands alone, with its button
  // disabled.
  const { target, entryKind } = slot;
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <ArcadeIcon name="playSolid" size={m.iconSm} color={rvColors.gold} />
        <Text type="labelStrong" tone="onMedia" style={styles.name}>
          {at('arcade.rv.forYou', { brand: PRODUCT_NAME })}
        </Text>
        <Text type="caption" style={styles.badge}>
          {at('arcade.rv.slotBadge')}
        </Text>
      </View>
      {target && (
        <TargetCard
          target={target}
          inviting={!slot.isCovered && !slot.isGranted}
          onPress={slot.jump}
        />
      )}
      {entryKind && <RewardEntry slot={slot} kind={entryKind} />}
    </View>
  );
}

/**
 * inviting adds only the line that asks for a tap. The card can be pressed with or without it.
 */
type TargetCardProps = { target: ArcadeGame; inviting: boolean; onPress: () => void };

/**
 * The whole card is one button, so its accessibility label repeats the title line.
 */
function TargetCard({ target, inviting, onPress }: TargetCardProps) {
  const styles = useArcadeStyles(makeStyles);
  return (
    <SpringPressable
      testID="rv-break-reccard"
      accessibilityLabel={at('arcade.rv.playNext', { title: target.title })}
      pressedOpacity={0.85}
      onPress={onPress}
      style={styles.card}
    >
      <ArcadeCover
        uri={arcadeCoverOf(target)}
        resizeMode="cover"
        style={[styles.cover, { backgroundColor: target.coverB }]}
      />
      <View style={styles.texts}>
        <Text type="bodyStrong" tone="onMedia" numberOfLines={2}>
          {at('arcade.rv.playNext', { title: target.title })}
        </Text>
        <Text type="caption" numberOfLines={2} style={styles.dim}>
          {at('arcade.rv.playNextSub')}
        </Text>
        {inviting && (
          <Text type="labelStrong" style={styles.invite}>
            {at('arcade.rv.tapToPlay')}
          </Text>
        )}
      </View>
    </SpringPressable>
  );
}

/**
 * The cover takes 0.72 of both sides of the hero poster, which keeps its proportions: 100 by 150
 * would become 72 by 108. The texts get the width that remains, so a long title wraps inside the
 * panel.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    panel: {
      gap: m.space4,
      padding: m.space4,
      borderRadius: m.radiusLg,
      borderWidth: 1,
      borderColor: rvColors.panelStroke,
      backgroundColor: rvColors.panel,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: m.space2 },
    name: { flex: 1 },
    badge: { color: rvColors.textDim },
    card: { flexDirection: 'row', alignItems: 'center', gap: m.space4 },
    cover: {
      width: m.posterHeroW * 0.72,
      height: m.posterHeroH * 0.72,
      borderRadius: m.radiusSm,
    },
    texts: { flex: 1, gap: m.space1 },
    dim: { color: rvColors.textDim },
    invite: { alignSelf: 'flex-end', color: rvColors.gold },
  });
