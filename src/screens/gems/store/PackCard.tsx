import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { gemsColors } from '@/ui/theme/gemsColors';

import { GemPile } from '../art/GemPile';
import { PopularRibbon } from '../art/PopularRibbon';
import { fmtGems } from '../fmtGems';
import type { GemsStoreRow } from './storeRules';

type PackCardProps = {
  pack: GemsStoreRow;
  tier: number;
  featured: boolean;
  buyable: boolean;
  /** This pack is being bought. */
  buying: boolean;
  onBuy: () => void;
};

const PRICE_SKIN = {
  background: gemsColors.teal,
  text: gemsColors.gold,
  border: gemsColors.goldRim,
  offOpacity: 0.45,
};

/** One amount of gems and its price. */
export function PackCard({ pack, tier, featured, buyable, buying, onBuy }: PackCardProps) {
  const styles = useArcadeStyles(makeStyles);
  const label = at('arcade.gems.pack', { gems: fmtGems(pack.gems) });
  const price = pack.displayPrice ?? '—';
  return (
    <View testID={`arcade-gems-pack-${pack.productId}`} style={styles.card}>
      <LinearGradient
        colors={gemsColors.light}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 0.8, y: 0.5 }}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.pile}>
        <GemPile tier={tier} />
      </View>
      <Text fit type="bodyStrong" style={styles.label}>
        {label}
      </Text>
      <Button
        fit
        testID={`arcade-gems-buy-${pack.productId}`}
        label={buying ? at('arcade.gems.buying') : price}
        accessibilityLabel={`${label}, ${price}`}
        disabled={!buyable}
        onPress={onBuy}
        skin={PRICE_SKIN}
        style={styles.price}
      />
      {featured && <PopularRibbon />}
    </View>
  );
}

/** Stands where a pack will, so that nothing moves when the packs come. */
export function PackPlace({ note }: { note: string }) {
  const styles = useArcadeStyles(makeStyles);
  return (
    <View style={[styles.card, styles.place]}>
      <View style={styles.pile} />
      <Text fit type="label" style={styles.label}>
        {note}
      </Text>
      <View style={styles.price} />
    </View>
  );
}

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    card: {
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
    // As high as the highest, so that the cards are alike.
    pile: { width: '33%', aspectRatio: 1.49, justifyContent: 'flex-end' },
    label: { flex: 1, color: gemsColors.text, textAlign: 'center' },
    price: { width: '30%' },
  });
