// Royal Vault: the king on a hill of gold, before the open vault, with the largest gem of all.
import { frameShade, glint, glow, motes, rays } from '../kit/air.mjs';
import { coin, coinField, coinHeap, gem, stones } from '../kit/castle.mjs';
import { crown, king } from '../kit/king.mjs';
import { group, lin, oval, place, rad, rect, shadow, volume } from '../kit/paint.mjs';

const DEEP = '#04231f';

function vaultDoor(x, y, r) {
  const metal = volume({ depth: r * 0.06, shade: '#3a1a00', light: '#fffbd0', lightBy: 0.8 });
  // Sizes are fractions of r, so the door's rings can be read as radii: 1.12 for the frame, 1 for
  // the gold, 0.8 for the green inside and 0.74 for the light.
  const disc = (size, fill, more = '') => oval(x, y, r * size, r * size, fill, more);
  // Sixteen bolts stand 22.5 degrees apart at 0.9 r, the middle of the gold ring between 0.8 and
  // 1. Index 4 is at a quarter turn and therefore straight below the centre, as y grows downwards.
  const bolts = Array.from({ length: 16 }, (_, i) => {
    const turn = (i * Math.PI) / 8;
    return oval(
      x + Math.cos(turn) * r * 0.9,
      y + Math.sin(turn) * r * 0.9,
      r * 0.045,
      r * 0.045,
      rad(['#fffbd8', '#e8a01c 60', '#7a3c06'], [0.35, 0.3, 0.7]),
    );
  });
  // Each bar is drawn above the centre, from 0.99 r to 0.79 r, and then turned about it in steps
  // of 45 degrees. It thus spans the gold ring and lies under every second bolt, with the bolt's
  // own width of 0.09 r.
  const spokes = Array.from({ length: 8 }, (_, i) =>
    place(
      x,
      y,
      1,
      i * 45,
      rect(
        -r * 0.045,
        -r * 0.99,
        r * 0.09,
        r * 0.2,
        lin(['#fff0a8', '#b8700f']),
        `rx="${r * 0.03}"`,
      ),
    ),
  );
  // The discs shrink from back to front, and each leaves a ring of the one below. The bolts have
  // to follow the bars to sit on top of them.
  return group(
    '',
    disc(1.12, lin(['#0c4a40', DEEP]), `filter="${shadow(0, 12, 22, '#000', 0.7)}"`),
    disc(1, lin(['#ffe48a', '#e89a1c', '#8a4408']), `filter="${metal}"`),
    disc(0.8, lin(['#0f6a58', '#06372f'])),
    ...spokes,
    ...bolts,
    disc(0.74, rad(['#fffde0', '#ffe27a 40', '#f29a1c 80', '#9c4a08'])),
  );
}

export function royalVault(f) {
  const c = f.w / 2;
  const [y, k] = f.tall ? [740, 1.08] : [270, 0.76];
  // The level of the treasure. The king's feet are at 312 k below y, just above it, and the loose
  // coins and gems are placed from it too.
  const heap = y + 330 * k;
  // The shading runs from left to right, which makes the flat shaft look round, and the three
  // grooves are centred by taking off half their width of 6. The capital is two bands, 140 k and
  // 120 k wide, with the narrower one 24 k lower. A wide picture sets it at 330 k above y, about
  // 19 from the top edge, where 470 k would lie outside.
  const pillar = (x) =>
    group(
      '',
      rect(
        x - 46 * k,
        -20,
        92 * k,
        heap + 60,
        lin(['#063a32', '#2aa88c 28', '#0f6a58 60', DEEP], [0, 0, 1, 0]),
      ),
      ...[-26, 0, 26].map((at) => rect(x + (at - 3) * k, 0, 6 * k, heap, DEEP, 'opacity=".4"')),
      ...[0, 1].map((i) =>
        rect(
          x - (70 - i * 10) * k,
          y - (f.tall ? 470 : 330) * k + i * 24 * k,
          (140 - i * 20) * k,
          26 * k,
          lin(['#ffe48a', '#c8780f', '#7a3c06']),
          `rx="${7 * k}"`,
        ),
      ),
    );
  // The gem is held at 0, 196 with size 92, and the hands are at 92 to either side on the same
  // level. Gem, hands and the glint near them have to be moved together. The loose coins follow
  // the king, so they can cover his feet.
  return group(
    '',
    rect(0, 0, f.w, f.h, lin(['#07302b', '#0f6e5c 40', '#0a4a40 70', DEEP])),
    stones(0, 0, f.w, heap, '#5af0c8', '#021a16', { seed: 6, size: 58 * k, by: 0.22 }),
    glow(c, y, 520 * k, '#ffc84a', 0.6),
    vaultDoor(c, y + 10 * k, 290 * k),
    rays(c, y, 760 * k, '#fff3b0', { count: 24, by: 0.5 }),
    glow(c, y, 260 * k, '#ffffff', 0.8),
    pillar(c - 330 * k),
    pillar(c + 330 * k),
    coinHeap(c, heap + 100 * k, 440 * k, 180 * k, { size: 27 * k, count: 260, seed: 3 }),
    place(
      c,
      y,
      k,
      0,
      king({
        robe: ['#c86bff', '#8a2fd8', '#4a148c'],
        cape: ['#2ae0a8', '#06705a'],
        look: [0, 0.7],
        feet: [
          [-62, 312, 8],
          [58, 312, -8],
        ],
        hands: [
          [-92, 196],
          [92, 196],
        ],
        hat: crown({ velvet: '#0f9c7a', gem: '#ff3d7d' }),
        held: gem(0, 196, 92, '#ff2f6e'),
      }),
    ),
    coinField(f, heap + 92 * k, 27 * k),
    gem(c - 210 * k, heap + 40 * k, 34 * k, '#2fb8ff', -18),
    gem(c + 214 * k, heap + 50 * k, 38 * k, '#3dff9a', 16),
    coin(c - 270 * k, y - 60 * k, 26 * k, 30, 0.5),
    coin(c + 266 * k, y - 110 * k, 22 * k, -34, 0.6),
    coin(c + 240 * k, y + 90 * k, 18 * k, 12, 0.4),
    glint(c - 34 * k, y + 160 * k, 40 * k),
    motes(f, { colour: '#ffe27a', count: 36, seed: 17, to: heap }),
    frameShade(f, '#021410', { foot: 0.88 }),
  );
}
