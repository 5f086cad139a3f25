/*
 * Pins the edge cases of the short formats: times below zero, fractional negative scores, empty
 * and oddly separated names.
 */
import { boardInitials, formatClock, formatScore } from './rvFormat';

test('times, scores and names are written short', () => {
  expect([15_000, 65_999, -5].map(formatClock)).toEqual(['0:15', '1:05', '0:00']);
  expect([1_200_000, 999, -12.9].map(formatScore)).toEqual(['1,200,000', '999', '-12']);
  expect(['mia lee-ray', '_max', 'é', ''].map(boardInitials)).toEqual(['ML', '_', 'É', '']);
});
