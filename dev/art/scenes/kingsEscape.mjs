// King's Escape: the king slips out of the lit castle gate by night, the key in his hand.
import { cloud, frameShade, glint, glow, rays, ridge, sky, stars } from '../kit/air.mjs';
import { coin, keep, stones, torch } from '../kit/castle.mjs';
import { king } from '../kit/king.mjs';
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
  rad,
  rect,
  shadow,
  volume,
} from '../kit/paint.mjs';

const NIGHT = '#160a3a';

/**
 * The origin is where shaft and ring meet: the shaft rises to -118 and the ring hangs below, its
 * stroke overlapping the shaft's end.
 */
function key() {
  const gold = '#ffcf33';
  // Called twice: the dark copy is 10 wider and shows as a 5 wide outline around the gold one. It
  // returns a list, which the callers spread.
  const shape = (colour, grow) => [
    line('M0 0V-118', colour, 17 + grow),
    line('M6 -106H38M6 -76H30', colour, 17 + grow),
    `<circle cx="0" cy="34" r="31" fill="none" stroke="${colour}" stroke-width="${17 + grow}"/>`,
  ];
  return group(
    '',
    ...shape('#6a1f10', 10),
    group(`filter="${volume({ depth: 7, shade: '#b84a00', lightBy: 0.9 })}"`, ...shape(gold, 0)),
  );
}

/** The gate: a wall with a lit arch, its ring of stones and a raised portcullis. */
function gate(f, x, y, k, top) {
  // `kingsEscape` works out its floor with the same `y + 318k`. Keep the two equal, or the cobbles
  // will not start where the gate ends.
  const [half, floor] = [212 * k, y + 318 * k];
  // The height where the straight jambs turn into the half circle; ring, side stones and bars are
  // measured from it.
  const spring = y - 30 * k;
  const arch = (grow) =>
    `M${x - half - grow} ${floor}V${spring}A${half + grow} ${half + grow} 0 0 1 ${x + half + grow} ${spring}V${floor}Z`;
  // Thirteen stones turn around the arch's centre in steps of 15 degrees, from -90 at the left
  // through 0 at the top. At their middle radius of 235k a step is about 61.5k, so stones 57k wide
  // leave a narrow joint.
  const ring = Array.from({ length: 13 }, (_, i) => {
    const turn = -90 + (i * 180) / 12;
    return place(
      x,
      spring,
      1,
      turn,
      rect(
        -29 * k,
        -half - 52 * k,
        57 * k,
        58 * k,
        lin([mix('#9c86e8', NIGHT, (i % 3) * 0.1), '#55419f']),
        `rx="${9 * k}"`,
      ),
    );
  });
  // The columns continue the ring: their middle also lies 23k outside the opening. They begin 30k
  // lower, as the ring's last stones lie on their side and reach about 29k down.
  const sides = [-1, 1].flatMap((side) =>
    Array.from({ length: 5 }, (_, i) =>
      rect(
        x + side * (half + 23 * k) - 29 * k,
        spring + 30 * k + i * 62 * k,
        58 * k,
        58 * k,
        lin(['#8b75d8', '#4b3892']),
        `rx="${9 * k}"`,
      ),
    ),
  );
  // Seven bars 58k apart, with number 3 in the middle. They start 20 above the arch's top, where
  // the clip cuts them, and end high up so that the way out stays open.
  const bars = Array.from({ length: 7 }, (_, i) => {
    const at = x + (i - 3) * 58 * k;
    const end = spring - half * 0.42;
    return path(
      `M${at - 8 * k} ${spring - half - 20}V${end}L${at} ${end + 26 * k}L${at + 8 * k} ${end}V${spring - half - 20}Z`,
      lin(['#1d1030', '#4a3560']),
    );
  });
  // The opening is painted after the stones, whose inner edges reach 6k into it, and so gives them
  // a clean curve. Light, rays and bars share a clip of the same outline.
  return group(
    '',
    rect(0, top, f.w, floor - top, lin(['#5a45b0', '#46339a 40', '#2c1d6c'])),
    stones(0, top, f.w, floor - top, '#a590ff', '#170a40', { seed: 8, size: 46 * k, by: 0.4 }),
    group(`filter="${shadow(0, 8, 10, NIGHT, 0.8)}"`, ...sides, ...ring),
    path(arch(0), lin(['#f2641c', '#ff9a2e 45', '#ffd98a'])),
    group(
      `clip-path="${clip(path(arch(0), '#000'))}"`,
      glow(x, y + 60 * k, 270 * k, '#fff0b0', 0.9),
      rays(x, y + 40 * k, 420 * k, '#ffffff', { count: 18, by: 0.55 }),
      ...bars,
      rect(x - half, spring - half * 0.62, half * 2, 13 * k, '#2a1840'),
    ),
  );
}

/**
 * Paves from `floor` to past the foot of the picture. `seed` changes the pattern, so scenes
 * sharing this paving need not look alike.
 */
