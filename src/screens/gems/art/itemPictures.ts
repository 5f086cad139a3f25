/*
 * Builds the picture of each item as a list of shapes, painted from back to front. Small functions
 * give the parts that recur, such as coins and shards, and the pictures spread their results
 * between shapes of their own. The table at the end ties each picture to the icon name by which
 * tileArt finds it. Gradients are only named here, so whoever draws a picture must declare its
 * paints in the same Svg.
 */
import { glint, oval, roundBox, type Shape } from './Shapes';

/** The items that games sell, each on a grid of 100 by 100. */
const INK = '#1A1033';
/**
 * GemPile and SheetPlate have another shade under this name; this one serves the item pictures
 * alone.
 */
const GOLD_INK = '#6B2F06';
const SHINE = 'rgba(255,255,255,0.75)';

/**
 * A coin lying flat: the ovals are 0.45 as high as wide, and the darker one, 7 lower, shows as its
 * edge.
 */
const coin = (x: number, y: number, r = 21): Shape[] => [
  { d: oval(x, y + 7, r, r * 0.45), paint: 'goldDeep', line: GOLD_INK, width: 3 },
  { d: oval(x, y, r, r * 0.45), paint: 'gold', line: GOLD_INK, width: 2.5 },
  { d: oval(x, y, r * 0.62, r * 0.25), line: '#C8731A', width: 2 },
];

/**
 * Stacks from the bottom up, so each coin covers part of the one beneath: a base of 72 and three
 * coins give 72, 62 and 52. No coins give an empty list.
 */
const pile = (x: number, base: number, coins: number): Shape[] =>
  Array.from({ length: coins }, (_, index) => coin(x, base - index * 10)).flat();

/**
 * Seen from the front; the darker disc, 3 to the right and 3 down, gives it thickness.
 */
export const standingCoin = (x: number, y: number, r: number): Shape[] => [
  { d: oval(x + 3, y + 3, r), paint: 'goldDeep', line: GOLD_INK, width: 3 },
  { d: oval(x, y, r), paint: 'gold', line: GOLD_INK, width: 3 },
  { d: oval(x, y, r * 0.7), line: '#C8731A', width: 2.5 },
  { d: glint(x, y, r * 0.5), color: '#FFF9DC' },
];

const shard = (x: number, top: number, base: number, half: number): Shape[] => {
  // Where the tip ends and the sides begin. It depends on the half width, so wide and narrow
  // shards have equally steep tips: for top 8 and half 18 it lies at 31.4. The sides then narrow
  // to 0.7 of the half width at the base. The light and dark faces are translucent and let the
  // violet shade through.
  const shoulder = top + half * 1.3;
  return [
    {
      d: `M${x} ${top}L${x + half} ${shoulder}L${x + half * 0.7} ${base}H${x - half * 0.7}L${x - half} ${shoulder}z`,
      paint: 'violet',
      line: INK,
      width: 3.5,
    },
    {
      d: `M${x} ${top + 4}L${x - half + 2} ${shoulder}L${x - half * 0.6} ${base - 2}L${x - 3} ${shoulder + 3}z`,
      color: 'rgba(255,255,255,0.42)',
    },
    {
      d: `M${x + 2} ${shoulder + 4}L${x + half - 2} ${shoulder}L${x + half * 0.6} ${base - 2}z`,
      color: 'rgba(50,10,110,0.35)',
    },
  ];
};

const coins = [...pile(33, 72, 3), ...pile(68, 74, 5), ...standingCoin(45, 74, 17)];

/**
 * The tall shard comes after the two beside it because it overlaps both: it spans 32 to 68, and
 * they reach 39 and 61.
 */
const crystal = [
  ...shard(27, 38, 84, 12),
  ...shard(74, 32, 84, 13),
  ...shard(50, 8, 90, 18),
  {
    d: glint(80, 20, 9),
    color: '#FFFFFF',
  },
];

/**
 * Both gold corners are one path, so a single gradient runs over the two: the upper corner gets
 * its light end and the lower one its dark end.
 */
const book: Shape[] = [
  { d: 'M22 22Q22 12 32 12H80V80H30Q22 80 22 88z', paint: 'violet', line: INK, width: 4 },
  {
    d: 'M80 80H30Q22 80 22 86Q22 92 30 92H80Q76 86 80 80z',
    color: '#FFF1CF',
    line: INK,
    width: 3.5,
  },
  { d: 'M32 86H74', line: '#D8B98A', width: 2 },
  { d: 'M32 12V80', line: 'rgba(40,8,90,0.5)', width: 4 },
  { d: 'M66 12H80V27zM80 65V80H66z', paint: 'gold', line: GOLD_INK, width: 2.5 },
  { d: oval(56, 46, 15), paint: 'gold', line: GOLD_INK, width: 3 },
  { d: glint(56, 46, 12), color: '#7A2FD0' },
];

/**
 * Starts and ends at the lower tip, with the notch at 50, 23. It spans 8 to 92, so half of the
 * line of 5 still fits the grid.
 */
const HEART =
  'M50 89C24 70 8 54 8 34C8 20 18 11 30 11C39 11 46 16 50 23C54 16 61 11 70 11C82 11 92 20 92 34C92 54 76 70 50 89z';

