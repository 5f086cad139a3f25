// The product's mark: a lantern whose flame is a play sign.
import { glow } from '../kit/air.mjs';
import { iconsOf } from '../kit/icons.mjs';
import { blur, group, lin, line, linFrom, path } from '../kit/paint.mjs';

/**
 * Draws the lantern from a few strokes and filled shapes around the origin, and hands the drawing
 * function to `iconsOf`, which makes the icon set from it. Only the halo and the blurred flame
 * depend on `lit`; the sharp flame is drawn either way.
 */
const [MINT, SEA, INK] = ['#11EA91', '#13E5B4', '#0A0D0C'];
const FLAME =
  'M-76 -84C-76 -112 -48 -124 -24 -110L84 -42C114 -22 114 22 84 42L-24 110C-48 124 -76 112 -76 84Z';

/** About 360 wide and 480 tall, around the middle of the flame. */
function mark({ lit = true } = {}) {
  // Measured in the mark's own units, so the colour runs on across handle, roof, sides and foot
  // instead of starting anew in each.
  const frame = linFrom([MINT, SEA], [-170, -240, 170, 240]);
  return group(
    '',
    lit ? glow(0, 0, 300, MINT, 0.5) : '',
    line('M-40 -212C-40 -262 40 -262 40 -212', frame, 26),
    path(
      'M-96 -160C-84 -192 -44 -212 0 -212C44 -212 84 -192 96 -160Z',
      frame,
      `stroke="${frame}" stroke-width="30" stroke-linejoin="round"`,
    ),
    line('M-142 -108C-176 -44 -176 44 -142 108M142 -108C176 -44 176 44 142 108', frame, 38),
    path(
      'M-92 168H92L70 194H-70Z',
      frame,
      `stroke="${frame}" stroke-width="30" stroke-linejoin="round"`,
    ),
    lit ? path(FLAME, MINT, `filter="${blur(22)}" opacity=".8"`) : '',
    path(FLAME, lin(['#f4fff0', '#b8ffd8 50', '#3df5a8'])),
  );
}

export const arcadeIcons = iconsOf(mark, ['#0f5a42', '#0a2a22 55', INK]);
