/*
 * Draws a named icon as vector paths in one colour. The table holds path data on the 24 grid,
 * partly built by small helpers when the module loads; the component looks a name up and draws its
 * line shape first, then its solid shape on top. The names allowed as a prop are derived from the
 * table, so a new entry is all that a new icon needs.
 */
import Svg, { Path } from 'react-native-svg';

/** The arcade's icons, on a grid of 24 by 24: what is drawn as a line, and what is filled. */
type Shapes = { line?: string; solid?: string };

/**
 * Two half arcs, starting at the leftmost point: a single arc that ends where it starts draws
 * nothing. `circle(12, 12, 1.5)` starts at 10.5, goes 3 to the right and 3 back.
 */
const circle = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/**
 * `x` and `y` are the top left corner of a 7 by 7 box: a straight side of 3 and a corner of 2 at
 * both ends. So `square(3.5, 3.5)` ends at 10.5, and its neighbour at 13.5 leaves a gap of 3.
 */
const square = (x: number, y: number): string =>
  `M${x + 2} ${y}h3a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2h-3a2 2 0 0 1-2-2v-3a2 2 0 0 1 2-2z`;

const heart =
  'M12 20.2C7.8 17.3 3.8 14 3.8 9.4A4.8 4.8 0 0 1 12 6.3a4.8 4.8 0 0 1 8.2 3.1c0 4.6-4 7.9-8.2 10.8z';

/**
 * Strings are joined without a separator. A separate shape must therefore begin with a capital M,
 * or it would be placed relative to the one before; `flame` and `gear` also break a single outline
 * in two.
 */
const icons = {
  chevronLeft: { line: 'M14.5 18l-6-6 6-6' },
  trophy: {
    line:
      'M7.5 4h9v4.6a4.5 4.5 0 0 1-9 0z' +
      'M7.5 5.8H5v.8a3.4 3.4 0 0 0 2.7 3.3M16.5 5.8H19v.8a3.4 3.4 0 0 1-2.7 3.3' +
      'M12 13.2v3.4M9 20.4h6l-.9-3.8H9.9z',
  },
  grid: { line: square(3.5, 3.5) + square(13.5, 3.5) + square(3.5, 13.5) + square(13.5, 13.5) },
  reel: {
    line: 'M9.5 2.5h5A3.5 3.5 0 0 1 18 6v12a3.5 3.5 0 0 1-3.5 3.5h-5A3.5 3.5 0 0 1 6 18V6a3.5 3.5 0 0 1 3.5-3.5z',
    solid: 'M10.2 9.4v5.2l4.4-2.6z',
  },
  heart: { line: heart },
  heartSolid: { solid: heart },
  comment: {
    line: 'M7.8 3.4H17a3 3 0 0 1 3 3v8.2a3 3 0 0 1-3 3H8.6l-3.8 2.8v-14a3 3 0 0 1 3-3z',
  },
  more: { solid: circle(5.5, 12, 1.5) + circle(12, 12, 1.5) + circle(18.5, 12, 1.5) },
  close: { line: 'M6.4 6.4l11.2 11.2M17.6 6.4L6.4 17.6' },
  refresh: { line: 'M20 12a8 8 0 1 1-2.5-5.8M20 4v4.4h-4.4' },
  share: {
    line: 'M4.5 12.5v6.2a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2v-6.2M12 15.6V3.4M8.2 7.2L12 3.4l3.8 3.8',
  },
  star: {
    line: 'M12 3.6l2.6 5.3 5.9.9-4.3 4.1 1 5.8L12 17l-5.2 2.7 1-5.8-4.3-4.1 5.9-.9z',
  },
  warning: { line: 'M12 3.8l9 15.6H3zM12 9.8V14', solid: circle(12, 16.6, 1) },
  bellOff: {
    line:
      'M17.6 11.4V9.6a5.6 5.6 0 0 0-9.4-4.1M6.4 9.6c0 4.4-1 6.2-2.4 7.6h13.2' +
      'M10.3 20.2a2 2 0 0 0 3.4 0M3.6 3.6l16.8 16.8',
  },
  wand: {
    line:
      'M4 20l9.4-9.4' +
      'M14.6 3.6l1.1 2.7 2.7 1.1-2.7 1.1-1.1 2.7-1.1-2.7-2.7-1.1 2.7-1.1z' +
      'M19.4 14.2l.7 1.6 1.6.7-1.6.7-.7 1.6-.7-1.6-1.6-.7 1.6-.7z',
  },
  medal: {
    line: 'M8.6 10.2L5.2 3h4.6l2.2 4.8M15.4 10.2L18.8 3h-4.6l-2.2 4.8' + circle(12, 15.2, 5.6),
    solid: circle(12, 15.2, 2),
  },
  flame: {
    solid:
      'M12.8 2.2c.4 3.5 4.1 5.2 5.3 8.7 1.7 5.1-1.5 10.9-6.2 10.9s-7.5-4.2-6.4-8.7' +
      'c.5-2.3 1.9-3.7 2.8-5.3.9 1 1.2 2.1 1.3 3.2 2.1-2.2 3.3-5.2 3.2-8.8z',
  },
  clock: { line: circle(12, 12, 8.6) + 'M12 7.2v5l3.3 2' },
  gear: {
    line:
      'M10.2 5.3L10.6 3L13.4 3L13.8 5.3L15.5 6L17.3 4.6L19.4 6.7L18 8.5L18.7 10.2L21 10.6L21 13.4L18.7 13.8L18 15.5L19.4 17.3L17.3 19.4L15.5 18' +
      'L13.8 18.7L13.4 21L10.6 21L10.2 18.7L8.5 18L6.7 19.4L4.6 17.3L6 15.5L5.3 13.8L3 13.4L3 10.6L5.3 10.2L6 8.5L4.6 6.7L6.7 4.6L8.5 6z' +
      circle(12, 12, 2.8),
  },
  person: { line: circle(12, 8.2, 4.2) + 'M4.4 20.4c.6-4 3.7-6.2 7.6-6.2s7 2.2 7.6 6.2' },
  pencil: { line: 'M4.5 19.5l1-4.4L16.8 3.8l3.4 3.4L8.9 18.5zM14.2 6.4l3.4 3.4' },
  download: { line: 'M12 4v11.6M7.5 11.2l4.5 4.5 4.5-4.5M5 20.2h14' },
  playSolid: { solid: 'M7.4 4.3v15.4L20 12z' },
} satisfies Record<string, Shapes>;

/**
 * Works because `satisfies` checks the entries but keeps their exact keys; a `Record<string,
 * Shapes>` annotation would let any string pass.
 */
export type ArcadeIconName = keyof typeof icons;

type ArcadeIconProps = { name: ArcadeIconName; size: number; color: string; testID?: string };

export function ArcadeIcon({ name, size, color, testID }: ArcadeIconProps) {
  // Own keys only, as a name may come from outside the type at run time; an unknown one gives an
  // empty `Svg` of the same size.
  const { line, solid }: Shapes = Object.hasOwn(icons, name) ? icons[name] : {};
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" testID={testID}>
      {line && (
        <Path
          d={line}
          fill="none"
          stroke={color}
          strokeWidth={1.8}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
      {solid && <Path d={solid} fill={color} />}
    </Svg>
  );
}
