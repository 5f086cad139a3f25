// The little king, the hero of the castle games. His origin is the middle of his face; he is about 500 units tall.
import { glint } from './air.mjs';
import { group, lin, line, oval, path, place, rad, shadow, volume } from './paint.mjs';

/**
 * The shading shared by skin, robe and velvet. It is spread after `depth`, so each use picks its
 * own thickness while the light stays the same.
 */
const WARM = { shade: '#5a1440', shadeBy: 0.5, light: '#fff3d0', lightBy: 0.5 };

/** The crown alone, about 230 wide; its origin is the middle of its foot. */
export function crown({ velvet = '#c2185b', gem = '#35e0ff', jewels = true } = {}) {
  const gold = lin(['#fff2a0', '#ffd23d', '#f79a14', '#c55f0c']);
  // The gradient's middle lies at 0.35 and 0.3 of the ball, up and to the left, in keeping with
  // the other highlights.
  const ball = (x, y, r) =>
    oval(x, y, r, r, rad(['#fffbe0', '#ffd84a 45', '#d97708'], [0.35, 0.3, 0.75]));
  // A dark gold oval, 4 units wider and 6 taller on each side, goes behind the stone as its
  // setting.
  const jewel = (x, y, r, colour) =>
    oval(x, y, r + 4, r + 6, '#b85a08') +
    oval(x, y, r, r + 2, rad(['#ffffff', `${colour} 40`, '#2a1060 130'], [0.35, 0.3, 0.8]));
  // The velvet comes first so that the gold points stand in front of it. `gem` colours only the
  // middle stone, and `jewels` set to false leaves out the two at the sides as well.
  return group(
    '',
    path('M-90 -24C-92 -136 92 -136 90 -24Z', velvet, `filter="${volume({ depth: 14, ...WARM })}"`),
    path(
      'M-84 -8C-96 -44 -108 -82 -116 -112C-96 -100 -78 -84 -64 -66C-58 -96 -50 -124 -42 -142C-26 -122 -12 -100 0 -74C12 -100 26 -122 42 -142C50 -124 58 -96 64 -66C78 -84 96 -100 116 -112C108 -82 96 -44 84 -8C50 16 -50 16 -84 -8Z',
      gold,
      `stroke="${'#f9a825'}" stroke-width="6" stroke-linejoin="round" filter="${volume({ depth: 11, shade: '#8a2c00', shadeBy: 0.6, light: '#fffde0', lightBy: 0.8, rim: '#ffffff' })}"`,
    ),
    line('M-86 -26C-50 0 50 0 86 -26', '#fff3b0', 5, 'opacity=".8"'),
    ball(-117, -116, 13),
    ball(-42, -148, 15),
    ball(42, -148, 15),
    ball(117, -116, 13),
    ...(jewels
      ? [jewel(0, -30, 15, gem), jewel(-52, -38, 9, '#ff4d7d'), jewel(52, -38, 9, '#ff4d7d')]
      : []),
    glint(-70, -92, 20),
  );
}

/**
 * `look` is meant to stay between -1 and 1. At 1 the pupil reaches 19.5 of the white's 21 units
 * across, or 24.5 of 26 down; beyond that it would leave the white, as nothing clips it.
 */
function eye(x, y, [lookX, lookY], wide) {
  // `wide` stretches the white but not the pupil, so a frightened eye shows more white around it.
  const [rx, ry] = [21 * wide, 26 * wide];
  return group(
    '',
    oval(x, y, rx + 2.5, ry + 2.5, '#8a3b2c', 'opacity=".45"'),
    oval(x, y, rx, ry, lin(['#dfe6ff', '#ffffff 35'])),
    oval(
      x + lookX * 6,
      y + lookY * 7,
      13.5,
      17.5,
      rad(['#7a4a2a', '#2a1020 70'], [0.5, 0.75, 0.7]),
    ),
    oval(x + lookX * 6 - 4.5, y + lookY * 7 - 7, 5.4, 6.4, '#fff'),
    oval(x + lookX * 6 + 5, y + lookY * 7 + 7, 2.6, 3, '#fff', 'opacity=".8"'),
  );
}

/**
 * A mood needs an entry both here and in `BROWS`. With an unknown one, drawing the head throws
 * when it goes through the brows.
 */
