/*
 * Holds back the splash as soon as it is loaded, then renders the navigator with a stack screen
 * for each entry of the route table. One navigation ref, made outside the component, serves the
 * container, the phone's back button, the screen-view notes and the way home from a broken screen.
 * Links from outside go through the same container, limited to the registered names. When the
 * container is ready, the first view is noted and the splash may go; later changes of state note
 * the views that follow.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
  useIsFocused,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { makeScreenViewNoter } from '@/data/telemetry/makeScreenViewNoter';
import { useBackButton } from '@/platform/backButton';
import { StatusBar } from '@/platform/statusBar';
import { TapFilter } from '@/platform/tapFilter';
import type { RootRoutes } from '@/screens/openRoute';
import { GamePreloadWebView } from '@/ui/GamePreloadWebView';
import { useFocusBack } from '@/ui/motion/focusBack';
import { FollowReduceMotion } from '@/ui/motion/ReduceMotion';
import { isSecondTap, noteNewView } from '@/ui/motion/secondTap';
import { BrokenView } from '@/ui/page/BrokenView';
import { ErrorBoundary } from '@/ui/page/ErrorBoundary';
import { stepBack } from '@/ui/page/stepBack';
import { detailGestureOptions } from '@/ui/swipeBack/swipeGeometry';
import { appDark } from '@/ui/theme/shell/frameColors';

import { deepLinks } from './deepLinks';
import { beginFirstScreen, endFirstScreen } from './firstScreen';
import { ROUTES } from './routes';
import { useStartUp } from './startUp';
import { START_UP_STEPS } from './startUpSteps';

// Runs on import, before anything is rendered. The matching endFirstScreen waits for the
// container's onReady.
beginFirstScreen();

const Stack = createNativeStackNavigator<RootRoutes>();
const navigation = createNavigationContainerRef<RootRoutes>();
/**
 * A route that the brand leaves out is missing from ROUTES, so a link to it gives no state.
 * Without the make entry, for example, the path "new" opens nothing.
 */
const linking = deepLinks(ROUTES.map(({ name }) => name));

/**
 * The ref knows no route until the container is ready, hence the check before it is asked.
 */
const noteScreenView = makeScreenViewNoter(() =>
  navigation.isReady() ? navigation.getCurrentRoute()?.name : undefined,
);

/** The phone's button does what the arrow of a page does. Only from the arcade it leaves the app. */
function leaveScreen(): boolean {
  if (!navigation.isReady()) return false;
  // Both conditions count. A cold start from an artifact link leaves one route with nothing
  // beneath it, yet its name isn't Arcade, so the press goes to stepBack and counts as handled.
  if (!navigation.canGoBack() && navigation.getCurrentRoute()?.name === 'Arcade') return false;
  stepBack(navigation);
  return true;
}

/** A screen that can't be drawn leads home; home itself is drawn anew. */
function ScreenFrame({ children }: { children: ReactElement }) {
  // The hooks stand outside the error boundary, so they go on working while the fallback is shown.
  // They need the context of one screen, which screenLayout provides.
  useFocusBack(!useIsFocused());
  return (
    <ErrorBoundary
      fallback={(retry) => (
        <BrokenView
          onHome={() =>
            navigation.canGoBack() ? navigation.dispatch(StackActions.popToTop()) : retry()
          }
        />
      )}
    >
      {children}
    </ErrorBoundary>
  );
}

/**
 * Kept outside the component, so that a new render hands the navigator the same object.
 */
const screenOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: appDark.screen },
  ...detailGestureOptions('android'),
} as const;

/** The root: what every screen lives in, and the start of everything behind them. */
export default function ArcadeApp() {
  // The list is a constant of its module. The effect depends on its identity, so a list built here
  // would make it run again on each render.
  useStartUp(START_UP_STEPS);
  useBackButton(leaveScreen);
  return (
    <GestureHandlerRootView style={styles.root}>
      <FollowReduceMotion>
        <TapFilter ignores={isSecondTap}>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <NavigationContainer
              ref={navigation}
              linking={linking}
              documentTitle={{ enabled: false }}
              onReady={() => {
                // The first route is no change of state, so onStateChange would not report it.
                noteScreenView();
                endFirstScreen();
              }}
              onStateChange={() => {
                noteNewView();
                noteScreenView();
              }}
            >
              <Stack.Navigator
                initialRouteName="Arcade"
                screenOptions={screenOptions}
                screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
              >
                {ROUTES.map(({ name, screen }) => (
                  <Stack.Screen
                    key={name}
                    name={name}
                    component={screen}
                    initialParams={
                      name === 'Arcade' ? { resultBreak: true, home: true } : undefined
                    }
                  />
                ))}
              </Stack.Navigator>
            </NavigationContainer>
          </SafeAreaProvider>
        </TapFilter>
      </FollowReduceMotion>
      <GamePreloadWebView />
      <StatusBar style="light" />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: appDark.screen } });
