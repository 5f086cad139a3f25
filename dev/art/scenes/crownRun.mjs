// Crown Run: the crown has grown legs and flees over the roofs at sunset; its king runs after it.
import { cloud, frameShade, glow, motes, rays, ridge, sky } from '../kit/air.mjs';
import { coin, keep } from '../kit/castle.mjs';
import { crown, king } from '../kit/king.mjs';
import {
  clip,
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

/**
 * Besides shading the figures, this is the tone that roof tiles darken towards on their way down
 * the slope.
 */
const DUSK = '#3a0a4a';

/**
 * The origin lies within the crown, and legs and arms hang from it. The trailing limbs are painted
 * before the crown in a darker gold, the leading ones after it, which gives the body depth.
 */
function runner() {
  // One filter serves limbs, shoes and gloves, so they keep the same relief.
  const limb = volume({ depth: 7, shade: DUSK, light: '#fff0c0' });
  // The pupil is shifted 5 to the right, the way the crown runs. The larger brown oval below it
  // serves as a soft rim.
  const eye = (x) =>
    oval(x, -52, 22, 28, '#8a3a00', 'opacity=".5"') +
    oval(x, -54, 20, 26, '#fff') +
    oval(x + 5, -51, 13, 17, '#3a1420') +
    oval(x + 1, -58, 5, 6.5, '#fff') +
    oval(x + 10, -43, 2.6, 3, '#fff');
  // The shoe turns around its own origin at the end of the leg: 68 degrees kicks the rear one up,
  // while -8 nearly cancels the runner's own tilt of 7, so the front sole lies almost flat.
  const shoe = (x, y, turn) =>
    place(
      x,
      y,
      1,
      turn,
      path(
        'M-20 -16Q-24 16 -18 18H38Q50 16 46 2Q40 -10 18 -12L16 -20Z',
        lin(['#ff6a7a', '#c01450']),
        `filter="${limb}"`,
      ),
      line('M-18 20H42', '#fff', 7),
    );
  const glove = (x, y) => oval(x, y, 19, 19, lin(['#ffffff', '#d8c8f0']), `filter="${limb}"`);
  return group(
    '',
    line('M-34 -8Q-52 34 -92 40', '#e08a14', 15, `filter="${limb}"`),
    shoe(-100, 34, 68),
    line('M-84 -30Q-128 -22 -142 -58', '#e08a14', 14, `filter="${limb}"`),
    glove(-144, -64),
    place(0, 0, 1.12, 0, crown({ jewels: false, velvet: '#d81b60' })),
    eye(-30),
    eye(34),
    path('M-18 -20Q4 -10 28 -22Q24 6 4 6Q-14 4 -18 -20Z', '#7a1030'),
    path('M-8 0Q6 -10 20 -4Q14 6 4 6Q-4 5 -8 0Z', '#ff7a8a'),
    oval(-58, -26, 12, 8, '#ff5a3a', 'opacity=".55"'),
    oval(62, -28, 12, 8, '#ff5a3a', 'opacity=".55"'),
    line('M36 -6Q62 30 58 64', '#f2a01c', 15, `filter="${limb}"`),
    shoe(60, 78, -8),
    line('M88 -30Q126 -8 146 -40', '#f2a01c', 14, `filter="${limb}"`),
    glove(150, -46),
  );
}

/** A house seen from the side: its tiled roof with the crest at `y`, and a wall with lit windows down to the foot of the picture. */
function house(f, x, y, half, slope, colour, seed = 0) {
  // Tile height follows the width of the house, and the slope is then filled with whole rows: a
  // half of 252 and a slope of 130 give 32.76 per row and 3.97, rounded to 4.
  const rowTall = half * 0.13;
  const rows = Math.round(slope / rowTall);
  // Rows are built from the bottom up, so that each one overlaps the row below it, as real tiles
  // do. A tile is 1.7 rows tall and starts 0.4 above its row, which hides the joints.
  const tiles = Array.from({ length: rows }, (_, n) => {
    const row = rows - 1 - n;
    // The roof widens downwards from 0.84 of `half`; with four rows the lowest reaches 1.065.
    const wide = half * (0.84 + (0.3 * row) / rows);
    const count = 17;
    const tile = (wide * 2) / count;
    // Odd rows get an 18th tile and start half a tile further left, which staggers the joints and
    // still covers both ends.
    return Array.from({ length: count + (row % 2) }, (_, i) => {
      const left = x - wide + (i - (row % 2) / 2) * tile;
      // A repeatable variation in five steps from 0 to 0.8, with no roller involved: tile 2 in row
      // 1 with seed 3 gives 36 % 5 = 1, so 0.2.
      const odd = ((i * 13 + row * 7 + seed) % 5) / 5;
      return rect(
        left + 0.5,
        y + row * rowTall - rowTall * 0.4,
        tile - 1,
        rowTall * 1.7,
        mix(mix(colour, '#ffb070', odd * 0.22), DUSK, (row / rows) * 0.4),
        `rx="${tile * 0.46}"`,
      );
    }).join('');
  });
  // The trailing space is needed: it separates this x from the y written straight after it in the
  // path.
  const side = (at, out) => `${x + at * half * out} `;
  // A trapezium that trims the staggered tile ends to straight slanting edges. It extends above
  // the first row and below the last, so only the sides are cut.
  const shape = clip(
    path(
      `M${side(-1, 0.85)}${y - rowTall}L${side(-1, 1.1)}${y + slope + rowTall * 2}H${side(1, 1.1)}L${side(1, 0.85)}${y - rowTall}Z`,
      '#000',
    ),
  );
  // Close to the lower edge of the last tile row, give or take the rounding of `rows`. The wall
  // starts 20 higher, so no gap shows beneath the tiles.
  const eaves = y + slope + rowTall * 0.3;
  const wall = half * 0.98;
  const gap = wall * 0.5;
  // Two rows of four: the columns stand at a quarter and three quarters of the half wall on either
  // side of `x`, the rows 0.55 and 1.7 gaps below the eaves.
  const windows = Array.from({ length: 8 }, (_, i) => {
    const [wx, wy] = [x + ((i % 4) - 1.5) * gap, eaves + gap * (0.55 + Math.floor(i / 4) * 1.15)];
    const s = gap * 0.2;
    // One window in three stays dark, and `seed` moves the pattern: seed 3 darkens windows 1, 4
    // and 7.
    const lit = (i + seed) % 3 !== 1;
    return (
      (lit ? glow(wx, wy, s * 3.4, '#ffb84a', 0.6) : '') +
      path(
        `M${wx - s} ${wy + s * 1.5}V${wy - s * 0.5}Q${wx} ${wy - s * 1.9} ${wx + s} ${wy - s * 0.5}V${wy + s * 1.5}Z`,
        lit ? lin(['#fff0a8', '#ff9a3a']) : '#4a1a5c',
        `stroke="#5a1a54" stroke-width="${s * 0.24}"`,
      ) +
      line(
        `M${wx} ${wy - s}V${wy + s * 1.4}M${wx - s} ${wy + s * 0.3}H${wx + s}`,
        '#7a2a5c',
        s * 0.16,
      )
    );
  });
  // The clip sits on the innermost group, so relief and shadow are made from the trimmed roof.
  // Placed outside them, it would cut the shadow away.
  return group(
    '',
    rect(
      x - wall,
      eaves - 20,
      wall * 2,
      f.h - eaves + 40,
      lin(['#6a1f5c', '#a83a6a 12', '#5a1a5c']),
    ),
    ...windows,
    group(
      `filter="${shadow(0, 12, 8, DUSK, 0.7)}"`,
      group(
        `filter="${volume({ depth: 3.5, shade: DUSK, light: '#ffe0a0', lightBy: 0.45 })}"`,
        group(`clip-path="${shape}"`, ...tiles),
      ),
    ),
    rect(
      x - half * 0.88,
      y - half * 0.05,
      half * 1.76,
      half * 0.085,
      lin(['#ffe0a0', '#e0603a']),
      `rx="${half * 0.042}" filter="${shadow(0, 5, 4, DUSK, 0.5)}"`,
    ),
  );
}

export function crownRun(f) {
  const c = f.w / 2;
  const [y, k] = f.tall ? [700, 1.34] : [330, 1.12];
  // The runner's tilt brings the front sole to about 105k below `y`, so the roof ridge has to lie
  // here for the foot to touch it.
  const crest = y + 104 * k;
  const town = { wall: '#c8508a', dark: DUSK, lit: '#ffb0a0', windows: '#ffe27a', roof: '#7a2a9c' };
  // Distance sets the order. The king stands after the left house and before the large one: at
  // scale 0.26k his feet fall about 120k below `y`, near the left crest at 118k. Moving either
  // means moving both.
  return group(
    '',
    sky(f, '#4a1a8c', '#c42f8a 28', '#ff6a5a 48', '#ffb84a 66', '#ff8a5a'),
    glow(c + 20, y - 20 * k, 460 * k, '#ffd0a8', 1),
    rays(c + 20, y - 20 * k, 820 * k, '#fff6c8', { count: 26, by: 0.4 }),
    oval(c + 20, y - 20 * k, 186 * k, 186 * k, rad(['#ffffff', '#fff4e4 70', '#ffd8c4'])),
    cloud(c - 230 * k, y - 190 * k, 130 * k, {
      top: '#ffd0b0',
      foot: '#e8588a',
      shade: '#a82a8a',
      seed: 2,
    }),
    cloud(c + 240 * k, y - 130 * k, 120 * k, {
      top: '#ffe0b0',
      foot: '#f2708a',
      shade: '#b8328a',
      seed: 5,
    }),
    f.tall
      ? cloud(c + 120, 180, 150, { top: '#f08ac0', foot: '#a83a9c', shade: '#6a1f8c', seed: 8 })
      : '',
    ridge(f, y + 84 * k, 34 * k, '#f0785a', { seed: 5, step: 120 }),
    keep(c - 232 * k, y - 60 * k, 36 * k, 400 * k, { ...town, flag: '#ffe27a', seed: 4 }),
    keep(c + 236 * k, y - 10 * k, 42 * k, 400 * k, { ...town, flag: '#ffe27a', seed: 7 }),
    keep(c + 160 * k, y + 60 * k, 28 * k, 300 * k, { ...town, seed: 9 }),
    house(f, c - 214 * k, y + 118 * k, 130 * k, 90 * k, '#b03a7a', 1),
    place(
      c - 190 * k,
      y + 42 * k,
      0.26 * k,
      6,
      king({
        mood: 'afraid',
        look: [1, 0],
        hands: [
          [-130, 40],
          [170, 60],
        ],
        feet: [
          [-60, 290, 40],
          [60, 316, -20],
        ],
        hat: '',
      }),
    ),
    house(f, c + 56 * k, crest, 252 * k, 130 * k, '#d8455a', 3),
    oval(c + 36 * k, crest - 6 * k, 110 * k, 10 * k, DUSK, 'opacity=".5"'),
    place(c + 10 * k, y, k, 7, group(`filter="${shadow(0, 8, 8, DUSK, 0.5)}"`, runner())),
    coin(c - 150 * k, y - 66 * k, 17 * k, 20, 0.8),
    coin(c - 210 * k, y - 12 * k, 14 * k, -20, 0.6),
    coin(c + 200 * k, y + 70 * k, 16 * k, 10, 0.5),
    f.tall
      ? house(f, c - 250, 1270, 240, 150, '#8a2a7a', 5) +
          house(f, c + 270, 1330, 250, 140, '#7a2474', 2)
      : '',
    motes(f, { colour: '#fff0a0', count: 26, seed: 31, to: crest }),
    frameShade(f, '#1c0428', { rim: 0.35, foot: 0.9 }),
  );
}
