// Moon Hop: a rabbit in a space suit floats from block to block above the moon.
import { frameShade, glint, glow, motes, ridge, sky, stars } from '../kit/air.mjs';
import {
  clip,
  dice,
  group,
  lin,
  line,
  oval,
  path,
  place,
  ramp,
  shadow,
  volume,
} from '../kit/paint.mjs';
import { slab, tower } from '../kit/slabs.mjs';

/**
 * Both the sky and the shaded side of the Earth take this colour, so changing it shifts the two
 * together.
 */
const NIGHT = '#0f0c3c';
/**
 * These options are spread into the volume filters of the suit, limbs and helmet, so they share
 * one violet shade. Each use adds only its own depth, and the helmet also adds a white rim.
 */
const SUIT = { shade: '#4a3aa8', shadeBy: 0.55, lightBy: 0.8 };

/**
 * Takes the filter of the rabbit instead of making one, so both boots are shaded like the body.
 * Its origin lies near the ankle, which lets place turn a boot there: by 70 for the trailing foot,
 * by -6 for the other.
 */
const BOOT = (round) =>
  path(
    'M-28 -20Q-30 30 -22 32H36Q56 30 50 8Q42 -8 26 -8L26 -20Q0 -28 -28 -20Z',
    lin(['#ff9a6a', '#f2504a']),
    `filter="${round}"`,
  ) + line('M-20 33H38', '#ffffff', 8);

/** The rabbit; its origin is the middle of its helmet. */
function rabbit() {
  const white = lin(['#ffffff', '#f0ecff 50', '#b8aef0']);
  const round = volume({ depth: 15, ...SUIT });
  // A side of -1 or 1 mirrors both the position and the tilt: -1 puts the ear at x -40, turned by
  // -13. The outline starts just below its own origin, so the ear swings about its root.
  const ear = (side) =>
    place(
      side * 40,
      -84,
      1,
      side * 13,
      path('M-27 20C-36 -60 -26 -146 0 -146C26 -146 36 -60 27 20Z', white, `filter="${round}"`),
      path('M-13 4C-18 -50 -12 -118 0 -118C12 -118 18 -50 13 4Z', lin(['#ffb0c8', '#ff7aa8'])),
    );
  const limb = (d, width) => line(d, '#f4f0ff', width, `filter="${volume({ depth: 9, ...SUIT })}"`);
  const eye = (x) =>
    oval(x, 4, 15, 20, '#2a1a4a') +
    oval(x - 5, -4, 5.6, 7.5, '#fff') +
    oval(x + 4, 13, 3, 3.6, '#fff', 'opacity=".8"');
  // Later parts paint over earlier ones. The backpack and ears come before the helmet, which
  // covers the roots of the ears, and the boots come after the legs to hide their ends. The face
  // is clipped to an oval slightly smaller than the dark visor, so a dark edge stays visible
  // around it.
  return group(
    '',
    `<rect x="-78" y="86" width="156" height="118" rx="34" fill="${lin(['#ff8a6a', '#c83a6a'])}" filter="${round}"/>`,
    ear(-1),
    ear(1),
    limb('M-34 204Q-66 232 -92 214', 42),
    limb('M34 204Q58 246 40 270', 42),
    place(-104, 206, 1, 70, BOOT(round)),
    place(38, 282, 1, -6, BOOT(round)),
    path(
      'M-60 88Q0 70 60 88Q84 150 58 206Q0 236 -58 206Q-84 150 -60 88Z',
      white,
      `filter="${round}"`,
    ),
    `<rect x="-30" y="134" width="60" height="40" rx="10" fill="#5a4ac8"/><circle cx="-13" cy="154" r="7" fill="#ffd84a"/><circle cx="13" cy="154" r="7" fill="#2af0d0"/>`,
    limb('M-62 112Q-112 108 -128 62', 38),
    limb('M62 112Q112 116 134 78', 38),
    oval(-130, 50, 24, 24, '#ff7a5a', `filter="${round}"`),
    oval(138, 66, 24, 24, '#ff7a5a', `filter="${round}"`),
    oval(0, 0, 114, 106, white, `filter="${volume({ depth: 20, ...SUIT, rim: '#ffffff' })}"`),
    oval(0, 6, 92, 80, '#5a4ac8'),
    group(
      `clip-path="${clip(oval(0, 6, 86, 74, '#000'))}"`,
      oval(0, 10, 100, 90, lin(['#ffffff', '#e8dcff'])),
      oval(0, 78, 60, 34, '#fff'),
    ),
    eye(-34),
    eye(34),
    path('M-9 24Q0 18 9 24Q6 34 0 35Q-6 34 -9 24Z', '#ff6a9a'),
    line('M0 36V42M-14 42Q-7 52 0 42Q7 52 14 42', '#4a2a6a', 4.5),
    oval(-58, 32, 13, 8, '#ff8ab0', 'opacity=".65"'),
    oval(58, 32, 13, 8, '#ff8ab0', 'opacity=".65"'),
    path('M-78 -14Q-70 -56 -26 -64Q-54 -40 -60 -4Z', '#fff', 'opacity=".9"'),
    oval(0, 6, 89, 77, 'none', 'stroke="#bff4ff" stroke-width="5" opacity=".7"'),
  );
}

