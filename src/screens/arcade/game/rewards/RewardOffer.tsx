/*
 * Puts the offer in a sheet with an accept and a decline button, worded by the kind of moment. It
 * holds no answer itself: the caller hears it and takes the sheet away through visible. Both
 * buttons and the sheet's own close go through one gate, which drops taps that come too soon after
 * the sheet appears.
 */
import { StyleSheet, View } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { RV_REWARD_MS } from '@/data/rewards/rvDecision';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { Sheet } from '@/ui/sheet/Sheet';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';
import { textColors } from '@/ui/theme/textTone';
import { useRestedThumb } from '@/ui/useRestedThumb';

/**
 * The names of the two groups are also the values of the kind prop and part of the buttons' test
 * ids, so renaming one changes all three.
 */
const TEXTS = {
  fail: {
    title: 'arcade.rv.moment.failTitle',
    accept: 'arcade.rv.moment.failCta',
    decline: 'arcade.rv.moment.failDecline',
  },
  settle: {
    title: 'arcade.rv.moment.settleTitle',
    accept: 'arcade.rv.moment.settleCta',
    decline: 'arcade.rv.moment.settleDecline',
  },
} as const;

type RewardOfferProps = {
  visible: boolean;
  kind: keyof typeof TEXTS;
  target: ArcadeGame;
  coins: number;
  onAccept: () => void;
  /**
   * Also called when the sheet is closed without a button. It may come more than once while
   * visible stays true, so the caller has to take the first.
   */
  onDecline: () => void;
};

/** Asks whether the reward is worth 15 seconds of another game. */
export function RewardOffer({
  visible,
  kind,
  target,
  coins,
  onAccept,
  onDecline,
}: RewardOfferProps) {
  useLocale();
  const theme = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  // The offer comes up over a running game, so a tap may still be meant for that. The wait starts
  // from visible, and the view around the buttons carries the handlers in watch.
  const { hasRested, watch } = useRestedThumb(visible);
  // Wraps a callback into a press handler. A tap before the thumb has rested is lost, not
  // delivered later, so the player has to tap again.
  const answer = (give: () => void) => () => {
    if (hasRested) give();
  };
  const texts = TEXTS[kind];
  const green = textColors(theme).positive;
  // Closing the sheet counts as declining and is gated like the buttons; otherwise an early tap
  // beside the panel could turn the offer down. The accept label is given seconds and coins, such
  // as 15 and 50, for both kinds.
  return (
    <Sheet
      visible={visible}
      onClose={answer(onDecline)}
      closeLabel={at(texts.decline)}
      title={at(texts.title)}
      scrimColor={rvColors.offerScrim}
      panelStyle={styles.panel}
      testID="rv-offer"
      footer={
        <View {...watch} style={styles.answers}>
          <Button
            label={at(texts.accept, { s: RV_REWARD_MS / 1000, coins })}
            skin={{ background: rvColors.greenWash, text: green, border: green }}
            onPress={answer(onAccept)}
            testID={`rv-moment-${kind}-accept`}
          />
          <Button
            kind="quiet"
            label={at(texts.decline)}
            onPress={answer(onDecline)}
            testID={`rv-moment-${kind}-decline`}
          />
        </View>
      }
    >
      <View style={styles.promoted}>
        <ArcadeCover uri={arcadeCoverOf(target)} resizeMode="cover" style={styles.cover} />
        <Text type="label" tone="secondary" style={styles.line}>
          {at('arcade.rv.moment.crossPromo', { title: target.title })}
        </Text>
      </View>
    </Sheet>
  );
}

/**
 * The text beside the cover takes the rest of the row, so a long title wraps instead of pushing
 * past the edge.
 */
const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    panel: { borderWidth: StyleSheet.hairlineWidth, borderBottomWidth: 0, borderColor: c.border },
    promoted: { flexDirection: 'row', alignItems: 'center', gap: m.space3 },
    cover: { width: m.posterSmW, height: m.posterSmH, borderRadius: m.radiusXs },
    line: { flex: 1 },
    answers: { gap: m.space1 },
  });
