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

/** Brings in all pictures that these games need until they run, first those that are seen first. */
export async function warmGamePictures(games: readonly ArcadeGame[]): Promise<void> {
  await Promise.all(games.map((game) => warmPicture(arcadeCoverOf(game))));
  const bundled = [brandAvatar, ...games.map((game) => bundledLaunchArt(game, null))];
  await Promise.all(bundled.flatMap(addressesOf).map(warmPicture));
}

/** A bundled picture has an address in the browser only; the phone has it at hand. */
const addressesOf = (picture: ImageSourcePropType | null): string[] =>
  typeof picture === 'object' && picture && 'uri' in picture && picture.uri ? [picture.uri] : [];
