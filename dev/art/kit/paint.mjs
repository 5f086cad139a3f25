// Paints and filters. A picture collects the definitions it uses; `finishPicture` wraps them and the drawing into one SVG.
let defs = [];

// In user units: a region measured by the shape's box would cut off strokes, which the box leaves out.
const REGION =
  'filterUnits="userSpaceOnUse" x="-900" y="-900" width="3600" height="3600" color-interpolation-filters="sRGB"';

function define(make) {
  const id = `d${defs.length}`;
  defs.push(make(id));
  return `url(#${id})`;
}

/** Draws one picture: `draw(frame)` answers the SVG content for a frame of `w` × `h`. */
export function svgOf(draw, frame) {
  defs = [];
  const content = draw(frame);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${frame.w}" height="${frame.h}" viewBox="0 0 ${frame.w} ${frame.h}"><defs>${defs.join('')}</defs>${content}</svg>`;
}

/** A stop is "colour [offset in %] [opacity]"; missing offsets are spread evenly. */
function stopsOf(stops) {
  return stops
    .map((stop, i) => {
      const [colour, offset = (100 * i) / Math.max(1, stops.length - 1), opacity = 1] =
        stop.split(' ');
      return `<stop offset="${offset}%" stop-color="${colour}" stop-opacity="${opacity}"/>`;
    })
    .join('');
}

/** Linear gradient over the shape's box, from top to bottom unless told otherwise. */
export function lin(stops, [x1, y1, x2, y2] = [0, 0, 0, 1]) {
  return define(
    (id) =>
      `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stopsOf(stops)}</linearGradient>`,
  );
}

/** Radial gradient over the shape's box. */
export function rad(stops, [cx, cy, r] = [0.5, 0.5, 0.5]) {
  return define(
    (id) =>
      `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stopsOf(stops)}</radialGradient>`,
  );
}

/** The same two, measured in the picture's own units, so that several shapes share one gradient. */
export function linFrom(stops, [x1, y1, x2, y2]) {
  return define(
    (id) =>
      `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stopsOf(stops)}</linearGradient>`,
  );
}
export function radFrom(stops, [x, y, r]) {
  return define(
    (id) =>
      `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${r}">${stopsOf(stops)}</radialGradient>`,
  );
}

export function blur(amount) {
  return define(
    (id) => `<filter id="${id}" ${REGION}><feGaussianBlur stdDeviation="${amount}"/></filter>`,
  );
}

/** Keeps the shape alone, in white. */
export function whiten() {
  return define(
    (id) =>
      `<filter id="${id}" ${REGION}><feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 0 0 0 1 0"/></filter>`,
  );
}

export function clip(shape) {
  return define((id) => `<clipPath id="${id}">${shape}</clipPath>`);
}

/**
 * Makes a flat shape round: a soft shadow on the side away from the light, a soft sheen on the lit side and a thin rim
 * light. `to` is the direction in which the light travels; `depth` is the width of the soft edge.
 */
export function volume({
  depth = 14,
  shade = '#1b0b3c',
  shadeBy = 0.55,
  light = '#ffffff',
  lightBy = 0.45,
  rim = '',
  rimBy = 0.8,
  to = [0.6, 0.8],
} = {}) {
  const [x, y] = [to[0] * depth, to[1] * depth];
  const edge = (name, colour, by, dx, dy, soft) =>
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${soft}"/><feOffset dx="${dx}" dy="${dy}" result="${name}o"/>
     <feFlood flood-color="${colour}" flood-opacity="${by}"/><feComposite in2="${name}o" operator="out"/>
     <feComposite in2="SourceAlpha" operator="in" result="${name}"/>`;
  const rimEdge = rim ? edge('r', rim, rimBy, -x * 0.28, -y * 0.22, depth * 0.06) : '';
  return define(
    (
      id,
    ) => `<filter id="${id}" ${REGION}>${edge('s', shade, shadeBy, -x, -y, depth * 0.6)}${edge('l', light, lightBy, x * 0.5, y * 0.5, depth * 0.3)}${rimEdge}
      <feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="s"/><feMergeNode in="l"/>${rim ? '<feMergeNode in="r"/>' : ''}</feMerge></filter>`,
  );
}

/** A soft shadow that a shape throws on what lies behind it. */
export function shadow(dx, dy, soft, colour = '#0a0420', by = 0.5) {
  return define(
    (id) =>
      `<filter id="${id}" ${REGION}><feDropShadow dx="${dx}" dy="${dy}" stdDeviation="${soft}" flood-color="${colour}" flood-opacity="${by}"/></filter>`,
  );
}

export const path = (d, fill, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
export const line = (d, colour, width, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
export const oval = (x, y, rx, ry, fill, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;
export const rect = (x, y, w, h, fill, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" ${more}/>`;
export const group = (more, ...parts) => `<g ${more}>${parts.join('')}</g>`;
/** Places a drawing: moved, scaled and turned about its own origin. */
export const place = (x, y, scale, turn, ...parts) =>
  group(
    `transform="translate(${x} ${y}) rotate(${turn}) scale(${Array.isArray(scale) ? scale.join(' ') : scale})"`,
    ...parts,
  );

/** Repeatable random numbers, so that a picture comes out the same every time. */
export function dice(seed) {
  let state = seed * 7919 + 17;
  return (from = 0, to = 1) => {
    state = (state * 48271) % 2147483647;
    return from + ((state % 100000) / 100000) * (to - from);
  };
}

const channels = (hex) => [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16));
/** The colour between two, `share` of the way. */
export function mix(a, b, share) {
  const t = Math.min(1, Math.max(0, share));
  const [from, to] = [channels(a), channels(b)];
  return `#${from
    .map((c, i) =>
      Math.round(c + (to[i] - c) * t)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}
/** The colour at `at` (0 to 1) of an even row of colours. */
export function ramp(colours, at) {
  const step = Math.min(1, Math.max(0, at)) * (colours.length - 1);
  const i = Math.min(colours.length - 2, Math.floor(step));
  return mix(colours[i], colours[i + 1], step - i);
}
