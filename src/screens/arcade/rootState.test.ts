/*
 * Plays lists of events through nextRootState, starting from home, and looks at where the arcade
 * ends up: the way back, the flight, the round break and the recommendation. The last test covers
 * the back button and the back swipe, which depend on the view and the shell and not on past
 * events.
 */
import { fakeGame } from '@/data/games/fakeGame';

import { initialRootState, nextRootState, type RootEvent } from './rootState';
import { resolveArcadeBack, resolveArcadeSwipeBack, type ArcadeView } from './rootViews';

/**
 * The state just stores the place and hands it back, so its numbers do not matter here.
 */
const COVER = { x: 0, y: 0, width: 1, height: 1, radius: 0, cutAbove: 0 };

/**
 * The key is set outright, because the reducer compares games by key and the events below name
 * them by it.
 */
const gameOf = (key: string) => ({ ...fakeGame(key), key });
const open = (key: string): RootEvent => ({ kind: 'opened', game: gameOf(key) });
const show = (view: ArcadeView): RootEvent => ({ kind: 'shown', view });
const close: RootEvent = { kind: 'closed', toRoundBreak: false };
const closeToBreak: RootEvent = { kind: 'closed', toRoundBreak: true };
const won = (key: string): RootEvent => ({ kind: 'levelFinished', key });
const switchTo = (key: string): RootEvent => ({ kind: 'switched', game: gameOf(key) });
const handOff = (targetKey: string): RootEvent => ({
  kind: 'handedOff',
  game: gameOf(targetKey),
  handoff: { targetKey, group: 'b', sessionId: 's', handoff: 'jump', preheated: false },
});
const fly = (key: string): RootEvent => ({ kind: 'opened', game: gameOf(key), from: COVER });
const next: RootEvent = { kind: 'nextLevelChosen' };

/**
 * Each event is applied to the result of the one before, and every call starts afresh from home.
 */
const after = (...events: RootEvent[]) => events.reduce(nextRootState, initialRootState('home'));

// The way back is the subtle part. Opening b over a sets returnView to null, and closing then
// falls back to the grid, 'hot'. While a's cover still flies, the reducer takes the view behind
// it, home, as the place where b was tapped, so closing b leads home. A switch or a handoff leaves
// returnView alone. The double tap must leave the state untouched: treated as a game over a game,
// it would close to 'hot' instead of home.
test.each<[string, RootEvent[], object]>([
  ['a game closes to where it was opened', [show('hot'), open('a'), close], { view: 'hot' }],
  [
    'also to the page about it',
    [{ kind: 'detailShown', game: gameOf('a') }, open('a'), close],
    { view: 'detail', detail: gameOf('a') },
  ],
  ['one opened over another closes to the grid', [open('a'), open('b'), close], { view: 'hot' }],
  ['a double tap opens once', [open('a'), open('a'), close], { view: 'home' }],
  ['a recommended one keeps the way back', [open('a'), switchTo('b'), close], { view: 'home' }],
  [
    'a cover flies from the view that it was tapped in',
    [fly('a')],
    { flight: COVER, view: 'game' },
  ],
  ['once', [fly('a'), { kind: 'flightLanded' }, fly('a')], { flight: null }],
  ['and not over another game', [open('a'), fly('b')], { flight: null }],
  ['nor once its game is switched or closed', [fly('a'), switchTo('b')], { flight: null }],
  ['nor when the player was faster', [fly('a'), show('feed')], { flight: null, view: 'feed' }],
  [
    'a second cover tapped in flight keeps the way back',
    [fly('a'), fly('b'), close],
    { view: 'home' },
  ],
  ['a won level recommends', [open('a'), won('a')], { recommendedFor: 'a' }],
  ['but not over another game', [open('a'), switchTo('b'), won('a')], { recommendedFor: null }],
  ['nor after the game', [open('a'), close, won('a')], { recommendedFor: null, view: 'home' }],
  [
    'the next level is played in the same game',
    [open('a'), won('a'), next],
    { playing: gameOf('a'), recommendedFor: null, nextLevelSignal: 1 },
  ],
  [
    'a round break stands between a game and the way back',
    [open('a'), closeToBreak],
    { view: 'break', breakHost: gameOf('a'), playing: null },
  ],
  ['and leads there', [open('a'), closeToBreak, { kind: 'breakLeft' }], { view: 'home' }],
  [
    'a game promoted there keeps the way back, and is remembered until it counts as played',
    [open('a'), closeToBreak, handOff('b'), close],
    { view: 'home', handoff: { targetKey: 'b' } },
  ],
  [
    'a game opened over a break has no way back but the grid',
    [open('a'), closeToBreak, open('b')],
    { view: 'game', returnView: null, breakHost: null },
  ],
])('%s', (_, events, state) => {
  // Compares just the fields that a row names, so a row says nothing about the others.
  expect(after(...events)).toMatchObject(state);
});

// The home shell decides first: canGoBack is true in the first case and still does not lead to a
// pop.
test('back leads home in the home shell, else out of the screen', () => {
  expect(resolveArcadeBack({ homeShell: true, canGoBack: true })).toEqual({
    kind: 'view',
    view: 'home',
  });
  expect(resolveArcadeBack({ homeShell: false, canGoBack: true })).toEqual({ kind: 'pop' });
  expect(resolveArcadeBack({ homeShell: false, canGoBack: false })).toEqual({ kind: 'hidden' });
  const swipeIn = (view: ArcadeView) =>
    resolveArcadeSwipeBack({ view, homeShell: true, canGoBack: true }).kind;
  // A swipe does nothing in a game or at home, leaves a break by its own exit, and from the detail
  // page does what the back button does.
  expect(['game', 'home', 'break', 'detail'].map((view) => swipeIn(view as ArcadeView))).toEqual([
    'hidden',
    'hidden',
    'exit',
    'view',
  ]);
});
