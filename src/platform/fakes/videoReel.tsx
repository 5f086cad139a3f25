import { useImperativeHandle, useLayoutEffect, type Ref } from 'react';

import type { VideoReelControl } from '../videoReel';

/** How far every video has played, and whether the last one is told to play. */
export const fakeReel = { positionMs: 0, playing: false };

export function VideoReel({ playing, ref }: { playing: boolean; ref?: Ref<VideoReelControl> }) {
  useLayoutEffect(() => {
    fakeReel.playing = playing;
  }, [playing]);
  useImperativeHandle(ref, () => ({ positionMs: () => fakeReel.positionMs }), []);
  return null;
}
