// Comet Stack: a comet races down to land on a tower of glowing crystal in deep space.
import { frameShade, glint, glow, motes, sky, stars } from '../kit/air.mjs';
import {
  blur,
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
  ramp,
  rect,
  volume,
} from '../kit/paint.mjs';
import { tower } from '../kit/slabs.mjs';

/**
 * Sky, planet, rocks and tower share this dark tone, so changing it here shifts their shadows and
 * the background together.
 */
const VOID = '#090322';

/** The comet flies down; its tail rises behind it in its own space. */
function comet() {
  // Sparks draw from this one roller in turn, six draws each, so an added or moved call changes
  // the sparks after it.
  const roll = dice(4);
  // A flame standing on y 10 with its tip at `-long`. The control points swell it to 1.1 times
  // `wide` before it narrows: 130 by 820 bulges towards 143 and ends at -820.
  const tail = (wide, long, colours, more = '') =>
    path(
      `M${-wide} 10C${-wide * 1.1} ${-long * 0.3} ${-wide * 0.5} ${-long * 0.7} 0 ${-long}C${wide * 0.5} ${-long * 0.7} ${wide * 1.1} ${-long * 0.3} ${wide} 10Z`,
      lin(colours),
      more,
    );
  const sparks = Array.from({ length: 26 }, () => {
    // Up is negative in SVG, so the height is drawn as a positive range and negated; the streak
    // then runs further up from there.
    const [x, y] = [roll(-90, 90), -roll(100, 620)];
    return line(
      `M${x} ${y}v${-roll(14, 60)}`,
      roll() > 0.5 ? '#ffe9a0' : '#9af4ff',
      roll(2, 5),
      `opacity="${roll(0.4, 0.9)}"`,
    );
  });
  // The pupil sits 6 below the white's centre, so the comet looks down to where it is heading.
  const eye = (x) =>
    oval(x, 6, 17, 22, '#fff') + oval(x, 12, 12, 15, '#2a0a4a') + oval(x - 4, 6, 4.5, 5.5, '#fff');
  // Painted from back to front. The two outer flames are wider than the head's radius of 88 and
  // are blurred; the inner two, 72 and 42, are narrow enough for the head to hide their flat
  // bases.
  return group(
    '',
    tail(130, 820, ['#6a3dff 0 0', '#b43dff 55 .7', '#ff4fa8'], `filter="${blur(16)}"`),
    tail(100, 680, ['#ff4fa8 0 0', '#ff6a4a 60 .9', '#ff9a2e'], `filter="${blur(5)}"`),
    tail(72, 500, ['#ffb52e 0 0', '#ffd84a 60', '#fff0a0']),
    tail(42, 320, ['#ffffff 0 0', '#fffbe0']),
    ...sparks,
    glow(0, 0, 240, '#ffd84a', 0.9),
    oval(
      0,
      0,
      88,
      88,
      rad(['#fffde8', '#ffe27a 45', '#ff9a2e 80', '#ff5a4a'], [0.45, 0.6, 0.65]),
      `filter="${volume({ depth: 16, shade: '#a01450', to: [0.3, -0.9], rim: '#ffffff' })}"`,
    ),
    ...[
      [-50, -42, 13],
      [40, -56, 10],
      [62, 18, 8],
    ].map(([x, y, r]) => oval(x, y, r, r * 0.8, '#e0562a', 'opacity=".5"')),
    eye(-30),
    eye(30),
    path('M-18 40Q0 46 18 40Q16 64 0 64Q-16 64 -18 40Z', '#7a1030'),
    oval(-54, 34, 12, 8, '#ff4a5a', 'opacity=".5"'),
    oval(54, 34, 12, 8, '#ff4a5a', 'opacity=".5"'),
  );
}

/**
 * The ring is drawn twice: its upper half before the globe and its lower half after it, so it
 * seems to pass behind and then in front. The tilt is applied to the whole planet, so the clips
 * turn with it.
 */
function planet(x, y, r) {
  const ring = (part) =>
    `<g clip-path="${part}"><ellipse cx="0" cy="0" rx="${r * 1.75}" ry="${r * 0.42}" fill="none" stroke="#ffc8a0" stroke-width="${r * 0.2}" opacity=".85"/><ellipse cx="0" cy="0" rx="${r * 1.46}" ry="${r * 0.34}" fill="none" stroke="#b86ae8" stroke-width="${r * 0.1}" opacity=".8"/></g>`;
  // `half(-r * 3)` covers from -3r to 0 and `half(0)` from 0 to 3r, so the two parts meet at the
  // middle. The ring reaches 1.85r sideways, well inside the 3r limit.
  const half = (top) => clip(rect(-r * 3, top, r * 6, r * 3, '#000'));
  // These are plain rectangles as wide as the globe, and need the round clip below to keep their
  // corners from sticking out.
  const bands = [-0.55, -0.15, 0.3].map((at, i) =>
    rect(-r, at * r, r * 2, r * (0.16 + i * 0.05), i % 2 ? '#ffb8a0' : '#8a3dc8', 'opacity=".35"'),
  );
  return place(
    x,
    y,
    1,
    -18,
    ring(half(-r * 3)),
    group(
      `filter="${volume({ depth: r * 0.35, shade: VOID, shadeBy: 0.85 })}"`,
      oval(0, 0, r, r, lin(['#ff9a8a', '#c84fc8', '#5a2aa8'])),
      group(`clip-path="${clip(oval(0, 0, r, r, '#000'))}"`, ...bands),
    ),
    ring(half(0)),
  );
}

