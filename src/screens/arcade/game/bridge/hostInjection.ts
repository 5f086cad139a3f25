/*
 * Joins the scripts that a game's page gets before its content. The bridges are built once, when
 * the module loads, while the experiment arms and the landing are read anew on each call. The
 * bridges come first, then the arms, then the probe if the game has an active landing.
 */
import { experimentsArmSnapshot } from '@/data/experiments/experiments';
import { activeLandingFor } from '@/data/landing/landingSession';
import { buildAbInjectJs } from '@/screens/arcade/game/reports/ab';
import { buildAdsInject } from '@/screens/arcade/game/rewards/ads';
import { buildAnalyticsInjectJs } from '@/screens/arcade/game/reports/analytics';
import { buildAttributionInjectJs } from '@/screens/arcade/game/reports/attribution';
import { buildGameInjectJs } from '@/screens/arcade/game/reports/gameBridge';
import { buildIapInject } from '@/screens/arcade/game/purchases/iap';
import { buildLandingInjectJs } from '@/screens/arcade/game/reports/landingProbe';
import { SAFE_TOP_ACK_INJECTION_JS } from '@/screens/arcade/game/controls/layoutProbes';
import { RV_HOOK_INJECTION_JS } from '@/screens/arcade/game/rewards/rvHooks';

/** The interfaces that game pages call, in the order in which they are installed. */
const BRIDGES_JS = [
  RV_HOOK_INJECTION_JS,
  buildIapInject(),
  buildAdsInject(),
  buildAnalyticsInjectJs(),
  buildGameInjectJs(),
  buildAttributionInjectJs(),
  SAFE_TOP_ACK_INJECTION_JS,
].join('');

function armsScript(): string {
  // If the snapshot or the script built from it fails, the page gets a script with no arms, and
  // the bridges are still installed.
  try {
    return buildAbInjectJs(experimentsArmSnapshot());
  } catch {
    return buildAbInjectJs({});
  }
}

export const stageInjectionJs = (): string => BRIDGES_JS + armsScript();

/** What a game's page gets before its content. A landing puts its probe last. */
export function gameHostInjection(gameKey: string): string {
  const landing = activeLandingFor(gameKey);
  return stageInjectionJs() + (landing ? buildLandingInjectJs(landing) : '');
}
