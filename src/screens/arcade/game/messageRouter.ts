import type { PageMessage } from './bridge/pageMessage';
import { EDGE_OCCUPANCY_TYPE, type EdgeOccupancy } from './controls/edgeProbe';
import { SAFE_TOP_ACK_TYPE } from './controls/safeTop';
import type { PlayState } from './playState';
import { handleSpendMessage, SPEND_TAG } from './purchases/spendBridge';
import { ANALYTICS_TAG, handleAnalyticsMessage } from './reports/analyticsBridge';
import { AB_TAG, handleAbMessage } from './reports/armsBridge';
import { ATTRIBUTION_TAG, handleAttributionMessage } from './reports/attributionBridge';
import { handleLandingMessage, LANDING_TAG } from './reports/landingProbe';
import { GAME_TAG, handleGameMessage } from './reports/playBridge';
import { ADS_TAG, handleAdsMessage } from './rewards/adsBridge';
import {
  handleRewardMessage,
  RV_HOOK_TYPE,
  RV_MOMENT_TYPE,
  type RvHookCall,
} from './rewards/rewardBridge';

/** What the handlers of a page's messages may use. */
type MessageHost = Pick<
  PlayState,
  'gameKey' | 'bridge' | 'ads' | 'spends' | 'edgeProbe' | 'takeReport'
> & {
  /** Runs a script in the page that posted the message. */
  answer: (script: string) => boolean;
  /** Some document of the page has loaded. */
  onDocument: () => void;
  /** The game can be played. */
  onPlayable: () => void;
  onEdges: (edges: EdgeOccupancy) => void;
  askReward: (call: RvHookCall) => void;
  openStore: () => void;
};

const HANDLERS = new Map<string, (message: PageMessage, host: MessageHost) => void>([
  [GAME_TAG, handleGameMessage],
  [SPEND_TAG, handleSpendMessage],
  [
    ADS_TAG,
    (message, { ads, answer }) => handleAdsMessage(message, { ...ads.context, inject: answer }),
  ],
  [RV_HOOK_TYPE, handleRewardMessage],
  [RV_MOMENT_TYPE, handleRewardMessage],
  [ANALYTICS_TAG, handleAnalyticsMessage],
  [AB_TAG, handleAbMessage],
  [ATTRIBUTION_TAG, handleAttributionMessage],
  [LANDING_TAG, handleLandingMessage],
  [SAFE_TOP_ACK_TYPE, (_, { onDocument }) => onDocument()],
  [
    EDGE_OCCUPANCY_TYPE,
    (message, { edgeProbe, onEdges }) => {
      const edges = edgeProbe.takeAnswer(message);
      if (edges) onEdges(edges);
    },
  ],
]);

// As agreed with the pages: a text that holds one of these is that bridge's, whatever else it is.
const GREEDY_TAGS = [GAME_TAG, ANALYTICS_TAG, AB_TAG, ATTRIBUTION_TAG];

/** Brings each message of a game's page to the one bridge that it belongs to. */
export function routeGameMessage(message: PageMessage, host: MessageHost): void {
  const mark = GREEDY_TAGS.find((tag) => message.text.includes(tag)) ?? message.mark;
  try {
    HANDLERS.get(mark)?.(message, host);
  } catch {
    // No message of a page is worth a failure of the app.
  }
}