const heart: Shape[] = [
  { d: HEART, paint: 'red', line: INK, width: 5 },
  { d: 'M17 34C17 25 23 19 31 19', line: SHINE, width: 6 },
  {
    d: 'M41 31Q41 27 45 29L67 43Q70 46 67 49L45 63Q41 65 41 61z',
    color: '#FFFFFF',
    line: '#8A0D2E',
    width: 3,
  },
];

/**
 * The fuse is stroked twice, 8 of ink under 4 of tan, for a rim of 2. The spark reaches x = 84 +
 * 16 = 100, the very edge of the grid, so it can't grow without moving.
 */
const bomb: Shape[] = [
  { d: oval(46, 60, 32), paint: 'iron', line: INK, width: 5 },
  { d: 'M58 24L75 34L69 44L52 34z', color: '#5F6F9C', line: INK, width: 4 },
  { d: 'M67 28Q70 14 82 17', line: INK, width: 8 },
  { d: 'M67 28Q70 14 82 17', line: '#E7C48A', width: 4 },
  { d: glint(84, 17, 16), color: '#FF7A1A' },
  { d: glint(84, 17, 9), color: '#FFF3A8' },
  { d: 'M23 57Q25 42 38 38', line: SHINE, width: 6 },
];

/**
 * The coins stand between the lid's dark inside and the front, which hides their lower edges; the
 * middle one comes last of the three and lies on top.
 */
const chest: Shape[] = [
  { d: 'M14 44Q12 12 34 10H66Q88 12 86 44z', paint: 'wood', line: INK, width: 4 },
  { d: 'M22 44Q21 20 36 18H64Q79 20 78 44z', color: '#3A1708' },
  ...coin(36, 42, 13),
  ...coin(64, 42, 13),
  ...coin(50, 35, 14),
  { d: 'M17 50Q50 38 83 50V56H17z', paint: 'gold', line: GOLD_INK, width: 2.5 },
  { d: roundBox(11, 51, 78, 37, 5), paint: 'wood', line: INK, width: 4 },
  { d: 'M13 66H87', line: 'rgba(50,18,4,0.55)', width: 3 },
  { d: 'M20 52H30V87H20zM70 52H80V87H70z', paint: 'gold', line: GOLD_INK, width: 2.5 },
  { d: roundBox(40, 47, 20, 22, 5), paint: 'gold', line: GOLD_INK, width: 3 },
  { d: `${oval(50, 56, 3.5)}M48.5 57H51.5V64H48.5z`, color: GOLD_INK },
  { d: glint(74, 27, 9), color: '#FFFFFF' },
];

/**
 * The letters are strokes, so no font is needed. Ring and slash form one path: the slash ends 28
 * across and 28 down from the centre, about 39.6 away, and so meets the ring of radius 40. Stroked
 * at 14 and then 8.5, it keeps a rim of 2.75.
 */
const noAds: Shape[] = [
  { d: roundBox(15, 25, 70, 50, 9), paint: 'cancel', line: INK, width: 4 },
  { d: roundBox(22, 32, 56, 36, 5), color: '#F5F7FF' },
  {
    d: 'M31 61L39 39L47 61M34 54H44M54 39V61H59Q69 61 69 50Q69 39 59 39z',
    line: '#2C3F70',
    width: 5.5,
  },
  { d: `${oval(50, 50, 40)}M22 22L78 78`, line: INK, width: 14 },
  { d: `${oval(50, 50, 40)}M22 22L78 78`, line: '#F0364F', width: 8.5 },
  { d: 'M15 36Q21 21 36 14', line: 'rgba(255,255,255,0.55)', width: 3 },
];

/**
 * The band covers the crown's lower edge, and its stones lie at 78.5, half way down its 17 from
 * 70. Paired stones share a path and still shade alike, as they are at one height.
 */
const crown: Shape[] = [
  { d: 'M16 74L8 31L30 48L50 16L70 48L92 31L84 74z', paint: 'gold', line: GOLD_INK, width: 4.5 },
  { d: 'M50 27L37 50L22 62L20 47', line: 'rgba(255,255,255,0.7)', width: 3 },
  { d: roundBox(14, 70, 72, 17, 6), paint: 'gold', line: GOLD_INK, width: 4 },
  { d: `${oval(8, 29, 6)}${oval(92, 29, 6)}`, paint: 'aqua', line: GOLD_INK, width: 3 },
  { d: oval(50, 14, 7.5), paint: 'red', line: GOLD_INK, width: 3 },
  { d: 'M50 48L59 59L50 70L41 59z', paint: 'red', line: GOLD_INK, width: 3 },
  { d: `${oval(30, 78.5, 4)}${oval(70, 78.5, 4)}`, paint: 'aqua', line: GOLD_INK, width: 2 },
  { d: oval(50, 78.5, 4), paint: 'violet', line: GOLD_INK, width: 2 },
];

/**
 * The keys have to match the icon names that reach tileArt; a name not listed gets an empty
 * picture. `satisfies` checks the shapes and keeps the exact keys in the type.
 */
export const ITEM_PICTURES = {
  coins,
  crystal,
  book,
  continue: heart,
  booster: bomb,
  gold_pack: chest,
  no_ads: noAds,
  skin_crown: crown,
} as const satisfies Record<string, readonly Shape[]>;
