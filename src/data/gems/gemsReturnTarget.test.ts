/*
 * Runs one sequence in which a later target replaces an earlier one, and a request from the wrong
 * game leaves it waiting.
 */
import { setGemsReturnTo, takeGemsReturnTo } from './gemsReturnTarget';

test('only the game that was left takes its target, and takes it once', () => {
  setGemsReturnTo({ game: 'snake', sku: 'booster' });
  setGemsReturnTo({ game: 'king', sku: 'continue' });
  expect(takeGemsReturnTo('snake')).toBeNull();
  expect(takeGemsReturnTo('king')).toEqual({ game: 'king', sku: 'continue' });
  expect(takeGemsReturnTo('king')).toBeNull();
});
