/*
 * Checks landingLinks in two parts. The address parser is called directly with plain strings. The
 * installed listeners run against fake links, and the waiting link is read through the hook. That
 * link is module state, so it outlives an uninstall and passes from one test to the next.
 */
import { act, renderHook } from '@testing-library/react-native';

import { fakeLinks, openFakeLink } from '@/platform/fakes/links';

import { endFirstOpen } from './firstOpen';
import {
  endLandingLink,
  installLandingLinks,
  landingParamFromUrl,
  useLandingDeepLink,
} from './landingLinks';

// The value is decoded, trimmed and lowercased before the check, so "Promo%2D7" gives "promo-7". A
// key needs at least two characters and may not begin with a hyphen. The first landing parameter
// decides: "bad!" gives null although a good "l" follows.
test.each([
  ['vzk://arcade?landing=Promo%2D7', 'promo-7'],
  ['vzk://arcade?x=1&l=%20Maze%20&l=other#top', 'maze'],
  ['vzk://arcade?landing=bad!&l=good', null],
  ['vzk://arcade?l=%E0%A4%A', null],
  ['vzk://arcade?l=a', null],
  ['vzk://arcade?landing=-x', null],
  ['vzk://arcade?L=abc&=abc&landing', null],
  ['vzk://arcade?x=1#?l=good', null],
  ['vzk://arcade#?l=good', null],
  [null, null],
])('the landing key of %s is %s', (address, key) => {
  expect(landingParamFromUrl(address)).toBe(key);
});

describe('links that reach the app', () => {
  const launch = async (address: string | null) => {
    fakeLinks.launchAddress = address;
    const uninstall = installLandingLinks();
    // The empty act lets the promise of the launch address settle, so the link is taken before a
    // test looks.
    await act(async () => {});
    return uninstall;
  };

  beforeEach(() => {
    jest.useFakeTimers();
    jest.spyOn(console, 'log').mockImplementation(() => {});
    // With the first open over, a launch address is taken as "initial" and not as "first-open".
    endFirstOpen();
  });
  afterEach(() => jest.useRealTimers());

  test('the launch address counts once, also when the root comes anew', async () => {
    const link = await renderHook(useLandingDeepLink);
    const uninstall = await launch('vzk://arcade?l=maze');
    expect(link.result.current).toMatchObject({ slug: 'maze', entry: 'initial' });
    await act(async () => endLandingLink());
    uninstall();
    // Launches with whatever the fake still holds after the first launch forgot its address. Were
    // it still there, the link would be taken again.
    await launch(fakeLinks.launchAddress);
    expect(link.result.current).toBeNull();
  });

  test('one that comes before the arcade waits for it, and the same one again is new', async () => {
    const uninstall = await launch(null);
    // Names no landing key, so nothing begins to wait.
    openFakeLink('vzk://arcade');
    openFakeLink('vzk://play?landing=maze');
    const link = await renderHook(useLandingDeepLink);
    const first = link.result.current;
    expect(first).toMatchObject({ slug: 'maze', entry: 'resume' });
    await act(async () => openFakeLink('vzk://play?landing=maze'));
    expect(link.result.current).toMatchObject({ slug: 'maze' });
    // Identity matters here: equal links must be separate objects, or the hook would not show a
    // change.
    expect(link.result.current).not.toBe(first);
    uninstall();
  });
});