function earth(x, y, r) {
  // Outlines for a globe of radius 1 around 0, 0, which place enlarges by r. With r 150, a point
  // at .88 ends up 132 from the centre. New land must be drawn in the same small units.
  const land = [
    'M.05 -.98C.3 -.95 .62 -.78 .7 -.6C.62 -.5 .5 -.56 .44 -.46C.5 -.36 .34 -.3 .3 -.42C.2 -.4 .22 -.6 .1 -.62C-.02 -.7 -.08 -.9 .05 -.98Z',
    'M.36 -.2C.5 -.3 .78 -.28 .88 -.1C.98 0 .86 .12 .8 .26C.78 .46 .64 .62 .56 .56C.5 .48 .56 .3 .46 .2C.32 .16 .24 -.06 .36 -.2Z',
    'M-.2 .3C-.06 .24 .12 .36 .1 .52C.06 .66 -.06 .74 -.08 .9C-.18 .96 -.24 .76 -.26 .62C-.34 .5 -.32 .36 -.2 .3Z',
    'M-.1 -.3C0 -.34 .06 -.24 0 -.16C-.1 -.1 -.2 -.2 -.1 -.3Z',
  ];
  // The volume filter sits on the group around sea, land and clouds, so light and shade fall
  // across them as on one ball. The clip cuts land and cloud bands at the rim, where the bands
  // would otherwise stick out, as they reach x -1 and 1 at some height.
  return group(
    '',
    glow(x, y, r * 1.9, '#5ac8ff', 0.8),
    group(
      `filter="${volume({ depth: r * 0.3, shade: NIGHT, shadeBy: 0.85, light: '#e0ffff' })}"`,
      oval(x, y, r, r, lin(['#5ae0ff', '#2f7df0', '#3a3dc0'])),
      group(
        `clip-path="${clip(oval(x, y, r, r, '#000'))}"`,
        place(x, y, r, 12, ...land.map((d) => path(d, '#5ae8a0'))),
        place(
          x,
          y,
          r,
          -8,
          path(
            'M-1 -.2Q-.3 -.4 .3 -.2T1 -.3V-.2Q.4 0 -.2 -.1T-1 -.1ZM-1 .35Q0 .2 .4 .35T1 .3V.38Q.4 .5 0 .42T-1 .45Z',
            '#fff',
            'opacity=".75"',
          ),
        ),
      ),
    ),
  );
}

/**
 * Scatters 16 craters from y down to 95 percent of the picture height, so y must lie above that
 * level.
 */
