import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

/** The face of a button or a cell, filling its parent: a gradient with light and shade at its rim. */
export type PlateLook = {
  face: readonly [string, string];
  radius: number;
  relief: string;
  /** What it casts around itself. */
  shadow?: string;
};

export const Plate = ({ look: { face, radius, relief, shadow } }: { look: PlateLook }) => (
  <View style={[styles.plate, { borderRadius: radius, boxShadow: shadow }]}>
    <LinearGradient
      colors={face}
      style={[StyleSheet.absoluteFill, { borderRadius: radius, overflow: 'hidden' }]}
    />
    <View style={[StyleSheet.absoluteFill, { borderRadius: radius, boxShadow: relief }]} />
  </View>
);

const styles = StyleSheet.create({
  // Beneath its siblings, also where one of them has no place of its own in the stack.
  plate: { ...StyleSheet.absoluteFill, zIndex: -1, pointerEvents: 'none' },
});
