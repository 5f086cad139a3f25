/*
 * Picks the bundled picture for a launch from the game's template key and an optional hint. The
 * hint is first reduced to a variant; a special picture for that variant wins, then the game's
 * usual one, and null tells the caller that nothing is bundled.
 */
import type { ImageRequireSource, ImageURISource } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';

type LaunchArt = ImageRequireSource | ImageURISource;

/** The launch pictures that ship with the app, by template key. Some games are known under two. */
const kingsEscape: LaunchArt = require('../../../assets/arcade/launch/kings-escape.webp');
/**
 * Reached only through `variantArt`, never by a template key alone.
 */
const kingsEscapeSnake: LaunchArt = require('../../../assets/arcade/launch/kings-escape-snake.webp');
const neonSerpent: LaunchArt = require('../../../assets/arcade/launch/neon-serpent.webp');
const skyStack: LaunchArt = require('../../../assets/arcade/launch/sky-stack.webp');
const paddleDuel: LaunchArt = require('../../../assets/arcade/launch/paddle-duel.webp');
const royalVault: LaunchArt = require('../../../assets/arcade/launch/royal-vault.webp');
const crownRun: LaunchArt = require('../../../assets/arcade/launch/crown-run.webp');

/**
 * Both keys of a game share one constant, so the two can't drift apart.
 */
const baseArt = new Map<string, LaunchArt>([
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

/**
 * A game with two keys needs an entry for each: the lookup doesn't fall back from one to the
 * other.
 */
const variantArt = new Map<string, Record<LaunchVariant, LaunchArt>>([
  ['kings-escape', { snake: kingsEscapeSnake }],
  ['kings-escape-classic', { snake: kingsEscapeSnake }],
]);

/**
 * Matches anywhere in the hint, in lower case only: 'neon-serpent-ad' gives 'snake', 'Snake' gives
 * null.
 */
export const launchVariantOf = (hint: string | null): LaunchVariant | null =>
  hint && /snake|serpent/.test(hint) ? 'snake' : null;

/** The picture that a game starts with, in the variant that its landing link or campaign spoke of. */
export function bundledLaunchArt(
  { templateKey }: Pick<ArcadeGame, 'templateKey'>,
  hint: string | null,
): LaunchArt | null {
  const variant = launchVariantOf(hint);
  const special = variant && variantArt.get(templateKey)?.[variant];
  // With the hint 'snake', 'kings-escape' gets its special picture, while 'sky-stack' has none and
  // keeps its usual one.
  return special ?? baseArt.get(templateKey) ?? null;
}
