/*
 * Draws a fixed coin picture as a square SVG of the given size.
 */
import Svg from 'react-native-svg';

import { standingCoin } from '@/screens/gems/art/itemPictures';
import { Paints, Shapes } from '@/screens/gems/art/Shapes';

/**
 * Built once on loading and shared by every CoinPicture.
 */
const COIN = standingCoin(48, 48, 40);

/** What a rewarded offer gives. */
export const CoinPicture = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 100 100" aria-hidden>
    <Paints of={COIN} />
    <Shapes of={COIN} />
  </Svg>
);
