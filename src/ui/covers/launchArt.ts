import type { ImageSourcePropType } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';

/** The launch pictures that ship with the app, by template key. Some games are known under two. */
const kingsEscape: ImageSourcePropType = require('../../../assets/arcade/launch/kings-escape.webp');
const kingsEscapeSnake: ImageSourcePropType = require('../../../assets/arcade/launch/kings-escape-snake.webp');
const neonSerpent: ImageSourcePropType = require('../../../assets/arcade/launch/neon-serpent.webp');
const skyStack: ImageSourcePropType = require('../../../assets/arcade/launch/sky-stack.webp');
const paddleDuel: ImageSourcePropType = require('../../../assets/arcade/launch/paddle-duel.webp');
const royalVault: ImageSourcePropType = require('../../../assets/arcade/launch/royal-vault.webp');
const crownRun: ImageSourcePropType = require('../../../assets/arcade/launch/crown-run.webp');

const baseArt = new Map<string, ImageSourcePropType>([
  ['kings-escape', kingsEscape],
  ['kings-escape-classic', kingsEscape],
  ['neon-serpent', neonSerpent],
  ['neon-serpent-classic', neonSerpent],
  ['sky-stack', skyStack],
  ['sky-stack-classic', skyStack],
  ['paddle-duel', paddleDuel],
  ['paddle-duel-classic', paddleDuel],
  ['royal-vault', royalVault],
  ['royal-vault-classic', royalVault],
  ['crown-run', crownRun],
  ['crown-run-classic', crownRun],
  ['comet-stack', require('../../../assets/arcade/launch/comet-stack.webp')],
  ['bridge-lab', require('../../../assets/arcade/launch/bridge-lab.webp')],
  ['lost-lantern', require('../../../assets/arcade/launch/lost-lantern.webp')],
  ['serpent-maze', require('../../../assets/arcade/launch/serpent-maze.webp')],
  ['moon-hop', require('../../../assets/arcade/launch/moon-hop.webp')],
]);

type LaunchVariant = 'snake';

const variantArt = new Map<string, Record<LaunchVariant, ImageSourcePropType>>([
  ['kings-escape', { snake: kingsEscapeSnake }],
  ['kings-escape-classic', { snake: kingsEscapeSnake }],
]);

export const launchVariantOf = (hint: string | null): LaunchVariant | null =>
  hint && /snake|serpent/.test(hint) ? 'snake' : null;

/** The picture that a game starts with, in the variant that its landing link or campaign spoke of. */
export function bundledLaunchArt(
  { templateKey }: Pick<ArcadeGame, 'templateKey'>,
  hint: string | null,
): ImageSourcePropType | null {
  const variant = launchVariantOf(hint);
  const special = variant && variantArt.get(templateKey)?.[variant];
  return special ?? baseArt.get(templateKey) ?? null;
}
