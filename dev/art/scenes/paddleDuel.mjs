// Paddle Duel: a blazing ball between the blue and the red paddle.
import { frameShade, glow, motes, rays } from '../kit/air.mjs';
import {
  blur,
  dice,
  group,
  lin,
  line,
  oval,
  path,
  place,
  rad,
  rect,
  shadow,
  volume,
} from '../kit/paint.mjs';

/**
 * Both palettes need the three keys that paddle takes apart: light for the upper edge and the
 * arrows, main for the face and its halo, deep for the lower edge.
 */
const BLUE = { light: '#8af0ff', main: '#1f8dff', deep: '#10309c' };
const RED = { light: '#ffc08a', main: '#ff3d5a', deep: '#8c0f4a' };

/**
 * Drawn around the middle of its face. The deep slab has the same size but lies 16 lower, and the
 * strip left showing gives the paddle its thickness.
 */
function paddle({ light, main, deep }) {
  return group(
    '',
    rect(-176, -42, 352, 84, main, `rx="42" filter="${blur(30)}" opacity=".9"`),
    rect(-170, -26, 340, 84, deep, 'rx="42"'),
    rect(
      -170,
      -42,
      340,
      84,
      lin([light, `${main} 40`, deep]),
      `rx="42" filter="${volume({ depth: 14, shade: '#0a0430', lightBy: 0.8, rim: '#ffffff' })}"`,
    ),
    rect(-116, -20, 232, 36, lin(['#0f0a30', '#2a1f5c']), 'rx="18"'),
    ...[-78, -39, 0, 39, 78].map((x) =>
      path(`M${x - 12} -10L${x} -2L${x + 12} -10V0L${x} 9L${x - 12} 0Z`, light),
    ),
    line('M-132 -28Q0 -36 132 -28', '#ffffff', 6, 'opacity=".75"'),
  );
}

function ball() {
  // side is -1 for the left eye and 1 for the right, and mirrors the shape by its sign. The brow
  // runs from a low inner end to a high outer one: for the right eye from 3, -12 to 71, -48, which
  // makes the scowl. The small highlight is shifted left in both eyes, so they seem lit from one
  // side.
  const eye = (x, side) =>
    group(
      '',
      path(
        `M${x - side * 28} -8Q${x} -34 ${x + side * 28} -34Q${x + side * 34} 18 ${x} 20Q${x - side * 26} 18 ${x - side * 28} -8Z`,
        '#fff',
      ),
      oval(x - side * 4, -2, 13, 16, '#2a0a30'),
      oval(x - side * 4 - 5, -8, 5, 6, '#fff'),
      line(`M${x - side * 34} -12Q${x - side * 8} -30 ${x + side * 34} -48`, '#8a2a08', 13),
    );
  // The tails of the headband come first so that the ball hides where they begin, while the band
  // and its star come last and lie over the forehead.
  return group(
    '',
    group(
      `filter="${volume({ depth: 8, shade: '#0a0a4a' })}"`,
      path('M84 -52C120 -92 150 -84 190 -112C186 -76 160 -50 96 -30Z', '#2a6af5'),
      path('M88 -44C130 -56 156 -34 196 -42C178 -8 138 -6 92 -22Z', '#1f4ad8'),
    ),
    oval(
      0,
      0,
      104,
      104,
      rad(['#fffbe0', '#ffe14a 42', '#ff9a1a 78', '#f2541c'], [0.4, 0.34, 0.72]),
      `filter="${volume({ depth: 20, shade: '#9c1040', shadeBy: 0.7, rim: '#ffffff' })}"`,
    ),
    eye(-37, -1),
    eye(37, 1),
    path('M-46 34Q0 52 46 30Q44 74 4 76Q-38 76 -46 34Z', '#6a0f28'),
    path('M-42 38Q0 54 42 35L40 48Q0 64 -38 50Z', '#fff'),
    path('M-22 70Q2 52 28 66Q18 76 4 76Q-12 76 -22 70Z', '#ff5a6a'),
    path(
      'M-97 -38C-60 -78 60 -78 97 -38L84 -62Q76 -76 66 -82C30 -104 -30 -104 -66 -82Q-78 -74 -97 -38Z',
      lin(['#5aa8ff', '#2a5af0', '#1a2fa8']),
      `filter="${volume({ depth: 8, shade: '#0a0a4a', lightBy: 0.7 })}"`,
    ),
    path(
      'M0 -94L7 -80L22 -78L11 -68L14 -53L0 -60L-14 -53L-11 -68L-22 -78L-7 -80Z',
      '#ffe14a',
      'stroke="#ffe14a" stroke-width="3" stroke-linejoin="round"',
    ),
  );
}

