/*
 * Puts the side drawer over Home and decides when it shows. The menu button, edge swipe, panel
 * swipe, back button and the drawer's own close all dispatch to drawerReducer, which holds the
 * rules; this component only supplies the measurements. A chosen item or the profile line closes
 * the drawer first and then passes its route to onNavigate. The drawer is mounted only while open,
 * and Home stays mounted beneath it but hidden from screen readers.
 */
import { useCallback, useEffect, useReducer, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';

import { noteChoice } from '@/data/landing/firstOpen';
import { useBackButton } from '@/platform/backButton';
import { useNewView } from '@/ui/motion/secondTap';
import { useDrag } from '@/ui/motion/useDrag';

import { Home, type HomeProps } from '../home/Home';
import { ArcadeDrawer } from './ArcadeDrawer';
import {
  DRAWER_ACTIVE_OFFSET_X,
  DRAWER_FAIL_OFFSET_Y,
  DRAWER_OPEN_ZONE_WIDTH,
  drawerConsumesBack,
  drawerItemTarget,
  drawerProfileTarget,
  drawerReducer,
  type DrawerRoute,
} from './drawerModel';
import { useAccount } from './useAccount';

/**
 * The host supplies onMenu itself, so callers can't pass one.
 */
type HomeDrawerHostProps = Omit<HomeProps, 'onMenu'> & {
  onNavigate: (route: DrawerRoute) => void;
};

/** Home, with the side drawer over it. */
export function HomeDrawerHost({ onNavigate, ...home }: HomeDrawerHostProps) {
  // The reducer returns the same object when nothing changes, so a swipe that falls short causes
  // no new state.
  const [drawer, dispatch] = useReducer(drawerReducer, { open: false });
  const account = useAccount();
  const openDrawer = useCallback(() => dispatch({ type: 'open' }), []);
  const closeDrawer = useCallback(() => dispatch({ type: 'close' }), []);

  useNewView(drawer.open);
  useEffect(() => {
    if (drawer.open) noteChoice();
  }, [drawer.open]);
  // The second argument switches the handler on only while the drawer is open; otherwise the press
  // would be swallowed with nothing to close.
  useBackButton(() => {
    dispatch({ type: 'back' });
    return true;
  }, drawerConsumesBack(drawer));

  // The hit area keeps the gesture to the left strip, and the reducer checks the start again. With
  // a strip of 140, a drag from 100 by 30 opens the drawer, and one from 100 by 10 doesn't.
  const openingSwipe = useSwipe({
    hitSlop: { left: 0, width: DRAWER_OPEN_ZONE_WIDTH },
    activeOffsetX: DRAWER_ACTIVE_OFFSET_X,
    onSwipe: (dx, startX) => dispatch({ type: 'edgeSwipe', startX, dx }),
  });

  /** The drawer is closed when the user comes back. */
  const leaveFor = (route: DrawerRoute) => {
    closeDrawer();
    onNavigate(route);
  };

  return (
    <View style={styles.fill}>
      <GestureDetector gesture={openingSwipe} touchAction="pan-y">
        <View collapsable={false} aria-hidden={drawer.open} style={styles.fill}>
          <Home {...home} onMenu={openDrawer} />
        </View>
      </GestureDetector>
      {drawer.open && (
        <ClosingSwipe onSwipe={(dx) => dispatch({ type: 'panelSwipe', dx })}>
          <ArcadeDrawer
            account={account}
            topInset={home.topInset}
            onClose={closeDrawer}
            onProfile={() => leaveFor(drawerProfileTarget(account !== null))}
            onItem={(item) => leaveFor(drawerItemTarget(item))}
          />
        </ClosingSwipe>
      )}
    </View>
  );
}

type ClosingSwipeProps = { onSwipe: (dx: number) => void; children: ReactNode };

/**
 * A component of its own, so that its gesture hook lives just as long as the open drawer. The
 * negative offset makes it answer to leftward drags: -40 closes, -39 leaves the drawer open. The
 * view must not be collapsed, as the detector needs a native view to attach to.
 */
function ClosingSwipe({ onSwipe, children }: ClosingSwipeProps) {
  const swipe = useSwipe({ activeOffsetX: -DRAWER_ACTIVE_OFFSET_X, onSwipe });
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View collapsable={false} style={StyleSheet.absoluteFill}>
        {children}
      </View>
    </GestureDetector>
  );
}

/**
 * Without a hitSlop, as in ClosingSwipe, the drag isn't limited to a strip.
 */
type Swipe = Pick<Parameters<typeof useDrag>[0], 'hitSlop' | 'activeOffsetX'> & {
  onSwipe: (dx: number, startX: number) => void;
};

/** A sideways drag, told once the finger is lifted. */
const useSwipe = ({ hitSlop, activeOffsetX, onSwipe }: Swipe) =>
  useDrag({
    hitSlop,
    activeOffsetX,
    failOffsetY: [-DRAWER_FAIL_OFFSET_Y, DRAWER_FAIL_OFFSET_Y],
    // A drag that the system or another gesture cancels is dropped, so it can neither open nor
    // close the drawer.
    onEnd: ({ canceled, dx, startX }) => {
      if (!canceled) onSwipe(dx, startX);
    },
  });

const styles = StyleSheet.create({ fill: { flex: 1 } });
