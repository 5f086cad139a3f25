/*
 * Draws the whole background of the sheet as one picture. The places of shelf and close mark come
 * with the plate, already in the units of the viewBox, while the crest is fixed at the top. Shapes
 * are split into those below and those above the heap of gems, which is painted between them. Both
 * groups feed one set of gradients; the heap uses plain colours and needs none.
 */
import { StyleSheet } from 'react-native';
import Svg, { ClipPath, Defs, G, Path } from 'react-native-svg';

import { GEM } from './GemPicture';
import type { Box, Plate } from './spendArt';
import { glint, oval, Paints, rays, roundBox, Shapes, type Shape } from './Shapes';

/** The plates of the spend sheet, drawn 1000 units wide; close marks and recesses lie under the sheet's slots. */
type SheetPlateProps = { plate: Plate; /** A heap of gems where no items lie. */ gems: boolean };

const GOLD_INK = '#5B2A08';
/**
 * Shared by the recess and the clip of the rays, so that the rays end at the recess's own corners.
 */
const SHELF_RADIUS = 34;

/**
 * `height` is where the frame ends, which may be above the plate's foot. The gold shows 19 units
 * on each side: 27 - 8 at the left, and for a height of 1000 it ends at 982 and the body at 963.
 */
const frame = (height: number): Shape[] => [
  { d: roundBox(6, 90, 988, height - 92, 92), color: 'rgba(0,0,0,0.4)' },
  { d: roundBox(8, 74, 984, height - 92, 88), paint: 'gold', line: GOLD_INK, width: 7 },
  { d: roundBox(27, 93, 946, height - 130, 70), paint: 'body', line: GOLD_INK, width: 7 },
  { d: roundBox(35, 101, 930, height - 146, 62), line: 'rgba(160,215,255,0.25)', width: 4 },
];

const closeMark = ({ x, y, w, h }: Box): Shape[] => {
  // The 3 is half of the outer line's 6, which keeps the stroke inside the box: 80 by 100 gives r
  // = 37 and an edge at 40.
  const [cx, cy, r] = [x + w / 2, y + h / 2, Math.min(w, h) / 2 - 3];
  const arm = r * 0.34;
  const cross = `M${cx - arm} ${cy - arm}L${cx + arm} ${cy + arm}M${cx + arm} ${cy - arm}L${cx - arm} ${cy + arm}`;
  return [
    { d: oval(cx, cy, r), paint: 'gold', line: GOLD_INK, width: 6 },
    { d: oval(cx, cy, r * 0.76), paint: 'red', line: GOLD_INK, width: 5 },
    { d: cross, line: '#7A0A28', width: 20 },
    { d: cross, line: '#FFFFFF', width: 12 },
  ];
};

/**
 * Mirrored about x = 500, so a point moved on one side needs its pair moved too: 690 answers 310.
 * It spans 36 to 168 down, and the last gem of SheetPlate sits in the middle, at 102.
 */
const CREST: readonly Shape[] = [
  {
    d: 'M500 36L560 62Q640 60 690 88Q640 94 618 120Q590 148 552 140L500 168L448 140Q410 148 382 120Q360 94 310 88Q360 60 440 62z',
    paint: 'gold',
    line: GOLD_INK,
    width: 8,
  },
  {
    d: 'M432 80Q396 78 366 88M568 80Q604 78 634 88M438 104Q414 106 398 102M562 104Q586 106 602 102',
    line: '#B9661A',
    width: 7,
  },
];

/**
 * The lower line starts and ends 34 in, the same as SHELF_RADIUS, so it keeps to the straight part
 * of the edge.
 */
const recess = ({ x, y, w, h }: Box): Shape[] => [
  { d: roundBox(x, y, w, h, SHELF_RADIUS), paint: 'pit', line: 'rgba(2,8,24,0.75)', width: 6 },
  { d: `M${x + 34} ${y + h + 3}H${x + w - 34}`, line: 'rgba(140,200,255,0.35)', width: 4 },
];

const Gem = ({ x, y, size, turn = 0 }: { x: number; y: number; size: number; turn?: number }) => (
  <G transform={`translate(${x} ${y}) rotate(${turn}) scale(${size / 100}) translate(-50 -50)`}>
    <Shapes of={GEM} />
  </G>
);

/** A heap of gems on a sunburst. */
function Hero({ x, y, w, h }: Box) {
  // The gems follow the height: h = 300 gives 216 for the middle one and about 121 for those
  // beside it. The rays reach 0.6 of the width from the centre, more than the half there is, so
  // they must be clipped.
  const [cx, cy, size] = [x + w / 2, y + h / 2, h * 0.72];
  return (
    <>
      <Defs>
        <ClipPath id={`gems-shelf-${Math.round(h)}`}>
          <Path d={roundBox(x, y, w, h, SHELF_RADIUS)} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#gems-shelf-${Math.round(h)})`}>
        <Shapes of={[{ d: rays(cx, cy, w * 0.6), color: 'rgba(90,190,255,0.13)' }]} />
      </G>
      <Shapes
        of={[
          { d: oval(cx, cy, h * 0.44), color: 'rgba(110,230,255,0.14)' },
          { d: oval(cx, cy + size * 0.5, size * 0.95, size * 0.09), color: 'rgba(2,10,30,0.45)' },
        ]}
      />
      <Gem x={cx - size * 0.56} y={cy + size * 0.2} size={size * 0.56} turn={-16} />
      <Gem x={cx + size * 0.56} y={cy + size * 0.2} size={size * 0.56} turn={16} />
      <Gem x={cx} y={cy} size={size} />
      <Shapes
        of={[
          { d: glint(cx + size * 0.3, cy - size * 0.36, size * 0.14), color: '#FFFFFF' },
          { d: glint(cx - size * 0.74, cy - size * 0.14, size * 0.09), color: '#FFFFFF' },
          { d: glint(cx + size * 0.82, cy - size * 0.1, size * 0.07), color: '#FFF3B8' },
        ]}
      />
    </>
  );
}

export function SheetPlate({
  plate: { height, frame: frameHeight, close, shelf },
  gems,
}: SheetPlateProps) {
  const below = [...frame(frameHeight), ...recess(shelf)];
  const above = [...CREST, ...closeMark(close)];
  return (
    <Svg
      aria-hidden
      style={StyleSheet.absoluteFill}
      width="100%"
      height="100%"
      viewBox={`0 0 1000 ${height}`}
      preserveAspectRatio="none"
    >
      <Paints of={[...below, ...above]} />
      <Shapes of={below} />
      {gems && <Hero {...shelf} />}
      <Shapes of={above} />
      <Gem x={500} y={102} size={112} />
    </Svg>
  );
}
