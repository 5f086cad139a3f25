/*
 * Renders the real sheet and checks what it shows, what reaches the clipboard or the system's
 * share callback, and what closes it. The fake clipboard, the environment and the brand's features
 * are shared objects that tests change in place, so the hooks set them again around each test.
 * Time is faked as well, which lets the "Copied" notice be checked to the millisecond.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { brandFeatures } from '@/data/build/brands';
import { GENERATED_ENV } from '@/data/build/env';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { fakeGame } from '@/data/games/fakeGame';
import { pressFakeBackButton, subscribeBackButton } from '@/platform/fakes/backButton';
import { fakeClipboard } from '@/platform/fakes/clipboard';

import type { ShareChallengeStats } from './ShareCard';
import { ShareChallengeSheet } from './ShareChallengeSheet';

/**
 * The address expected for the game below, once beforeEach has set the two hosts.
 */
const LINK = 'https://play-a.gw.test/';
const game: ArcadeGame = { ...fakeGame('a', { title: 'Sky Stack' }), blurb: 'Higher!' };

const onClose = jest.fn();
const onSystemShare = jest.fn();
/**
 * The game stays set even after onClose, which is a bare mock, so the sheet remains open and can
 * be closed again within one test.
 */
const openSheet = (stats?: ShareChallengeStats) =>
  render(
    <ShareChallengeSheet
      game={game}
      stats={stats}
      onClose={onClose}
      onSystemShare={onSystemShare}
    />,
  );
const press = (part: string) => fireEvent.press(screen.getByTestId(`arcade-share-${part}`));
/**
 * Timers that fire change state, so the clock moves inside act and the screen is up to date
 * afterwards.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
  Object.assign(fakeClipboard, { text: '', refuses: false });
});
// One test shows the address by switching this off; left so, it would change the text in the tests
// that follow.
afterEach(() => {
  brandFeatures.arcadeShareHideDomain = true;
  jest.useRealTimers();
});

test('an invitation shows the product and shares the full link', async () => {
  await openSheet();
  expect(screen.getByText('Dare to beat me?')).toBeTruthy();
  expect(screen.getByText('Higher!')).toBeTruthy();
  expect(screen.getByText('Lumbrado Now · tap to play')).toBeTruthy();
  for (const channel of ['wechat', 'moments', 'save']) await press(`chan-${channel}`);
  expect(onSystemShare.mock.calls).toEqual([[LINK], [LINK], [LINK]]);
  await press('chan-copy');
  expect(fakeClipboard.text).toBe(LINK);
});

// The link carries the score cut towards zero, so -7.5 becomes -7 and not -8. The zero row proves
// that 0 is sent and shown as a score.
test.each([
  [12345.9, '12345', '12,345 pts'],
  [-7.5, '-7', '-7 pts'],
  [0, '0', '0 pts'],
])('the score %d goes along', async (score, parameter, text) => {
  await openSheet({ score });
  expect(screen.getByText(text)).toBeTruthy();
  await press('copybar');
  expect(fakeClipboard.text).toBe(`${LINK}?c=${parameter}`);
});

test('figures without a score keep the invitation', async () => {
  await openSheet({ roundNo: 3, grade: 'S' });
  expect(screen.getByText('Sky Stack · Round 3')).toBeTruthy();
  expect(screen.getByText('S rank')).toBeTruthy();
  expect(screen.getByText('Higher!')).toBeTruthy();
  expect(screen.getByText(/same challenge/)).toBeTruthy();
});

test('a brand may show the address', async () => {
  brandFeatures.arcadeShareHideDomain = false;
  await openSheet();
  expect(screen.getByText('play-a.gw.test/')).toBeTruthy();
});

// The second copy comes 1000 ms after the first. At 1599 ms more the first copy is 2599 ms old, so
// the notice can only still stand because the second restarted its time; one millisecond later it
// goes.
test('"Copied" stands for a moment after the last copy, and only for one that worked', async () => {
  fakeClipboard.refuses = true;
  await openSheet();
  await press('copybar');
  expect(screen.queryByText('Copied')).toBeNull();

  fakeClipboard.refuses = false;
  await press('copybar');
  await pass(1000);
  await press('chan-copy');
  await pass(1599);
  expect(screen.getByText('Copied')).toBeTruthy();
  await pass(1);
  expect(screen.queryByText('Copied')).toBeNull();
});

// The game subscribes after the sheet has opened, yet the sheet must still get the press first and
// keep it from the game.
test('the backdrop and the back button close it, also over a game that begins to listen later', async () => {
  await openSheet();
  await press('dim');
  expect(onClose).toHaveBeenCalledTimes(1);
  const closeGame = jest.fn(() => true);
  const unsubscribe = subscribeBackButton(closeGame);
  expect(pressFakeBackButton()).toBe(true);
  expect(onClose).toHaveBeenCalledTimes(2);
  expect(closeGame).not.toHaveBeenCalled();
  unsubscribe();
});
