// The pet-care brand's mark: a cat's head around a heart.
import { glow } from '../kit/air.mjs';
import { iconsOf } from '../kit/icons.mjs';
import { blur, group, lin, linFrom, path } from '../kit/paint.mjs';

const [VIOLET, PINK, PLUM] = ['#A78BFA', '#F154A8', '#241A2F'];
/**
 * The head and the heart share one coordinate space and are closed paths with absolute starts, so
 * they can be stacked or joined into one path.
 */
const HEAD =
  'M-190 -172C-188 -210 -148 -224 -120 -202L-74 -164C-62 -155 -50 -156 -36 -159C-12 -163 12 -163 36 -159C50 -156 62 -155 74 -164L120 -202C148 -224 188 -210 190 -172C193 -110 214 -40 214 32C214 134 116 190 0 190C-116 190 -214 134 -214 32C-214 -40 -193 -110 -190 -172Z';
const HEART =
  'M0 128C-12 128 -108 66 -108 -4C-108 -42 -80 -66 -48 -66C-28 -66 -10 -56 0 -38C10 -56 28 -66 48 -66C80 -66 108 -42 108 -4C108 66 12 128 0 128Z';

/**
 * With lit false, the halo behind the head and the blurred heart are left out, and only the two
 * flat shapes remain.
 */
function mark({ lit = true } = {}) {
  return group(
    'transform="translate(0 -8) scale(.92)"',
    lit ? glow(0, 0, 300, VIOLET, 0.5) : '',
    path(HEAD, linFrom([VIOLET, PINK], [-150, -220, 150, 190])),
    lit ? path(HEART, '#ffffff', `filter="${blur(18)}" opacity=".5"`) : '',
    path(HEART, lin(['#ffffff', '#fff1fa 50', '#ffd3ec'])),
  );
}

/**
 * Both outlines run clockwise, so the default fill rule would fill the heart too; evenodd leaves
 * it open.
 */
const headWithHole = () => path(HEAD + HEART, PINK, 'fill-rule="evenodd"');

export const petCareIcons = iconsOf(mark, ['#6b45a8', '#3d2858 55', PLUM], headWithHole);
