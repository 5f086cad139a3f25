// Lost Lantern: a lantern with a small flame spirit waits on a mossy stone in the dark forest.
import { frameShade, glow, motes, rays, ridge, sky } from '../kit/air.mjs';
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
  rect,
  shadow,
  volume,
} from '../kit/paint.mjs';

const NIGHT = '#031a24';

function trunk(f, x, wide, colour, lit, seed) {
  // The bend is drawn first and then two values for each limb, so the seed fixes the whole tree
  // and reordering the draws reshapes it.
  const roll = dice(seed);
  // Applied in full at 0.4 of the height and by half at 0.7, but not at either end, so the trunk
  // sways while top and foot stay in place.
  const bend = roll(-40, 40);
  const foot = f.h * 0.86;
  // Three limbs, left, right, left. Each starts at the trunk's middle line and tapers to a point;
  // a width of 30 gives a root 18 thick. They are painted first, so the trunk hides their roots.
  const limbs = [0.18, 0.3, 0.42].map((at, i) => {
    const [y, side] = [foot * at, i % 2 ? 1 : -1];
    const [tipX, tipY] = [x + side * wide * roll(2, 3.2), y - roll(20, 90)];
    const [midX, midY, thick] = [x + side * wide * 1.3, y + 34, wide * 0.2];
    return path(
      `M${x} ${y + 60 - thick}Q${midX} ${midY - thick} ${tipX} ${tipY}Q${midX} ${midY + thick} ${x} ${y + 60 + thick * 2}Z`,
      colour,
    );
  });
  return group(
    '',
    ...limbs,
    path(
      `M${x - wide * 0.42} -20C${x - wide * 0.4 + bend} ${foot * 0.4} ${x - wide * 0.3 + bend * 0.5} ${foot * 0.7} ${x - wide} ${foot}H${x + wide}C${x + wide * 0.3 + bend * 0.5} ${foot * 0.7} ${x + wide * 0.4 + bend} ${foot * 0.4} ${x + wide * 0.42} -20Z`,
      lin(
        lit < 0
          ? [colour, `${colour} 60`, mix(colour, '#ffb84a', 0.5)]
          : [mix(colour, '#ffb84a', 0.5), `${colour} 40`, colour],
        [0, 0, 1, 0],
      ),
    ),
  );
}

/**
 * The origin is near the foot of the stem, so `x` and `y` name the spot it grows from. Its glow
 * takes the cap's colour and lies behind it.
 */
function mushroom(x, y, s, colour) {
  return place(
    x,
    y,
    s,
    0,
    glow(0, -20, 70, colour, 0.7),
    path('M-8 -22H8L12 10H-12Z', '#e8f4e0'),
    path(
      'M-34 -18C-32 -56 32 -56 34 -18Q0 -6 -34 -18Z',
      lin([mix(colour, '#ffffff', 0.5), colour]),
      `filter="${volume({ depth: 7 })}"`,
    ),
    oval(-12, -34, 5, 4, '#fff', 'opacity=".8"'),
    oval(12, -28, 4, 3, '#fff', 'opacity=".8"'),
  );
}

/** The lantern; its origin is the middle of its glass. */
function lantern() {
  // Runs from left to right, so roof and base look round like turned metal.
  const brass = lin(['#fff0b0', '#d8923a 30', '#7a4416 70', '#3a1c08'], [0, 0, 1, 0]);
  const round = volume({ depth: 10, shade: '#2a0f04', light: '#fff0c0', lightBy: 0.6 });
  const eye = (x) => oval(x, 34, 9, 13, '#5a1a08') + oval(x - 3, 29, 3.4, 4.4, '#fff');
  // The flame group is opened and closed by plain strings, which must stay paired. Scaled by 1.3
  // and raised by 22, the flame's tip reaches -118, above the glass, where the roof painted later
  // covers it.
  return group(
    '',
    `<path d="M-62 -128C-74 -250 74 -250 62 -128" fill="none" stroke="#c88436" stroke-width="13" filter="${round}"/>`,
    path(
      'M-92 -92Q-112 0 -84 108H84Q112 0 92 -92Z',
      rad(['#fffbe0', '#ffe07a 40', '#ffa62e 75', '#d8640f'], [0.5, 0.6, 0.6]),
    ),
    '<g transform="translate(0 -22) scale(1.3)">',
    path(
      'M0 -74C16 -34 62 -8 58 42C54 88 -54 88 -58 42C-62 4 -18 -20 0 -74Z',
      lin(['#ff7a2a', '#ff9f2e', '#ffc83d']),
      `filter="${blur(3)}"`,
    ),
    path(
      'M2 -40C12 -12 46 6 43 44C40 78 -40 78 -43 44C-45 14 -10 -4 2 -40Z',
      lin(['#ffd23d', '#fff3a0', '#ffffff']),
    ),
    eye(-17),
    eye(17),
    path('M-9 52Q0 56 9 52Q8 64 0 64Q-8 64 -9 52Z', '#8a2a10'),
    oval(-30, 52, 7, 5, '#ff6a4a', 'opacity=".6"'),
    oval(30, 52, 7, 5, '#ff6a4a', 'opacity=".6"'),
    '</g>',
    path('M-82 -84Q-98 0 -76 100L-56 100Q-74 0 -62 -84Z', '#fff', 'opacity=".45"'),
    ...[-1, 1].map((side) =>
      line(
        `M${side * 92} -92Q${side * 112} 0 ${side * 84} 108`,
        '#8a5020',
        13,
        `filter="${round}"`,
      ),
    ),
    line('M-36 -92Q-44 0 -34 108M36 -92Q44 0 34 108', '#a8682a', 5, 'opacity=".55"'),
    path(
      'M-112 -84Q-90 -112 -44 -134Q-34 -158 0 -158Q34 -158 44 -134Q90 -112 112 -84Q0 -66 -112 -84Z',
      brass,
      `filter="${round}"`,
    ),
    path('M-98 100Q0 118 98 100L112 142Q0 166 -112 142Z', brass, `filter="${round}"`),
    line('M-96 -92Q0 -76 96 -92', '#fff0b0', 4, 'opacity=".7"'),
  );
}

