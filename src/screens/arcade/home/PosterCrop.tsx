import { StyleSheet, View } from 'react-native';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { ARCADE_POSTER_RATIO } from '@/ui/theme/arcadeConstants';

type PosterCropProps = {
  game: ArcadeGame;
  width: number;
  height: number;
  /** The part of what is cut off that is taken from above. */
  cutAbove: number;
};

/** A wide cut of a game's poster. */
export function PosterCrop({ game, width, height, cutAbove }: PosterCropProps) {
  const posterH = Math.max(height, width / ARCADE_POSTER_RATIO);
  return (
    <View style={[styles.frame, { width, height, backgroundColor: game.coverA }]}>
      <ArcadeCover
        uri={arcadeCoverOf(game)}
        resizeMode="cover"
        style={{ width, height: posterH, marginTop: (height - posterH) * cutAbove }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden', borderRadius: 18 } });
