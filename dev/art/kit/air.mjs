// What fills the space around a hero: sky, light, stars, clouds, hills and dust.
import {
  blur,
  dice,
  group,
  lin,
  linFrom,
  oval,
  path,
  rad,
  radFrom,
  rect,
  volume,
} from './paint.mjs';

export const sky = (f, ...stops) => rect(0, 0, f.w, f.h, lin(stops));

/**
 * The light falls off in a curve: with `by` at 1 it is full in the middle, 0.45 at 35 %, 0.1 at 70
 * % and gone at the rim, so no edge shows. Without `ry` the glow is a circle.
 */
export const glow = (x, y, rx, colour, by = 1, ry = rx) =>
  oval(
    x,
    y,
    rx,
    ry,
    rad([
      `${colour} 0 ${by}`,
      `${colour} 35 ${by * 0.45}`,
      `${colour} 70 ${by * 0.1}`,
      `${colour} 100 0`,
    ]),
  );

export function stars(
  f,
  { count = 90, seed = 1, colour = '#ffffff', from = 0, to = f.h * 0.6, size = 1.8 } = {},
) {
  // The rolls are taken in turn from one dice, so adding or moving a roll changes the stars that
  // follow.
  const roll = dice(seed);
  return Array.from({ length: count }, () => {
    // The cube keeps most stars small: a roll of 0.5 adds only 0.125, which makes a radius of
    // about 0.86 at size 1.8, while the largest come near 2.4.
    const r = size * (0.35 + roll() ** 3);
    return `<circle cx="${roll(0, f.w)}" cy="${roll(from, to)}" r="${r}" fill="${colour}" opacity="${roll(0.35, 1)}"/>`;
  }).join('');
}

/** A four-pointed glint. */
export function glint(x, y, r, colour = '#ffffff', by = 1) {
  // The control points lie this close to the middle, 9 units for a radius of 100, which pulls the
  // sides in and leaves four thin points.
  const q = r * 0.09;
  const star = `M${x} ${y - r}Q${x + q} ${y - q} ${x + r} ${y}Q${x + q} ${y + q} ${x} ${y + r}Q${x - q} ${y + q} ${x - r} ${y}Q${x - q} ${y - q} ${x} ${y - r}Z`;
  return group(`opacity="${by}"`, glow(x, y, r * 0.8, colour, 0.7), path(star, colour));
}

/** Beams that spread from one point, between two angles in degrees. */
export function rays(
  x,
  y,
  length,
  colour,
  { count = 14, by = 0.3, seed = 3, from = 0, to = 360, soft = 5 } = {},
) {
  const roll = dice(seed);
  // The gradient is centred on the common point and ends at the beams' length, so they fade out
  // together.
  const fill = radFrom([`${colour} 0 ${by}`, `${colour} 100 0`], [x, y, length]);
  // The width of one beam's slot, in radians. With the defaults it is 360 / 14, about 25.7
  // degrees.
  const step = (((to - from) / count) * Math.PI) / 180;
  const beams = Array.from({ length: count }, (_, i) => {
    // Each beam stays in the middle half of its slot, which looks irregular without leaving large
    // holes. By default a beam is about 6 to 17 degrees wide, so neighbours can overlap.
    const at = (from * Math.PI) / 180 + step * (i + roll(0.25, 0.75));
    const half = step * roll(0.12, 0.34);
    const tip = (a) => `${x + Math.cos(a) * length} ${y + Math.sin(a) * length}`;
    return path(`M${x} ${y}L${tip(at - half)}L${tip(at + half)}Z`, fill);
  });
  return group(`filter="${blur(soft)}"`, ...beams);
}

/** A heap of puffs on a flat foot; `width` is its half width. */
export function cloud(
  x,
  y,
  width,
  { top = '#ffffff', foot = '#b9d4f5', seed = 1, shade = '#6f8fd0', by = 1 } = {},
) {
  const roll = dice(seed);
  const count = 8;
  const puffs = Array.from({ length: count }, (_, i) => {
    // Runs from -1 at the left end to 1 at the right.
    const across = (i / (count - 1)) * 2 - 1;
    // A parabola makes the middle puffs the biggest: before the roll, a `width` of 100 gives 16 at
    // the ends and nearly 36 beside the middle.
    const r = width * (0.16 + 0.2 * (1 - across * across)) * roll(0.8, 1.2);
    return `<circle cx="${x + across * width * 0.8}" cy="${y - r * 0.6}" r="${r}"/>`;
  });
  const foot0 = `<rect x="${x - width}" y="${y - width * 0.2}" width="${width * 2}" height="${width * 0.24}" rx="${width * 0.12}"/>`;
  const fill = linFrom([top, foot], [x, y - width * 0.7, x, y + width * 0.05]);
  // The filter sits on the group, so puffs and foot are shaded as one body and not circle by
  // circle.
  const round = volume({ depth: width * 0.13, shade, shadeBy: 0.5, light: top, lightBy: 0.7 });
  return group(`opacity="${by}" fill="${fill}" filter="${round}"`, ...puffs, foot0);
}

