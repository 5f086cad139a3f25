/*
 * Turns records of path data into painted paths, and builds the path strings of common outlines. A
 * picture hands its shapes to Paints, which declares the gradients, and to Shapes, which refers to
 * them by id. Shapes are painted in list order, so later ones cover earlier ones.
 */
import { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

/** What the pictures of the gems screens are made of: outlines filled from a small set of paints. */
const PAINTS = {
  gold: ['#FFF3B8', '#FFC940', '#D9791A'],
  goldDeep: ['#D58A22', '#A95612', '#7A3608'],
  body: ['#2C6FB8', '#12407F', '#0A2450'],
  pit: ['#051330', '#0A2148', '#0F2E5E'],
  card: ['#3F7FD6', '#27519F', '#182F6B'],
  aqua: ['#C9FFF7', '#3FD9D2', '#0B8FA5'],
  red: ['#FF9AA0', '#EE3150', '#A30F35'],
  violet: ['#E6B6FF', '#A35BF0', '#5A25B0'],
  wood: ['#C97A3A', '#94491C', '#5F2A0F'],
  iron: ['#7C8CB4', '#37436B', '#141A33'],
  cancel: ['#8FA9D6', '#4C67A0', '#2C3F70'],
  confirm: ['#5FE0BE', '#13A08F', '#086877'],
  getGems: ['#FFD257', '#F28A1C', '#C4500F'],
} as const;

/**
 * A new paint needs three colours, one for each offset in Paints, and no two alike, since the
 * colour is the key of its stop.
 */
export type Paint = keyof typeof PAINTS;

export type Shape = {
  d: string;
  paint?: Paint;
  /** In place of a paint. */
  color?: string;
  line?: string;
  width?: number;
};

const idOf = (paint: Paint) => `gems-${paint}`;

/** The paints of these shapes. Every `Svg` holds its own: on the phone they can't be shared. */
export const Paints = ({ of: shapes }: { of: readonly Shape[] }) => {
  // Shapes without a paint give an empty list and drop out; the set then keeps one gradient for
  // each paint, however many shapes use it.
  const used = new Set(shapes.flatMap(({ paint }) => paint ?? []));
  return (
    <Defs>
      {[...used].map((paint) => (
        <LinearGradient key={paint} id={idOf(paint)} x1="0" y1="0" x2="0" y2="1">
          {PAINTS[paint].map((color, index) => (
            <Stop key={color} offset={[0, 0.45, 1][index]} stopColor={color} />
          ))}
        </LinearGradient>
      ))}
    </Defs>
  );
};

/**
 * A paint wins over a color. With neither, the fill has to be 'none': a path is otherwise filled
 * with black, and open strokes would become blots.
 */
export const Shapes = ({ of: shapes }: { of: readonly Shape[] }) =>
  shapes.map(({ d, paint, color, line, width }, index) => (
    <Path
      key={index}
      d={d}
      fill={paint ? `url(#${idOf(paint)})` : (color ?? 'none')}
      stroke={line}
      strokeWidth={width}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  ));

// --- outlines

export const oval = (x: number, y: number, rx: number, ry = rx): string =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;

/**
 * Runs clockwise from the end of the top left corner. `r` may be at most half of the shorter side:
 * with w = 40 and r = 20 the straight run is 0, and a larger r would make it go backwards.
 */
export const roundBox = (x: number, y: number, w: number, h: number, r: number): string =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}z`;

/** A four-pointed glint. */
export const glint = (x: number, y: number, r: number): string => {
  // Keeps the inner corners near the centre, so the points are thin: for r = 10 they lie 1.6 away
  // on each axis.
  const near = r * 0.16;
  return (
    `M${x} ${y - r}L${x + near} ${y - near}L${x + r} ${y}L${x + near} ${y + near}` +
    `L${x} ${y + r}L${x - near} ${y + near}L${x - r} ${y}L${x - near} ${y - near}z`
  );
};

/** A sunburst. */
export const rays = (x: number, y: number, r: number): string =>
  Array.from({ length: 12 }, (_, index) => {
    // `turn` is a part of a step of 30 degrees: for index 3, at(0) is 90 and at(0.5) is 105
    // degrees, so a ray of 15 is followed by a gap of 15.
    const at = (turn: number) => {
      const angle = ((index + turn) * Math.PI) / 6;
      return `${x + r * Math.cos(angle)} ${y + r * Math.sin(angle)}`;
    };
    return `M${x} ${y}L${at(0)}L${at(0.5)}z`;
  }).join('');
