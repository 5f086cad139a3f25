/*
 * Shows a poster through a lower frame, cutting off what is too high by the share the caller
 * chooses.
 */
import type { Ref } from 'react';
import { View, type HostInstance } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { bundledLaunchArt } from '@/ui/covers/launchArt';
import type { CoverCut } from '@/ui/covers/coverPlace';
import { ARCADE_POSTER_RATIO } from '@/ui/theme/arcadeConstants';

type PosterCropProps = {
  game: ArcadeGame;
  width: number;
  height: number;
  cut: CoverCut;
  /**
   * Goes to the clipping frame, so measuring it gives the visible part and not the whole poster.
   */
  ref?: Ref<HostInstance>;
};

/** A wide cut of a game's poster. */
export function PosterCrop({ game, width, height, cut, ref }: PosterCropProps) {
  // Never lower than the frame, so the top margin can't turn positive and leave a gap. With a
  // ratio of 0.75, a width of 180 gives a poster of 240. In a frame of 118 that is 122 too much,
  // and a cutAbove of 0.14 moves it up by about 17.
  const posterH = Math.max(height, width / ARCADE_POSTER_RATIO);
  return (
    <View
      ref={ref}
      style={{
        overflow: 'hidden',
        width,
        height,
        borderRadius: cut.radius,
        backgroundColor: game.coverA,
      }}
    >
      <ArcadeCover
        uri={arcadeCoverOf(game)}
        art={bundledLaunchArt(game, null)}
        resizeMode="cover"
        style={{ width, height: posterH, marginTop: (height - posterH) * cut.cutAbove }}
      />
    </View>
  );
}
