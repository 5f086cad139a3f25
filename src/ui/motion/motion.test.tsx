/*
 * Tests how the motion setting gets from the system to a screen, both through the hook itself and
 * through the provider that shares it. The system is played by two mocked calls: `ask` gives the
 * first answer, and `listen` records the listener through which later changes are sent.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { screenTransition, useReduceMotion } from './motion';
import { FollowReduceMotion, useIsStill } from './ReduceMotion';

const ask = jest.mocked(AccessibilityInfo.isReduceMotionEnabled);
const listen = jest.mocked(AccessibilityInfo.addEventListener);

// `switchTo` takes the first recorded listener, which must be that of the running test and not of
// an earlier one.
beforeEach(() => listen.mockClear());

const switchTo = (on: boolean) =>
  act(async () => {
    const listener: unknown = listen.mock.calls[0]?.[1];
    if (typeof listener === 'function') listener(on);
  });

test("a screen follows the system's setting while it is shown", async () => {
  ask.mockResolvedValueOnce(true);
  const { result } = await renderHook(() => useReduceMotion());
  expect(result.current).toBe(true);
  await switchTo(false);
  expect(result.current).toBe(false);
});

test('the parts of a screen follow it, too', async () => {
  // The library's note for developers.
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  // The hook runs inside the provider; outside it, it would read the context's default, false,
  // whatever the system reports.
  const { result } = await renderHook(useIsStill, { wrapper: FollowReduceMotion });
  expect(result.current).toBe(false);
  await switchTo(true);
  expect(result.current).toBe(true);
  warn.mockRestore();
});

test('an unanswered question leaves the value to the next change', async () => {
  // The hook swallows the rejection, so the value stays false and the listener still works.
  ask.mockRejectedValueOnce(new Error('no answer'));
  const { result } = await renderHook(() => useReduceMotion());
  expect(result.current).toBe(false);
  await switchTo(true);
  expect(result.current).toBe(true);
});

test('an answer after the screen has turned away changes nothing', async () => {
  // Keeps the promise's `resolve`, so that the test decides when the answer comes.
  let answer = (_on: boolean) => {};
  ask.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const { result, rerender } = await renderHook(
    ({ enabled }: { enabled: boolean }) => useReduceMotion(enabled),
    { initialProps: { enabled: true } },
  );
  // Turning the hook off runs the effect's cleanup, which drops the subscription and makes it deaf
  // to the answer still on its way.
  await rerender({ enabled: false });
  await act(async () => answer(true));
  expect(result.current).toBe(false);
  expect(listen.mock.results[0]?.value.remove).toHaveBeenCalledTimes(1);
});

test('reduced motion fades screens', () => {
  // 360 is the slow step of the reduced table, not the 320 of the usual one.
  expect(screenTransition(true)).toEqual({ animation: 'fade', animationDuration: 360 });
  expect(screenTransition(false)).toEqual({});
});
