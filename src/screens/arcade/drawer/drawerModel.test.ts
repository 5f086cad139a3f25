/*
 * Checks drawerReducer on both sides of each swipe limit, and the items left in the drawer's list.
 */
import { drawerReducer, VISIBLE_DRAWER_ITEMS, type DrawerAction } from './drawerModel';

// Each row gives open before, the action, and open after. The limits themselves count: a start at
// 140, a drag of 18 and a panel drag of -40 all take effect.
test.each<[boolean, DrawerAction, boolean]>([
  [false, { type: 'edgeSwipe', startX: 140, dx: 18 }, true],
  [false, { type: 'edgeSwipe', startX: 141, dx: 18 }, false],
  [false, { type: 'edgeSwipe', startX: 140, dx: 17 }, false],
  [true, { type: 'edgeSwipe', startX: 300, dx: 0 }, true],
  [true, { type: 'panelSwipe', dx: -39 }, true],
  [true, { type: 'panelSwipe', dx: -40 }, false],
  [false, { type: 'panelSwipe', dx: 0 }, false],
])('a drawer that is open (%s) is after %j: %s', (open, action, after) => {
  expect(drawerReducer({ open }, action)).toEqual({ open: after });
});

test('the drawer lists no way to make a game', () => {
  expect(VISIBLE_DRAWER_ITEMS).toEqual(['favs', 'recent', 'settings']);
});
