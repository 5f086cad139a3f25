// King's Escape, the other launch picture: on his way out the king meets a giant snake.
import { cloudBank, frameShade, glow, motes, rays } from '../kit/air.mjs';
import { coin, keep } from '../kit/castle.mjs';
import { king } from '../kit/king.mjs';
import { blur, group, lin, oval, place, ramp } from '../kit/paint.mjs';
import { body, serpentHead } from '../kit/serpent.mjs';
import { castleNight, cobbles } from './kingsEscape.mjs';

/**
 * Applies to the keeps and the king's shadow here; `castleNight` and `cobbles` keep the darker
 * tone defined beside them in their own module.
 */
const NIGHT = '#0c0628';

/**
 * Only horizontal positions follow the picture's width. Heights are fixed and there is no wide
 * variant, so the picture must be more than about 1320 high to show the lower coin.
 */
export function kingAndSnake(f) {
  const c = f.w / 2;
  const wall = { wall: '#5f4bc0', dark: NIGHT, lit: '#c8b0ff' };
  const floor = 1010;
  // Settings for the body alone. The head takes plain colours and gradients where the body takes
  // functions, so it has its own set, and a new skin colour must be changed in both.
  const coat = {
    back: (t) => ramp(['#0f8a7a', '#1fb87a', '#2ad88a'], t),
    belly: '#ffe9a0',
    mark: () => '#ff9a2e',
    dark: '#05202c',
    rim: '#d8ffb0',
  };
  // The snake lies over the cobbles and the king stands before it. The path ends at `c, 440`, 10
  // below the head's origin, so the head painted next covers that end.
  return group(
    '',
    castleNight(f, 620),
    keep(c - 300, 420, 76, 700, { ...wall, roof: '#ff4f7b', flag: '#ffcf4a', seed: 3 }),
    keep(c + 300, 350, 80, 760, { ...wall, roof: '#ff4f7b', flag: '#ffcf4a', seed: 6 }),
    cloudBank(f, 830, { size: 88, top: '#b48cf2', foot: '#4a289c', shade: '#2a1470', seed: 5 }),
    glow(c, 480, 460, '#8affb0', 0.5),
    rays(c, 480, 780, '#e0ffc0', { count: 22, by: 0.22 }),
    cobbles(f, floor, 6),
    body({
      ...coat,
      points: [
        [c + 560, 900],
        [c + 400, 990],
        [c + 220, 1030],
        [c + 20, 1010],
        [c - 160, 955],
        [c - 272, 850],
        [c - 262, 720],
        [c - 140, 640],
        [c + 40, 640],
        [c + 180, 620],
        [c + 180, 520],
        [c, 440],
      ],
      // The body slims gently along its length, from 82 at t = 0 to 74 at t = 1.
      radius: (t) => 82 - 8 * t,
    }),
    place(
      c,
      430,
      1.75,
      0,
      serpentHead({
        fierce: true,
        colours: ['#7af08a', '#1fb87a', '#0c6a6a'],
        belly: lin(['#fffbd8', '#f0cf7a']),
        mark: lin(['#ffe27a', '#ff7a1c']),
        iris: '#ffc21f',
        dark: '#05202c',
        rim: '#e8ffc0',
      }),
    ),
    glow(c, 1060, 300, '#ffd98a', 0.55, 170),
    oval(c, 1232, 130, 22, NIGHT, `opacity=".65" filter="${blur(6)}"`),
    place(
      c,
      985,
      0.76,
      0,
      king({
        mood: 'afraid',
        look: [0, -1],
        tilt: 3,
        hands: [
          [-160, 20],
          [160, 20],
        ],
        feet: [
          [-66, 316, 10],
          [62, 316, -10],
        ],
      }),
    ),
    coin(c - 210, 1250, 28, -12),
    coin(c + 200, 1290, 32, 14),
    motes(f, { colour: '#d8ffb0', count: 26, seed: 15, to: floor }),
    frameShade(f, '#08031e'),
  );
}
