import Svg, { Path } from 'react-native-svg';

/** The arcade's icons, on a grid of 24 by 24: what is drawn as a line, and what is filled. */
type Shapes = { line?: string; solid?: string };

const dot = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

const square = (x: number, y: number): string =>
  `M${x + 2} ${y}h3a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2h-3a2 2 0 0 1-2-2v-3a2 2 0 0 1 2-2z`;

const heart =
  'M12 20.2C7.8 17.3 3.8 14 3.8 9.4A4.8 4.8 0 0 1 12 6.3a4.8 4.8 0 0 1 8.2 3.1c0 4.6-4 7.9-8.2 10.8z';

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
  more: { solid: dot(5.5, 12, 1.5) + dot(12, 12, 1.5) + dot(18.5, 12, 1.5) },
  close: { line: 'M6.4 6.4l11.2 11.2M17.6 6.4L6.4 17.6' },
  refresh: { line: 'M20 12a8 8 0 1 1-2.5-5.8M20 4v4.4h-4.4' },
  share: {
    line: 'M4.5 12.5v6.2a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2v-6.2M12 15.6V3.4M8.2 7.2L12 3.4l3.8 3.8',
  },
  star: {
    line: 'M12 3.6l2.6 5.3 5.9.9-4.3 4.1 1 5.8L12 17l-5.2 2.7 1-5.8-4.3-4.1 5.9-.9z',
  },
  warning: { line: 'M12 3.8l9 15.6H3zM12 9.8V14', solid: dot(12, 16.6, 1) },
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
  playSolid: { solid: 'M7.4 4.3v15.4L20 12z' },
} satisfies Record<string, Shapes>;

export type ArcadeIconName = keyof typeof icons;

type ArcadeIconProps = { name: ArcadeIconName; size: number; color: string; testID?: string };

export function ArcadeIcon({ name, size, color, testID }: ArcadeIconProps) {
  const { line, solid }: Shapes = Object.hasOwn(icons, name) ? icons[name] : {};
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" testID={testID}>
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
