// Serpents: a round body along a curve, and the head that sits on it.
import { blur, group, lin, line, mix, oval, path, rad, shadow, volume } from './paint.mjs';

const LIGHT = [-0.42, -0.68, 0.6];

/** A smooth curve through the points, as evenly counted steps. */
function curveThrough(points, steps) {
  const at = (i) => points[Math.min(points.length - 1, Math.max(0, i))];
  return Array.from({ length: steps + 1 }, (_, n) => {
    const where = (n / steps) * (points.length - 1);
    const i = Math.min(points.length - 2, Math.floor(where));
    const t = where - i;
    return [0, 1].map((axis) => {
      const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)].map((point) => point[axis]);
      return (
        0.5 *
        (2 * b +
          (c - a) * t +
          (2 * a - 5 * b + 4 * c - d) * t * t +
          (3 * b - a - 3 * c + d) * t ** 3)
      );
    });
  });
}

/** Where the curve stands, which way it is turned and how far the skin reaches to both sides. */
function framesAlong(curve, radius) {
  const last = curve.length - 1;
  return curve.map(([x, y], i) => {
    const [before, after] = [curve[Math.max(0, i - 1)], curve[Math.min(last, i + 1)]];
    const [dx, dy] = [after[0] - before[0], after[1] - before[1]];
    const length = Math.hypot(dx, dy) || 1;
    // In a tight bend the inner side stops short of the centre of the turn; past it the skin would fold over.
    const turn =
      ((x - before[0]) * (after[1] - y) - (y - before[1]) * (after[0] - x)) / (length / 2) ** 3;
    const r = radius(i / last);
    const inner = Math.min(r, 0.9 / (Math.abs(turn) || 1e-6));
    return {
      x,
      y,
      nx: -dy / length,
      ny: dx / length,
      left: turn > 0 ? r : inner,
      right: turn > 0 ? inner : r,
      r,
    };
  });
}

function pointOn(frame, across) {
  const reach = across * (across > 0 ? frame.right : frame.left);
  return `${(frame.x + frame.nx * reach).toFixed(1)} ${(frame.y + frame.ny * reach).toFixed(1)}`;
}

/** A diamond that lies on the back, bent with it. */
function diamond(frames, middle, reach, colour, glows) {
  const at = (i, across) =>
    pointOn(
      frames[Math.min(frames.length - 1, Math.max(0, Math.round(middle + i * reach)))],
      across,
    );
  const d = `M${at(-1, -0.08)}Q${at(-0.3, -0.16)} ${at(0, -0.58)}Q${at(0.3, -0.16)} ${at(1, -0.08)}Q${at(0.3, 0.02)} ${at(0, 0.4)}Q${at(-0.3, 0.02)} ${at(-1, -0.08)}Z`;
  const shine = line(
    `M${at(-0.75, -0.12)}Q${at(-0.25, -0.2)} ${at(0, -0.5)}`,
    '#ffffff',
    frames[Math.round(middle)].r * 0.06,
    'opacity=".7"',
  );
  return (glows ? path(d, colour, `filter="${blur(9)}"`) : '') + path(d, colour) + shine;
}

/**
 * The body, drawn from its first point to its last, so that later parts lie over earlier ones. `radius(t)` is its
 * thickness, `back(t)` its colour and `mark(t)` that of its diamonds; t runs from 0 (tail) to 1 (neck).
 */
export function body({
  points,
  radius,
  back,
  belly,
  mark,
  dark = '#12042e',
  rim = '#ffffff',
  neon = false,
  pieces = 18,
}) {
  const steps = pieces * 24;
  const bands = Math.round(18 + radius(1) * 0.36);
  const curve = curveThrough(points, steps);
  const frames = framesAlong(curve, radius);
  const slice = (i) => {
    const [a, b] = [frames[i], frames[i + 1]];
    return Array.from({ length: bands }, (_, band) => {
      const [from, to] = [band, band + 1].map((n) =>
        Math.sin(((n / bands) * 2 - 1) * (Math.PI / 2)),
      );
      const across = (from + to) / 2;
      const lit =
        a.nx * across * LIGHT[0] +
        a.ny * across * LIGHT[1] +
        Math.sqrt(1 - across * across) * LIGHT[2];
      const base = across > 0.6 ? belly : back(i / steps);
      const shaded = mix(
        lit < 0.5 ? mix(dark, base, 0.22 + lit * 1.6) : base,
        rim,
        Math.max(0, lit - 0.62) * 1.1,
      );
      const fill = neon && Math.abs(across - 0.6) < 0.07 ? mark(i / steps) : shaded;
      return `<path d="M${pointOn(a, from)}L${pointOn(b, from)}L${pointOn(b, to)}L${pointOn(a, to)}Z" fill="${fill}" stroke="${fill}" stroke-width=".9"/>`;
    }).join('');
  };
  const under = shadow(0, 10, 9, dark, 0.75);
  const markOf = (n) =>
    n < 1 ? '' : diamond(frames, (n + 0.5) * 24, 8.5, mark((n + 0.5) / pieces), neon);
  return Array.from({ length: pieces }, (_, n) => {
    const [from, to] = [n * 24, (n + 1) * 24];
    const trail = `M${curve
      .slice(from, to)
      .map((point) => point.join(' '))
      .join('L')}`;
    const thrown = `<path d="${trail}" fill="none" stroke="${dark}" stroke-width="${frames[from].r * 1.7}" filter="${under}"/>`;
    // The skin starts before its piece and covers the shadow that the piece would throw on the one before it.
    const skin = Array.from({ length: to - Math.max(0, from - 16) }, (_, i) =>
      slice(Math.max(0, from - 16) + i),
    );
    return thrown + skin.join('') + markOf(n - 1);
  }).join('');
}

