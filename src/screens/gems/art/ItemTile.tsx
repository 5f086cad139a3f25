/*
 * Stretches a fixed card over the size it is given, sets the item's picture in the upper part and
 * writes the quantity over the dark foot. Card and picture share one Svg, so their gradients are
 * gathered together. An icon that tileArt doesn't know adds no shapes, and the card and quantity
 * still show.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { G } from 'react-native-svg';

import { gemsColors } from '@/ui/theme/gemsColors';
import { SlotText } from '../SlotText';
import { tileArt } from './spendArt';
import { oval, Paints, roundBox, Shapes } from './Shapes';

type ItemTileProps = { icon: string; qty: number; width: number; height: number };

/**
 * The picture's grid, scaled by 2.1 and moved by 36 and 32, covers 36 to 246 across and 32 to 242
 * down. That keeps it around the two discs and clear of the foot, which begins at 262.
 */
const CARD = [
  { d: roundBox(5, 5, 273, 351, 34), paint: 'gold', line: '#5B2A08', width: 6 },
  { d: roundBox(18, 18, 247, 325, 24), paint: 'card', line: '#5B2A08', width: 5 },
  { d: oval(141, 136, 108), color: 'rgba(150,215,255,0.2)' },
  { d: oval(141, 136, 78), color: 'rgba(190,235,255,0.2)' },
  { d: 'M21 262H262V319a21 21 0 0 1-21 21H42a21 21 0 0 1-21-21z', color: 'rgba(5,14,42,0.6)' },
] as const;

/** An item and how many of it: a card of 283 by 361, its picture on a grid of 100 by 100. */
export const ItemTile = ({ icon, qty, width, height }: ItemTileProps) => (
  <View testID="arcade-iap-item" style={{ width, height }}>
    <Svg
      aria-hidden
      style={StyleSheet.absoluteFill}
      width={width}
      height={height}
      viewBox="0 0 283 361"
      preserveAspectRatio="none"
    >
      <Paints of={[...CARD, ...tileArt(icon)]} />
      <Shapes of={CARD} />
      <G transform="translate(36 32) scale(2.1)">
        <Shapes of={tileArt(icon)} />
      </G>
    </Svg>
    <SlotText
      text={`x${qty.toLocaleString()}`}
      width={width - 10}
      size={Math.min(20, width * 0.24)}
      style={[styles.qty, { bottom: Math.round(height * 0.05) }]}
    />
  </View>
);

const styles = StyleSheet.create({
  qty: {
    position: 'absolute',
    left: 0,
    right: 0,
    color: gemsColors.popup.qty,
    fontWeight: '800',
    textShadowColor: 'rgba(0,0,0,0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
});
