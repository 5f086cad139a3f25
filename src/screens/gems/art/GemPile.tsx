import Svg, { G } from 'react-native-svg';

import { GEM } from './GemPicture';
import { glint, oval, Paints, Shapes, type Shape } from './Shapes';

/** The heaps of gems that the store sells, from a handful to a chest that overflows. */
type Gem = readonly [x: number, y: number, size: number, turn: number];
/** What lies in front comes later. */
type Pile = { width: number; height: number; parts: readonly (Gem | Shape)[] };

const SHADOW = 'rgba(0,4,14,0.55)';
const GOLD_INK = '#5B2A08';
const WOOD_INK = '#3A1708';

const handful: Pile = {
  width: 306,
  height: 175,
  parts: [
    { d: oval(153, 156, 128, 15), color: SHADOW },
    [78, 112, 84, -24],
    [228, 114, 82, 22],
    [153, 78, 116, 4],
    [112, 138, 56, 12],
    [196, 140, 52, -14],
    { d: glint(190, 38, 17), color: '#FFFFFF' },
    { d: glint(56, 84, 10), color: '#FFFFFF' },
  ],
};

const heap: Pile = {
  width: 344,
  height: 169,
  parts: [
    { d: oval(172, 152, 160, 14), color: SHADOW },
    [122, 62, 74, -14],
    [222, 62, 74, 16],
    [60, 108, 78, -26],
    [284, 110, 76, 26],
    [172, 52, 96, 2],
    [118, 106, 88, -8],
    [228, 108, 88, 10],
    [172, 122, 84, -3],
    [34, 142, 42, 14],
    [312, 142, 40, -18],
    { d: glint(206, 24, 16), color: '#FFFFFF' },
    { d: glint(84, 84, 11), color: '#FFFFFF' },
    { d: glint(262, 78, 10), color: '#FFF3B8' },
  ],
};

const band = (x: number): Shape => ({
  d: `M${x} 166H${x + 30}V246H${x}z`,
  paint: 'gold',
  line: GOLD_INK,
  width: 5,
});

const chest: Pile = {
  width: 392,
  height: 263,
  parts: [
    { d: oval(196, 246, 186, 15), color: SHADOW },
    // The lid, open and leaning back.
    {
      d: 'M62 132Q50 22 122 14H270Q342 22 330 132z',
      paint: 'wood',
      line: WOOD_INK,
      width: 8,
    },
    { d: 'M84 132Q76 42 132 36H260Q316 42 308 132z', color: '#32120A' },
    {
      d: 'M62 132Q50 22 122 14H270Q342 22 330 132L312 132Q322 38 264 32H128Q70 38 80 132z',
      paint: 'gold',
      line: GOLD_INK,
      width: 5,
    },
    [128, 92, 72, -18],
    [262, 92, 72, 18],
    [196, 72, 92, 3],
    [92, 132, 74, -28],
    [300, 132, 74, 26],
    [152, 126, 84, -8],
    [240, 126, 84, 10],
    [196, 142, 84, 0],
    {
      d: 'M58 160H334L322 236Q320 248 308 248H84Q72 248 70 236z',
      paint: 'wood',
      line: WOOD_INK,
      width: 8,
    },
    { d: 'M68 196H324M74 222H318', line: 'rgba(50,18,4,0.55)', width: 5 },
    band(96),
    band(266),
    {
      d: 'M46 152Q46 144 54 144H338Q346 144 346 152V162Q346 170 338 170H54Q46 170 46 162z',
      paint: 'gold',
      line: GOLD_INK,
      width: 5,
    },
    { d: 'M60 152H332', line: 'rgba(255,255,255,0.55)', width: 4 },
    {
      d: 'M170 154H222V194Q222 214 196 220Q170 214 170 194z',
      paint: 'gold',
      line: GOLD_INK,
      width: 5,
    },
    { d: `${oval(196, 178, 8)}M192 180H200V200H192z`, color: GOLD_INK },
    [40, 226, 56, -22],
    [354, 228, 52, 20],
    { d: glint(232, 40, 19), color: '#FFFFFF' },
    { d: glint(112, 74, 12), color: '#FFFFFF' },
    { d: glint(322, 104, 13), color: '#FFF3B8' },
  ],
};

const PILES = [handful, heap, chest] as const;

const isShape = (part: Gem | Shape): part is Shape => 'd' in part;

/** As wide as its place. */
export function GemPile({ tier }: { tier: number }) {
  const { width, height, parts } = PILES[tier] ?? chest;
  return (
    <Svg
      aria-hidden
      width="100%"
      style={{ aspectRatio: width / height }}
      viewBox={`0 0 ${width} ${height}`}
    >
      <Paints of={parts.filter(isShape)} />
      {parts.map((part, index) =>
        isShape(part) ? <Shapes key={index} of={[part]} /> : <PlacedGem key={index} at={part} />,
      )}
    </Svg>
  );
}

const PlacedGem = ({ at: [x, y, size, turn] }: { at: Gem }) => (
  <G transform={`translate(${x} ${y}) rotate(${turn}) scale(${size / 100}) translate(-50 -50)`}>
    <Shapes of={GEM} />
  </G>
);