function craters(f, y, seed) {
  const roll = dice(seed);
  return Array.from({ length: 16 }, () => {
    const [x, at] = [roll(0, f.w), roll(y, f.h * 0.95)];
    // Craters grow towards the viewer. Halfway between y and the bottom edge the base is 12 + 30 =
    // 42, and the roll turns that into 25 to 55. The ovals are then flattened to about a third to
    // lie on the ground.
    const r = (12 + ((at - y) / (f.h - y)) * 60) * roll(0.6, 1.3);
    return (
      oval(x, at, r, r * 0.36, '#7a68c8', 'opacity=".8"') +
      oval(x, at + r * 0.07, r * 0.9, r * 0.28, '#4f3fa0', 'opacity=".8"')
    );
  }).join('');
}

export function moonHop(f) {
  const c = f.w / 2;
  // y is the level the figure hangs from and k the scale of the scene. Most other lengths are
  // multiples of k, so a tall and a wide picture keep the same composition.
  const [y, k] = f.tall ? [640, 1.24] : [236, 0.82];
  // The sole of the lower boot is at 282 + 33 = 315 in the rabbit's units, and the rabbit is
  // placed 36 lower than y. That makes about 351, so some 20 units of air remain above the tower
  // at 372.
  const top = y + 372 * k;
  const ground = top + (f.tall ? 260 : 60) * k;
  // Runs through the colours over nine blocks: index 0 gives 0, index 8 gives 1, and index 9
  // starts again at the yellow end.
  const colourOf = (i) =>
    ramp(['#ffd98a', '#ffab9a', '#f08ad0', '#a98af5', '#7ab8ff'], (i % 9) / 8);
  return group(
    '',
    sky(f, NIGHT, '#2a2080 35', '#6a4fc8 66', '#c88ae0'),
    stars(f, { count: f.tall ? 220 : 130, to: ground, seed: 33, size: 2.2 }),
    earth(c + 168 * k, y - 60 * k, 150 * k),
    ridge(f, ground, 70 * k, lin(['#b8a4f0', '#6a58c0']), { seed: 3, step: 130 }),
    ridge(f, ground + 50 * k, 50 * k, lin(['#e8dcff', '#9a88e0 40', '#4a3a9c']), {
      seed: 7,
      step: 160,
    }),
    craters(f, ground + 70 * k, 5),
    tower({
      x: c + 12 * k,
      top,
      foot: f.h + 60,
      half: 112 * k,
      tall: 54 * k,
      colourOf,
      // The pattern repeats after five blocks and is a length, hence the factor k. Index 0 gives
      // no offset, which fits the shadow oval drawn at the tower's own x.
      lean: (i) => [0, 8, -8, 6, -4][i % 5] * k,
      options: { dark: '#3a2a8c' },
      decorate: (i, x, at) =>
        oval(x - 50 * k, at + 58 * k, 11 * k, 9 * k, '#5a3a9c', 'opacity=".25" ') +
        oval(x + 44 * k, at + 64 * k, 8 * k, 8 * k, '#2a1a6c', 'opacity=".25"'),
    }),
    slab(c - 216 * k, y + 250 * k, 52 * k, 34 * k, '#ffab9a', { dark: '#3a2a8c' }),
    slab(c + 232 * k, y + 190 * k, 42 * k, 30 * k, '#7ab8ff', { dark: '#3a2a8c' }),
    line(
      `M${c - 216 * k} ${y + 224 * k}Q${c - 190 * k} ${y + 60 * k} ${c - 96 * k} ${y + 30 * k}`,
      '#fff',
      6 * k,
      'stroke-dasharray="1 18" opacity=".9"',
    ),
    oval(c + 12 * k, top, 62 * k, 22 * k, '#3a1a6c', 'opacity=".4"'),
    place(
      c,
      y + 36 * k,
      k,
      7,
      glow(0, 40, 260, '#d8c8ff', 0.45),
      group(`filter="${shadow(0, 10, 12, NIGHT, 0.5)}"`, rabbit()),
    ),
    glint(c - 200 * k, y - 110 * k, 34 * k),
    glint(c + 60 * k, y + 330 * k, 22 * k),
    motes(f, { colour: '#e8dcff', count: 22, seed: 4 }),
    frameShade(f, '#0a0628', { foot: 0.72 }),
  );
}