export function lostLantern(f) {
  const c = f.w / 2;
  const [y, k] = f.tall ? [740, 1.45] : [315, 1.12];
  // The mound's crest is 18k above this line, and the lantern's base reaches just below it, so the
  // lantern, painted later, seems to sit in the moss.
  const stone = y + 150 * k;
  // Spreads the trees and side ferns outwards in the tall format and thickens them by the same
  // factor.
  const near = f.tall ? 1.25 : 1;
  // Seven fronds fan out from one root. The middle one rises to -104 and the outer ones to -44
  // while leaning 138 sideways, which gives a rounded outline.
  const fern = (x, at, s, turn) =>
    place(
      x,
      at,
      s,
      turn,
      ...Array.from({ length: 7 }, (_, i) =>
        path(
          `M0 0Q${(i - 3) * 16} -70 ${(i - 3) * 46} ${-104 + Math.abs(i - 3) * 20}Q${(i - 3) * 28} -40 0 0Z`,
          lin(['#2a8a6a', '#06302c']),
        ),
      ),
    );
  // Depth comes from three layers of trees, pale and thin near the middle, then darker, wider and
  // further out, with mist, rays and a ridge between them. A new layer belongs where its tone
  // fits, as later items cover earlier ones.
  return group(
    '',
    sky(f, '#06303e', '#0f6470 40', '#1a8078 62', '#06303a'),
    glow(c, y, 520 * k, '#ffc86a', 0.75),
    ...[
      [-250, 30, 1],
      [-150, 24, 2],
      [165, 26, 3],
      [262, 34, 4],
    ].map(([x, wide, seed]) => trunk(f, c + x * near, wide * near, '#1c7078', -Math.sign(x), seed)),
    rect(0, y, f.w, 240 * k, lin(['#8ae8c8 0 0', '#8ae8c8 60 .35', '#8ae8c8 100 0'])),
    ...[
      [-215, 42, 7],
      [225, 46, 9],
    ].map(([x, wide, seed]) => trunk(f, c + x * near, wide * near, '#0d4a56', -Math.sign(x), seed)),
    rays(c, y, 620 * k, '#ffe9a8', { count: 13, by: 0.26, soft: 16 }),
    glow(c, y, 320 * k, '#ffe07a', 0.9),
    ridge(f, stone + 10 * k, 46, lin(['#1c6a58', '#06282a']), { seed: 4, step: 130 }),
    ...[
      [-325, 74, 11],
      [330, 78, 13],
    ].map(([x, wide, seed]) => trunk(f, c + x * near, wide * near, '#052a36', -Math.sign(x), seed)),
    path(
      `M${c - 420 * k} ${stone + 260 * k}C${c - 290 * k} ${stone + 30 * k} ${c - 150 * k} ${stone - 20 * k} ${c} ${stone - 18 * k}C${c + 150 * k} ${stone - 20 * k} ${c + 290 * k} ${stone + 30 * k} ${c + 420 * k} ${stone + 260 * k}Z`,
      lin(['#5ab06a', '#24705a 35', '#0a3a40']),
      `filter="${volume({ depth: 26 * k, shade: NIGHT, light: '#ffe9a0', lightBy: 0.35 })}"`,
    ),
    glow(c, stone - 2 * k, 190 * k, '#fff0a8', 0.9, 40 * k),
    place(
      c,
      y,
      k,
      3,
      glow(0, 0, 270, '#ffd25a', 0.8),
      group(`filter="${shadow(0, 8, 8, NIGHT, 0.5)}"`, lantern()),
    ),
    mushroom(c - 180 * k, stone + 34 * k, 0.9 * k, '#3de0d8'),
    mushroom(c - 142 * k, stone + 56 * k, 0.6 * k, '#3de0d8'),
    mushroom(c + 178 * k, stone + 44 * k, 1.05 * k, '#ff8a6a'),
    ridge(f, stone + 120 * k, 50, lin(['#0f5a50', NIGHT]), { seed: 12, step: 110 }),
    fern(c - 270 * near, stone + 170 * k, 1.5 * near, 12),
    fern(c + 280 * near, stone + 180 * k, 1.7 * near, -14),
    f.tall
      ? [
          [250, 1215, 1.3, '#3de0d8'],
          [304, 1236, 0.8, '#3de0d8'],
          [500, 1270, 1.4, '#ff8a6a'],
          [446, 1290, 0.8, '#ff8a6a'],
        ]
          .map((one) => mushroom(...one))
          .join('') +
          ridge(f, 1345, 60, lin(['#0a4644', NIGHT]), { seed: 22, step: 120 }) +
          fern(330, 1400, 1.5, 4)
      : '',
    motes(f, { colour: '#ffe98a', count: 44, seed: 23, size: 4.5, to: stone + 160 * k }),
    frameShade(f, '#02141c'),
  );
}
