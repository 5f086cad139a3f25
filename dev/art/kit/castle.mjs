// Masonry: round towers, walls, torches, coins and gems.
import { glint, glow } from './air.mjs';
import {
  clip,
  dice,
  group,
  lin,
  line,
  mix,
  oval,
  path,
  place,
  rect,
  shadow,
  volume,
} from './paint.mjs';

/** Scattered stones that make a plain wall look built. */
export function stones(x, y, w, h, light, dark, { seed = 1, size = 34, by = 0.35 } = {}) {
  // Changing the number or order of rolls below moves the stones of existing walls that use the
  // same seed.
  const roll = dice(seed);
  // Rounded up so that the last row isn't left bare: a height of 100 with stones of 34 gives three
  // rows, 2 units too many, which the clip cuts off.
  const rows = Math.ceil(h / size);
  const parts = [];
  for (let row = 0; row < rows; row += 1) {
    // Each row starts up to one stone's size left of the wall, so the joints of neighbouring rows
    // don't line up.
    for (let at = x - roll(0, size); at < x + w;) {
      const long = size * roll(1.2, 2.2);
      // Stones are drawn 2 units smaller on each side, so the plain wall shows between them as
      // joints 4 units wide. The opacity varies from 0.1 to `by`, which keeps the pattern faint.
      parts.push(
        rect(
          at + 2,
          y + row * size + 2,
          long - 4,
          size - 4,
          roll() > 0.5 ? light : dark,
          `rx="${size * 0.18}" opacity="${roll(0.1, by)}"`,
        ),
      );
      at += long;
    }
  }
  // The clip is needed because rows start before the left edge and may run past the right one.
  return group(
    `clip-path="${clip(`<rect x="${x}" y="${y}" width="${w}" height="${h}"/>`)}"`,
    ...parts,
  );
}

/** A round tower with battlements or a pointed roof; `x` is its middle, `y` the top of its wall. */
export function keep(
  x,
  y,
  half,
  tall,
  {
    wall = '#6a5acd',
    dark = '#1c1040',
    lit = '#c8b8ff',
    roof = '',
    windows = '#ffd468',
    seed = 2,
    flag = '',
  } = {},
) {
  // Runs from left to right with its lightest tone at 25 % and its darkest at the right edge,
  // which makes flat rectangles look round and lit from the left.
  const round = lin(
    [mix(wall, dark, 0.3), `${mix(wall, lit, 0.35)} 25`, `${wall} 50`, mix(wall, dark, 0.7)],
    [0, 0, 1, 0],
  );
  const merlon = half * 0.38;
  // Half the width of the ring on top of the wall, which juts out by 18 % of `half` on both sides.
  const head = half * 1.18;
  // For a `half` of 100 the teeth reach from 62 to 12 above `y`, while the ring begins at 30 above
  // it. They overlap the ring, so no gap shows between them.
  const teeth = [-0.86, -0.3, 0.3, 0.86].map((at) =>
    rect(
      x + at * head - merlon / 2,
      y - half * 0.62,
      merlon,
      half * 0.5,
      round,
      `rx="${half * 0.06}"`,
    ),
  );
  const top = roof
    ? path(
        `M${x - head * 1.12} ${y - half * 0.3}Q${x - half * 0.35} ${y - half * 1.2} ${x} ${y - half * 3}Q${x + half * 0.35} ${y - half * 1.2} ${x + head * 1.12} ${y - half * 0.3}Q${x} ${y + half * 0.08} ${x - head * 1.12} ${y - half * 0.3}Z`,
        lin([mix(roof, '#ffffff', 0.35), `${roof} 35`, mix(roof, dark, 0.75)], [0, 0, 1, 0]),
      )
    : teeth.join('');
  // Where the flagpole starts: the peak of the roof, or about the top of the teeth. The pole goes
  // 4 units further down and is drawn first, so the roof hides its foot.
  const tip = y - half * (roof ? 3 : 0.6);
  const pole = flag
    ? line(`M${x} ${tip + 4}V${tip - half * 0.9}`, dark, half * 0.07) +
      path(
        `M${x} ${tip - half * 0.9}q${half * 0.4} ${-half * 0.14} ${half * 0.9} ${half * 0.1}l${-half * 0.22} ${half * 0.2}l${half * 0.22} ${half * 0.22}q${-half * 0.5} ${-half * 0.16} ${-half * 0.9} ${half * 0.02}Z`,
        flag,
      )
    : '';
  const pane = (wx, wy, s) =>
    glow(wx, wy, s * 2.6, windows, 0.5) +
    path(
      `M${wx - s * 0.5} ${wy + s}V${wy - s * 0.3}Q${wx} ${wy - s * 1.2} ${wx + s * 0.5} ${wy - s * 0.3}V${wy + s}Z`,
      lin(['#fff6cc', windows]),
    );
  // Later parts cover earlier ones, so the order matters: the stones lie on the wall, the ring
  // over the stones and the dark band below it as its shadow. The windows sit at fixed multiples
  // of `half` below `y`, whatever `tall` is, so the wall must be taller than about 2.9 times
  // `half` to hold the lower one.
  return group(
    '',
    pole,
    rect(x - half, y, half * 2, tall, round),
    stones(x - half, y, half * 2, tall, lit, dark, { seed, size: half * 0.34, by: 0.28 }),
    rect(x - head, y - half * 0.3, head * 2, half * 0.52, round, `rx="${half * 0.1}"`),
    rect(x - half, y + half * 0.22, half * 2, half * 0.16, dark, 'opacity=".35"'),
    top,
    windows
      ? pane(x - half * 0.1, y + half * 1.1, half * 0.24) +
          pane(x + half * 0.24, y + half * 2.7, half * 0.2)
      : '',
  );
}

