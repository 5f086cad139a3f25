// Serpent Maze: a jade serpent rises from the heart of a temple maze.
import { frameShade, glow, motes, rays, sky } from '../kit/air.mjs';
import { keep, torch } from '../kit/castle.mjs';
import {
  blur,
  dice,
  group,
  lin,
  line,
  mix,
  oval,
  path,
  place,
  rad,
  ramp,
  shadow,
  volume,
} from '../kit/paint.mjs';
import { body, coils, serpentHead } from '../kit/serpent.mjs';
import { slab } from '../kit/slabs.mjs';

const NIGHT = '#06201c';
/**
 * A # is a block and a dot is open path. The plan must stay square, because maze takes the middle
 * for both directions from the number of rows.
 */
const PLAN = [
  '##.########',
  '#..#....#.#',
  '#.##.##.#.#',
  '#....#....#',
  '#.#.....#.#',
  '#.#.....#.#',
  '#.#.....#.#',
  '#...#.#...#',
  '##.##.#.#.#',
  '#.......#.#',
  '#####.#####',
];

/** The maze as blocks seen from a corner, with its middle at x, y. */
function maze(x, y, half) {
  const roll = dice(2);
  const middle = (PLAN.length - 1) / 2;
  // Sorted by i + j, the far corner is painted first and nearer blocks overlap those behind them.
  // The order also decides which cell gets which roll, so changing it alters the look of the whole
  // maze.
  const blocks = PLAN.flatMap((row, j) => [...row].map((cell, i) => ({ cell, i, j }))).sort(
    (a, b) => a.i + a.j - b.i - b.j,
  );
  return blocks
    .map(({ cell, i, j }) => {
      // Turns the grid into a view from a corner: a step along a row goes right and down, a step
      // to the next row goes left and down. Cell 5, 5 lands exactly on x, y, and cell 10, 0 lies
      // ten halves to the right on the same level.
      const [px, py] = [x + (i - j) * half, y + (i + j - middle * 2) * half * 0.52];
      if (cell === '.')
        return roll() > 0.86
          ? glow(px, py, half * 0.9, '#ffe27a', 0.9) +
              oval(px, py - 4, half * 0.2, half * 0.2, rad(['#fff', '#ffd84a']))
          : '';
      // The height varies a little, and the slab is raised by the same amount, so every block
      // keeps its foot on the ground.
      const tall = half * roll(0.85, 1.05);
      const hedge = mix('#4fc84a', '#a8dc3a', roll(0, 0.8));
      return slab(px, py - tall, half * 0.98, tall, mix('#d8a058', '#b87a4a', roll()), {
        cap: hedge,
        dark: '#2a2440',
        light: '#fff3a0',
      });
    })
    .join('');
}

/**
 * The root is at the origin and the tip 270 above it, so turn swings the leaf about its root. The
 * veins are drawn last, over the shaded blade.
 */
function leaf(x, y, s, turn, colour) {
  return place(
    x,
    y,
    s,
    turn,
    path(
      'M0 0C-70 -60 -70 -190 0 -270C70 -190 70 -60 0 0Z',
      lin([mix(colour, '#e8ff9a', 0.3), colour, NIGHT]),
      `filter="${volume({ depth: 12, shade: NIGHT, light: '#d8ffa0', lightBy: 0.35 })}"`,
    ),
    line('M0 -6V-240', mix(colour, '#e8ffb0', 0.4), 4, 'opacity=".6"'),
    line(
      'M0 -70L-34 -110M0 -120L-38 -164M0 -70L34 -110M0 -120L38 -164',
      mix(colour, '#e8ffb0', 0.4),
      3,
      'opacity=".4"',
    ),
  );
}

