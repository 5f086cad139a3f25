// Bridge Lab: a cheerful robot joins two cables with an arc of light.
import { frameShade, glint, glow, motes } from '../kit/air.mjs';
import {
  blur,
  dice,
  group,
  lin,
  line,
  mix,
  oval,
  path,
  place,
  rad,
  rect,
  shadow,
  volume,
} from '../kit/paint.mjs';

/**
 * Draws the scene back to front, so the order of the parts in the final group decides what covers
 * what. Positions follow from the centre `c`, the height `y` of the robot's face and the scale
 * `k`, which differ between tall and short frames; the floor, racks and arc are derived from them.
 * The robot is drawn at its own scale and placed as a whole. Randomness comes from seeded dice, so
 * the picture repeats exactly.
 */
const [NIGHT, TEAL, AMBER] = ['#04202e', '#2af0d0', '#ff9a2e'];
/**
 * Spread into `volume` calls, so that all the rounded parts share one shading and differ in depth;
 * only the robot's large white shapes add a rim.
 */
const SHELL = { shade: '#0a3a5a', shadeBy: 0.6, lightBy: 0.8 };

/**
 * The origin lies in the casing, and the prongs point up to -62. They are drawn first, so that the
 * casing covers their lower ends.
 */
function plug(colour) {
  return group(
    `filter="${shadow(0, 5, 5, NIGHT, 0.5)}"`,
    line('M-10 -34V-62M10 -34V-62', '#ffe9a8', 9),
    path(
      'M-32 -36H32V2Q32 26 12 30H-12Q-32 26 -32 2Z',
      lin([mix(colour, '#ffffff', 0.5), colour, mix(colour, NIGHT, 0.5)]),
      `stroke="${colour}" stroke-width="6" stroke-linejoin="round" filter="${volume({ depth: 8, ...SHELL })}"`,
    ),
    rect(-20, -18, 40, 10, '#fff', 'rx="5" opacity=".7"'),
  );
}

