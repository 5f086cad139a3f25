/*
 * Checks how page layers fade and how a scroll offset becomes a position.
 */
import { layerOpacity, pagePosition, parallaxEdgeFade } from './feedMotion';

// At 0.5 the edge fade is still 1, so 0.825 is the slow fade alone; from 0.98 nothing is left.
test.each([
  [0, 1],
  [0.5, 0.825],
  [-0.5, 0.825],
  [0.9, 0.685],
  [0.98, 0],
  [1, 0],
])('a page at %d shows its cover at %d', (position, opacity) => {
  expect(layerOpacity(position)).toBeCloseTo(opacity, 6);
});

test('the edge fade is linear, and positions end at one page', () => {
  expect(parallaxEdgeFade(0.94)).toBeCloseTo(0.5, 6);
  expect(pagePosition(3, 800, 0)).toBe(1);
  expect(pagePosition(1, 800, 1200)).toBe(-0.5);
  expect(pagePosition(1, 0, 0)).toBe(0);
});