/** Coils from the floor up to the neck; `k` is their scale. */
export function coils(x, y, k, { turns = 2.5, wide = 200, rise = 190, neck = 260 } = {}) {
  const count = 54;
  const points = Array.from({ length: count }, (_, i) => {
    const t = i / (count - 1);
    const turn = t * Math.PI * 2 * turns;
    const reach = wide * (1 - 0.42 * t);
    return [x + Math.sin(turn) * reach * k, y + (Math.cos(turn) * reach * 0.32 - t * rise) * k];
  });
  const [, top] = points[count - 1];
  return [
    ...points,
    [x - 46 * k, top - 22 * k],
    [x - 58 * k, top - neck * 0.3 * k],
    [x - 26 * k, top - neck * 0.6 * k],
    [x, top - neck * k],
  ];
}

const SWEET = (x, y, side, iris) =>
  group(
    '',
    oval(x, y, 35, 39, '#0b1030', 'opacity=".5"'),
    oval(x, y, 32, 36, lin(['#d9e6ff', '#ffffff 40'])),
    oval(x - side * 4, y + 3, 22, 27, rad([iris, mix(iris, '#0a0a30', 0.55)], [0.5, 0.8, 0.8])),
    oval(x - side * 4, y + 3, 13, 18, '#0a0820'),
    oval(x - side * 4 - 8, y - 9, 8, 9.5, '#fff'),
    oval(x - side * 4 + 8, y + 14, 4, 4.5, '#fff', 'opacity=".8"'),
  );

const FIERCE = (x, y, side, iris) =>
  group(
    '',
    oval(x, y, 46, 40, iris, `filter="${blur(14)}" opacity=".7"`),
    path(
      `M${x - side * 36} ${y + 6}Q${x - side * 8} ${y - 16} ${x + side * 36} ${y - 30}Q${x + side * 44} ${y + 16} ${x + side * 6} ${y + 28}Q${x - side * 26} ${y + 28} ${x - side * 36} ${y + 6}Z`,
      rad(['#fffbd0', iris, mix(iris, '#5a1000', 0.6)], [0.5, 0.4, 0.7]),
    ),
    oval(x, y + 2, 6, 22, '#1a0410'),
    oval(x - 10, y - 8, 5, 6, '#fff'),
  );

/** The head from the front; its origin is between the eyes, it is about 250 wide. */
export function serpentHead({
  colours,
  belly,
  mark,
  iris = '#ffb020',
  fierce = false,
  dark = '#12042e',
  tongue = '#ff3d77',
  rim = '#ffffff',
}) {
  const eye = fierce ? FIERCE : SWEET;
  const round = volume({ depth: 22, shade: dark, shadeBy: 0.7, light: rim, lightBy: 0.45, rim });
  const small = volume({ depth: 9, shade: dark, shadeBy: 0.55, lightBy: 0.5 });
  const fang = (side) =>
    path(
      `M${side * 58} 76Q${side * 54} 112 ${side * 40} ${fierce ? 134 : 104}Q${side * 32} 100 ${side * 34} 80Z`,
      lin(['#ffffff', '#cfd6f5']),
      `filter="${small}"`,
    );
  const mouth = fierce
    ? path(
        'M-104 58Q0 96 104 58Q100 168 0 172Q-100 168 -104 58Z',
        lin(['#3a0420', '#8c1238', '#d62a50']),
      ) + path('M-84 132Q0 176 84 132Q60 184 0 186Q-60 184 -84 132Z', belly, `filter="${small}"`)
    : '';
  const fork = `M0 ${fierce ? 130 : 86}Q6 ${fierce ? 166 : 118} -4 ${fierce ? 190 : 136}M-4 ${fierce ? 190 : 136}q-4 14 -18 20M-4 ${fierce ? 190 : 136}q8 12 20 14`;
  return group(
    `filter="${shadow(0, 16, 14, dark, 0.7)}"`,
    mouth,
    line(fork, tongue, 9),
    fang(-1),
    fang(1),
    path(
      'M0 -104C58 -104 96 -74 102 -26C136 4 132 62 96 82C56 104 -56 104 -96 82C-132 62 -136 4 -102 -26C-96 -74 -58 -104 0 -104Z',
      lin(colours),
      `filter="${round}"`,
    ),
    path(
      'M-112 44C-60 70 60 70 112 44C112 66 104 78 92 84C54 100 -54 100 -92 84C-104 78 -112 66 -112 44Z',
      belly,
      `filter="${small}" opacity=".95"`,
    ),
    line('M-114 42C-60 70 60 70 114 42', dark, 5, 'opacity=".65"'),
    path('M0 -94L22 -66L0 -36L-22 -66Z', mark, `filter="${small}"`),
    path('M-44 -92L-32 -78L-44 -64L-58 -76ZM44 -92L32 -78L44 -64L58 -76Z', mark, 'opacity=".8"'),
    oval(-20, 26, 6, 8, dark, 'opacity=".8" transform="rotate(20 -20 26)"'),
    oval(20, 26, 6, 8, dark, 'opacity=".8" transform="rotate(-20 20 26)"'),
    eye(-56, -16, -1, iris),
    eye(56, -16, 1, iris),
    fierce
      ? line(
          'M-104 -34Q-60 -52 -20 -14M104 -34Q60 -52 20 -14',
          mix(colours[colours.length - 1], dark, 0.3),
          16,
          `filter="${small}"`,
        )
      : '',
  );
}
