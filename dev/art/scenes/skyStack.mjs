// Sky Stack: a tower of bright blocks above the clouds and the small bird who lives on top.
import { cloud, cloudBank, frameShade, glint, glow, rays, sky } from '../kit/air.mjs';
import { group, lin, line, oval, path, place, rad, shadow, volume } from '../kit/paint.mjs';
import { slab, tower } from '../kit/slabs.mjs';

/**
 * The first colour belongs to the loose block at the top, and the tower goes on with the second.
 */
const TOP_TO_FOOT = [
  '#ff5f8f',
  '#ff8a4a',
  '#ffc93d',
  '#5ed67a',
  '#2fc4e8',
  '#4a7cf5',
  '#8a5cf0',
  '#c04ad8',
];

function bird() {
  const round = volume({ depth: 14, shade: '#b03a0a', light: '#fffbd0', lightBy: 0.7 });
  // The pupil and the highlight are shifted the same way in both eyes instead of being mirrored,
  // so the bird looks to one side.
  const eye = (x) =>
    oval(x, -14, 15, 18, '#fff') +
    oval(x + 2, -12, 10, 13, '#2a1430') +
    oval(x - 2, -17, 4, 5, '#fff');
  // Legs and wings are painted before the body, which hides where they join. The shadow filter is
  // on the whole group, so the bird casts one outline and not a shadow for each part.
  return group(
    `filter="${shadow(0, 6, 5, '#7a1f50', 0.4)}"`,
    line('M-16 62V78M16 62V78', '#f2711c', 9),
    path('M-58 10C-96 6 -104 -24 -100 -40C-78 -32 -60 -22 -50 -4Z', '#ffb020', `filter="${round}"`),
    path('M58 10C96 -4 108 -34 104 -56C82 -44 60 -26 50 -4Z', '#ffb020', `filter="${round}"`),
    path(
      'M0 -66C46 -66 66 -30 64 8C62 48 36 70 0 70C-36 70 -62 48 -64 8C-66 -30 -46 -66 0 -66Z',
      lin(['#ffe14a', '#ffc21f', '#ff9a1a']),
      `filter="${round}"`,
    ),
    path(
      'M-40 28C-36 4 36 4 40 28C38 54 22 64 0 64C-22 64 -38 54 -40 28Z',
      '#fff3c0',
      'opacity=".9"',
    ),
    line('M-4 -64Q-14 -86 -26 -84M2 -64Q4 -90 16 -94', '#ff9a1a', 8),
    eye(-23),
    eye(23),
    path('M-15 4Q0 -8 15 4Q8 24 0 24Q-8 24 -15 4Z', lin(['#ff8a2a', '#e0480c'])),
    oval(-42, 10, 10, 7, '#ff6a5a', 'opacity=".5"'),
    oval(42, 10, 10, 7, '#ff6a5a', 'opacity=".5"'),
  );
}

/**
 * The origin is in the middle of the envelope, and s scales ropes and basket with it. The first
 * colour fills the envelope and the second only the stripe down its middle; the ropes come first
 * so that the envelope covers their upper ends.
 */
function balloon(x, y, s, colours) {
  return place(
    x,
    y,
    s,
    0,
    line('M-20 44L-9 74M20 44L9 74', '#8a5a3a', 2.5),
    path(
      'M0 -60C44 -60 58 -24 46 6C36 30 22 42 18 48H-18C-22 42 -36 30 -46 6C-58 -24 -44 -60 0 -60Z',
      colours[0],
      `filter="${volume({ depth: 12, shade: '#5a2a7a' })}"`,
    ),
    path('M0 -60C18 -50 20 20 8 48H-8C-20 20 -18 -50 0 -60Z', colours[1], 'opacity=".9"'),
    `<rect x="-12" y="72" width="24" height="18" rx="5" fill="#a8683a"/>`,
  );
}

