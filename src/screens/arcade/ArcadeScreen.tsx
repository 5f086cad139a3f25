import { useIsFocused, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback, useEffect, useMemo, useReducer, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { brandFeatures } from '@/data/build/brands';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeGameByKey } from '@/data/games/arcadeGameByKey';
import { useArcadeGames, useArcadeReachSweep } from '@/data/games/reachableGames';
import { vzkTermsDue } from '@/data/legal/termsOnce';
import { useLocale } from '@/data/locale/locale';
import { useBackButton } from '@/platform/backButton';
import { shareText } from '@/platform/share';
import { StatusBar } from '@/platform/statusBar';
import { GameSlot } from '@/screens/arcade/game/page/GameSlot';
import { REUSE_SLOT, slotWarmSnapshot, subscribeSlot } from '@/screens/arcade/game/page/slotState';
import { VzkTermsSheet } from '@/screens/legal/VzkTermsSheet';
import { useOpenRoute, type RootRoutes } from '@/screens/routes';
import { ArrivingView } from '@/ui/motion/ArrivingView';
import { useNewView } from '@/ui/motion/secondTap';
import { androidSwipeBackEnabled } from '@/ui/swipeBack/androidSwipeBack';
import { popWithoutAnimation } from '@/ui/swipeBack/popWithoutAnimation';
import { SwipeBackHost } from '@/ui/swipeBack/SwipeBackHost';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { HintToast, useArcadeHint } from './HintToast';
import { useLandingRouting } from './landing/useLandingRouting';
import { RootBar } from './RootBar';
import { RootContent } from './RootContent';
import { makeRootHandlers } from './rootHandlers';
import { initialRootState, nextRootState, subjectOf } from './rootState';
import { resolveArcadeBack, resolveArcadeSwipeBack } from './rootViews';
import { ShareChallengeSheet } from './share/ShareChallengeSheet';

/** Whether a parameter is set, by the app or as text in a link. */
const isOn = (parameter: unknown): boolean => parameter === true || String(parameter) === '1';

const shareWithSystem = (message: string): void => void shareText(message).catch(() => {});

/** The arcade: home, its lists, the page about a game and the running game, all on one screen. */
export function ArcadeScreen() {
  useLocale();
  const navigation = useNavigation<NativeStackNavigationProp<RootRoutes, 'Arcade'>>();
  const { params } = useRoute<RouteProp<RootRoutes, 'Arcade'>>();
  const openRoute = useOpenRoute();
  const isFocused = useIsFocused();
  const { c, scheme } = useArcadeTheme();

  const homeShell = isOn(params?.home);
  const toRoundBreak = isOn(params?.resultBreak) && !brandFeatures.arcadeThemeRanking;
  const [firstState] = useState(() => initialRootState(homeShell ? 'home' : 'feed'));
  const [state, dispatch] = useReducer(nextRootState, firstState);
  const [hint, raiseHint] = useArcadeHint();
  const [shared, setShared] = useState<ArcadeGame | null>(null);
  const [termsPending, setTermsPending] = useState(
    () => brandFeatures.arcadeTermsOnce && vzkTermsDue(),
  );
  const handlers = useMemo(
    () =>
      makeRootHandlers({
        dispatch,
        raiseHint,
        openRoute,
        isInFront: navigation.isFocused,
        share: setShared,
        toRoundBreak,
      }),
    [dispatch, raiseHint, openRoute, navigation, setShared, toRoundBreak],
  );

  const games = useArcadeGames();
  useArcadeReachSweep();
  useLandingRouting({ games, state, onOpen: handlers.open });

  const wanted = params?.play;
  useEffect(() => {
    if (!wanted) return;
    navigation.setParams({ play: undefined });
    const game = arcadeGameByKey(wanted);
    if (game) handlers.open(game);
  }, [wanted, navigation, handlers]);

  const { view } = state;
  useNewView(view);
  const canGoBack = navigation.canGoBack();
  const { kind: backKind } = resolveArcadeBack({ homeShell, canGoBack });
  const { kind: swipeKind } = resolveArcadeSwipeBack({ view, homeShell, canGoBack });
  const leaveBySwipe = useCallback(() => {
    if (swipeKind === 'pop') popWithoutAnimation(navigation);
    else if (swipeKind === 'exit') dispatch({ kind: 'breakLeft' });
    else handlers.showHome();
  }, [swipeKind, navigation, dispatch, handlers]);

  // The phone's button does what the one on the screen does.
  const isAway = view === 'feed' || view === 'hot' || view === 'detail';
  useBackButton(
    () => {
      handlers.showHome();
      return true;
    },
    isFocused && isAway && backKind === 'view',
  );

  const isSlotWarm = useSyncExternalStore(subscribeSlot, slotWarmSnapshot);
  const subject = subjectOf(state);
  const isFeed = view === 'feed';
  const isHot = view !== 'home' && !isFeed && !subject;
  const hasBar = isFeed || (isHot && (view === 'hot' || view === 'break'));

  return (
    <View style={[styles.fill, { backgroundColor: isHot ? c.bg : c.immersiveBg }]}>
      <StatusBar style={isHot && scheme === 'light' ? 'dark' : 'light'} />
      {REUSE_SLOT && <GameSlot />}
      <SwipeBackHost
        key={view}
        enabled={androidSwipeBackEnabled('android', {
          canGoBack: swipeKind !== 'hidden',
          playerVisible: state.breakCovered,
          voiceHolding: false,
          sheetOpen: shared !== null,
        })}
        onBack={leaveBySwipe}
        passThrough={isSlotWarm && view === 'game'}
      >
        {/* The first view is simply there, and a game comes under its own cover. */}
        <ArrivingView still={state === firstState || view === 'game'} inFront={isFocused}>
          <RootContent
            state={state}
            subject={subject}
            handlers={handlers}
            dispatch={dispatch}
            covered={shared !== null}
          />
          {hasBar && (
            <RootBar
              view={isFeed ? 'feed' : 'hot'}
              onBack={
                backKind === 'hidden'
                  ? null
                  : () => (backKind === 'pop' ? navigation.goBack() : handlers.showHome())
              }
              onToggle={() => dispatch({ kind: 'shown', view: isFeed ? 'hot' : 'feed' })}
              onFollowing={() => raiseHint('following')}
            />
          )}
        </ArrivingView>
      </SwipeBackHost>
      <HintToast hint={hint} />
      <VzkTermsSheet
        visible={termsPending && view !== 'game'}
        onClose={() => setTermsPending(false)}
      />
      <ShareChallengeSheet
        game={shared}
        onClose={() => setShared(null)}
        onSystemShare={shareWithSystem}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
