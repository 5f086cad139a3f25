import { useSyncExternalStore } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { GameWebView } from './GameWebView';
import { useFrontLayer } from '@/screens/arcade/front';

import {
  slotControl,
  slotEntry,
  slotOnError,
  slotOnFirstFrame,
  slotOnMessage,
  slotTrace,
  subscribeSlot,
} from './slotState';

/** Draws the prewarmed page: over the whole screen once its game is played, else unseen. */
export function GameSlot() {
  const entry = useSyncExternalStore(subscribeSlot, slotEntry);
  const isInFront = useFrontLayer() === 'game';
  const { width, height } = useWindowDimensions();
  if (!entry) return null;
  return (
    <View
      testID={entry.live ? 'game-slot-live' : 'game-slot-parked'}
      pointerEvents={entry.live ? 'auto' : 'none'}
      aria-hidden={!entry.live || !isInFront}
      style={entry.live ? StyleSheet.absoluteFill : [styles.parked, { width, height }]}
    >
      <GameWebView
        key={entry.gen}
        url={entry.url}
        injectBeforeLoad={entry.injection}
        silent={!entry.live || !isInFront}
        onGameMessage={slotOnMessage}
        onError={slotOnError}
        onFirstFrame={slotOnFirstFrame}
        trace={slotTrace}
        controlRef={slotControl}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Not quite transparent: a page that can't be seen at all would not draw.
  parked: { position: 'absolute', top: 0, left: 0, opacity: 0.01 },
});
