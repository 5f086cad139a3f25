import { useEffect } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';

import { brandAvatar } from './brandAvatar';
import { bundledLaunchArt } from './launchArt';

const asked = new Set<string>();

/** Brings the pictures of these games in ahead of the screens that show them, so that none blinks. */
export function useWarmPictures(games: readonly ArcadeGame[]): void {
  useEffect(() => {
    if (games.length === 0) return;
    const launchPictures = games.map((game) => addressOf(bundledLaunchArt(game, null)));
    [...games.map(arcadeCoverOf), addressOf(brandAvatar), ...launchPictures].forEach(warm);
  }, [games]);
}

function warm(address: string | undefined): void {
  if (!address || asked.has(address)) return;
  asked.add(address);
  Image.prefetch(address).catch(() => asked.delete(address));
}

/** A bundled picture has an address in the browser only; the phone has it at hand. */
const addressOf = (picture: ImageSourcePropType | null): string | undefined =>
  typeof picture === 'object' && picture && 'uri' in picture ? picture.uri : undefined;