/**
 * The origin lies in the bowl: the stick goes 60 units down from it and the flame 96 up. The glow
 * reaches 190 units and grows with `scale` too, so leave room for it.
 */
export function torch(x, y, scale = 1) {
  return place(
    x,
    y,
    scale,
    0,
    glow(0, -40, 190, '#ff9a2e', 0.75),
    line('M0 60L0 0', '#5a3018', 16, `filter="${volume({ depth: 6 })}"`),
    path('M-22 -6H22L14 20H-14Z', lin(['#c98a3a', '#5a2c10'])),
    path(
      'M0 -96C10 -66 34 -52 28 -22C24 2 -24 2 -28 -22C-32 -44 -10 -52 0 -96Z',
      lin(['#ff5a1e', '#ff9a1e', '#ffd23d']),
    ),
    path(
      'M2 -62C6 -44 18 -36 15 -18C12 -4 -12 -4 -15 -18C-17 -32 -2 -40 2 -62Z',
      lin(['#ffe27a', '#fffbe0']),
    ),
  );
}

/** A gold coin seen at a slant; `flat` is how much of its face shows. */
export function coin(x, y, r, turn = 0, flat = 0.7) {
  // The edge is the face's own oval in a darker colour, moved down by this much and drawn first.
  // With `r` 100 and `flat` 0.7 the face is 200 × 140 and 22 units of edge show below it.
  const thick = r * 0.22;
  return place(
    x,
    y,
    1,
    turn,
    oval(0, thick, r, r * flat, '#9a4a06'),
    oval(0, 0, r, r * flat, lin(['#fff3a6', '#ffc928 45', '#e88a0c'], [0, 0, 1, 1])),
    oval(
      0,
      0,
      r * 0.72,
      r * 0.72 * flat,
      'none',
      `stroke="#b8640a" stroke-width="${r * 0.09}" opacity=".7"`,
    ),
    oval(-r * 0.05, 0, r * 0.22, r * 0.3 * flat, '#fff1a0', 'opacity=".85"'),
  );
}

