/*
 * Holds the arcade's views in one reducer state, from which the layer, the running game and the
 * flying cover are drawn. Taps, links, the first landing and the play parameter all go through one
 * set of handlers, which dispatch to that state or raise a hint, a route or the share sheet.
 * Hints, terms and sharing have their own state beside it, so they can come and go without
 * touching the view.
 */
import { useIsFocused, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useMemo, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { brandFeatures } from '@/data/build/brands';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeGameByKey } from '@/data/games/arcadeGameByKey';
import { useArcadeGames, useArcadeReachSweep } from '@/data/games/reachableGames';
import { vzkTermsDue } from '@/data/legal/termsOnce';
import { useLocale } from '@/data/locale/locale';
import { useBackButton } from '@/platform/backButton';
import { clipped } from '@/platform/clipped';
import { shareText } from '@/platform/share';
import { StatusBar } from '@/platform/statusBar';
import { GameSlot } from '@/screens/arcade/game/page/GameSlot';
import { REUSE_SLOT } from '@/screens/arcade/game/page/slotState';
import { VzkTermsSheet } from '@/screens/legal/VzkTermsSheet';
import { useOpenRoute, type RootRoutes } from '@/screens/openRoute';
import { CoverFlight } from '@/ui/covers/CoverFlight';
import { useIsStill } from '@/ui/motion/ReduceMotion';
import { useNewView } from '@/ui/motion/secondTap';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { FrontContext, useNewFront } from './front';
import { HintToast, useArcadeHint } from './HintToast';
import { useFirstOpenLanding } from './landing/useFirstOpenLanding';
import { useLandingRouting } from './landing/useLandingRouting';
import { makeRootHandlers } from './rootHandlers';
import { RootLayer } from './RootLayer';
import { behindFlight, initialRootState, nextRootState, subjectOf } from './rootState';
import { resolveArcadeBack } from './rootViews';
import { ShareChallengeSheet } from './share/ShareChallengeSheet';

/** Whether a parameter is set, by the app or as text in a link. */
const isOn = (parameter: unknown): boolean => parameter === true || String(parameter) === '1';

/**
 * A refused or cancelled share ends quietly here instead of as an unhandled rejection.
 */
const shareWithSystem = (message: string): void => void shareText(message).catch(() => {});

/** The arcade: home, its lists, the page about a game and the running game, all on one screen. */
export function ArcadeScreen() {
  useLocale();
  const navigation = useNavigation<NativeStackNavigationProp<RootRoutes, 'Arcade'>>();
  const { params } = useRoute<RouteProp<RootRoutes, 'Arcade'>>();
  const openRoute = useOpenRoute();
  const isFocused = useIsFocused();
  const { c, scheme } = useArcadeTheme();

  // Links carry text, so "1" counts as set, while the text "true" does not.
  const homeShell = isOn(params?.home);
  const toRoundBreak = isOn(params?.resultBreak) && !brandFeatures.arcadeThemeRanking;
  // Kept for the screen's whole life, because later lines compare the state with this very object
  // to see whether anything has happened yet. A later change of the home parameter doesn't alter
  // it.
  const [firstState] = useState(() => initialRootState(homeShell ? 'home' : 'feed'));
  // The other brands' launches have no picture that fills the screen.
  const coversFly = !useIsStill() && brandFeatures.arcadeThemeRanking;
  const [state, dispatch] = useReducer(nextRootState, firstState);
  const [hint, raiseHint] = useArcadeHint();
  const [shared, setShared] = useState<ArcadeGame | null>(null);
  const front = useNewFront();
  // Asked once, on mounting. Starting a game only hides the sheet, and just closing it ends this.
  const [termsPending, setTermsPending] = useState(
    () => brandFeatures.arcadeTermsOnce && vzkTermsDue(),
  );
  // The handlers keep their identity between renders, as the effect for the play parameter depends
  // on them; new ones each time would run it again.
  const handlers = useMemo(
    () =>
      makeRootHandlers({
        dispatch,
        raiseHint,
        openRoute,
        share: setShared,
        toRoundBreak,
        coversFly,
      }),
    [dispatch, raiseHint, openRoute, setShared, toRoundBreak, coversFly],
  );

  const games = useArcadeGames();
  useArcadeReachSweep();
  useLandingRouting({ games, state, onOpen: handlers.openInFront });
  // Ends with the first change of state or when another screen is in front, so a late landing
  // can't interrupt someone who is already busy.
  const atStart = state === firstState && isFocused;
  useFirstOpenLanding({ games, atStart, onOpen: handlers.openInFront });

  const wanted = params?.play;
  useEffect(() => {
    if (!wanted) return;
    // Cleared before the lookup, so an unknown key goes too. It also lets the same game be asked
    // for twice: the parameter goes from the key to undefined and back, and each change runs the
    // effect, which does nothing for undefined.
    navigation.setParams({ play: undefined });
    const game = arcadeGameByKey(wanted);
    if (game) handlers.openInFront(game);
  }, [wanted, navigation, handlers]);

  const { view } = state;
  useNewView(view);
  const { kind: backKind } = resolveArcadeBack({ homeShell, canGoBack: navigation.canGoBack() });

  // The phone's button does what the one on the screen does.
  const isAway = view === 'feed' || view === 'hot' || view === 'detail';
  // Active only on the focused screen and in the views that lie one step from home. At home and in
  // a game this listener stays out, and the press is left to others.
  useBackButton(
    () => {
      handlers.showHome();
      // Says that the press is used up, so it doesn't also leave the screen.
      return true;
    },
    isFocused && isAway && backKind === 'view',
  );

  const subject = subjectOf(state);
  const isHot = view === 'hot';
  // Set only while a cover flies: the view that was tapped in, drawn along with the game.
  const behind = subject && behindFlight(state);
  const layer = { homeShell, handlers, dispatch, raiseHint };

  // The layers are keyed by their view. When a tap at home starts a flight, the home layer goes
  // from the first place to the one behind and keeps its key, so React keeps it mounted; closing
  // in mid-flight moves it back the same way. Later siblings lie on top, so the cover flies over
  // both layers, and hints and sheets stand over the cover.
  return (
    <FrontContext value={front}>
      <View style={[styles.fill, { backgroundColor: isHot ? c.bg : c.immersiveBg }]}>
        <StatusBar style={isHot && scheme === 'light' ? 'dark' : 'light'} />
        {REUSE_SLOT && <GameSlot />}
        <RootLayer {...layer} key={view} state={state} still={state === firstState} />
        {behind && <RootLayer {...layer} key={behind.view} state={behind} leaving />}
        {subject && state.flight && (
          <CoverFlight
            key={subject.key}
            game={subject}
            from={state.flight}
            onLanded={handlers.landFlight}
          />
        )}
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
    </FrontContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, ...clipped } });
