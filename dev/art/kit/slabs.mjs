// Blocks seen from above at a corner, and towers built of them.
import { group, lin, line, mix, path, shadow } from './paint.mjs';

/** How far a block's top face reaches up and down, for its half width. */
const SLOPE = 0.52;

/** One block: `x`, `y` is the middle of its top face, `half` its half width, `tall` its height. */
export function slab(
  x,
  y,
  half,
  tall,
  colour,
  { light = '#ffffff', dark = '#2a1a60', glowEdge = '', cap = colour, more = '' } = {},
) {
  const rise = half * SLOPE;
  const [back, west, east, front] = [
    [x, y - rise],
    [x - half, y],
    [x + half, y],
    [x, y + rise],
  ];
  const down = ([px, py]) => [px, py + tall];
  const face = (points, fill) =>
    path(
      `M${points.map((point) => point.join(' ')).join('L')}Z`,
      fill,
      `stroke="${fill}" stroke-width="5" stroke-linejoin="round"`,
    );
  return group(
    more,
    face(
      [west, front, down(front), down(west)],
      lin([mix(colour, light, 0.12), mix(colour, dark, 0.24)]),
    ),
    face(
      [front, east, down(east), down(front)],
      lin([mix(colour, dark, 0.34), mix(colour, dark, 0.62)]),
    ),
    face(
      [back, east, front, west],
      lin([mix(cap, light, 0.3), mix(cap, light, 0.58)], [1, 0, 0, 1]),
    ),
    line(
      `M${west}L${front}L${east}`,
      glowEdge || mix(colour, light, 0.85),
      glowEdge ? 5 : 3,
      'opacity=".95"',
    ),
    line(`M${front}L${down(front)}`, mix(colour, light, 0.5), 2.5, 'opacity=".6"'),
  );
}

/** A tower from its top block down to `foot`; `lean(i)` shifts a block, `colourOf(i)` paints it. */
export function tower({
  x,
  top,
  foot,
  half,
  tall,
  colourOf,
  lean = () => 0,
  options = {},
  decorate = () => '',
}) {
  const count = Math.ceil((foot - top) / tall);
  return Array.from({ length: count }, (_, n) => {
    const i = count - 1 - n;
    const [at, y] = [x + lean(i), top + i * tall];
    return (
      slab(at, y, half, tall - 1, colourOf(i), {
        ...options,
        more: `filter="${shadow(0, 5, 4, options.dark ?? '#2a1a60', 0.35)}"`,
      }) + decorate(i, at, y)
    );
  }).join('');
}