/** The robot; its origin is the middle of its face. Its arms end at the two plugs. */
function robot() {
  const white = lin(['#ffffff', '#e0f4fa 50', '#9cc8dc']);
  const round = volume({ depth: 20, ...SHELL, rim: '#ffffff' });
  // `side` is -1 or 1 and mirrors the arm. One curve is stroked three times: a dark 44 below a
  // coloured 36 leaves an outline of 4 on both sides, and white dashes make the ribs. The ribs
  // don't use `line`, because its round caps would add 18 to each end of a dash and close the gaps
  // of 18.
  const arm = (side, colour) => {
    const reach = `M${side * 92} 176C${side * 190} 190 ${side * 224} 90 ${side * 196} -44`;
    return group(
      '',
      line(reach, '#0a3a4a', 44),
      line(
        reach,
        lin([colour, mix(colour, NIGHT, 0.35)]),
        36,
        `filter="${volume({ depth: 9, ...SHELL })}"`,
      ),
      `<path d="${reach}" fill="none" stroke="#fff" stroke-width="36" stroke-dasharray="4 18" opacity=".35"/>`,
      place(side * 192, -66, 1.05, side * -24, plug(colour)),
    );
  };
  // The blurred copy is slightly larger and lies underneath, so the eye seems to shine.
  const eye = (x) =>
    group(
      '',
      rect(x - 19, -34, 38, 52, TEAL, `rx="19" filter="${blur(12)}"`),
      rect(x - 17, -32, 34, 48, lin(['#e8fffa', TEAL]), 'rx="17"'),
      oval(x - 5, -20, 6, 8, '#fff'),
    );
  // Legs come before feet and body, which hide their ends. The ear pieces reach from 122 to 156
  // and the head, drawn later, to about 142, so only their outer part shows.
  return group(
    '',
    line('M-44 252V292M44 252V292', '#23566e', 34),
    rect(
      -88,
      284,
      78,
      42,
      lin(['#ffc46a', '#d8640f']),
      `rx="20" filter="${volume({ depth: 8, ...SHELL })}"`,
    ),
    rect(
      10,
      284,
      78,
      42,
      lin(['#ffc46a', '#d8640f']),
      `rx="20" filter="${volume({ depth: 8, ...SHELL })}"`,
    ),
    path(
      'M-84 118Q0 96 84 118Q112 190 88 256Q0 290 -88 256Q-112 190 -84 118Z',
      white,
      `filter="${round}"`,
    ),
    oval(0, 192, 40, 40, '#0a3a4a'),
    oval(0, 192, 31, 31, rad(['#fffbd8', AMBER, '#c8480f'], [0.4, 0.35, 0.7])),
    path('M6 168L-16 196H-2L-6 218L16 188H2Z', '#fff'),
    arm(-1, AMBER),
    arm(1, '#2fb8ff'),
    rect(
      -156,
      -40,
      34,
      84,
      lin(['#ffc46a', '#d8640f']),
      `rx="15" filter="${volume({ depth: 7, ...SHELL })}"`,
    ),
    rect(
      122,
      -40,
      34,
      84,
      lin(['#ffc46a', '#d8640f']),
      `rx="15" filter="${volume({ depth: 7, ...SHELL })}"`,
    ),
    group(
      `filter="${shadow(0, 12, 10, NIGHT, 0.5)}"`,
      path(
        'M-96 -108Q0 -128 96 -108Q140 -98 142 -10Q142 84 100 98Q0 116 -100 98Q-142 84 -142 -10Q-140 -98 -96 -108Z',
        white,
        `filter="${round}"`,
      ),
    ),
    path(
      'M-84 -74Q0 -88 84 -74Q112 -66 112 -6Q112 56 82 64Q0 76 -82 64Q-112 56 -112 -6Q-112 -66 -84 -74Z',
      lin(['#0a4458', '#06202e']),
      'stroke="#5ab0c8" stroke-width="5"',
    ),
    path(
      'M-84 -66Q-20 -78 30 -76L-30 66Q-70 64 -84 58Q-104 50 -104 -6Q-104 -60 -84 -66Z',
      '#fff',
      'opacity=".07"',
    ),
    eye(-46),
    eye(46),
    line('M-22 34Q0 52 22 34', TEAL, 9),
    oval(-82, 30, 13, 8, '#ff7a8a', 'opacity=".7"'),
    oval(82, 30, 13, 8, '#ff7a8a', 'opacity=".7"'),
  );
}

/**
 * An arch of 16 steps from `x1` to `x2`, highest in the middle, where it stands `rise` above `y`.
 * Inner points are shaken by up to 15 units, but both ends stay exact, so bolts with different
 * seeds still meet there. The same seed gives the same line.
 */
function bolt(x1, x2, y, rise, seed) {
  const roll = dice(seed);
  const steps = 16;
  const d = Array.from({ length: steps + 1 }, (_, i) => {
    const t = i / steps;
    const jag = i % steps === 0 ? 0 : roll(-15, 15);
    return `${x1 + (x2 - x1) * t} ${y - Math.sin(t * Math.PI) * rise + jag}`;
  }).join('L');
  return `M${d}`;
}

