/*
 * Holds the card's measures and draws its background at exactly that size, so the layout above it
 * can rely on the same numbers. The outline, the notches and the dotted line all hang on the
 * height at which the foot begins.
 */
import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

/** The challenge card is a ticket: its foot is torn off along a dotted line. */
export const CARD_W = 343;
/**
 * The outline below writes its far edges as 342 and 237, one less than width and height, so that
 * its stroke of 2 isn't clipped. Those numbers must be changed along with these.
 */
export const CARD_H = 238;
export const CARD_FOOT_H = 62;

/**
 * 238 - 62 = 176, the middle of both notches and the height of the dotted line.
 */
const TEAR_Y = CARD_H - CARD_FOOT_H;
const NOTCH = 9;
/**
 * Runs clockwise from the top left. The right side stops at 176 - 9 = 167, bites inwards and goes
 * on at 185; the left side does the same upwards, hence the negative step.
 */
const TICKET =
  'M22 1H321A21 21 0 0 1 342 22' +
  `V${TEAR_Y - NOTCH}a${NOTCH} ${NOTCH} 0 0 0 0 ${2 * NOTCH}` +
  'V216A21 21 0 0 1 321 237H22A21 21 0 0 1 1 216' +
  `V${TEAR_Y + NOTCH}a${NOTCH} ${NOTCH} 0 0 0 0 ${-2 * NOTCH}` +
  'V22A21 21 0 0 1 22 1z';

/**
 * A closed star with four points, so several can be joined into one path.
 */
const star = (x: number, y: number, r: number): string => {
  const near = r * 0.2;
  return (
    `M${x} ${y - r}L${x + near} ${y - near}L${x + r} ${y}L${x + near} ${y + near}` +
    `L${x} ${y + r}L${x - near} ${y + near}L${x - r} ${y}L${x - near} ${y - near}z`
  );
};

export const CardPlate = () => (
  <Svg aria-hidden style={StyleSheet.absoluteFill} width={CARD_W} height={CARD_H}>
    <Defs>
      <LinearGradient id="share-card" x1="0" y1="0" x2="1" y2="1">
        <Stop offset="0" stopColor="#5A35C8" />
        <Stop offset="0.55" stopColor="#3A2190" />
        <Stop offset="1" stopColor="#231358" />
      </LinearGradient>
      <LinearGradient id="share-rim" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#FFE9A3" />
        <Stop offset="0.5" stopColor="#F2B13C" />
        <Stop offset="1" stopColor="#9A5A18" />
      </LinearGradient>
      <RadialGradient id="share-glow" cx="0.5" cy="0.5" r="0.5">
        <Stop offset="0" stopColor="#FF7AC8" stopOpacity="0.5" />
        <Stop offset="1" stopColor="#FF7AC8" stopOpacity="0" />
      </RadialGradient>
    </Defs>
    <Path d={TICKET} fill="url(#share-card)" stroke="url(#share-rim)" strokeWidth={2} />
    <Circle cx={262} cy={92} r={80} fill="url(#share-glow)" />
    <Path
      d={star(312, 204, 10) + star(292, 218, 5) + star(290, 192, 3.5)}
      fill="rgba(255,232,160,0.8)"
    />
    <Path
      d={`M${NOTCH + 10} ${TEAR_Y}H${CARD_W - NOTCH - 10}`}
      stroke="rgba(255,255,255,0.34)"
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeDasharray="1 7"
    />
  </Svg>
);