/** A bank of clouds from side to side that fills everything below it. */
export function cloudBank(
  f,
  y,
  {
    size = 70,
    top = '#ffffff',
    foot = '#9fc0ee',
    seed = 1,
    shade = '#6f8fd0',
    by = 1,
    until = f.h,
  } = {},
) {
  const roll = dice(seed);
  const puffs = [];
  // Neighbouring puffs leave no gap: their middles are at most one size apart across and 0.6 in
  // height, about 1.17 in all, while two radii add up to at least 1.2. The row begins and ends
  // outside the picture.
  for (let x = -size * 0.5; x < f.w + size; x += size * roll(0.6, 1))
    puffs.push(
      `<circle cx="${x}" cy="${y + roll(-0.3, 0.3) * size}" r="${size * roll(0.6, 1.05)}"/>`,
    );
  const fill = linFrom([top, foot], [0, y - size, 0, y + size * 2.2]);
  const round = volume({ depth: size * 0.28, shade, shadeBy: 0.35, light: top, lightBy: 0.7 });
  return group(
    `opacity="${by}" fill="${fill}" filter="${round}"`,
    ...puffs,
    `<rect x="-60" y="${y}" width="${f.w + 120}" height="${until - y + 60}"/>`,
  );
}

/** A rolling or jagged ridge from side to side. */
export function ridge(f, y, height, fill, { seed = 1, step = 90, jagged = false, more = '' } = {}) {
  const roll = dice(seed);
  let d = `M-20 ${f.h + 20}L-20 ${y}`;
  let [lastX, lastY] = [-20, y];
  // The test looks at the last point drawn, not the next one, so the ridge ends at least 20 units
  // beyond the right edge.
  for (let x = step * 0.6; lastX < f.w + 20; x += step * roll(0.7, 1.3)) {
    // Points only rise from `y`, by up to `height`; `y` is the lowest the ridge line gets.
    const nextY = y - roll() * height;
    const middle = (lastX + x) / 2;
    // Both control points lie halfway across, one at the old height and one at the new. The curve
    // is therefore level at each point, and the hills join without a kink.
    d += jagged ? `L${x} ${nextY}` : `C${middle} ${lastY} ${middle} ${nextY} ${x} ${nextY}`;
    [lastX, lastY] = [x, nextY];
  }
  return path(`${d}L${lastX} ${f.h + 20}Z`, fill, more);
}

/** Floating specks of light, some of them out of focus. */
export function motes(
  f,
  { count = 30, seed = 5, colour = '#ffe9a8', from = 0, to = f.h, size = 4 } = {},
) {
  const roll = dice(seed);
  return Array.from({ length: count }, () => {
    // The fourth power makes large specks rare: at size 4 a roll of 0.5 gives a radius of 1.6, the
    // top of the range 7.6.
    const r = size * (0.3 + 1.6 * roll() ** 4);
    const [x, y, by] = [roll(0, f.w), roll(from, to), roll(0.35, 0.95)];
    // The halo reaches 4 r around a core of 0.6 r and has half its strength.
    return (
      glow(x, y, r * 4, colour, by * 0.5) +
      `<circle cx="${x}" cy="${y}" r="${r * 0.6}" fill="${colour}" opacity="${by}"/>`
    );
  }).join('');
}

/** Darkens the rim of the picture and, softly, its foot, where the app writes. */
export function frameShade(f, colour = '#07040f', { rim = 0.45, foot = 0.8 } = {}) {
  const from = f.tall ? 0.76 : 0.68;
  // The rim's shade starts at half this distance and is full at the whole of it. For 1000 × 1000
  // the reach is about 877, so the lower corners, some 766 away, get about three quarters of
  // `rim`.
  const reach = Math.hypot(f.w, f.h) * 0.62;
  return group(
    '',
    rect(
      0,
      0,
      f.w,
      f.h,
      radFrom([`${colour} 50 0`, `${colour} 100 ${rim}`], [f.w / 2, f.h * 0.42, reach]),
    ),
    rect(
      0,
      f.h * from,
      f.w,
      f.h * (1 - from),
      lin([
        `${colour} 0 0`,
        `${colour} ${f.tall ? 55 : 65} ${foot * (f.tall ? 0.92 : 0.75)}`,
        `${colour} 100 ${foot}`,
      ]),
    ),
  );
}
