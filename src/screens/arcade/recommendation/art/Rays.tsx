/*
 * Draws a round glow with fourteen rays in it, both filled with one gradient that is clear at the
 * rim. The top that it takes is the height of the centre, so the picture is moved up and left by
 * half its size.
 */
import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, Path, RadialGradient, Stop } from 'react-native-svg';

const COUNT = 14;
/**
 * Half the width of a ray, about 6.4 degrees. Rays start every 25.7 degrees, so each gap is as
 * wide as a ray.
 */
const HALF_ANGLE = Math.PI / COUNT / 2;

/**
 * The radius of 100 reaches the edge of the view box.
 */
const point = (angle: number): string => `${100 * Math.cos(angle)} ${100 * Math.sin(angle)}`;

const RAYS = Array.from({ length: COUNT }, (_, index) => (index * 2 * Math.PI) / COUNT)
  .map((angle) => `M0 0L${point(angle - HALF_ANGLE)}L${point(angle + HALF_ANGLE)}z`)
  .join('');

/** Light that bursts from behind the title and fades before the edge. */
export const Rays = ({ size, top }: { size: number; top: number }) => (
  <Svg
    aria-hidden
    width={size}
    height={size}
    viewBox="-100 -100 200 200"
    style={[styles.rays, { top: top - size / 2, marginLeft: -size / 2 }]}
  >
    <Defs>
      <RadialGradient id="vzk-reco-rays" cx={0} cy={0} r={100} gradientUnits="userSpaceOnUse">
        <Stop offset="0" stopColor="#FFC24A" stopOpacity={0.2} />
        <Stop offset="1" stopColor="#FF7A3C" stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Circle r={100} fill="url(#vzk-reco-rays)" />
    <Path d={RAYS} fill="url(#vzk-reco-rays)" />
  </Svg>
);

const styles = StyleSheet.create({
  rays: { position: 'absolute', left: '50%', pointerEvents: 'none' },
});
