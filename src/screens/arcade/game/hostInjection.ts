import { experimentsArmSnapshot } from '@/data/experiments/experiments';
import { activeLandingFor } from '@/data/landing/landingSession';
import { buildAbInjectJs } from '@/screens/arcade/bridges/ab';
import { buildAdsInject } from '@/screens/arcade/bridges/ads';
import { buildAnalyticsInjectJs } from '@/screens/arcade/bridges/analytics';
import { buildAttributionInjectJs } from '@/screens/arcade/bridges/attribution';
import { buildGameInjectJs } from '@/screens/arcade/bridges/gameBridge';
import { buildIapInject } from '@/screens/arcade/bridges/iap';
import { buildLandingInjectJs } from '@/screens/arcade/bridges/landingProbe';
import { SAFE_TOP_ACK_INJECTION_JS } from '@/screens/arcade/bridges/layoutProbes';
import { RV_HOOK_INJECTION_JS } from '@/screens/arcade/bridges/rvHooks';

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
