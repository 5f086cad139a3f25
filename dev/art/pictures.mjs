// Every picture that the render script makes, with its size and the weight it may have.
import { arcadeIcons } from './scenes/brandMark.mjs';
import { bridgeLab } from './scenes/bridgeLab.mjs';
import { cometStack } from './scenes/cometStack.mjs';
import { crownRun } from './scenes/crownRun.mjs';
import { kingAndSnake } from './scenes/kingAndSnake.mjs';
import { kingsEscape } from './scenes/kingsEscape.mjs';
import { lostLantern } from './scenes/lostLantern.mjs';
import { moonHop } from './scenes/moonHop.mjs';
import { neonSerpent } from './scenes/neonSerpent.mjs';
import { paddleDuel } from './scenes/paddleDuel.mjs';
import { petCareIcons } from './scenes/petCareMark.mjs';
import { royalVault } from './scenes/royalVault.mjs';
import { serpentMaze } from './scenes/serpentMaze.mjs';
import { skyStack } from './scenes/skyStack.mjs';

/**
 * Builds the one list that the render script walks through, where an entry pairs a drawing
 * function with a target file and a size in pixels. A scene in this table yields two entries, a
 * poster and a launch picture, so its function must cope with both proportions. The key is both
 * the name and the file name, so renaming it moves both files. Each icon set adds six square PNG
 * entries.
 */
const SCENES = {
  'kings-escape': kingsEscape,
  'neon-serpent': neonSerpent,
  'sky-stack': skyStack,
  'paddle-duel': paddleDuel,
  'royal-vault': royalVault,
  'comet-stack': cometStack,
  'bridge-lab': bridgeLab,
  'lost-lantern': lostLantern,
  'crown-run': crownRun,
  'serpent-maze': serpentMaze,
  'moon-hop': moonHop,
};

/**
 * With h at 1580, more than 1.5 × 720 = 1080, the render script marks this frame as tall; the 640
 * × 800 posters stay below their limit of 960.
 */
const launch = (name, draw) => ({
  name,
  draw,
  file: `assets/arcade/launch/${name}.webp`,
  w: 720,
  h: 1580,
  maxBytes: 90_000,
});

/**
 * Without `maxBytes` the render script encodes these once and never lowers the quality.
 */
const brand = (name, { appIcon, adaptiveIcon, splashMark, notification, favicon }) =>
  [
    { draw: appIcon, file: 'icon', size: 1024 },
    { draw: adaptiveIcon, file: 'adaptive-icon', size: 1024 },
    { draw: splashMark, file: 'splash', size: 512 },
    { draw: appIcon, file: 'avatar', size: 192 },
    { draw: notification, file: 'notification', size: 96 },
    { draw: favicon, file: 'favicon', size: 64 },
  ].map(({ draw, file, size }) => ({
    name,
    draw,
    file: `assets/${name}/${file}.png`,
    w: size,
    h: size,
  }));

/**
 * Poster and launch picture share a name, so asking the render script for that name draws both.
 */
export const PICTURES = [
  ...Object.entries(SCENES).map(([name, draw]) => ({
    name,
    draw,
    file: `dev/art/posters/${name}.webp`,
    w: 640,
    h: 800,
    maxBytes: 70_000,
  })),
  ...Object.entries(SCENES).map(([name, draw]) => launch(name, draw)),
  launch('kings-escape-snake', kingAndSnake),
  ...brand('brand', arcadeIcons),
  ...brand('pet-care', petCareIcons),
];
