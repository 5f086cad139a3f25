/*
 * Draws one heap of gems, chosen by tier and turn, as a single picture that fills the width it is
 * given. Each heap is a list of placed gems and plain outlines in coordinates of its own. GemPile
 * walks the list from first to last, so its order alone decides what covers what. Outlines go to
 * Shapes as they are, while gems are brought from their common grid to their places. The gradients
 * that the outlines name are gathered once, before the parts.
 */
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

/**
 * The same 306 by 175 as trio, which takes turns with it, so packs side by side keep one height.
 */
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

/**
 * Flatter than pouch, its partner: at 172 wide it stands 84.5 high, and pouch 100.
 */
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

const trio: Pile = {
  width: 306,
  height: 175,
  parts: [
    { d: oval(153, 158, 118, 14), color: SHADOW },
    [104, 84, 112, -16],
    [208, 92, 104, 18],
    [152, 130, 70, 3],
    [52, 144, 38, -20],
    { d: glint(132, 44, 16), color: '#FFFFFF' },
    { d: glint(246, 70, 11), color: '#FFFFFF' },
  ],
};

/**
 * The three upper gems come before the bag, so its neck and collar are painted over whatever
 * reaches down into them. The curves with neither paint nor color stay open strokes, because
 * Shapes gives them no fill.
 */
const pouch: Pile = {
  width: 344,
  height: 200,
  parts: [
    { d: oval(172, 186, 150, 13), color: SHADOW },
    [122, 56, 66, -22],
    [224, 56, 66, 22],
    [172, 42, 78, 3],
    {
      d: 'M112 78Q172 94 232 78Q262 104 268 142Q272 184 172 186Q72 184 76 142Q82 104 112 78z',
      paint: 'violet',
      line: '#2E0F66',
      width: 7,
    },
    {
      d: 'M104 108Q92 132 96 156M240 112Q250 134 246 154',
      line: 'rgba(255,255,255,0.3)',
      width: 6,
    },
    {
      d: 'M106 66Q172 92 238 66L232 88Q172 108 112 88z',
      paint: 'gold',
      line: GOLD_INK,
      width: 5,
    },
    { d: 'M158 98Q150 124 160 140M186 98Q196 120 188 136', line: '#FFC940', width: 7 },
    [64, 164, 54, -18],
    [288, 162, 58, 20],
    { d: glint(204, 20, 15), color: '#FFFFFF' },
    { d: glint(96, 34, 10), color: '#FFF3B8' },
  ],
};

/**
 * A strap 30 wide. At 96 and 266 the two span 96 to 126 and 266 to 296, mirrored about the chest's
 * middle, 196.
 */
const band = (x: number): Shape => ({
  d: `M${x} 166H${x + 30}V246H${x}z`,
  paint: 'gold',
  line: GOLD_INK,
  width: 5,
});

/**
 * The order builds the depth: lid, its dark inside and gold edge, then the gems, then front,
 * straps, rim and lock. The gem at 196, 142 reaches down to about 177, and the rim from 144 and
 * the front from 160 hide that part. Listed after the front, it would float before the chest, as
 * the two gems near the floor are meant to.
 */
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

/**
 * The handles are one path stroked twice: 22 of dark ink, then 11 of gold, which leaves a rim of
 * 5.5 on both sides. The bowl follows and covers where they join, and the gem at 196, 164 comes
 * later still, to sit on its front.
 */
const cup: Pile = {
  width: 392,
  height: 263,
  parts: [
    { d: oval(196, 246, 150, 14), color: SHADOW },
    [110, 74, 74, -26],
    [282, 74, 74, 26],
    [150, 48, 84, -10],
    [244, 48, 84, 12],
    [196, 42, 96, 2],
    [156, 92, 78, -6],
    [238, 92, 78, 8],
    {
      d: 'M84 122Q34 112 38 148Q44 178 100 172M308 122Q358 112 354 148Q348 178 292 172',
      line: GOLD_INK,
      width: 22,
    },
    {
      d: 'M84 122Q34 112 38 148Q44 178 100 172M308 122Q358 112 354 148Q348 178 292 172',
      line: '#FFC940',
      width: 11,
    },
    {
      d: 'M78 108H314Q312 196 226 206V222H270Q280 222 280 232V246H112V232Q112 222 122 222H166V206Q80 196 78 108z',
      paint: 'gold',
      line: GOLD_INK,
      width: 8,
    },
    { d: 'M102 128Q108 172 148 186', line: 'rgba(255,255,255,0.6)', width: 9 },
    {
      d: 'M70 100H322Q330 100 330 110V116Q330 126 322 126H70Q62 126 62 116V110Q62 100 70 100z',
      paint: 'gold',
      line: GOLD_INK,
      width: 6,
    },
    [196, 164, 52, 0],
    [58, 226, 56, -20],
    [336, 228, 50, 18],
    { d: glint(234, 18, 19), color: '#FFFFFF' },
    { d: glint(126, 30, 12), color: '#FFFFFF' },
    { d: glint(324, 90, 13), color: '#FFF3B8' },
  ],
};

/** Two for each tier: where packs of one tier lie side by side, they take turns. */
const PILES = [
  [handful, trio],
  [heap, pouch],
  [chest, cup],
] as const;

/**
 * Gems are tuples without a key `d`, which a Shape must have, so this one test tells them apart
 * and narrows the type.
 */
const isShape = (part: Gem | Shape): part is Shape => 'd' in part;

/** As wide as its place. `turn` counts the packs of its tier before it. */
export function GemPile({ tier, turn = 0 }: { tier: number; turn?: number }) {
  // A turn of 3 gives 3 % 2 = 1, the second heap of the tier. A tier beyond 2 finds no row and
  // falls back to the chest instead of failing.
  const { width, height, parts } = PILES[tier]?.[turn % 2] ?? chest;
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

/**
 * The transform works from right to left: the grid's centre, 50 50, moves to the origin, so that
 * scale and turn act about the gem's middle, and then goes to its place. For [78, 112, 84, -24]
 * the gem shrinks to 0.84, turns 24 degrees anticlockwise and is centred on 78, 112. GEM has plain
 * colours, so it needs no gradient.
 */
const PlacedGem = ({ at: [x, y, size, turn] }: { at: Gem }) => (
  <G transform={`translate(${x} ${y}) rotate(${turn}) scale(${size / 100}) translate(-50 -50)`}>
    <Shapes of={GEM} />
  </G>
);
