/*
 * Checks in a table which messages count as a won level: either message shape will do, but the
 * result must match exactly and the template must be level-based.
 */
import { messageOf } from '@/screens/arcade/game/bridge/fakePage';

import { isLevelFinishedMessage } from './firstLevelWin';

/**
 * The result is the second argument; the check ignores the first.
 */
const call = (op: string, result: unknown) => ({
  tag: 'talvo.arcade.game.v1',
  op,
  a: ['1', result],
});
const older = (result: unknown) => ({
  type: 'talvo_seed_pixel',
  event: 'round_end',
  props: { result },
});

test.each([
  [call('level.end', 'win'), 'royal-vault', true],
  [call('round.end', 'win'), 'royal-vault', true],
  [older('win'), 'royal-vault', true],
  [call('level.end', 'win'), 'sky-stack', false],
  [call('level.end', 'Win'), 'royal-vault', false],
  [call('level.start', 'win'), 'royal-vault', false],
  [older('lose'), 'royal-vault', false],
  [{ ...older('win'), props: null }, 'royal-vault', false],
])('%j of %s tells of a won level: %s', (message, templateKey, isWon) => {
  expect(isLevelFinishedMessage(messageOf(message), templateKey)).toBe(isWon);
});
