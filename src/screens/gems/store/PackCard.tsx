/*
 * Draws the card of one gems pack: a pile of gems, the amount, a button with the price and, for a
 * featured pack, a ribbon. The caller settles the state: tier and turn go to the picture, buyable
 * turns the button on, and buying changes only its wording. PackPlace fills the same outline with
 * a note and empty boxes. Both take their measures from makeStyles, so a change there moves card
 * and placeholder together.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { usePayButton } from '@/ui/motion/secondTap';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { nightColors } from '@/ui/theme/nightColors';
import { gemsColors } from '@/ui/theme/gemsColors';

import { GemPile } from '../art/GemPile';
import { PopularRibbon } from '../art/PopularRibbon';
import { fmtGems } from '../fmtGems';
import type { GemsStoreRow } from './storeRules';

type PackCardProps = {
  pack: GemsStoreRow;
  /**
   * Runs from 0 to 2 when gemsPackArtTier gives it.
   */
  tier: number;
  /**
   * Starts at 0 within a tier: of four packs with the tiers 0, 1, 1, 2, gemsPackArtTurn gives the
   * third one 1.
   */
  turn: number;
  featured: boolean;
  buyable: boolean;
  /** This pack is being bought. */
  buying: boolean;
  onBuy: () => void;
};

/** One amount of gems and its price. */
export function PackCard({ pack, tier, turn, featured, buyable, buying, onBuy }: PackCardProps) {
  const styles = useArcadeStyles(makeStyles);
  const gems = fmtGems(pack.gems);
  const label = at('arcade.gems.pack', { gems });
  // A pack without a price is still drawn, with a dash on the button and in its spoken label;
  // gemsPackBuyable answers false for such a row.
  const price = pack.displayPrice ?? '—';
  usePayButton(buyable);
  return (
    <View
      testID={`arcade-gems-pack-${pack.productId}`}
      style={[styles.card, featured && styles.featured]}
    >
      <LinearGradient
        colors={featured ? gemsColors.glow : gemsColors.light}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 0.9, y: 0.5 }}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.pile}>
        <GemPile tier={tier} turn={turn} />
      </View>
      <Amount text={label} amount={gems} />
      <Button
        fit
        testID={`arcade-gems-buy-${pack.productId}`}
        label={buying ? at('arcade.gems.buying') : price}
        accessibilityLabel={`${label}, ${price}`}
        disabled={!buyable}
        onPress={onBuy}
        style={styles.price}
      />
      {featured && <PopularRibbon />}
    </View>
  );
}

/** The number is large; its word stands beneath it where the language puts it last. */
function Amount({ text, amount }: { text: string; amount: string }) {
  const styles = useArcadeStyles(makeStyles);
  // Cutting the translated text at the formatted number leaves what stands before and after it.
  // "500 gems" gives an empty start and " gems", whose first space becomes a line break, while
  // "Gems: 500" has its word in front and gets no break. The default covers a text without the
  // number, where split returns a single piece.
  const [before, after = ''] = text.split(amount);
  return (
    <Text type="label" numberOfLines={2} adjustsFontSizeToFit tight style={styles.label}>
      {before}
      <Text type="display" tight style={styles.amount}>
        {amount}
      </Text>
      {before ? after : after.replace(' ', '\n')}
    </Text>
  );
}

/** Stands where a pack will, so that nothing moves when the packs come. */
export function PackPlace({ note, featured }: { note: string; featured: boolean }) {
  // The empty pile and price boxes keep their 33% and 30% of the width, so the note gets the room
  // that the amount will have.
  const styles = useArcadeStyles(makeStyles);
  return (
    <View style={[styles.card, featured && styles.featured, styles.place]}>
      <View style={styles.pile} />
      <Text fit type="label" style={styles.label}>
        {note}
      </Text>
      <View style={styles.price} />
    </View>
  );
}

/**
 * The later entry of a style array wins, so featured replaces the growth, height limit, vertical
 * padding and rim colour of card. With three packs and the middle one featured, spare height is
 * shared 1 : 2 : 1 until a card meets its maxHeight.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    card: {
      // Few packs share the height that many need.
      flexGrow: 1,
      maxHeight: 4.2 * m.controlMd,
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space2,
      paddingVertical: m.space3,
      paddingHorizontal: m.space3,
      overflow: 'hidden',
      backgroundColor: gemsColors.card,
      borderColor: gemsColors.goldRim,
      borderWidth: 2,
      borderRadius: m.radiusLg,
    },
    place: { opacity: 0.6 },
    featured: {
      flexGrow: 2,
      maxHeight: 5.4 * m.controlMd,
      paddingVertical: m.space6,
      borderColor: gemsColors.gold,
      boxShadow: `0 0 28px ${nightColors.goldLine}`,
    },
    // As high as the highest, so that the cards are alike.
    pile: { width: '33%', aspectRatio: 1.49, justifyContent: 'flex-end' },
    label: { flex: 1, color: gemsColors.textMuted, textAlign: 'center' },
    amount: { color: gemsColors.text },
    price: { width: '30%' },
  });
