import { Image, type ImageSourcePropType } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';

import { brandAvatar } from './brandAvatar';
import { bundledLaunchArt } from './launchArt';

const asked = new Map<string, Promise<unknown>>();

/** Fetches a picture ahead of the screen that shows it, once. A failed one is asked for again at the next call. */
export function warmPicture(address: string): Promise<unknown> {
  const known = asked.get(address);
  if (known) return known;
  const answer = Image.prefetch(address).catch(() => asked.delete(address));
  asked.set(address, answer);
  return answer;
}

/**
 * Brings in the pictures that these games show until they run, first those that are seen first. One after the
 * other: when a game is opened, hardly anything is left in its way. False when it was called off.
 */
export async function warmGamePictures(
  games: readonly ArcadeGame[],
  callOff: AbortSignal,
): Promise<boolean> {
  const bundled = [brandAvatar, ...games.map((game) => bundledLaunchArt(game, null))];
  for (const address of [...games.map(arcadeCoverOf), ...bundled.flatMap(addressesOf)]) {
    await warmPicture(address);
    if (callOff.aborted) return false;
  }
  return true;
}

/** A bundled picture has an address in the browser only; the phone has it at hand. */
const addressesOf = (picture: ImageSourcePropType | null): string[] =>
  typeof picture === 'object' && picture && 'uri' in picture && picture.uri ? [picture.uri] : [];
