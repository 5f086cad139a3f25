import { observeGamePixel } from '@/data/ads/adsPolicy';
import { experimentsArmSnapshot } from '@/data/experiments/experiments';
import {
  landingFirstFrame,
  landingGamePlayable,
  landingProbePlayable,
} from '@/data/landing/landingSession';
import { sendPixel } from '@/data/telemetry/pixel';
import { track } from '@/data/telemetry/telemetry';
import { handleAbMessage } from '@/screens/arcade/game/reports/ab';
import { handleAdsMessage } from '@/screens/arcade/game/rewards/ads';
import {
  handleAnalyticsMessage,
  parseAnalyticsCall,
} from '@/screens/arcade/game/reports/analytics';
import {
  handleAttributionMessage,
  trackAdjustEngagement,
} from '@/screens/arcade/game/reports/attribution';
import { handleGameMessage } from '@/screens/arcade/game/reports/gameBridge';
import { gamePixelArgs, type GameBridgeSession } from '@/screens/arcade/game/reports/gamePixels';
import { routeIapMessage } from '@/screens/arcade/game/purchases/iap';
import { parseLandingMessage } from '@/screens/arcade/game/reports/landingProbe';
import {
  parseEdgeOccupancy,
  parseSafeTopAck,
  type EdgeOccupancy,
} from '@/screens/arcade/game/controls/layoutProbes';
import { parseRvHookMessage, type RvHookCall } from '@/screens/arcade/game/rewards/rvHooks';

import type { GameAds } from '@/screens/arcade/game/rewards/gameAds';

/** Brings each message of a game's page to the one bridge that it belongs to. */

type MessageHost = {
  gameKey: string;
  bridge: GameBridgeSession;
  ads: GameAds;
  /** Runs a script in the page that posted the message. */
  answer: (script: string) => void;
  /** Some document of the page has loaded. */
  onDocument: () => void;
  /** The game can be played. */
  onPlayable: () => void;
  onEdges: (edges: EdgeOccupancy) => void;
  onRewardHook: (call: RvHookCall) => void;
};

/** Answers whether the message was its own; then nobody else gets it. */
type Consumer = (text: string, host: MessageHost) => boolean;

const takeSafeTop: Consumer = (text, { onDocument }) => {
  const isAck = parseSafeTopAck(text) !== null;
  if (isAck) onDocument();
  return isAck;
};

const takeLanding: Consumer = (text, { gameKey, onPlayable }) => {
  const message = parseLandingMessage(text);
  if (message?.op === 'first_frame') landingFirstFrame(gameKey, 'raf', message.t);
  if (message?.op === 'playable') {
    landingProbePlayable(gameKey, message.crit, message.t);
    onPlayable();
  }
  return message !== null;
};

const takeGame: Consumer = (text, { bridge, ads }) =>
  handleGameMessage(text, bridge, (pixel) => {
    sendPixel(...gamePixelArgs(pixel));
    if (observeGamePixel(ads.policy, pixel)) ads.endRound();
  });

const takeEdges: Consumer = (text, { onEdges }) => {
  const edges = parseEdgeOccupancy(text);
  if (edges) onEdges(edges);
  return edges !== null;
};

const takePurchase: Consumer = (text, { gameKey, answer }) =>
  routeIapMessage(gameKey, text, answer) !== null;

const takeAnalytics: Consumer = (text, { gameKey, ads, onPlayable }) => {
  const call = parseAnalyticsCall(text);
  if (call) ads.policy.observeGameEvent(call.evt);
  if (call?.evt === 'playable') {
    const { criterion } = call.props;
    landingGamePlayable(gameKey, typeof criterion === 'string' ? criterion : '');
    onPlayable();
  }
  return handleAnalyticsMessage(text, gameKey, track);
};

const takeExperiments: Consumer = (text, { gameKey, answer }) =>
  handleAbMessage(text, {
    onEnd: (layer, id) => track('experiment_end', { layer, exp: id, game: gameKey }),
    snapshot: experimentsArmSnapshot,
    inject: answer,
  });

const takeAttribution: Consumer = (text) => handleAttributionMessage(text, trackAdjustEngagement);

const takeAds: Consumer = (text, { ads, answer }) =>
  handleAdsMessage(text, { ...ads.context, inject: answer });

const takeRewardHook: Consumer = (text, { onRewardHook }) => {
  const call = parseRvHookMessage(text);
  if (call) onRewardHook(call);
  return call !== null;
};

// The order decides whose a message is that fits several.
const CONSUMERS = [
  takeSafeTop,
  takeLanding,
  takeGame,
  takeEdges,
  takePurchase,
  takeAnalytics,
  takeExperiments,
  takeAttribution,
  takeAds,
  takeRewardHook,
];

export function routeGameMessage(text: string, host: MessageHost): void {
  CONSUMERS.some((take) => take(text, host));
}
