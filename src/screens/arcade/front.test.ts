/*
 * Takes one front through two layers in line, a screen that covers them, and callbacks that wait
 * until nothing lies over the game.
 */
import { makeFront } from './front';

test('one thing at a time is in front; the others follow in their order', () => {
  let isAway = false;
  const front = makeFront(() => !isAway);
  const leaveSheet = front.ask('spend');
  const leaveOffer = front.ask('reward');
  const recommend = jest.fn();
  front.whenFree(recommend);
  expect(front.layer()).toBe('spend');

  isAway = true;
  expect(front.layer()).toBe('screen');
  isAway = false;
  leaveSheet();
  // The second call finds its place gone, and must not take "reward" out instead.
  leaveSheet();
  expect([front.layer(), recommend.mock.calls.length]).toEqual(['reward', 0]);
  leaveOffer();
  front.noteScreen();
  expect([front.layer(), recommend.mock.calls.length]).toEqual(['game', 1]);

  front.ask('ad');
  front.whenFree(recommend)();
  expect(recommend).toHaveBeenCalledTimes(1);
});
