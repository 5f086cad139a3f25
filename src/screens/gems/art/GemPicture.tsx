/*
 * Holds the facets of one gem as data for other pictures to place, and draws a lone gem in a
 * square of any size.
 */
import Svg from 'react-native-svg';

import { Shapes, type Shape } from './Shapes';

/**
 * Painted first, so the facets cover the inner half of its line of 7 and the outer 3.5 stays as a
 * rim.
 */
const OUTLINE = 'M27 10H73L95 37L50 92L5 37z';

/** The gem on a grid of 100 by 100, one shade for each facet. */
export const GEM: readonly Shape[] = [
  { d: OUTLINE, color: '#1BB3C4', line: '#063F5C', width: 7 },
  { d: 'M27 10L5 37H33z', color: '#6FEDE4' },
  { d: 'M27 10H50L33 37z', color: '#D9FFF9' },
  { d: 'M50 10L67 37H33z', color: '#8DF5EA' },
  { d: 'M50 10H73L67 37z', color: '#4FDAD9' },
  { d: 'M73 10L95 37H67z', color: '#22A9C2' },
  { d: 'M5 37H33L50 92z', color: '#3CCFD6' },
  { d: 'M33 37H67L50 92z', color: '#1BA3C0' },
  { d: 'M67 37H95L50 92z', color: '#0C6F9C' },
  { d: 'M33 37L41 37L50 84z', color: '#8DF5EA' },
  { d: 'M31 15H44L37 25z', color: '#FFFFFF' },
];

export const GemPicture = ({ size }: { size: number }) => (
  <Svg aria-hidden width={size} height={size} viewBox="0 0 100 100">
    <Shapes of={GEM} />
  </Svg>
);
