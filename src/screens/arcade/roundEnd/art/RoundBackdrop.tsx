/*
 * Paints a decorative layer that fills its parent: a dark gradient with a round glow near the top
 * that fades to nothing at its rim. It takes no props and lets touches through.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';

const SKY = ['#2A1458', '#140A2C', '#07040F'] as const;

/** The round's last light, behind its result. */
export const RoundBackdrop = () => (
  <LinearGradient colors={SKY} style={styles.sky}>
    <Svg viewBox="-100 -100 200 200" aria-hidden style={styles.light}>
      <Defs>
        <RadialGradient id="rv-break-light" cx={0} cy={0} r={100} gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#FFC24A" stopOpacity={0.34} />
          <Stop offset="0.5" stopColor="#FF5BC8" stopOpacity={0.12} />
          <Stop offset="1" stopColor="#FF5BC8" stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle r={100} fill="url(#rv-break-light)" />
    </Svg>
  </LinearGradient>
);

/**
 * The light is 440 high and starts 90 above the top edge, so its centre lies 130 below it; the
 * sky's hidden overflow cuts off what sticks out.
 */
const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  light: { position: 'absolute', top: -90, alignSelf: 'center', width: 440, height: 440 },
});
