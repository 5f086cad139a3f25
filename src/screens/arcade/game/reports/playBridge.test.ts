/*
 * Checks the bridge from both ends: which messages pass as calls, what the injected interface
 * posts for its members, and how a request for the next level reaches the page. The last two run
 * the built scripts in a fake page, so the text of the scripts is tested as it would execute.
 */
import { openFakePage } from '@/screens/arcade/game/bridge/fakePage';
import { parsePageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { makeGameAds } from '@/screens/arcade/game/rewards/gameAds';

import { GameBridgeSession } from './gamePixels';
import {
  buildGameInjectJs,
  buildLevelNextJs,
  GAME_TAG,
  handleGameMessage,
  parseGameCall,
} from './playBridge';

/**
 * Later fields win, so a row can replace the tag, the op or the arguments of a valid call.
 */
const call = (fields: object) =>
  JSON.stringify({ tag: GAME_TAG, op: 'score', a: ['x', 1], ...fields });
/**
 * Fills the empty `pad` with as many dashes as the plain call lacks, so the text has exactly
 * `length` characters.
 */
const padded = (length: number) =>
  call({ pad: '' }).replace('"pad":""', (field) =>
    field.replace('""', `"${'-'.repeat(length - call({ pad: '' }).length)}"`),
  );

// The limits are tested on both sides: 4 and 5 arguments, 2048 and 2049 characters. A message that
// is no call has to be counted once as `bad_shape`.
test.each<[string, string, boolean]>([
  ['a call', call({}), true],
  ['four arguments', call({ a: [1, 2, 3, 4] }), true],
  ['five arguments', call({ a: [1, 2, 3, 4, 5] }), false],
  ['no list', call({ a: { 0: 1 } }), false],
  ['no op', call({ op: 7 }), false],
  ['another tag', call({ tag: `${GAME_TAG}1` }), false],
  ['2048 characters', padded(2048), true],
  ['2049 characters', padded(2049), false],
  ['no JSON', GAME_TAG, false],
])('%s', (_, text, isCall) => {
  const message = parsePageMessage(text);
  expect(parseGameCall(message) !== null).toBe(isCall);
  const bridge = new GameBridgeSession('live-a');
  handleGameMessage(message, { bridge, ads: makeGameAds('live-a') });
  expect(bridge.drops.bad_shape).toBe(isCall ? 0 : 1);
});

test('a page tells its play through the interface; other members of its global stay', () => {
  const { run, posted } = openFakePage();
  run(`window.__VELMORA__={own:1};${buildGameInjectJs()}var game=__VELMORA__.game;`);
  // `level.end('a')` leaves out the result, which JSON turns into the null expected below.
  run(`game.round.start(1);game.round.end(1,'win');game.level.start('a');game.level.end('a');
    game.score('s',2);game.milestone('m');game.economy('c',-1);game.ad('p','show');game.ui('u','open');
    game.error('e');game.experiments({l:'a'});game.exposure('l','a');`);
  expect(run('__VELMORA__.own')).toBe(1);
  expect(posted).toEqual(
    [
      ['round.start', 1],
      ['round.end', 1, 'win'],
      ['level.start', 'a'],
      ['level.end', 'a', null],
      ['score', 's', 2],
      ['milestone', 'm'],
      ['economy', 'c', -1],
      ['ad', 'p', 'show'],
      ['ui', 'u', 'open'],
      ['error', 'e'],
      ['experiments', { l: 'a' }],
      ['exposure', 'l', 'a'],
    ].map(([op, ...a]) => ({ tag: GAME_TAG, op, a })),
  );
});

test('the next level comes by the callback of the page, else by its first button on screen', () => {
  // The numbers are how many boxes an element has on screen: #ovNext exists but is hidden, and
  // #btnNext is not in the page at all.
  const boxes = new Map([
    ['#ovNext', 0],
    ['#btnAgain', 1],
  ]);
  const clicked: string[] = [];
  const querySelector = (selector: string) => {
    const count = boxes.get(selector);
    if (count === undefined) return null;
    return { getClientRects: () => Array(count), click: () => clicked.push(selector) };
  };
  const { run, heard } = openFakePage({ document: { querySelector } });
  run(buildGameInjectJs() + buildLevelNextJs());
  expect(clicked).toEqual(['#btnAgain']);
  // Now two buttons are on screen, and the one earlier in the list is pressed.
  boxes.set('#btnNext', 1);
  run(buildLevelNextJs());
  expect(clicked).toEqual(['#btnAgain', '#btnNext']);
  boxes.clear();
  run(buildLevelNextJs());

  boxes.set('#ovNext', 1);
  // The callback wins although #ovNext is on screen, and its throwing does not make the script
  // fall back to the button.
  run(`__VELMORA__.game.level.onNext(function(){hear('next');throw 1;});${buildLevelNextJs()}`);
  expect(heard).toEqual(['next']);
  expect(clicked).toHaveLength(2);
});
