// Every picture that the render script makes, with its size and the weight it may have.
import { adaptiveIcon, appIcon, favicon, splashMark } from './scenes/brandMark.mjs';
import { bridgeLab } from './scenes/bridgeLab.mjs';
import { cometStack } from './scenes/cometStack.mjs';
import { crownRun } from './scenes/crownRun.mjs';
import { kingAndSnake } from './scenes/kingAndSnake.mjs';
import { kingsEscape } from './scenes/kingsEscape.mjs';
import { lostLantern } from './scenes/lostLantern.mjs';
import { moonHop } from './scenes/moonHop.mjs';
import { neonSerpent } from './scenes/neonSerpent.mjs';
import { paddleDuel } from './scenes/paddleDuel.mjs';
import { royalVault } from './scenes/royalVault.mjs';
import { serpentMaze } from './scenes/serpentMaze.mjs';
import { skyStack } from './scenes/skyStack.mjs';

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

const launch = (name, draw) => ({
  name,
  draw,
  file: `assets/arcade/launch/${name}.webp`,
  w: 720,
  h: 1580,
  maxBytes: 90_000,
});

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
  { name: 'brand', draw: appIcon, file: 'assets/brand/icon.png', w: 1024, h: 1024 },
  { name: 'brand', draw: adaptiveIcon, file: 'assets/brand/adaptive-icon.png', w: 1024, h: 1024 },
  { name: 'brand', draw: splashMark, file: 'assets/brand/splash.png', w: 512, h: 512 },
  { name: 'brand', draw: appIcon, file: 'assets/brand/avatar.png', w: 192, h: 192 },
  { name: 'brand', draw: favicon, file: 'assets/brand/favicon.png', w: 64, h: 64 },
];
