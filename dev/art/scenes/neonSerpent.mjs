// Neon Serpent: a glowing snake rises from its coils over a grid of light.
import { frameShade, glow, motes, sky, stars } from '../kit/air.mjs';
import { blur, group, lin, line, mix, oval, place, rad, ramp, rect } from '../kit/paint.mjs';
import { body, coils, serpentHead } from '../kit/serpent.mjs';

/**
 * The ink doubles as the sky's first colour, the floor's last one and the outline of the snake,
 * which ties the figure to its background.
 */
const [INK, CYAN, PINK] = ['#0b0426', '#19f0ff', '#ff2fb4'];

function floorGrid(f, horizon) {
  const c = f.w / 2;
  const depth = f.h - horizon;
  const across = Array.from({ length: 14 }, (_, i) => {
    const y = horizon + depth * (i / 13) ** 2.1;
    return line(`M0 ${y}H${f.w}`, PINK, 1 + i * 0.28);
  });
  // Lines stand 26 apart at the horizon and 190 apart at the foot, so they seem to run to a
  // vanishing point. Index 12 is the upright middle one, and the outermost start 312 to either
  // side of it.
  const along = Array.from({ length: 25 }, (_, i) =>
    line(
      `M${c + (i - 12) * 26} ${horizon}L${c + (i - 12) * 190} ${f.h}`,
      mix(PINK, CYAN, Math.abs(i - 12) / 12),
      2,
    ),
  );
  // The same lines are painted twice, first blurred as a halo and then sharp on top.
  return group(
    '',
    rect(0, horizon, f.w, depth, lin(['#4a1490', '#170744 50', INK])),
    group(`filter="${blur(6)}" opacity=".8"`, ...across, ...along),
    group('opacity=".75"', ...across, ...along),
    glow(c, horizon, f.w * 0.7, PINK, 0.7, 60),
  );
}

const orb = (x, y, r, colour) =>
  glow(x, y, r * 4, colour, 0.8) +
  oval(
    x,
    y,
    r,
    r,
    rad(['#ffffff', `${mix(colour, '#ffffff', 0.4)} 35`, colour], [0.38, 0.34, 0.7]),
  );

const neon = (t) => ramp([PINK, '#a04dff', '#2f8bff', CYAN, '#2affc8'], t);

export function neonSerpent(f) {
  const c = f.w / 2;
  // y is the level of the coils, and the head is derived from it: 1060 - 504 = 556 in a tall
  // picture, about 152 in a wide one.
  const [y, k] = f.tall ? [1060, 1.2] : [505, 0.84];
  const horizon = f.tall ? 860 : 400;
  const headY = y - 420 * k;
  // The blurred trail and the body are both drawn from these points, so the glow follows the snake
  // when the coils change.
  const points = coils(c, y, k);
  const trail = `M${points.map((point) => point.join(' ')).join('L')}`;
  // The radius is scaled by k but the stroke width is not, so lines keep their thickness in both
  // formats.
  const ring = (r, colour, width) =>
    `<circle cx="${c}" cy="${headY + 30 * k}" r="${r * k}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  // Pillars come in pairs, even indexes left and odd ones right, and each pair stands 34 k further
  // in than the last. Index 5 is on the right with near 2, thus 68 k inwards. The remainder gives
  // uneven but repeatable heights: index 2 yields 274 % 260 = 14, so 214 k.
  const pillars = Array.from({ length: 12 }, (_, i) => {
    const side = i % 2 ? 1 : -1;
    const near = Math.floor(i / 2);
    const [x, tall, wide] = [
      c + side * (f.w * 0.52 - near * 34 * k),
      (200 + ((i * 137) % 260)) * k,
      44 * k,
    ];
    return (
      rect(
        x - wide / 2,
        horizon - tall,
        wide,
        tall,
        lin([mix('#3a1a9c', PINK, 0.12 * near), '#1a0a54']),
      ) +
      line(
        `M${x - wide / 2} ${horizon}V${horizon - tall}H${x + wide / 2}`,
        near % 2 ? CYAN : PINK,
        2.5,
        'opacity=".8"',
      )
    );
  });
  // The floor has to follow the pillars and rings, since it covers whatever reaches below the
  // horizon.
  return group(
    '',
    sky(f, INK, '#24106e 35', '#7a1fa8 60', '#1a0850'),
    stars(f, { to: horizon, seed: 8, colour: '#b8e8ff' }),
    glow(c, headY + 30 * k, 420 * k, '#8a3dff', 0.95),
    ...pillars,
    group(`filter="${blur(12)}"`, ring(212, PINK, 20), ring(250, CYAN, 10)),
    ring(212, '#ffc0ee', 6),
    ring(250, '#a8f8ff', 2.5),
    floorGrid(f, horizon),
    oval(c, y + 30 * k, 300 * k, 90 * k, INK, `opacity=".65" filter="${blur(14)}"`),
    line(trail, '#b44dff', 96 * k, `opacity=".55" filter="${blur(26)}"`),
    body({
      points,
      // The body starts as a thin tip at t 0 and swells evenly: t 0.1 gives 16.3 k. It reaches its
      // full 46 k at about t 0.29 and keeps that up to the head.
      radius: (t) => k * (1 + 45 * Math.min(1, t * 3.4)),
      back: (t) => mix(neon(t), '#1a0a5c', 0.42),
      belly: '#3a2ab8',
      mark: (t) => mix(neon(t), '#ffffff', 0.35),
      neon: true,
      dark: INK,
      rim: '#9ff4ff',
    }),
    place(
      c,
      headY,
      k * 1.12,
      0,
      glow(0, 0, 240, CYAN, 0.5),
      serpentHead({
        colours: ['#4dffe0', '#16b8e8', '#3a3de0'],
        belly: lin(['#d8fff6', '#7ae8ff']),
        mark: '#ff5cc8',
        iris: '#ff2fb4',
        dark: INK,
        rim: '#d8ffff',
      }),
    ),
    orb(c - 226 * k, headY + 150 * k, 20 * k, '#ffe14a'),
    orb(c + 236 * k, headY + 60 * k, 24 * k, '#ff4fa8'),
    orb(c - 236 * k, headY - 110 * k, 15 * k, '#3dffa8'),
    motes(f, { colour: CYAN, count: 24, size: 3, seed: 12 }),
    frameShade(f, '#05021a'),
  );
}
