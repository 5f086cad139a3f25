import { requestPlatformAuthAttempt } from '@/data/account/platformSignInTrigger';
import { installArcadePlatformAuth } from '@/data/account/silentSession';
import { revalidateLiveArcadeGamesIfStale } from '@/data/games/liveGames';
import { bootstrapSessionToken, subscribeSessionToken } from '@/data/session/sessionStore';
import { installAppLifecycle, onForegroundReturn } from '@/data/signals/appLifecycle';
import { signalNetworkRecovered } from '@/data/signals/networkRecovery';
import { installReachabilityBridge } from '@/data/signals/reachability';
import { installTelemetry } from '@/data/telemetry/lifecycleTelemetry';
import { installPixelIdentity } from '@/data/telemetry/pixelIdentity';
import { subscribeAppState } from '@/platform/appState';

import type { StartUpStep } from './startUp';

/** Whatever became of the stored session, the app wants one and a fresh list of games. */
function restoreSession(): void {
  bootstrapSessionToken()
    .catch(() => {})
    .finally(() => {
      requestPlatformAuthAttempt('boot');
      revalidateLiveArcadeGamesIfStale();
    });
}

/**
 * What makes the app come alive, in this order. Listeners are called as they were subscribed here, and
 * the stored session is announced only after all steps have run.
 */
export const START_UP_STEPS: readonly StartUpStep[] = [
  restoreSession,
  () => subscribeSessionToken(revalidateLiveArcadeGamesIfStale),
  () => installArcadePlatformAuth(),
  () => installPixelIdentity(),
  () => installTelemetry(),
  () => installAppLifecycle(),
  () => onForegroundReturn(() => void requestPlatformAuthAttempt('foreground')),
  () =>
    subscribeAppState((state) => {
      if (state === 'active') signalNetworkRecovered();
    }),
  () => installReachabilityBridge({ onRegained: signalNetworkRecovered }),
];
