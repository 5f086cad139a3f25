import { MAKE_ENTRIES_HIDDEN } from '../creationEntries';

/** What the side drawer offers, and when it opens and closes. Lengths in points. */
export const DRAWER_ITEMS = {
  favs: { route: 'Favs', icon: 'heartSolid' },
  make: { route: 'New', icon: 'pencil' },
  recent: { route: 'Recent', icon: 'clock' },
  settings: { route: 'Account', icon: 'gear' },
} as const;

export type DrawerItem = keyof typeof DRAWER_ITEMS;
export type DrawerRoute = (typeof DRAWER_ITEMS)[DrawerItem]['route'] | 'ArcadeSignIn';

const ALL_ITEMS: readonly DrawerItem[] = ['favs', 'make', 'recent', 'settings'];
export const VISIBLE_DRAWER_ITEMS = ALL_ITEMS.filter(
  (item) => item !== 'make' || !MAKE_ENTRIES_HIDDEN,
);

export const drawerItemTarget = (item: DrawerItem): DrawerRoute => DRAWER_ITEMS[item].route;
export const drawerItemMessageKey = (item: DrawerItem) => `arcade.drawer.${item}` as const;
export const drawerProfileTarget = (hasAccount: boolean): DrawerRoute =>
  hasAccount ? 'Account' : 'ArcadeSignIn';

// --- open and closed

/** How far from the left edge the opening swipe may begin. */
export const DRAWER_OPEN_ZONE_WIDTH = 140;
/** The way that makes a touch a swipe, and the way up or down that makes it something else. */
export const DRAWER_ACTIVE_OFFSET_X = 18;
export const DRAWER_FAIL_OFFSET_Y = 12;
export const DRAWER_CLOSE_DX = 40;

type DrawerState = { open: boolean };
export type DrawerAction =
  | { type: 'open' | 'close' | 'back' }
  | { type: 'edgeSwipe'; startX: number; dx: number }
  | { type: 'panelSwipe'; dx: number };

export function drawerReducer(state: DrawerState, action: DrawerAction): DrawerState {
  const open = isOpenAfter(state.open, action);
  return open === state.open ? state : { open };
}

function isOpenAfter(open: boolean, action: DrawerAction): boolean {
  switch (action.type) {
    case 'open':
      return true;
    case 'close':
    case 'back':
      return false;
    case 'edgeSwipe':
      return (
        open || (action.startX <= DRAWER_OPEN_ZONE_WIDTH && action.dx >= DRAWER_ACTIVE_OFFSET_X)
      );
    case 'panelSwipe':
      return open && action.dx > -DRAWER_CLOSE_DX;
  }
}

export const drawerConsumesBack = ({ open }: DrawerState): boolean => open;
