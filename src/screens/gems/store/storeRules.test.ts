/*
 * Checks the rules for pictures, the featured pack and purchase hints as plain functions, without
 * drawing a screen.
 */
import {
  gemsPackArtTier,
  gemsPackArtTurn,
  gemsPackFeatured,
  gemsPurchaseHintKey,
} from './storeRules';

// In the last column, -1 is findIndex finding no featured pack. Of five packs, index 1 gives 1 / 4
// * 2 = 0.5, which rounds up to tier 1.
test.each([
  [1, [2], -1],
  [2, [0, 2], -1],
  [3, [0, 1, 2], 1],
  [4, [0, 1, 1, 2], -1],
  [5, [0, 1, 1, 2, 2], -1],
])('%i packs have heaps of %j', (count, tiers, featured) => {
  const places = tiers.map((_tier, index) => index);
  expect(places.map((index) => gemsPackArtTier(index, count))).toEqual(tiers);
  expect(places.findIndex((index) => gemsPackFeatured(index, count))).toBe(featured);
});

// Six packs have the tiers 0, 0, 1, 1, 2, 2, so the turn starts again with each pair.
test('neighbours of one tier take turns with their pictures', () => {
  const six = Array.from({ length: 6 }, (_, index) => gemsPackArtTurn(index, 6));
  expect(six).toEqual([0, 1, 0, 1, 0, 1]);
});

// The last reason has no case of its own and so reaches the default.
test.each([
  ['processing_timeout', 'arcade.gems.purchasePending', 'warn'],
  ['network', 'arcade.gems.purchasePending', 'warn'],
  ['other_buyer', 'arcade.gems.purchaseOfOther', 'warn'],
  ['verify_rejected', 'arcade.gems.purchaseRejected', 'err'],
  ['item-unavailable', 'arcade.gems.purchaseFailed', 'err'],
])('a purchase that failed with "%s"', (reason, key, tone) => {
  expect(gemsPurchaseHintKey({ kind: 'failed', reason })).toEqual({ key, tone });
});
