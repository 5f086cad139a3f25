/*
 * Writes the wallet's balance across a fixed band of the spend panel, with the former price struck
 * through before it when there is one. All parts are measured together first and then drawn at one
 * common font size, so that the line fits the panel.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { Wallet } from '@/data/session/walletRecord';
import { at } from '@/data/locale/arcadeCatalog';

import { GemPicture } from './art/GemPicture';
import { gemsColors } from '@/ui/theme/gemsColors';
import { shrinkToFit } from './SlotText';
import type { Size } from './spendSheetLayout';

/**
 * Stands between the struck price and the balance; the measurement below takes it off the room.
 */
const GAP = 12;
const FONT_SIZE = 13;
/** As wide as a gem with the space around it. */
const GEM_LETTERS = 'mm';

type BalanceLineProps = {
  panel: Size;
  wallet: Wallet;
  /** What the item used to cost. */
  struckPrice: number | null;
  /**
   * Greys the label and the amount; the struck price keeps its own colour.
   */
  muted: boolean;
};

export function BalanceLine({ panel, wallet, struckPrice, muted }: BalanceLineProps) {
  const label = at('arcade.iap.balance');
  // Gems of an unsynced wallet are not shown, even if the record holds a number.
  const amount = wallet.synced ? String(wallet.gems) : '—';
  const inset = Math.round(panel.w * 0.08);
  // The letters stand in for the gems, which the text measurement cannot see.
  const all = [label, amount, ...(struckPrice === null ? [] : [struckPrice])].join(GEM_LETTERS);
  // A panel 317 wide has an inset of 25, which leaves 317 - 50 - 12 = 255 for the text. The size
  // never exceeds 13.
  const fontSize = shrinkToFit(all, panel.w - 2 * inset - GAP, FONT_SIZE);

  const color = muted ? gemsColors.popup.muted : gemsColors.popup.balance;
  const gem = <GemPicture size={fontSize * 1.15} />;
  const place = {
    left: inset,
    right: inset,
    top: Math.round(panel.h * 0.682),
    height: Math.round(panel.h * 0.052),
  };
  return (
    <View style={[styles.line, place]}>
      {struckPrice !== null && (
        <View testID="arcade-iap-struck-price" style={styles.part}>
          {gem}
          <Text allowFontScaling={false} style={[styles.struck, { fontSize }]}>
            {struckPrice}
          </Text>
        </View>
      )}
      <View testID="arcade-iap-balance" style={styles.part}>
        <Text allowFontScaling={false} style={{ fontSize, color }}>
          {label}
        </Text>
        {gem}
        <Text allowFontScaling={false} style={{ fontSize, color }}>
          {amount}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: GAP,
  },
  part: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  struck: { color: gemsColors.popup.origPrice, textDecorationLine: 'line-through' },
});
