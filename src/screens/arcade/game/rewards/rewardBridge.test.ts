/*
 * Checks both directions of the reward bridge: page messages read into hook calls, and grants run
 * as scripts in a fake page. The page's half is tested through what it posts, the events it fires
 * and what its callbacks hear.
 */
import { openFakePage } from '@/screens/arcade/game/bridge/fakePage';
import { parsePageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import { buildRvHookGrantJs, parseRvHookMessage, RV_HOOK_INJECTION_JS } from './rewardBridge';

const hook = (fields: object) => JSON.stringify({ type: 'rv_hook', hook: 'unlock', ...fields });

// The score 1e999 is written as raw text because JSON.stringify would turn Infinity into null;
// parsed, it is Infinity and is left out. 'constructor' makes sure that a name every object
// inherits isn't taken for a hook, and 'revive' is a hook but no moment.
test.each<[string, unknown]>([
  [hook({}), { kind: 'unlock', legacy: false }],
  [
    hook({ contentId: 'lv-1:a.b_c', contentName: 'Door', score: 0, coins: 2.5 }),
    {
      kind: 'unlock',
      legacy: false,
      contentId: 'lv-1:a.b_c',
      contentName: 'Door',
      score: 0,
      coins: 2.5,
    },
  ],
  // An optional field that breaks its rule is only left out.
  [
    hook({ contentId: 'x'.repeat(65), contentName: 'x'.repeat(65) }),
    { kind: 'unlock', legacy: false },
  ],
  [hook({ contentId: '_a', score: null, coins: '5' }), { kind: 'unlock', legacy: false }],
  ['{"type":"rv_hook","hook":"revive","score":1e999}', { kind: 'revive', legacy: false }],
  ['{"type":"rv_moment","moment":"fail"}', { kind: 'revive', legacy: true }],
  ['{"type":"rv_moment","moment":"settle"}', { kind: 'double_reward', legacy: true }],
  ['{"type":"rv_moment","moment":"revive"}', null],
  [hook({ hook: 'constructor' }), null],
  [hook({ type: 'rv_hook2' }), null],
  ['["rv_hook"]', null],
  ['', null],
  [hook({ pad: '-'.repeat(4096) }), null],
])('reads %s as %j', (text, call) => {
  expect(parseRvHookMessage(parsePageMessage(text))).toEqual(call);
});

test('a page asks through its hooks, or through the older moments', () => {
  const { run, posted, events } = openFakePage();
  // Installed twice on purpose: a single ready event shows that the second run did nothing.
  run(RV_HOOK_INJECTION_JS + RV_HOOK_INJECTION_JS);
  expect(events.map(([name]) => name)).toEqual(['rvhooksready']);
  // The page drops the name 7 for its type, but NaN is a number there and becomes null in the
  // JSON. The old moments post ordinary rv_hook messages.
  run(`__rvHooks.unlock({contentId:'door',contentName:7,score:NaN,extra:1});
       __rvHooks.dailyGift();__rvHooks.rematchBuff(null);__rvMoments.fail();__rvMoments.settle({coins:3});`);
  expect(posted).toEqual([
    { type: 'rv_hook', hook: 'unlock', contentId: 'door', score: null },
    { type: 'rv_hook', hook: 'daily_gift' },
    { type: 'rv_hook', hook: 'rematch_buff' },
    { type: 'rv_hook', hook: 'revive' },
    { type: 'rv_hook', hook: 'double_reward', coins: 3 },
  ]);
});

test('a page keeps moments of its own', () => {
  const { run } = openFakePage();
  run(`window.__rvMoments={fail:'mine'};${RV_HOOK_INJECTION_JS}`);
  expect(run('__rvMoments.fail')).toBe('mine');
});

test('every grant reaches the callbacks; a revive is also told as a moment', () => {
  // The mock is there to show that a grant, unlike an ad result, sends no acknowledgement.
  const { run, events, heard } = openFakePage({ __talvoHostAck: jest.fn() });
  // The throwing callback is registered before hear, so hear is reached only if one failure
  // doesn't stop the rest.
  run(`${RV_HOOK_INJECTION_JS}
    __rvHooks.onGrant('no function');
    __rvHooks.onGrant(function(){throw 1;});
    __rvHooks.onGrant(hear);
    window.__rvMomentsOnGrant=hear;`);
  // Drops the ready event, so that only grants are compared.
  events.length = 0;

  run(buildRvHookGrantJs('unlock', true, 50, 'door'));
  const unlocked = { hook: 'unlock', granted: true, amount: 50, contentId: 'door' };
  expect(events).toEqual([['rvhookgrant', unlocked]]);
  expect(heard).toEqual([unlocked]);

  // Without a contentId the receipt says null, and the moment follows the receipt.
  run(buildRvHookGrantJs('revive', false, 0));
  const receipt = { hook: 'revive', granted: false, amount: 0, contentId: null };
  const moment = { moment: 'fail', granted: false, coins: 0 };
  expect(events.slice(1)).toEqual([
    ['rvhookgrant', receipt],
    ['rvmomentgrant', moment],
  ]);
  expect(heard.slice(1)).toEqual([receipt, moment]);
  expect(run('__talvoHostAck')).not.toHaveBeenCalled();
});