export function cobbles(f, floor, seed = 4) {
  const roll = dice(seed);
  const parts = [];
  for (let row = 0, y = floor; y < f.h + 40; row += 1) {
    // Rows grow towards the viewer, 16, 24, 32 and so on, which makes the ground seem to come
    // nearer.
    const tall = 16 + row * 8;
    // Each row starts a random distance left of the edge, up to twice its height, so joints do not
    // line up and the edge stays covered.
    for (let x = -roll(0, tall * 2); x < f.w;) {
      const wide = tall * roll(1.8, 2.8);
      // Lamplight falls off from the middle: 1 at the centre, about 0.19 at the picture's edge.
      // The clamp keeps stones further out from going below 0.
      const near = 1 - Math.min(1, Math.abs(x + wide / 2 - f.w / 2) / (f.w * 0.62));
      parts.push(
        rect(
          x + 2,
          y + 2,
          wide - 4,
          tall - 4,
          mix('#3a2878', '#ffb865', near * Math.max(0.1, 0.75 - row * 0.1)),
          `rx="${tall * 0.32}"`,
        ),
      );
      x += wide;
    }
    // The height depends on the row, so `y` advances here and not in the loop header; without this
    // the loop would never end.
    y += tall;
  }
  // The dark base shows through the 4 wide gaps between the stones as joints.
  return (
    rect(0, floor, f.w, f.h - floor, '#1d1148') +
    group(
      `filter="${volume({ depth: 5, shade: NIGHT, light: '#ffe9c0', lightBy: 0.3 })}"`,
      ...parts,
    )
  );
}

/**
 * A backdrop shared by two scenes. Moon, clouds and hills hang from `horizon`, so one number moves
 * them together: 500 puts the moon at 170, 620 at 290.
 */
export function castleNight(f, horizon) {
  const c = f.w / 2;
  return group(
    '',
    sky(f, '#150a44', '#3a1f8c 22', '#7a3fc0 48', '#ff8a8a 100'),
    stars(f, { count: 120, to: horizon, seed: 5 }),
    glow(c + 150, horizon - 330, 260, '#ffe9c0', 0.8),
    oval(
      c + 150,
      horizon - 330,
      74,
      74,
      rad(['#fffdf0', '#ffeab8 70', '#f7c88a'], [0.4, 0.35, 0.7]),
    ),
    cloud(c - 210, horizon - 240, 150, {
      top: '#c79af5',
      foot: '#6a3fb8',
      shade: '#3a1f8c',
      seed: 3,
      by: 0.85,
    }),
    cloud(c + 290, horizon - 180, 140, {
      top: '#d9a8f5',
      foot: '#7a49c0',
      shade: '#3a1f8c',
      seed: 6,
      by: 0.9,
    }),
    ridge(f, horizon - 60, 90, '#4a2a9c', { seed: 9, step: 120 }),
  );
}

export function kingsEscape(f) {
  const c = f.w / 2;
  const [y, k] = f.tall ? [790, 1.06] : [282, 0.78];
  const floor = y + 318 * k;
  // In the tall format the wall starts at 400, leaving room for keeps and battlements above. In
  // the wide one it starts above the picture, so both are left out.
  const top = f.tall ? 400 : -40;
  const tower = { wall: '#6a54cc', dark: NIGHT, lit: '#d0baff' };
  // The gate goes over the keeps, hiding their feet, and the king comes after the cobbles and his
  // shadow. The key is passed as `held`, placed close to his left hand point at -158, 40, so move
  // them together.
  return group(
    '',
    castleNight(f, f.tall ? 500 : 260),
    f.tall
      ? keep(c - 225, 250, 62, 300, { ...tower, roof: '#ff4f7b', flag: '#ffcf4a', seed: 3 }) +
          keep(c + 235, 300, 56, 300, { ...tower, roof: '#ff4f7b', flag: '#ffcf4a', seed: 4 }) +
          keep(c, 235, 84, 300, { ...tower, flag: '#ffcf4a', seed: 5 })
      : '',
    gate(f, c, y, k, top),
    f.tall
      ? Array.from({ length: 8 }, (_, i) =>
          rect(i * 96 - 24, top - 44, 62, 70, lin(['#8a74dc', '#5a45b0']), 'rx="7"'),
        ).join('') + rect(0, top + 8, f.w, 16, '#a08bec')
      : '',
    torch(c - 286 * k, y + 10 * k, k * 0.9),
    torch(c + 286 * k, y + 10 * k, k * 0.9),
    cobbles(f, floor),
    glow(c, floor + 20, 340 * k, '#ffd98a', 0.7, 90 * k),
    oval(c, floor + 24 * k, 150 * k, 24 * k, NIGHT, 'opacity=".55"'),
    place(
      c,
      y,
      k,
      0,
      king({
        hands: [
          [-158, 40],
          [166, 92],
        ],
        look: [0.7, -0.1],
        feet: [
          [-58, 306, 16],
          [50, 326, -6],
        ],
        tilt: -4,
        capeShape:
          'M-60 108C-150 130 -226 190 -262 262C-210 250 -190 288 -150 284C-120 320 60 300 120 270C120 200 110 150 60 108Z',
        held: place(-164, 26, 1.15, -22, key()),
      }),
    ),
    glint(c - 205 * k, y - 60 * k, 34 * k, '#fff6c0'),
    coin(c - 200 * k, floor + 50 * k, 26 * k, -14),
    coin(c + 180 * k, floor + 74 * k, 30 * k, 12),
    coin(c + 236 * k, floor + 22 * k, 20 * k, -8),
    frameShade(f, '#0a0424'),
  );
}
