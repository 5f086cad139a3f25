import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';

export type VideoReelControl = {
  /** How far it has played; 0 until it does. */
  positionMs(): number;
};

type VideoReelProps = {
  /** A bundled video. */
  source: number;
  playing: boolean;
  ref?: Ref<VideoReelControl>;
};

/** A silent video that fills its parent, plays once and has no controls. */
export function VideoReel({ source, playing, ref }: VideoReelProps) {
  const player = useVideoPlayer(source, (made) => {
    made.loop = false;
    made.muted = true;
  });
  useEffect(() => {
    if (playing) player.play();
    else player.pause();
  }, [player, playing]);
  useImperativeHandle(ref, () => ({ positionMs: () => player.currentTime * 1000 }), [player]);
  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="cover"
      // A surface of its own would come to lie over or under everything else.
      surfaceType="textureView"
      style={styles.fill}
    />
  );
}

// An explicit size, since a video otherwise brings its own.
const styles = StyleSheet.create({
  fill: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    pointerEvents: 'none',
  },
});
