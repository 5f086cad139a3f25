import { experimentsArmSnapshot } from '@/data/experiments/experiments';
import { activeLandingFor } from '@/data/landing/landingSession';

import { SAFE_TOP_ACK_INJECTION_JS } from './controls/safeTop';
import { buildSpendInject } from './purchases/spendBridge';
import { buildAnalyticsInjectJs } from './reports/analyticsBridge';
import { buildAbInjectJs } from './reports/armsBridge';
import { buildAttributionInjectJs } from './reports/attributionBridge';
import { buildLandingInjectJs } from './reports/landingProbe';
import { buildGameInjectJs } from './reports/playBridge';
import { buildAdsInject } from './rewards/adsBridge';
import { RV_HOOK_INJECTION_JS } from './rewards/rewardBridge';

/** The interfaces that game pages call, in the order in which they are installed. */
const BRIDGES_JS = [
  RV_HOOK_INJECTION_JS,
  buildSpendInject(),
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
