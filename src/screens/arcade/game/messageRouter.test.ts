import { GameBridgeSession } from '@/screens/arcade/game/reports/gamePixels';
import { registerIapHandler } from '@/screens/arcade/game/purchases/iap';

import { makeGameAds } from '@/screens/arcade/game/rewards/gameAds';
import { routeGameMessage } from './messageRouter';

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
  const hear = (name: string) => () => void heard.push(name);
  const bridge = new GameBridgeSession('live-a');
  const unregister = registerIapHandler(hear('purchase'));
  routeGameMessage(text, {
    gameKey: 'live-a',
    bridge,
    ads: makeGameAds('live-a'),
    answer: hear('answer'),
    onDocument: hear('document'),
    onPlayable: hear('playable'),
    onEdges: hear('edges'),
    onRewardHook: hear('hook'),
  });
  unregister();
  return bridge.dropTotal() > 0 ? [...heard, 'game'] : heard;
}

test.each([
  [PURCHASE, ['purchase']],
  // A message that names another bridge's tag is that bridge's.
  [{ ...PURCHASE, title: GAME_TAG }, ['game']],
  [{ ...PURCHASE, sku: 'No' }, []],
  [{ tag: 'talvo.landing.v1', op: 'playable', t: 1 }, ['playable']],
  [{ tag: 'talvo.landing.v1', op: 'other', note: GAME_TAG }, []],
  [{ tag: 'talvo.arcade.analytics.v1', op: 'track', evt: 'playable' }, ['playable']],
  [{ tag: 'talvo.arcade.analytics.v1', op: 'track', evt: 'Playable' }, []],
  [{ tag: 'talvo.arcade.ab.v1', op: 'refresh' }, ['answer']],
  [{ type: 'nupa:safeTopAck' }, ['document']],
  [{ type: 'nupa:edgeOccupancy' }, ['edges']],
  [{ type: 'rv_hook', hook: 'revive' }, ['hook']],
  [{ tag: 'talvo.artifact.v1', cap: 'share' }, []],
])('%j is heard by %j', (message, heard) => {
  expect(route(JSON.stringify(message))).toEqual(heard);
});

test('a broken game message is still the game bridge’s', () => {
  expect(route(`{${GAME_TAG} rv_hook`)).toEqual(['game']);
});
