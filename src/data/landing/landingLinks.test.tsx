import { act, renderHook } from '@testing-library/react-native';
import { StrictMode } from 'react';

import { fakeLinks, openFakeLink } from '@/platform/fakes/links';

import { landingParamFromUrl, useLandingDeepLink } from './landingLinks';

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

test('takes the launch address once in the process, and every later link', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  fakeLinks.launchAddress = 'vzk://arcade?l=maze';
  const links = jest.fn();
  const show = () =>
    // Development mounts everything twice.
    renderHook(() => links(useLandingDeepLink()), { wrapper: StrictMode });
  const first = await show();
  expect(links).toHaveBeenLastCalledWith(
    expect.objectContaining({ slug: 'maze', entry: 'initial', url: 'vzk://arcade?l=maze' }),
  );
  links.mockClear();
  await act(async () => openFakeLink('vzk://arcade'));
  expect(links).not.toHaveBeenCalled();
  const again = 'vzk://arcade?landing=maze';
  await act(async () => openFakeLink(again));
  const taken = links.mock.lastCall?.[0];
  await act(async () => openFakeLink(again));
  expect(links.mock.lastCall?.[0]).toMatchObject({ slug: 'maze', entry: 'resume' });
  expect(links.mock.lastCall?.[0]).not.toBe(taken);
  await first.unmount();

  links.mockClear();
  await show();
  expect(links.mock.calls.flat()).not.toContainEqual(expect.anything());
  jest.restoreAllMocks();
  jest.useRealTimers();
});
