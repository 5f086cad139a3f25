/*
 * Checks that a card offers the game's own page both by long press and as a named screen reader
 * action, without starting the game.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { installFakeGateway } from '@/data/http/fakeGateway';
import { fakeGame } from '@/data/games/fakeGame';

import { makeListPlace } from '../listPlace';
import { HomeCard } from './HomeCard';
import type { HomeChip } from './homeGames';

test("a game's own page opens by a long press, and by name for who can't see the card", async () => {
  installFakeGateway();
  const game = fakeGame('sky-stack', { title: 'Sky Stack' });
  const onOpen = jest.fn();
  const onDetail = jest.fn();
  await render(
    <HomeCard
      game={game}
      position={0}
      width={180}
      coverHeight={118}
      place={makeListPlace<HomeChip>('forYou')}
      onOpen={onOpen}
      onDetail={onDetail}
    />,
  );
  // The spoken name has to begin with the title and also contain the text of the ribbon at
  // position 0.
  const card = screen.getByRole('button', { name: /^Sky Stack.*New/ });
  expect(card.props.accessibilityActions).toEqual([{ name: 'more', label: 'About' }]);
  await fireEvent(card, 'accessibilityAction', { nativeEvent: { actionName: 'more' } });
  await fireEvent(card, 'longPress');
  // One call for each way, with the game as the only argument: an event passed along would fail
  // here.
  expect(onDetail.mock.calls).toEqual([[game], [game]]);
  expect(onOpen).not.toHaveBeenCalled();
});