const MOUTHS = {
  happy: 'M-25 62Q0 74 25 62Q22 98 0 98Q-22 98 -25 62Z',
  afraid: 'M-22 88C-26 56 26 56 22 88C18 100 -18 100 -22 88Z',
  bold: 'M-26 66Q0 62 26 66Q24 86 0 86Q-24 86 -26 66Z',
};
/**
 * Left brow, then right, mirrored around the middle. The inner ends set the expression: frightened
 * brows rise towards the nose, from -42 to -66, and bold ones fall, from -56 to -40.
 */
const BROWS = {
  happy: ['M-66 -48Q-46 -66 -22 -52', 'M66 -48Q46 -66 22 -52'],
  afraid: ['M-68 -42Q-50 -64 -22 -66', 'M68 -42Q50 -64 22 -66'],
  bold: ['M-68 -56Q-44 -62 -20 -40', 'M68 -56Q44 -62 20 -40'],
};

function head({ mood, look }) {
  const skin = lin(['#ffdcb4', '#ffc08e', '#f2916c']);
  const fur = lin(['#ffb347', '#f27a26', '#b8401a']);
  const soft = volume({
    depth: 14,
    shade: '#5a1030',
    shadeBy: 0.5,
    light: '#ffe9a8',
    lightBy: 0.7,
  });
  // The order builds the face: the beard covers the jaw, the mouth lies on the beard, and the
  // moustache covers the mouth's upper edge and casts a shadow on it. Eyes, brows and nose follow,
  // so the nose hides where the halves of the moustache meet.
  return group(
    '',
    oval(-100, 8, 20, 25, skin, `filter="${volume({ depth: 8, ...WARM })}"`),
    oval(100, 8, 20, 25, skin, `filter="${volume({ depth: 8, ...WARM })}"`),
    path(
      'M-100 -10C-100 -96 100 -96 100 -10C104 70 60 104 0 104C-60 104 -104 70 -100 -10Z',
      skin,
      `filter="${volume({ depth: 16, ...WARM })}"`,
    ),
    path(
      'M-104 -6C-96 22 -78 34 -52 32C-26 26 26 26 52 32C78 34 96 22 104 -6C124 30 122 62 106 78C108 104 92 122 72 122C66 146 40 156 24 146C12 166 -12 166 -24 146C-40 156 -66 146 -72 122C-92 122 -108 104 -106 78C-122 62 -124 30 -104 -6Z',
      fur,
      `filter="${soft}"`,
    ),
    path(
      MOUTHS[mood],
      lin(['#4a0a22', '#8c1a34']),
      'stroke="#7a5db0" stroke-opacity=".35" stroke-width="3"',
    ),
    oval(0, 92, 12, 6, '#ff7d8a'),
    path(
      'M0 46C-14 34 -44 30 -62 44C-76 54 -92 50 -98 38C-100 66 -76 82 -48 78C-26 76 -8 66 0 56C8 66 26 76 48 78C76 82 100 66 98 38C92 50 76 54 62 44C44 30 14 34 0 46Z',
      fur,
      `filter="${shadow(0, 5, 4, '#6a1420', 0.55)}"`,
    ),
    oval(-66, 24, 18, 12, '#ff5d6c', 'opacity=".4"'),
    oval(66, 24, 18, 12, '#ff5d6c', 'opacity=".4"'),
    eye(-37, -12, look, mood === 'afraid' ? 1.14 : 1),
    eye(37, -12, look, mood === 'afraid' ? 1.14 : 1),
    ...BROWS[mood].map((d) => line(d, '#c04a1a', 12)),
    oval(0, 30, 24, 20, rad(['#ffe0c0', '#ff9d74 55', '#e0644e'], [0.38, 0.3, 0.75])),
    oval(-8, 22, 6, 4, '#fff', 'opacity=".75"'),
  );
}

/** A sleeve from shoulder to hand with a cuff and a mitten. */
function arm([x, y], [handX, handY], robe) {
  // The elbow: halfway between shoulder and hand, 10 units further to the hand's side and 18
  // lower. From (82, 148) to (150, 120) it is (126, 152); the left arm gives its mirror image,
  // (-126, 152).
  const bend = [(x + handX) / 2 + (handX > x ? 10 : -10), (y + handY) / 2 + 18];
  // The point at share `t` of the quadratic curve from shoulder to hand, with the elbow as its
  // control point.
  const at = (t) => [
    (1 - t) ** 2 * x + 2 * t * (1 - t) * bend[0] + t * t * handX,
    (1 - t) ** 2 * y + 2 * t * (1 - t) * bend[1] + t * t * handY,
  ];
  // The cuff covers the curve from 72 % to 80 % of its length parameter, which leaves the rest to
  // the mitten. For the arm above it starts near (135, 135), so it follows wherever the hand is
  // put.
  const [cuff, wrist] = [at(0.72), at(0.8)];
  // The hand is drawn first, so sleeve and cuff overlap it. Points are written into the paths as
  // arrays, which turn into text such as "126,152", just what path data accepts.
  return group(
    `filter="${shadow(0, 6, 6)}"`,
    oval(handX, handY, 25, 25, rad(['#ffe2bd', '#ffb78a 55', '#e57a58'], [0.35, 0.3, 0.75])),
    group(
      `filter="${volume({ depth: 12, ...WARM })}"`,
      line(`M${x} ${y}Q${bend} ${cuff}`, robe, 50),
    ),
    group(
      `filter="${volume({ depth: 9, shade: '#5d46a8' })}"`,
      line(`M${cuff}L${wrist}`, '#f6f0ff', 54),
    ),
  );
}

