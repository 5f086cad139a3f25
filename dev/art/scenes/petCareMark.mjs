// The pet-care brand's mark: a cat's head around a heart.
import { glow } from '../kit/air.mjs';
import { iconsOf } from '../kit/icons.mjs';
import { blur, group, lin, linFrom, path } from '../kit/paint.mjs';

const [VIOLET, PINK, PLUM] = ['#A78BFA', '#F154A8', '#241A2F'];
const HEAD =
  'M-196 -164C-198 -212 -152 -230 -118 -200L-60 -150C-22 -160 22 -160 60 -150L118 -200C152 -230 198 -212 196 -164L192 -34C204 -6 210 18 210 42C210 134 116 190 0 190C-116 190 -210 134 -210 42C-210 18 -204 -6 -192 -34Z';
const HEART =
  'M0 128C-12 128 -108 66 -108 -4C-108 -42 -80 -66 -48 -66C-28 -66 -10 -56 0 -38C10 -56 28 -66 48 -66C80 -66 108 -42 108 -4C108 66 12 128 0 128Z';

function mark({ lit = true } = {}) {
  return group(
    'transform="translate(0 -8) scale(.92)"',
    lit ? glow(0, 0, 300, VIOLET, 0.5) : '',
    path(HEAD, linFrom([VIOLET, PINK], [-150, -220, 150, 190])),
    lit ? path(HEART, '#ffffff', `filter="${blur(18)}" opacity=".5"`) : '',
    path(HEART, lin(['#ffffff', '#fff1fa 50', '#ffd3ec'])),
  );
}

export const petCareIcons = iconsOf(mark, ['#6b45a8', '#3d2858 55', PLUM]);
