/*
 * Checks the feed's state steps and the choice of page when the list of games changes.
 */
import { fakeGame } from '@/data/games/fakeGame';

import { feedIndexFor, nextFeedData, settleAt, stopLive, toggleLive } from './feedLive';

/**
 * One game per character, so 'abab' makes four games in which keys repeat.
 */
const games = (slugs: string) => [...slugs].map((slug) => fakeGame(slug));

test.each([
  [1.5, 3, 2],
  [1.49, 3, 1],
  [1.5, 2, 1],
  [-0.7, 3, 0],
  [2, 0, 0],
])('an offset of %d pages of %d rests on page %d', (pages, count, index) => {
  // Half-way goes to the later page, as 1.5 rounds to 2, but with two pages the last index, 1,
  // caps it.
  expect(feedIndexFor(pages * 731, 731, count)).toBe(index);
  expect(feedIndexFor(pages * 731, 0, count)).toBe(0);
});

test('a step that changes nothing gives the same state back', () => {
  // `toBe` compares identity, so an equal copy would fail where nothing changed.
  const playing = { index: 1, liveKey: 'a' };
  expect(settleAt(playing, 1)).toBe(playing);
  expect(settleAt(playing, 2)).toEqual({ index: 2, liveKey: null });
  const idle = toggleLive(playing, 'a', true);
  expect(idle).toEqual({ index: 1, liveKey: null });
  expect(stopLive(idle)).toBe(idle);
  expect(toggleLive(idle, 'a', false)).toBe(idle);
});

test.each([
  ['one before it', 'abc', 1, 'xabc', 2],
  ['it is gone', 'abc', 1, 'ac', 1],
  ['it was the last and is gone', 'abc', 2, 'ab', 1],
  ['everything is gone', 'abc', 2, '', 0],
  ['the first games arrive', '', 0, 'abc', 0],
  ['two games with one key', 'abab', 2, 'abab', 2],
])('the game on screen stays: %s', (_case, before, prevIndex, after, index) => {
  // With 'abc' at 1 the game on screen is b, which 'xabc' holds at 2. In 'ac' it is gone, so index
  // 1 stays and shows c.
  const visible = games(after);
  const next = nextFeedData({ visible, liveKey: null, prevData: games(before), prevIndex });
  expect(next).toEqual({ data: visible, index, frozen: false });
});