export function serpentMaze(f) {
  const c = f.w / 2;
  // y is the centre of the coils. The head stands 400 k above it and the horizon 260 k, so in a
  // wide picture they lie at 144 and about 262.
  const [y, k] = f.tall ? [1010, 1.16] : [480, 0.84];
  const headY = y - 400 * k;
  const horizon = y - 260 * k;
  const ruin = { wall: '#c8a860', dark: '#2a4a3a', lit: '#fff0b0', windows: '', flag: '' };
  // side is a share of the picture width counted from the middle: 0.5 is the edge itself and 0.56
  // lies just outside, so the roots stay out of sight. Left leaves turn clockwise and right ones
  // the other way, both inwards. On each side the larger, darker leaf comes first and the lighter
  // one overlaps it.
  const leaves = (at, s) =>
    [
      [-0.56, 20, 36],
      [-0.5, 60, 10],
      [0.56, 30, -34],
      [0.5, 70, -8],
    ].map(([side, down, turn], i) =>
      leaf(c + side * f.w, at + down, s * (i % 2 ? 1 : 1.2), turn, i % 2 ? '#1c8a5a' : '#0f6a50'),
    );
  // The towers come before the ground, which covers their feet, and the maze before the serpent's
  // shadow and body. A tall picture also gets four leaves at the top edge, whose turns of 150 to
  // 210 make them hang down.
  return group(
    '',
    sky(f, '#0a5a5c', '#2aa88a 30', '#c8e87a 52', '#2a7a5a 75', NIGHT),
    glow(c, headY, 560 * k, '#fffbb0', 0.95),
    rays(-60, -160, f.h * 0.95, '#fffbd0', { count: 9, by: 0.6, from: 18, to: 84, soft: 9 }),
    keep(c - 236 * k, headY - 20 * k, 50 * k, 420 * k, { ...ruin, seed: 2 }),
    keep(c + 240 * k, headY - 70 * k, 54 * k, 460 * k, { ...ruin, seed: 5 }),
    path(
      `M0 ${horizon + 40}Q${c} ${horizon - 40} ${f.w} ${horizon + 40}V${f.h}H0Z`,
      lin(['#6a9a5a', '#1c5a4a 30', NIGHT]),
    ),
    maze(c, y + 6 * k, 62 * k),
    oval(c, y + 10 * k, 200 * k, 80 * k, NIGHT, `opacity=".55" filter="${blur(14)}"`),
    body({
      points: coils(c, y - 6 * k, k, { wide: 165 }),
      // Grows from a thin tip to 44 k at about t 0.29 and stays there, so the body is even for
      // most of its length.
      radius: (t) => k * (1 + 43 * Math.min(1, t * 3.4)),
      back: (t) => ramp(['#0f9c8a', '#1fc88a', '#5ae87a'], t),
      belly: '#fff0b0',
      // The mark is passed as a function of the position along the body, like the back; this one
      // ignores it and keeps a single gold.
      mark: () => '#ffcf3d',
      dark: '#04302c',
      rim: '#fffbc0',
    }),
    place(
      c,
      headY,
      k * 1.12,
      0,
      group(
        `filter="${shadow(0, 0, 22, '#fffbc0', 0.6)}"`,
        serpentHead({
          colours: ['#8af07a', '#2ac88a', '#0f8a7a'],
          belly: lin(['#fffbe0', '#f2d88a']),
          mark: lin(['#fff0a0', '#ff9a1c']),
          iris: '#ff8a1c',
          dark: '#04302c',
          rim: '#fffbd0',
        }),
      ),
    ),
    torch(c - 262 * k, y - 110 * k, 0.66 * k),
    torch(c + 262 * k, y - 110 * k, 0.66 * k),
    ...leaves(f.tall ? 1420 : 800, f.tall ? 1.3 : 0.9),
    f.tall
      ? [
          [-0.5, 150],
          [0.5, 210],
          [-0.3, 180],
          [0.3, 170],
        ]
          .map(([side, turn]) => leaf(c + side * f.w, -20, 1.1, turn, '#0f6a50'))
          .join('')
      : '',
    motes(f, { colour: '#fff6a0', count: 34, seed: 41, to: y + 200 * k }),
    frameShade(f, '#03140f'),
  );
}