/** Flames that stream away from the ball, upwards in their own space. */
function flames(seed) {
  // One generator serves all the tongues, in the order they are made. Adding a tongue or swapping
  // layers therefore changes the shape of those that follow.
  const roll = dice(seed);
  // The base lies on y 0 and reaches wide to both sides. The tip is at -tall, moved sideways by up
  // to 14 so that the tongues don't look alike.
  const tongue = (x, wide, tall, fill, by) =>
    path(
      `M${x - wide} 0C${x - wide} ${-tall * 0.4} ${x - wide * 0.2} ${-tall * 0.5} ${x + roll(-14, 14)} ${-tall}C${x + wide * 0.3} ${-tall * 0.5} ${x + wide} ${-tall * 0.4} ${x + wide} 0Z`,
      fill,
      `opacity="${by}"`,
    );
  // Tongues near the middle are wider and higher. For a height of 420 the one at 0.1 gets 441 and
  // the outer ones 252, before the roll varies them by up to 15 percent.
  const layer = (spread, tall, colours, by) =>
    [-1, -0.5, 0.1, 0.6, 1].map((at) =>
      tongue(
        at * spread,
        52 - Math.abs(at) * 16,
        tall * (1.1 - Math.abs(at) * 0.5) * roll(0.85, 1.15),
        lin(colours),
        by,
      ),
    );
  // Each layer is narrower, shorter and paler than the one before and lies on top of it, which
  // gives the fire its hot core.
  return group(
    `filter="${blur(3.5)}"`,
    ...layer(66, 420, ['#ff2f6a 0 0', '#ff3d3d 40', '#ff7a1a'], 0.9),
    ...layer(50, 310, ['#ff9a1a 0 0', '#ffb52e 50', '#ffd84a'], 0.95),
    ...layer(32, 200, ['#fff0a0 0 0', '#fffbe0'], 0.9),
  );
}

export function paddleDuel(f) {
  const c = f.w / 2;
  const [y, k] = f.tall ? [740, 1.16] : [300, 0.88];
  // A tall picture has room to spare, so the paddles move further from the ball: about 397 instead
  // of 208 in a wide one. Only their vertical distance is stretched.
  const reach = f.tall ? 1.45 : 1;
  // The border between the courts falls from y - slant at the right edge to y + slant at the left.
  // Both court shapes and the bright line use it, so they meet without a gap.
  const slant = 90 * k;
  const court = (d, colours, more) => path(d, lin(colours), more);
  const roll = dice(21);
  const streaks = (side) =>
    Array.from({ length: 16 }, () => {
      // The distance from y starts at 120 k, which keeps the start of each streak away from the
      // ball's level. side -1 puts it above and 1 below.
      const [x, at, long] = [roll(0, f.w), y + side * roll(120, 620) * k, roll(60, 220) * k];
      return line(
        `M${x} ${at}l${long * 0.3} ${-long}`,
        side < 0 ? '#ffb0a0' : '#9af0ff',
        roll(2, 7),
        `opacity="${roll(0.12, 0.45)}"`,
      );
    });
  // The two paddles mirror each other through the ball's centre: red up to the right, blue down to
  // the left.
  const [upper, lower] = [
    [c + 60 * k, y - 236 * k * reach],
    [c - 60 * k, y + 236 * k * reach],
  ];
  // The flames rise in their own space and are turned by 17, so they lean right towards the red
  // paddle, as if the ball had just left it. They are painted before the ball, which hides their
  // base.
  return group(
    '',
    court(`M0 0H${f.w}V${y - slant}L0 ${y + slant}Z`, ['#5c0a4a', '#c41f5a 55', '#ff5a4a']),
    court(`M0 ${f.h}H${f.w}V${y - slant}L0 ${y + slant}Z`, [
      '#2ad0ff',
      '#1f6ae8 30',
      '#14207a 75',
      '#0c1048',
    ]),
    ...streaks(-1),
    ...streaks(1),
    ...[190, 300].map(
      (r) =>
        `<circle cx="${c}" cy="${y}" r="${r * k}" fill="none" stroke="#fff" stroke-width="${5 * k}" opacity=".22"/>`,
    ),
    line(
      `M-20 ${y + slant * 1.06}L${f.w + 20} ${y - slant * 1.06}`,
      '#fff',
      34,
      `filter="${blur(16)}"`,
    ),
    line(`M-20 ${y + slant * 1.06}L${f.w + 20} ${y - slant * 1.06}`, '#fffbe0', 9),
    rays(c, y, 620 * k, '#fff3b0', { count: 26, by: 0.6 }),
    glow(c, y, 330 * k, '#ffe98a', 1),
    place(c + 4, y, k * 1.08, 17, flames(3)),
    place(...upper, k * 1.12, -11, paddle(RED)),
    glow(upper[0] - 4 * k, upper[1] + 52 * k, 130 * k, '#fff3c0', 0.85, 46 * k),
    place(...lower, k * 1.12, -11, paddle(BLUE)),
    glow(lower[0] + 50 * k, lower[1] - 56 * k, 130 * k, '#e0ffff', 0.9, 50 * k),
    place(c, y, k * 1.12, 8, group(`filter="${shadow(0, 14, 16, '#4a0830', 0.6)}"`, ball())),
    motes(f, { colour: '#ffe9a0', count: 34, seed: 9, from: y - 400 * k, to: y + 400 * k }),
    frameShade(f, '#090628', { foot: 0.85 }),
  );
}
