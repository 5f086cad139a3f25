import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type LayoutChangeEvent } from 'react-native';

/** A picture that would become smaller than this part of itself is left out. */
const LEAST = 0.4;

/** What a sheet shows besides its texts and buttons, and the size in which it is drawn. */
export type SheetPictureLook = { width: number; height: number; drawing: ReactNode };

type SheetPictureProps = { picture: SheetPictureLook; /** Of the texts. */ isBeside: boolean };

/** It gives way in a low window, so that everything else is seen. */
export function SheetPicture(props: SheetPictureProps) {
  const window = useWindowDimensions();
  // Another window gives it another chance.
  return <Shrinking key={`${window.width} ${window.height}`} {...props} />;
}

function Shrinking({ picture: { width, height, drawing }, isBeside }: SheetPictureProps) {
  const [room, setRoom] = useState({ width, height });
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setRoom(layout);
  const scale = Math.min(1, room.width / width, room.height / height);
  if (scale < LEAST) return null;
  const place = {
    left: (room.width - width * scale) / 2,
    top: (room.height - height * scale) / 2,
    width,
    height,
    transform: [{ scale }],
  };
  return (
    <View
      onLayout={measure}
      style={[
        isBeside ? styles.beside : styles.above,
        { maxWidth: width, aspectRatio: width / height },
      ]}
    >
      <View style={[styles.drawing, place]}>{drawing}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  above: { alignSelf: 'center', width: '100%', flexShrink: 1000 },
  beside: { flex: 1, maxHeight: '100%' },
  drawing: { position: 'absolute', transformOrigin: 'top left' },
});