/**
 * The origin is at the ankle, with the leg going 46 units up and the sole 26 down. `turn` rotates
 * leg and boot together around it. The toe points to the right, for either foot.
 */
function boot(x, y, turn) {
  return place(
    x,
    y,
    1,
    turn,
    line('M0 -46L0 -6', '#41206e', 42, `filter="${volume({ depth: 8 })}"`),
    path(
      'M-24 -18C-26 18 -22 26 0 26L34 26C52 26 52 0 30 -4C22 -6 22 -18 22 -18Z',
      lin(['#a3562a', '#5a2412']),
      `filter="${volume({ depth: 9, light: '#ffd9a0' })}"`,
    ),
  );
}

/** `hands` and `feet` are [left, right] as seen; feet are [x, y, turn]; `held` is drawn between body and arms. */
export function king({
  mood = 'happy',
  look = [0, 0],
  robe = ['#5b8cff', '#2f56e0', '#2a2a9e'],
  cape = ['#ff4a5e', '#a80f4c'],
  hands = [
    [-150, 120],
    [150, 120],
  ],
  feet = [
    [-46, 318, 0],
    [46, 318, 0],
  ],
  capeShape = 'M-70 108C-150 160 -176 250 -196 318C-130 296 -90 318 -40 296C20 320 90 296 150 314C140 240 120 160 70 108Z',
  tilt = 0,
  held = '',
  hat = crown(),
}) {
  // Body and sleeves share this fill, so a change of `robe` recolours both.
  const cloth = lin(robe);
  // Drawn from back to front: the cape behind everything, then the boots, whose legs vanish under
  // the robe, then trim and belt, `held`, the arms and at last the head. The dark spots on the
  // trim rise towards the sides, from 300 in the middle to about 290 at 70 units out, to follow
  // its curve. Head and hat share one tilted group that turns around the middle of the face, so
  // the hat stays on. A hat of your own needs its origin at the middle of its foot, as `crown`
  // has.
  return group(
    '',
    path(
      capeShape,
      lin(cape),
      `filter="${volume({ depth: 20, shade: '#14053a', shadeBy: 0.7, light: '#ffb0a0' })}"`,
    ),
    ...feet.map(([x, y, turn]) => boot(x, y, turn)),
    path(
      'M-66 96C-112 150 -122 230 -106 286C-60 312 60 312 106 286C122 230 112 150 66 96Z',
      cloth,
      `filter="${volume({ depth: 22, ...WARM })}"`,
    ),
    path(
      'M-108 266C-60 292 60 292 108 266C116 280 112 300 102 306C50 328 -50 328 -102 306C-112 300 -116 280 -108 266Z',
      lin(['#ffffff', '#d6caf5']),
      `filter="${volume({ depth: 10, shade: '#5d46a8' })}"`,
    ),
    ...[-70, -35, 0, 35, 70].map((x) => oval(x, 300 - (x * x) / 500, 4, 7, '#3a2458')),
    path(
      'M-113 208C-60 232 60 232 113 208L114 232C60 256 -60 256 -114 232Z',
      lin(['#ffe07a', '#e08a14']),
    ),
    `<rect x="-24" y="216" width="48" height="36" rx="9" fill="${lin(['#fff0a0', '#f2a11c', '#b5570a'])}"/><rect x="-12" y="226" width="24" height="16" rx="4" fill="#5a2412"/>`,
    held,
    arm([-82, 148], hands[0], cloth),
    arm([82, 148], hands[1], cloth),
    place(
      0,
      0,
      1,
      tilt,
      group(`filter="${shadow(0, 12, 10, '#3a0636', 0.5)}"`, head({ mood, look })),
      place(0, -62, 0.94, 0, hat),
    ),
  );
}