export function cometStack(f) {
  const c = f.w / 2;
  // `y` and `k` place and scale the picture for the tall or the wide format; sizes multiplied by
  // `k` keep their proportions in both.
  const [y, k] = f.tall ? [700, 1.16] : [285, 0.88];
  // Dividing by 9 lets ten slabs span the full ramp: slab 0 gets its start, slab 9 its end, and
  // slab 10 starts over.
  const colourOf = (i) =>
    ramp(['#3df0ff', '#3d8aff', '#7a4dff', '#c83df0', '#ff3d9a'], (i % 10) / 9);
  // The comet's centre is at `y + 60k` and its head's radius is 88 × 1.16k, about 102k, so it ends
  // near `y + 162k` and hovers some 48k above this line.
  const top = y + 210 * k;
  const half = 132 * k;
  const rock = (x, at, r, turn) =>
    place(
      x,
      at,
      1,
      turn,
      path(
        `M${-r} ${-r * 0.2}L${-r * 0.5} ${-r * 0.8}L${r * 0.4} ${-r * 0.7}L${r} 0L${r * 0.5} ${r * 0.7}L${-r * 0.6} ${r * 0.6}Z`,
        lin(['#9a7ae8', '#3a2280']),
        `stroke="#5a3cb0" stroke-width="6" stroke-linejoin="round" filter="${volume({ depth: r * 0.3, shade: VOID, light: '#ffb8e0' })}"`,
      ),
    );
  // Later items cover earlier ones, so the comet must follow the tower and its glow. Both blurred
  // clouds turn around `c y`, not their own centres, so their offsets apply before the turn.
  return group(
    '',
    sky(f, VOID, '#1d0f5c 35', '#4a1c8c 65', '#12083c'),
    oval(
      c - 120 * k,
      y - 60 * k,
      420 * k,
      190 * k,
      '#c83da8',
      `opacity=".5" filter="${blur(70)}" transform="rotate(-38 ${c} ${y})"`,
    ),
    oval(
      c + 180 * k,
      y + 200 * k,
      330 * k,
      170 * k,
      '#2f8bff',
      `opacity=".5" filter="${blur(80)}" transform="rotate(-38 ${c} ${y})"`,
    ),
    stars(f, { count: f.tall ? 260 : 150, to: f.h, seed: 14, size: 2.2 }),
    planet(c - 215 * k, y - 120 * k, 66 * k),
    f.tall ? planet(c + 250, 1180, 46) : '',
    rock(c - 262 * k, y + 130 * k, 34 * k, 20),
    rock(c + 262 * k, y + 190 * k, 44 * k, -30),
    rock(c + 230 * k, y + 330 * k, 22 * k, 60),
    tower({
      x: c,
      top,
      foot: f.h + 80,
      half,
      tall: 54 * k,
      colourOf,
      // The shifts repeat after six slabs and the colours after ten, so the same pairing returns
      // only after 30.
      lean: (i) => [0, -8, 8, -4, 10, -10][i % 6] * k,
      options: { dark: VOID, light: '#d8f4ff' },
      // A chevron from the slab's sides down to a point 68k lower. It starts 27k down, half the
      // slab height of 54k, and must change with it.
      decorate: (i, x, at) =>
        line(
          `M${x - half} ${at + 27 * k}L${x} ${at + (27 + 68) * k}L${x + half} ${at + 27 * k}`,
          mix(colourOf(i), '#ffffff', 0.55),
          5 * k,
          'opacity=".8"',
        ),
    }),
    glow(c, top, 260 * k, '#fff0b0', 0.95, 110 * k),
    place(c, y + 60 * k, k * 1.16, 27, comet()),
    glint(c - 96 * k, y + 190 * k, 34 * k, '#fffbe0'),
    glint(c + 130 * k, y + 176 * k, 26 * k, '#fffbe0'),
    motes(f, { colour: '#ffb8f0', count: 26, seed: 3 }),
    frameShade(f, '#05021a'),
  );
}
