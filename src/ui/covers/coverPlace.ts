import type { HostInstance } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { boxOnScreen, type Box } from '@/platform/boxOnScreen';

/** The cut of a game's poster that a frame shows. */
export type CoverCut = {
  radius: number;
  /** The part of what is cut off that is taken from above. */
  cutAbove: number;
};

/** A cover on the screen, from where it can grow into the launch picture. */
export type CoverPlace = Box & CoverCut;

/** With the place of the cover that was tapped, if there is one to be seen. */
export type OpenGame = (game: ArcadeGame, from?: CoverPlace | null) => void;

export function coverPlaceOf(frame: HostInstance | null, cut: CoverCut): CoverPlace | null {
  const box = boxOnScreen(frame);
  // It may have been scrolled away above.
  return box && box.y + box.height > 0 ? { ...box, ...cut } : null;
}
