/*
 * Checks the game page by pressing its heart against a fake gateway, and the page's plain rules by
 * calling them directly. The heart tests hold a post open, look at the screen and at the local
 * mirror while it waits, then answer it and look again. That shows the two apart: the heart moves
 * at once, the mirror only after an answer. Time is faked, so the error message can be followed to
 * the millisecond.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { fakeGame } from '@/data/games/fakeGame';
import { installFakeGateway, type FakeAnswer } from '@/data/http/fakeGateway';
import { isRecord } from '@/data/http/jsonFields';
import { isLikedLocally, writeLikedMirror } from '@/data/likes/likedMirror';

import { alsoPlayGames, detailChips, heroHeightFor } from './detailRules';
import { GameDetail } from './GameDetail';

// The hook always gives an empty list, so the page tests depend on no catalogue; alsoPlayGames is
// given its games as an argument further down.
jest.mock('@/data/games/reachableGames', () => ({ useArcadeGames: () => [] }));

const LIKES = '/templates/showcase-likes';

/**
 * What is passed in more is spread last and wins, also over the 'puzzle' category.
 */
const gameOf = (slug: string, more?: Partial<ArcadeGame>): ArcadeGame => ({
  ...fakeGame(slug, { category: 'puzzle' }),
  ...more,
});

let gateway: ReturnType<typeof installFakeGateway>;
// Fake timers have to be in place before a page is rendered, as its error timer is moved by hand.
// The mirror is set back for both slugs, or a like from one test would fill the heart at the start
// of the next.
beforeEach(() => {
  jest.useFakeTimers();
  gateway = installFakeGateway();
  ['a', 'b'].forEach((slug) => writeLikedMirror(slug, false));
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const noop = () => {};
const detail = (slug: string) => (
  <GameDetail
    game={gameOf(slug)}
    topInset={0}
    bottomInset={0}
    onBack={noop}
    onPlay={noop}
    onOpenOther={noop}
  />
);
const heart = () => screen.getByTestId('arcade-detail-fav');
/**
 * Reads what a screen reader is told, so the tests don't depend on the icon or its colour.
 */
const isFilled = (): unknown => heart().props.accessibilityState.checked;
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

/** Likes are posted and read; each post waits until it is answered. */
function holdPosts(read: FakeAnswer) {
  // Holds the resolver of the latest post alone; before any post, sending an answer does nothing.
  let send: (answer: FakeAnswer) => void = noop;
  gateway.answer(LIKES, ({ method }) =>
    method === 'GET' ? read : new Promise<FakeAnswer>((resolve) => (send = resolve)),
  );
  // Wrapped in act, so that the state changes that follow the answer are done before the next
  // expectation.
  return (answer: FakeAnswer) => act(async () => send(answer));
}

test('the heart fills at the tap, what is remembered follows the gateway', async () => {
  const liked = { body: { likes: 1, likedByMe: true } };
  await render(detail('a'));
  const answerPost = holdPosts(liked);
  await fireEvent.press(heart());
  expect(isFilled()).toBe(true);
  // The post is still waiting here: the heart has moved, the mirror has not.
  expect(isLikedLocally('a')).toBe(false);
  await answerPost(liked);
  expect(isFilled()).toBe(true);
  expect(isLikedLocally('a')).toBe(true);
  // The first GET is the sync at mounting, the second the one that follows an accepted like.
  expect(gateway.requestsTo(LIKES).map(({ method }) => method)).toEqual(['GET', 'POST', 'GET']);
});

test('an impatient thumb has its last word, one request after the other', async () => {
  await render(detail('a'));
  const answerPost = holdPosts({ body: { likes: 0, likedByMe: false } });
  // Lists the actions in the order they were sent; reads carry none and drop out.
  const wishes = () =>
    gateway
      .requestsTo(LIKES)
      .flatMap(({ body }) => (isRecord(body) && body.action ? [body.action] : []));
  await fireEvent.press(heart());
  await fireEvent.press(heart());
  // The second tap sends nothing, as the first post is still open; it only changes the wish to
  // false.
  expect([isFilled(), wishes()]).toEqual([false, ['like']]);
  await answerPost({ body: { likes: 1, likedByMe: true } });
  // The answer says liked, the wish says not, so an 'unlike' goes out and the heart stays empty in
  // between.
  expect([isFilled(), wishes()]).toEqual([false, ['like', 'unlike']]);
  await answerPost({ body: { likes: 0, likedByMe: false } });
  expect([isFilled(), isLikedLocally('a')]).toEqual([false, false]);
});

test.each<[FakeAnswer, RegExp]>([
  [{ status: 404 }, /^Saving isn't available for this game yet — it wasn't added\.$/],
  [{ status: 503 }, /^Saving is temporarily unavailable/],
  ['no network', /^You're offline/],
])('after %j the heart is back, with a word for a while', async (answer, text) => {
  await render(detail('a'));
  const answerPost = holdPosts('no network');
  await fireEvent.press(heart());
  await answerPost(answer);
  expect(isFilled()).toBe(false);
  // 4199 and then 1 make the 4200 ms a message stays: it has to be there just before the end and
  // gone at it.
  await pass(4199);
  expect(screen.getByText(text)).toBeTruthy();
  await pass(1);
  expect(screen.queryByText(text)).toBeNull();
});

test('a like that is answered on the next game belongs to the one before', async () => {
  const { rerender } = await render(detail('a'));
  const answerPost = holdPosts({ body: { likes: 1, likedByMe: true } });
  await fireEvent.press(heart());
  // Replaces the answers for new requests only; the post for 'a' still waits for answerPost. Reads
  // now say liked for 'a' alone, so a filled heart on 'b' could come only from a mix-up.
  gateway.answer(LIKES, ({ path }) => ({
    body: { likes: 1, likedByMe: path.includes('slug=a') },
  }));
  await rerender(detail('b'));
  expect(isFilled()).toBe(false);
  await answerPost({ body: { likes: 1, likedByMe: true } });
  expect(isFilled()).toBe(false);
  expect([isLikedLocally('a'), isLikedLocally('b')]).toEqual([true, false]);
});

test('what the page says about a game', () => {
  // Without a window height the limit of 0.55 of it falls away, and the width alone decides.
  expect(heroHeightFor(360)).toBe(450);
  // An empty playSlug takes away the leaderboard chip: three remain of four.
  expect(detailChips(gameOf('a', { playSlug: '' }))).toHaveLength(3);
  expect(detailChips(gameOf('a'))).toHaveLength(4);
  expect(detailChips(gameOf('a', { category: 'New · VERSUS' }))).toContain('2-player duel');
  expect(detailChips(gameOf('a'))).toContain('Solo play');
});

test('games of the same category are played next, the shown one never', () => {
  const games = ['a', 'b', 'c', 'd', 'e', 'f'].map((slug, index) =>
    gameOf(slug, { category: index < 4 ? 'casual' : 'puzzle' }),
  );
  const keysBeside = (slug: string, category: string) =>
    alsoPlayGames(gameOf(slug, { category }), games).map(({ templateKey }) => templateKey);
  // 'a' is shown as a puzzle, so 'e' and 'f' come first, then 'b' fills the third and last place;
  // 'c' and 'd' are cut off. 'a' is left out by its key, though the list has it as 'casual'.
  expect(keysBeside('a', 'puzzle')).toEqual(['e', 'f', 'b']);
  expect(alsoPlayGames(gameOf('a'), [gameOf('a')])).toEqual([]);
});
