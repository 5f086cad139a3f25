import { installAccountUpkeep } from '@/data/account/accountUpkeep';
import { knownGatewayOrigin, pageScheme, resolvePlayHost } from '@/data/build/env';
import { installGamehubFeedSession } from '@/data/games/catalogClient';
import { warmGameWebView } from '@/data/games/gamePreload';
import { currentLiveArcadeGames, revalidateLiveArcadeGamesIfStale } from '@/data/games/liveGames';
import { installGemsStoreReplay } from '@/data/gems/gemsStoreReplay';
import { installWalletUpkeep } from '@/data/gems/walletUpkeep';
import { installLandingLinks } from '@/data/landing/landingLinks';
import { endLandingsInBackground, installLandingSession } from '@/data/landing/landingSession';
import { installPushWiring } from '@/data/push/pushWiring';
import {
  bootstrapSessionToken,
  readSessionToken,
  subscribeSessionToken,
} from '@/data/session/sessionStore';
import { installAppLifecycle, onForegroundReturn } from '@/data/signals/appLifecycle';
import { afterFirstScreen } from '@/data/signals/firstScreen';
import { signalNetworkRecovered, subscribeNetworkRecovery } from '@/data/signals/networkRecovery';
import { installReachabilityBridge } from '@/data/signals/reachability';
import { requestPlatformAuthAttempt } from '@/data/signIn/platformSignInTrigger';
import { installSessionUpkeep } from '@/data/signIn/sessionUpkeep';
import { installArcadePlatformAuth } from '@/data/signIn/silentSession';
import { countLaunch } from '@/data/storage/countLaunch';
import { KV_KEYS, kvSet } from '@/data/storage/kv';
import { installTelemetry } from '@/data/telemetry/lifecycleTelemetry';
import { installPixelIdentity } from '@/data/telemetry/pixelIdentity';
import { subscribeAppState } from '@/platform/appState';
import { installPressEnd, installPressGuard } from '@/platform/dragClick';
import { installKeyboardUse } from '@/platform/keyboardUse';
import { warmUpGame } from '@/screens/arcade/warmUpGame';

import { beginFirstScreen } from './firstScreen';
import { loadAhead } from './lateScreen';
import { NEARBY_SCREENS } from './routes';
import { lateStep, type StartUpStep } from './startUp';

/** Whatever became of the stored session, the app wants one and a fresh list of games. */
function restoreSession(): void {
  bootstrapSessionToken()
    .catch(() => {})
    .finally(() => {
      requestPlatformAuthAttempt('boot');
      revalidateLiveArcadeGamesIfStale();
    });
}

/** Lets the web view reach the gateway and the game pages before the first tap. */
function warmWebView(): void {
  const playHost = resolvePlayHost();
  const origins = [knownGatewayOrigin(), playHost && pageScheme() + playHost];
  warmGameWebView(origins.filter((origin) => origin !== null));
}

/** Before the first render, in this order: what screens find in place when they ask. */
export const FIRST_STEPS: readonly StartUpStep[] = [
  beginFirstScreen,
  // Nobody reads it: with one key in the store, no later launch takes itself for the first.
  () => kvSet(KV_KEYS.otaLaunchSeen, '1'),
  () => countLaunch(KV_KEYS.rvSessions),
  () => countLaunch(KV_KEYS.vzkSessions),
  // The first to hear that the app comes back.
  () => installLandingSession(),
  // The first request for games already carries the session.
  () => installGamehubFeedSession(readSessionToken),
  () => void currentLiveArcadeGames(),
  installKeyboardUse,
  installPressGuard,
  installPressEnd,
];

/**
 * What makes the app come alive, in this order. Listeners are called as they were subscribed here, and
 * the stored session is announced only after all steps have run.
 */
export const START_UP_STEPS: readonly StartUpStep[] = [
  installLandingLinks,
  () => installPushWiring(),
  restoreSession,
  () => subscribeSessionToken(revalidateLiveArcadeGamesIfStale),
  () => subscribeNetworkRecovery(revalidateLiveArcadeGamesIfStale),
  () => installArcadePlatformAuth(),
  installSessionUpkeep,
  installWalletUpkeep,
  () => installPixelIdentity(),
  () => installTelemetry(),
  // What was left unfinished is told after the leaving itself.
  endLandingsInBackground,
  () => installAppLifecycle(),
  () => afterFirstScreen(warmWebView),
  () => afterFirstScreen(warmUpGame),
  () => onForegroundReturn(() => void requestPlatformAuthAttempt('foreground')),
  // Loads the store's library with it.
  lateStep(() => installGemsStoreReplay()),
  lateStep(() => installAccountUpkeep()),
  lateStep(() => loadAhead(NEARBY_SCREENS)),
  () =>
    subscribeAppState((state) => {
      if (state === 'active') signalNetworkRecovered();
    }),
  () => installReachabilityBridge({ onRegained: signalNetworkRecovered }),
];
