/*
 * Puts one root view on the whole screen together with its bar, its insets and its ways back. Two
 * resolvers decide separately what the bar's button and a swipe may do, from the view, the home
 * shell and the navigation stack; the results become navigation calls, handlers or events.
 * Depending on the view, the content sits in a swipe host or in a plain box. While the layer is
 * leaving, it keeps the insets it had, so it does not jump beneath the view that replaces it.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback, useState, useSyncExternalStore, type Dispatch } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { slotWarmSnapshot, subscribeSlot } from '@/screens/arcade/game/page/slotState';
import type { RootRoutes } from '@/screens/openRoute';
import { ArrivingView } from '@/ui/motion/ArrivingView';
import { androidSwipeBackEnabled } from '@/ui/swipeBack/androidSwipeBack';
import { popWithoutAnimation } from '@/ui/swipeBack/popWithoutAnimation';
import { SwipeBackHost } from '@/ui/swipeBack/SwipeBackHost';

import { useFrontLayer } from './front';
import type { ArcadeHint } from './HintToast';
import { RootBar } from './RootBar';
import { RootContent } from './RootContent';
import type { RootHandlers } from './rootHandlers';
import { subjectOf, type RootEvent, type RootState } from './rootState';
import { isSwipedAway, resolveArcadeBack, resolveArcadeSwipeBack } from './rootViews';

type RootLayerProps = {
  state: RootState;
  homeShell: boolean;
  handlers: RootHandlers;
  dispatch: Dispatch<RootEvent>;
  raiseHint: (hint: ArcadeHint) => void;
  /** Is there from the start. */
  still?: boolean;
  /** Another view has taken over beneath this one. */
  leaving?: boolean;
};

/** One view over the whole screen, with its bar and its ways back. */
export function RootLayer(props: RootLayerProps) {
  const { state, homeShell, handlers, dispatch, still = false, leaving = false } = props;
  const navigation = useNavigation<NativeStackNavigationProp<RootRoutes, 'Arcade'>>();
  const isFocused = useIsFocused();
  // Read through the external store, so the layer renders again when the slot's snapshot changes
  // and the touch rule below stays current.
  const isSlotWarm = useSyncExternalStore(subscribeSlot, slotWarmSnapshot);
  // A game hides the status bar, which must not shift what is still seen of the view before it.
  const insets = useSafeAreaInsets();
  // Follows the live insets until the layer starts leaving, then stays frozen. Setting state
  // during render makes React repeat this render at once, and it settles because the kept value
  // then equals the live one. Dropping the comparison would loop without end.
  const [keptInsets, keepInsets] = useState(insets);
  if (!leaving && keptInsets !== insets) keepInsets(insets);

  const { view } = state;
  const canGoBack = navigation.canGoBack();
  const { kind: backKind } = resolveArcadeBack({ homeShell, canGoBack });
  const { kind: swipeKind } = resolveArcadeSwipeBack({ view, homeShell, canGoBack });
  // Pop leaves the stack without the usual animation, as the swipe has already moved the view. Any
  // other kind than pop or exit goes home; 'hidden' does not get here, because the host is then
  // disabled.
  const leaveBySwipe = useCallback(() => {
    if (swipeKind === 'pop') popWithoutAnimation(navigation);
    else if (swipeKind === 'exit') dispatch({ kind: 'breakLeft' });
    else handlers.showHome();
  }, [swipeKind, navigation, dispatch, handlers]);

  const subject = subjectOf(state);
  const isFeed = view === 'feed';
  // RootBar knows only these two views, so the others are drawn without it.
  const hasBar = isFeed || view === 'hot';
  // Names what is in front. Swiping back is told of an open sheet whenever this is not 'game', and
  // of a visible player when it is 'reward'.
  const layer = useFrontLayer();
  // A page that was loaded ahead lies beneath the game, and must be touched through it.
  const isWindow = isSlotWarm && view === 'game';

  // The first view is simply there, and a game comes under its own cover.
  const content = (
    <ArrivingView still={still || view === 'game'} inFront={isFocused}>
      <RootContent state={state} subject={subject} handlers={handlers} dispatch={dispatch} />
      {hasBar && (
        <RootBar
          view={isFeed ? 'feed' : 'hot'}
          onBack={
            backKind === 'hidden'
              ? null
              : () => (backKind === 'pop' ? navigation.goBack() : handlers.showHome())
          }
          onToggle={() => dispatch({ kind: 'shown', view: isFeed ? 'hot' : 'feed' })}
          onFollowing={() => props.raiseHint('following')}
        />
      )}
    </ArrivingView>
  );

  // The kept insets are provided again through context, so the bar and the content inside read the
  // frozen values instead of the live ones. With box-none the plain box takes no touches itself,
  // and what its children do not catch can reach the page beneath.
  return (
    <View style={styles.layer}>
      <SafeAreaInsetsContext value={keptInsets}>
        {isSwipedAway(view) ? (
          <SwipeBackHost
            enabled={androidSwipeBackEnabled('android', {
              canGoBack: swipeKind !== 'hidden',
              playerVisible: layer === 'reward',
              voiceHolding: false,
              sheetOpen: layer !== 'game',
            })}
            onBack={leaveBySwipe}
          >
            {content}
          </SwipeBackHost>
        ) : (
          <View style={[styles.fill, { pointerEvents: isWindow ? 'box-none' : 'auto' }]}>
            {content}
          </View>
        )}
      </SafeAreaInsetsContext>
    </View>
  );
}

/**
 * Layers can lie on top of each other, so the outer view fills the screen without catching touches
 * of its own.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
