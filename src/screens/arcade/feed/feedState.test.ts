/*
 * Checks by how much the pager's jump counter rises when the list changes or a page is tapped,
 * each case starting from the same feed at rest on "b".
 */
import { fakeGame } from '@/data/games/fakeGame';

import { moved, openFeed, settled, toggled, withGames } from './feedState';

const games = (slugs: string) => [...slugs].map((slug) => fakeGame(slug));
const H = 800;
/**
 * An offset of one page height rests at index 1.
 */
const onB = settled(moved(openFeed(games('abc'))), H, H);

test.each([
  ['the same games are listed again', () => withGames(onB, games('abc')), 0],
  ['one after it is gone', () => withGames(onB, games('ab')), 0],
  ['one comes before it', () => withGames(onB, games('xabc')), 1],
  ['a page is tapped at rest', () => toggled(onB, 1, 'b', null), 0],
  ['a page is tapped on its way', () => toggled(moved(onB), 2, 'c', null), 1],
])('the pages are moved only when they must: %s', (_case, next, jumps) => {
  expect(next().jumps - onB.jumps).toBe(jumps);
});
