/*
 * Feeds raw page texts through the parser and the router, and checks which part of the host hears
 * each one. Most host callbacks only note their name, while the game bridge, the ads and the edge
 * probe are real objects. The table covers accepted messages, rejected ones and unknown ones,
 * which must reach nobody.
 */
import { parsePageMessage } from './bridge/pageMessage';
import { makeEdgeProbe } from './controls/edgeProbe';
import { routeGameMessage } from './messageRouter';
import { makeSpendDesk } from './purchases/spendDesk';
import { GameBridgeSession } from './reports/gamePixels';
import { makeGameAds } from './rewards/gameAds';

const GAME_TAG = 'talvo.arcade.game.v1';
const PURCHASE = { tag: 'talvo.arcade.iap.v1', op: 'purchase', sku: 'continue' };

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response());
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** Who has heard of the message. */
function route(text: string): string[] {
  const heard: string[] = [];
  // The push returns the new length, so each listener answers true, as a host that took the
  // message would.
  const hear = (name: string) => () => heard.push(name) > 0;
  const bridge = new GameBridgeSession('live-a');
  const edgeProbe = makeEdgeProbe();
  // Edges are reported only when the probe accepts an answer, so a question is put to it first.
  edgeProbe.ask({ screenW: 360, handleY: 0, handleH: 96, reach: 28, stageTop: 0 }, () => {});
  routeGameMessage(parsePageMessage(text), {
    gameKey: 'live-a',
    bridge,
    ads: makeGameAds('live-a'),
    spends: { ...makeSpendDesk('live-a'), receive: hear('purchase') },
    edgeProbe,
    takeReport: () => true,
    answer: hear('answer'),
    onDocument: hear('document'),
    onPlayable: hear('playable'),
    onEdges: hear('edges'),
    askReward: hear('reward'),
    openStore: hear('store'),
  });
  // The game bridge has no listener here. Its messages in these cases are ones it drops, and the
  // count of drops shows that they arrived there.
  return bridge.dropTotal() > 0 ? [...heard, 'game'] : heard;
}

test.each([
  [PURCHASE, ['purchase']],
  // A message that names another bridge's tag is that bridge's.
  [{ ...PURCHASE, title: GAME_TAG }, ['game']],
  [{ ...PURCHASE, sku: 'No' }, []],
  [{ ...PURCHASE, op: 'openstore' }, ['store']],
  [{ tag: 'talvo.landing.v1', op: 'playable', t: 1 }, ['playable']],
  [{ tag: 'talvo.landing.v1', op: 'other' }, []],
  [{ tag: 'talvo.arcade.analytics.v1', op: 'track', evt: 'playable' }, ['playable']],
  [{ tag: 'talvo.arcade.analytics.v1', op: 'track', evt: 'Playable' }, []],
  [{ tag: 'talvo.arcade.ab.v1', op: 'refresh' }, ['answer']],
  [{ type: 'nupa:safeTopAck' }, ['document']],
  [{ type: 'nupa:edgeOccupancy' }, ['edges']],
  [{ type: 'rv_hook', hook: 'revive' }, ['reward']],
  [{ type: 'rv_moment', moment: 'fail' }, ['reward']],
  [{ tag: 'talvo.artifact.v1', cap: 'share' }, []],
  [{ type: 'constructor' }, []],
])('%j is heard by %j', (message, heard) => {
  expect(route(JSON.stringify(message))).toEqual(heard);
});

test('a broken game message is still the game bridge’s', () => {
  // This text is no valid JSON, yet the router finds the game tag in the raw text, and the rv_hook
  // beside it changes nothing.
  expect(route(`{${GAME_TAG} rv_hook`)).toEqual(['game']);
});
