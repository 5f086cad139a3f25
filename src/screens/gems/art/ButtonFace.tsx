import { StyleSheet } from 'react-native';
import Svg from 'react-native-svg';

import { Paints, roundBox, Shapes, type Paint, type Shape } from './Shapes';

/** What a face leaves free of its slot. The slot for getting gems reaches nearly to the sheet's frame. */
const SIDE: Partial<Record<Paint, number>> = { getGems: 0.066 };

type ButtonFaceProps = { width: number; height: number; paint: Paint };

/** Drawn in the button's own points, so that its corners stay round at every size. */
export function ButtonFace({ width, height, paint }: ButtonFaceProps) {
  const side = width * (SIDE[paint] ?? 0.025);
  const box = (inset: number, top: number, tall: number, corner: number) =>
    roundBox(side + inset, top, width - 2 * (side + inset), tall, corner);
  const radius = height * 0.3;
  const lip = height * 0.08;
  const body = height - lip - 3;
  const shapes: Shape[] = [
    { d: box(0, 1 + lip, body + 1, radius), color: '#3B1A06' },
    {
      d: box(0.5, 1.5, body, radius),
      paint: 'gold',
      line: '#5B2A08',
      width: 1,
    },
    {
      d: box(3, 4, body - 5, radius - 2.5),
      paint,
      line: 'rgba(40,16,4,0.7)',
      width: 1,
    },
    {
      d: box(7, 6, body * 0.3, body * 0.15),
      color: 'rgba(255,255,255,0.2)',
    },
  ];
  return (
    <Svg aria-hidden style={StyleSheet.absoluteFill} width={width} height={height}>
      <Paints of={shapes} />
      <Shapes of={shapes} />
    </Svg>
  );
}
