/*
 * Checks which rows the sheet offers and in what order a press calls back. The closing and the
 * row's action are both written to calls, so one comparison proves their order.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { fakeGame } from '@/data/games/fakeGame';

import { buildGameActions, GameActionSheet } from './GameActionSheet';

const game = fakeGame('sky-stack', {
  title: 'Sky Stack',
  category: 'casual',
  coverUrl: 'https://vzk.example/cover.webp',
});
const calls: string[] = [];
const onClose = () => calls.push('closed');
const actions = buildGameActions(game, { onShare: ({ key }) => calls.push(`share ${key}`) });

test('it lists what somebody handles; a row closes the sheet, then acts', async () => {
  // onShare stands first here but Share comes last below: the order is that of buildGameActions.
  const all = { onShare: jest.fn(), onFavorite: jest.fn(), onReportBug: jest.fn() };
  expect(buildGameActions(game, all).map(({ label }) => label)).toEqual([
    'Save',
    'Report a bug',
    'Share',
  ]);
  await render(
    <GameActionSheet
      {...{ game, actions, onClose }}
      visible
      reduceMotion={false}
      testIDPrefix="arcade-game"
    />,
  );
  // actions was built with onShare alone, so no other row may show.
  expect(screen.queryByText('Save')).toBeNull();
  await fireEvent.press(screen.getByText('Share'));
  expect(calls).toEqual(['closed', 'share live-sky-stack']);
});
