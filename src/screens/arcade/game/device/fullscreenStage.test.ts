/*
 * Checks that a page's request reaches only the stage registered last, and is refused once that
 * one is gone.
 */
import { registerFullscreenStage, requestFullscreenStage } from './fullscreenStage';

test('the stage that registered last fills the screen', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const stageOf = (setFullscreen: () => void) => ({ setFullscreen, isFullscreen: () => true });
  const unregisterFirst = registerFullscreenStage(stageOf(first));
  const unregisterSecond = registerFullscreenStage(stageOf(second));
  // Unregistering late must not clear the second stage, which has already taken the place of the
  // first.
  unregisterFirst();
  expect(requestFullscreenStage(true)).toEqual({ ok: true, fullscreen: true });
  expect([first, second].map(({ mock }) => mock.calls)).toEqual([[], [[true]]]);
  unregisterSecond();
  expect(requestFullscreenStage(true)).toMatchObject({ ok: false, reason: 'no-stage' });
});
