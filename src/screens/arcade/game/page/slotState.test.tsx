/*
 * Drives the page slot through its own functions and, in one test, through the rendered component
 * that shows the page. The slot's state lives at module level and is not reset between tests, so
 * each test has to leave the slot empty for the next. Handlers write what they hear into one
 * shared list, which makes the order of replayed news checkable.
 */
import { act, render, screen } from '@testing-library/react-native';

import { fakeWebPages } from '@/platform/fakes/webView';

import { GameSlot } from './GameSlot';
import {
  slotClaim,
  slotControl,
  slotEntry,
  slotPrewarm,
  slotRelease,
  slotSetLive,
  slotUsable,
  slotVersion,
  type SlotHandlers,
} from './slotState';
import type { GamePageControl } from './GameWebView';
import { UNPARK_JS } from './pageSound';

const URL = 'https://play-kings-escape.gw.test/';
const JS = 'window.a=1';
const ALLOWED = 'kings-escape';

const heard: string[] = [];
const handlers: SlotHandlers = {
  onMessage: ({ text }) => heard.push(text),
  onError: ({ description }) => heard.push(`error ${description}`),
  onFirstFrame: (url) => heard.push(`frame ${url}`),
  trace: () => {},
};
const holder: { current: GamePageControl | null } = { current: null };
const claim = () => slotClaim(URL, JS, handlers, holder);
const prewarm = (url = URL) => act(async () => slotPrewarm(ALLOWED, url, JS));
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const page = () => {
  const shown = fakeWebPages[0];
  if (!shown) throw new Error('The slot is empty.');
  return shown;
};

beforeEach(() => {
  // Must come before a test fills the slot: a timeout set on the real clock would not move with
  // advanceTimersByTime.
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Emptied in place, because the handlers keep pushing to this same array.
  heard.length = 0;
});

test('no game of the catalog fills the slot', () => {
  const before = slotVersion();
  slotPrewarm('live-kings-escape', URL, JS);
  expect(slotEntry()).toBeNull();
  expect(slotVersion()).toBe(before);
});

test('a stage that claims the page hears all it has said, then plays it until it lets go', async () => {
  await render(<GameSlot />);
  await prewarm();
  expect(screen.getByTestId('game-slot-parked', { includeHiddenElements: true })).toBeTruthy();
  await act(async () => {
    page().props.onError?.({ kind: 'http', description: '500' });
    page().props.onLoadEnd?.();
    for (let i = 0; i < 205; i += 1) page().props.onMessage?.(`m${i}`);
  });
  expect(slotUsable(URL, JS, null)).toBe(true);
  // The injection is part of a page's identity, so a different script is refused, and the page
  // stays free for the next claim.
  expect(slotClaim(URL, 'other', handlers, holder)).toBeNull();

  const token = await act(async () => claim());
  if (token === null) throw new Error('The claim failed.');
  // Of 205 messages the first 200 are kept, so m200 to m204 are lost. Replay goes by kind, so the
  // error follows the messages although it came first.
  const early = Array.from({ length: 200 }, (_, i) => `m${i}`);
  expect(heard).toEqual([...early, 'error 500', `frame ${URL}`]);
  expect([slotUsable(URL, JS, null), slotUsable(URL, JS, token), claim()]).toEqual([
    false,
    true,
    null,
  ]);

  await act(async () => slotSetLive(token, true));
  expect(screen.getByTestId('game-slot-live')).toBeTruthy();
  page().props.onMessage?.('later');
  expect(heard.at(-1)).toBe('later');
  holder.current?.injectJavaScript('go()');
  expect(page().scripts.slice(-2)).toEqual([UNPARK_JS, 'go()']);

  // Three times the life of an unclaimed page. The claim stopped that timer, so the page is still
  // there.
  await pass(60_000);
  await act(async () => slotRelease(token + 1, holder));
  expect(slotEntry()).not.toBeNull();
  await act(async () => slotRelease(token, holder));
  expect([slotEntry(), holder.current, slotControl.current]).toEqual([null, null, null]);
});

test('an unclaimed page is gone in time; asking for it again does not renew it', async () => {
  await prewarm();
  await pass(15_000);
  // Same address and script, so the first timer runs on: 15,000 + 4,999 ms is one short of the
  // limit.
  await prewarm();
  await pass(4_999);
  expect(slotEntry()).not.toBeNull();
  await pass(1);
  expect(slotEntry()).toBeNull();
});

test('another page takes the place of a claimed one, whose stage then has no say', async () => {
  await prewarm();
  // Tokens count up from 1, so 0 would match no claim.
  const token = claim() ?? 0;
  await prewarm(`${URL}?b`);
  // The new page has no claim yet, so the old token matches nothing and both calls leave it as it
  // is.
  slotSetLive(token, true);
  slotRelease(token, holder);
  expect(slotEntry()).toMatchObject({ url: `${URL}?b`, live: false });
  await pass(20_000);
  expect(slotEntry()).toBeNull();
});