export function bridgeLab(f) {
  const c = f.w / 2;
  // On a launch picture the face sits at 790, half of 1580, and the floor at 790 + 308 × 1.2 =
  // 1159.6.
  const [y, k] = f.tall ? [790, 1.2] : [330, 0.86];
  const floor = y + 308 * k;
  // One sequence feeds all the racks, two throws a light: first colour, then opacity. Adding or
  // removing a light changes all that follow.
  const roll = dice(31);
  const racks = Array.from({ length: 6 }, (_, i) => {
    const side = i % 2 ? 1 : -1;
    // Runs 0, 0, 1, 1, 2, 2, so the racks come in pairs; each further pair stands farther out,
    // taller and darker.
    const near = Math.floor(i / 2);
    const [x, wide, top] = [
      c + side * (170 + near * 110) * k,
      100 * k,
      (f.tall ? 330 : 60) - near * 40 * k + 40,
    ];
    // Five columns by 14 rows; about a quarter of the lights come out amber.
    const lights = Array.from({ length: 70 }, (_, n) =>
      rect(
        x - wide * 0.36 + (n % 5) * wide * 0.16,
        top + 24 + Math.floor(n / 5) * 36 * k,
        wide * 0.1,
        7 * k,
        roll() > 0.75 ? AMBER : TEAL,
        `rx="3" opacity="${roll(0.15, 0.9)}"`,
      ),
    );
    return (
      rect(
        x - wide / 2,
        top,
        wide,
        floor - top,
        lin([mix('#14687c', NIGHT, near * 0.15), '#0a3444']),
        'rx="12"',
      ) +
      lights.join('') +
      line(`M${x - wide / 2 + 3} ${floor}V${top + 12}`, '#6af0e8', 2.5, 'opacity=".5"')
    );
  });
  // Both ends lie outside the frame: 0.6 of the width from the centre is past the edge at 0.5, and
  // -40 is above the top. Only the hanging middle shows.
  const cables = [-1, 1].flatMap((side) =>
    [0, 1, 2].map((i) =>
      line(
        `M${c + side * f.w * 0.6} ${(f.tall ? 90 : -60) + i * 60}Q${c + side * 90 * k} ${(f.tall ? 330 : 40) + i * 70} ${c - side * 60} ${-40}`,
        [AMBER, '#1a90a8', '#2fb8ff'][i],
        (15 - i * 3) * k,
        `opacity=".55" filter="${volume({ depth: 5, ...SHELL })}"`,
      ),
    ),
  );
  // The arc's ends mirror each other around the centre, and its top is at `tip - rise`, where the
  // glint is placed later.
  const [left, right, tip, rise] = [c - 214 * k, c + 214 * k, y - 134 * k, 110 * k];
  const arc = (seed, colour, width, more = '') =>
    line(bolt(left, right, tip, rise, seed), colour, width, more);
  // The wide blurred arc goes behind the robot and the sharp ones in front. It shares seed 5 with
  // the white arc, so the glow follows that line exactly, while seeds 8 and 11 stray around it.
  // The disc's centre is 36 × `k` below the floor line, so the feet, which end 18 × `k` below it,
  // stand on the disc and not at its edge.
  return group(
    '',
    rect(0, 0, f.w, f.h, lin(['#07303e', '#0f7080 45', '#0a4656 70', NIGHT])),
    glow(c, y - 80 * k, 480 * k, '#3affe0', 0.75),
    ...racks,
    ...cables,
    rect(0, floor - 8, f.w, f.h - floor + 10, lin(['#1c8a94', '#0a4050 30', NIGHT])),
    ...[0, 1, 2, 3, 4, 5, 6, 7].map((i) =>
      line(
        `M${c + (i - 3.5) * 60 * k} ${floor}L${c + (i - 3.5) * 260 * k} ${floor + 420 * k}`,
        '#5af0e0',
        2,
        'opacity=".25"',
      ),
    ),
    ...[
      [300, 74, '#0a3a48'],
      [270, 62, '#12606e'],
    ].map(([rx, ry, fill]) => oval(c, floor + 42 * k, rx * k, ry * k, fill)),
    oval(
      c,
      floor + 36 * k,
      270 * k,
      62 * k,
      'none',
      `stroke="${TEAL}" stroke-width="${9 * k}" filter="${blur(9)}"`,
    ),
    oval(
      c,
      floor + 36 * k,
      270 * k,
      62 * k,
      lin(['#1a7a86', '#0f4a5a']),
      `stroke="#a8fff0" stroke-width="${4 * k}"`,
    ),
    oval(c, floor + 14 * k, 170 * k, 26 * k, NIGHT, `opacity=".6" filter="${blur(7)}"`),
    arc(5, '#2af0ff', 30 * k, `filter="${blur(16)}"`),
    place(c, y, k, 0, robot()),
    arc(8, AMBER, 7 * k, 'opacity=".9"'),
    arc(11, '#5affec', 8 * k),
    arc(5, '#ffffff', 7 * k),
    glow(left, tip, 70 * k, '#fff6c0', 1),
    glow(right, tip, 70 * k, '#c0fbff', 1),
    glint(c, tip - rise, 56 * k),
    motes(f, { colour: '#a8fff0', count: 30, seed: 6, to: floor }),
    frameShade(f, '#02121a'),
  );
}