/** Loose coins between two heights; more of them near the middle. */
export function coinHeap(x, y, half, tall, { seed = 4, size = 26, count = 90 } = {}) {
  const roll = dice(seed);
  const coins = Array.from({ length: count }, () => {
    const across = roll(-1, 1);
    // The heap's outline: full height in the middle, about two thirds of it halfway out and
    // nothing at the ends.
    const height = (1 - Math.abs(across) ** 1.6) * tall;
    // The order is that of `coin`'s parameters, since each list is spread into a call. The sort
    // below relies on the second value being the height: upper coins are drawn first, so lower
    // ones lie over them.
    return [
      x + across * half,
      y - height * roll(0, 1),
      size * roll(0.8, 1.15),
      roll(-24, 24),
      roll(0.45, 0.85),
    ];
  }).sort((a, b) => a[1] - b[1]);
  // A solid mound behind the coins fills the gaps between them. It is 20 units wider on each side
  // and reaches 40 below `y`, so its foot needs something in front of it.
  const mound = path(
    `M${x - half - 20} ${y + 40}Q${x - half * 0.6} ${y - tall * 0.7} ${x} ${y - tall}Q${x + half * 0.6} ${y - tall * 0.7} ${x + half + 20} ${y + 40}Z`,
    lin(['#ffc93a', '#c46a08', '#6a2c06']),
  );
  return (
    mound +
    group(`filter="${shadow(0, 3, 2, '#5a2404', 0.6)}"`, ...coins.map((one) => coin(...one))) +
    Array.from({ length: 4 }, () =>
      glint(x + roll(-0.7, 0.7) * half, y - roll(0.1, 0.8) * tall, size * 0.9, '#fffbe0'),
    ).join('')
  );
}

/** Coins from side to side and down to the foot of the picture, larger as they come nearer. */
export function coinField(f, from, size, seed = 12) {
  const roll = dice(seed);
  const coins = [];
  // Rows come closer than a coin's height and grow by 3 % each: from size 20, the second row lies
  // 12.4 lower with coins of 20.6. Going downwards lets near coins cover far ones.
  for (let y = from, r = size; y < f.h + r; y += r * 0.62, r *= 1.03) {
    for (let x = -roll(0, r); x < f.w + r; x += r * roll(1.1, 1.7))
      coins.push(
        coin(x, y + roll(-0.25, 0.25) * r, r * roll(0.85, 1.1), roll(-26, 26), roll(0.45, 0.85)),
      );
  }
  return (
    rect(0, from, f.w, f.h - from, lin(['#c8780f', '#6a2c06'])) +
    group(`filter="${shadow(0, 3, 2, '#5a2404', 0.6)}"`, ...coins)
  );
}

/** A cut gem, seen from the front; its origin is its middle. */
export function gem(x, y, r, colour, turn = 0) {
  // A positive share mixes in white and a negative one the dark tone: 0.3 is 30 % lighter, -0.35
  // is 35 % darker.
  const tone = (share) =>
    share > 0 ? mix(colour, '#ffffff', share) : mix(colour, '#1a0430', -share);
  // Points are given in units of the radius. The thin stroke in the facet's own colour hides the
  // hairlines that would show between neighbouring shapes.
  const facet = (points, share) =>
    path(
      `M${points.map(([px, py]) => `${px * r} ${py * r}`).join('L')}Z`,
      tone(share),
      `stroke="${tone(share)}" stroke-width="1"`,
    );
  // The outer corners are a, b, c, d and e, clockwise from the upper left, with d as the lower
  // tip; p and q are the inner corners that the facets share. Moving one here keeps the facets
  // joined.
  const [a, b, c, d, e, p, q] = [
    [-0.62, -0.72],
    [0.62, -0.72],
    [1, -0.22],
    [0, 1],
    [-1, -0.22],
    [-0.42, -0.22],
    [0.42, -0.22],
  ];
  // The six facets cover the outline without a hole. Their shares put the brightest on top and the
  // darkest at the lower right, so the light seems to come from the upper left. `turn` rotates
  // this light along with the gem.
  return place(
    x,
    y,
    1,
    turn,
    glow(0, 0, r * 1.9, colour, 0.55),
    facet([a, b, q, p], 0.62),
    facet([a, p, e], 0.3),
    facet([b, c, q], 0.1),
    facet([e, p, d], 0.12),
    facet([p, q, d], 0.3),
    facet([q, c, d], -0.35),
    path(
      `M${-0.3 * r} ${-0.62 * r}L${0.1 * r} ${-0.62 * r}L${-0.04 * r} ${-0.34 * r}L${-0.32 * r} ${-0.34 * r}Z`,
      '#fff',
      'opacity=".7"',
    ),
  );
}
