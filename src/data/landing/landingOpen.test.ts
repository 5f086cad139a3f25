/*
 * Checks the mark that a landing leaves on its game, and the address that tells the page of the
 * ad. The mark is module state and is used up by the first matching take.
 */
import { peekLandingCoverHint } from './landingCoverHint';
import { markLandingOpen, peekLandingOpen, takeLandingOpen, withAdSource } from './landingOpen';

test('the mark is for one opening of one game', () => {
  markLandingOpen('live-a', 'Summer');
  expect(peekLandingCoverHint('live-a')).toBe('summer');
  // Asking for another game must leave the mark where it is.
  expect([takeLandingOpen('live-b'), peekLandingOpen('live-a')]).toEqual([false, true]);
  expect([takeLandingOpen('live-a'), takeLandingOpen('live-a')]).toEqual([true, false]);
});

/**
 * Keys are lowercase first labels of hosts, which is why "PLAY-a" finds its page too. An address
 * with a path of its own keeps it.
 */
const PATHS = new Map([['play-a', '/game/index.html']]);

test.each([
  [
    'https://play-a.gw.test/?a=1#top',
    'summer sale',
    '/game/index.html?a=1&src=ad&adc=summer%20sale#top',
  ],
  ['https://PLAY-a.gw.test', null, '/game/index.html?src=ad'],
  ['https://play-a.gw.test/?src=x', 'hint', '/game/index.html?src=x'],
  ['https://play-a.gw.test/other/', '', '/other/?src=ad'],
  // The 200th unit is the first half of a character.
  ['https://play-b.gw.test/', `${'x'.repeat(199)}😀`, `/?src=ad&adc=${'x'.repeat(199)}`],
])('%s is told of the ad', (address, hint, rest) => {
  // Cuts off scheme and host, so that just the path and what follows are compared.
  expect(withAdSource(address, hint, PATHS).replace(/^https:\/\/[^/]+/, '')).toBe(rest);
});
