/*
 * Renders the web view over a fake page and plays the page's part: the tests call the handlers it
 * was given for load end, error, message and navigation. They then look at what the owner heard,
 * which pulses were played and whether the cover is shown. Time is faked, so the limits on pulses
 * and messages can be checked to the millisecond.
 */
import { act, render } from '@testing-library/react-native';

import { reachFor } from '@/data/games/reachTable';
import { fakeHapticPulses } from '@/platform/fakes/haptics';
import { fakeWebPages } from '@/platform/fakes/webView';

import { gameNavAllowed, GameWebView } from './GameWebView';

const URL = 'https://play-a.gw.test/';
const call = (cap: string, arg?: unknown) => JSON.stringify({ tag: 'talvo.artifact.v1', cap, arg });

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, since the fake adds to this same array.
  fakeHapticPulses.length = 0;
});
afterEach(() => jest.useRealTimers());

async function open() {
  const heard = { onFirstFrame: jest.fn(), onError: jest.fn(), onGameMessage: jest.fn() };
  const view = await render(<GameWebView url={URL} {...heard} />);
  // Looked up anew at each call: a rerender brings handlers that know the new address, and a page
  // that was unloaded has none, so this throws.
  const page = () => {
    const shown = fakeWebPages[0];
    if (!shown) throw new Error('no page');
    return shown.props;
  };
  const endLoad = () => act(async () => page().onLoadEnd?.());
  return { ...heard, view, page, endLoad };
}

test('haptics play in a burst of six, then eight a second', async () => {
  const { page, onGameMessage } = await open();
  for (let i = 0; i < 7; i += 1) page().onMessage?.(call('haptic', 'heavy'));
  expect(fakeHapticPulses).toHaveLength(6);
  // Eight a second is one every 125 ms: at 124 ms there is still nothing to spend, at 125 ms there
  // is one pulse, and the second call gets none.
  jest.advanceTimersByTime(124);
  page().onMessage?.(call('haptic'));
  expect(fakeHapticPulses).toHaveLength(6);
  jest.advanceTimersByTime(1);
  page().onMessage?.(call('haptic'));
  page().onMessage?.(call('haptic'));
  // The sixth pulse of the burst, then the only one since; a call without an argument plays as
  // light. Refused calls are used up too, so the owner hears of none.
  expect(fakeHapticPulses.slice(5)).toEqual(['heavy', 'light']);
  expect(onGameMessage).not.toHaveBeenCalled();
});

test('every other message reaches the owner unchanged', async () => {
  const { page, onGameMessage } = await open();
  // A haptic of an unknown strength is not played but handed on, like text that is no JSON. Only
  // the frame health message below is kept back.
  const texts = [call('fullscreen', true), call('haptic', 'wild'), call('keepAwake', 1), 'hello'];
  page().onMessage?.('{"type":"talvo-frame-health:v1"}');
  texts.forEach((text) => page().onMessage?.(text));
  expect(onGameMessage.mock.calls.map(([{ text }]) => text)).toEqual(texts);
});

test('an address has one first frame; a failure tells its address', async () => {
  const { page, endLoad, onFirstFrame, onError, view } = await open();
  page().onError?.({ kind: 'http', description: '404' });
  await endLoad();
  await endLoad();
  expect(onError).toHaveBeenCalledWith({ kind: 'http', url: URL, description: '404' });
  expect(onFirstFrame.mock.calls).toEqual([[URL]]);
  // Another address in the same view may tell its first frame again.
  await view.rerender(<GameWebView url={`${URL}?b`} onFirstFrame={onFirstFrame} />);
  await endLoad();
  expect(onFirstFrame).toHaveBeenLastCalledWith(`${URL}?b`);
});

test('a page that did not come is covered, one that tells its error is not', async () => {
  const { page, view } = await open();
  const cover = () => view.queryByTestId('game-web-view-broken');
  await act(async () => page().onError?.({ kind: 'http', description: '404' }));
  expect(cover()).toBeNull();
  await act(async () => page().onError?.({ kind: 'load', description: 'net::ERR_FAILED' }));
  expect(cover()).toBeTruthy();
  await act(async () => page().onMessage?.('hello'));
  expect(cover()).toBeNull();
  // A 5xx is covered like a failed load, but a message doesn't lift it: the server's own error
  // page can post as well.
  await act(async () => page().onError?.({ kind: 'http', description: '502' }));
  await act(async () => page().onMessage?.('from the server that failed'));
  expect(cover()).toBeTruthy();
});

test('a page that floods the app with messages is unloaded', async () => {
  const { page, view, onError } = await open();
  const post = (count: number) =>
    act(async () => {
      // Taken once, so that messages go on coming after the limit is hit, as they do from a page
      // about to be unloaded.
      const { onMessage } = page();
      for (let i = 0; i < count; i += 1) onMessage?.('hello');
    });
  // A thousand a second is just what flows back, so the 3000 in reserve are full again before each
  // round.
  for (let second = 0; second < 10; second += 1) {
    await post(1000);
    jest.advanceTimersByTime(1000);
  }
  expect(view.queryByTestId('game-web-view-broken')).toBeNull();
  // The 3001st is refused and counts as a lost page; the other 6999 are dropped, so the error is
  // told once.
  await post(10_000);
  expect(view.getByTestId('game-web-view-broken')).toBeTruthy();
  expect(fakeWebPages).toEqual([]);
  expect(onError).toHaveBeenCalledTimes(1);
});

test.each([
  ['404', 'gone'],
  ['503', 'unknown'],
])('a game whose page answers %s is noted as %s', async (status, reach) => {
  // An address for each status, so that one result can't pass for the other. The status is noted
  // under the address without its language and autostart, which is how it is looked up below.
  const surface = `https://play-${status}.gw.test/?chrome=shell`;
  await render(<GameWebView url={`${surface}&lang=en&autostart=0`} />);
  await act(async () => fakeWebPages[0]?.props.onError?.({ kind: 'http', description: status }));
  expect(reachFor(surface)).toBe(reach);
});

test('a page can open the web, but no other app', async () => {
  const { page } = await open();
  const opens = (url: string) => page().shouldOpen?.(url);
  expect(['https://x.test/', 'HTTP://x.test', `blob:${URL}1`].map(opens)).toEqual([
    true,
    true,
    true,
  ]);
  expect(['intent://x#Intent;end', 'tel:1', 'javascript:1'].map(opens)).toEqual([
    false,
    false,
    false,
  ]);
});

// Origins are compared whole, so a longer host that begins with the page's own is refused. A page
// without https has no origin to match, not even its own. Addresses that are not blobs pass here;
// their scheme is judged elsewhere.
test.each([
  ['blob:https://play-a.gw.test/1', URL, true],
  ['blob:https://play-b.gw.test/1', URL, false],
  ['blob:https://play-a.gw.test.evil.test/1', URL, false],
  ['blob:http://play-a.gw.test/1', 'http://play-a.gw.test/', false],
  ['blob:null', URL, false],
  ['https://anything.test', URL, true],
])('going to %s from %s: %s', (requested, page, allowed) => {
  expect(gameNavAllowed(requested, page)).toBe(allowed);
});