export function skyStack(f) {
  const c = f.w / 2;
  // top is the level of the loose block, and the rest is measured from it. The bird stands 76 k
  // higher at a scale of 1.22, so its legs, 78 long from its origin, end about 19 k below top.
  const [top, k] = f.tall ? [660, 1.12] : [285, 0.92];
  // The loose block and the tower share these measures, so the block looks like a piece of the
  // tower. In a tall picture they are about 143 and 65.
  const [half, tall] = [128 * k, 58 * k];
  // Colours repeat after eight blocks, and so does the lean below, so block 8 matches block 0 in
  // both.
  const colourOf = (i) => TOP_TO_FOOT[i % TOP_TO_FOOT.length];
  const lean = (i) => [0, 9, -7, 5, -12, 7, -3, 10][i % 8] * k;
  const shade = { dark: '#4a1f8a' };
  // The tower begins 108 k below top while the loose block is 58 k thick, which leaves 50 k of air
  // between them. The fading beam is drawn before the block and shines in that gap. The last cloud
  // banks come after the tower, which runs 60 past the bottom edge, and hide its lower part. The
  // two extra clouds of a tall picture have fixed sizes and heights, so they do not follow k.
  return group(
    '',
    sky(f, '#1f8df0', '#5ac4ff 32', '#bdeeff 58', '#ffe3c4 80', '#ffb8b0'),
    glow(c + 190 * k, top - 190 * k, 330 * k, '#fffbe0', 1),
    rays(c + 190 * k, top - 190 * k, 900 * k, '#ffffff', { count: 20, by: 0.35 }),
    oval(c + 190 * k, top - 190 * k, 54 * k, 54 * k, rad(['#ffffff', '#fff4b8'])),
    cloud(c - 250 * k, top - 120 * k, 120 * k, { seed: 2, by: 0.9 }),
    f.tall
      ? cloud(c + 190, 210, 130, { seed: 9, by: 0.85 }) +
          cloud(c - 160, 130, 90, { seed: 4, by: 0.7 })
      : '',
    balloon(c - 236 * k, top + 70 * k, 0.85 * k, ['#ff6a8a', '#ffd84a']),
    balloon(c + 250 * k, top + 150 * k, 0.6 * k, ['#7a6af5', '#7ae8ff']),
    cloudBank(f, top + (f.tall ? 560 : 400) * k, {
      size: 90 * k,
      seed: 5,
      top: '#ffffff',
      foot: '#b0c8f8',
      shade: '#8a9ae8',
    }),
    tower({
      x: c,
      top: top + 108 * k,
      foot: f.h + 60,
      half,
      tall,
      // The loose block has already taken index 0, so the tower counts on from 1: its first block
      // is orange and not a second pink one.
      colourOf: (i) => colourOf(i + 1),
      // Shifted by one like the colours. The tower's first block gets 9 k, while the loose block
      // stays centred under the bird.
      lean: (i) => lean(i + 1),
      options: shade,
    }),
    path(
      `M${c - half} ${top}L${c - half + 8} ${top + 108 * k}L${c} ${top + 170 * k}L${c + half - 8} ${top + 108 * k}L${c + half} ${top}Z`,
      lin(['#fffbd0 0 .75', '#fffbd0 100 0']),
    ),
    slab(c, top, half, tall, colourOf(0), {
      ...shade,
      more: `filter="${shadow(0, 26, 14, '#5a1f7a', 0.45)}"`,
    }),
    place(c, top - 76 * k, k * 1.22, 0, bird()),
    glint(c - half * 0.95, top + 4, 40 * k),
    glint(c + half * 1.05, top + 40 * k, 24 * k),
    cloud(c - 210 * k, top + (f.tall ? 500 : 380) * k, 160 * k, { seed: 7 }),
    cloud(c + 220 * k, top + (f.tall ? 600 : 470) * k, 170 * k, { seed: 3 }),
    cloudBank(f, f.tall ? 1340 : 690, {
      size: 100 * k,
      seed: 11,
      foot: '#7d97ea',
      shade: '#5a68c8',
    }),
    f.tall
      ? cloudBank(f, 1470, {
          size: 120,
          seed: 19,
          top: '#ffffff',
          foot: '#5a74d4',
          shade: '#3a48a8',
        })
      : cloudBank(f, 780, {
          size: 80,
          seed: 19,
          top: '#ffffff',
          foot: '#5a74d4',
          shade: '#3a48a8',
        }),
    frameShade(f, '#141c5a', { rim: 0.25, foot: f.tall ? 0.84 : 0.72 }),
  );
}
