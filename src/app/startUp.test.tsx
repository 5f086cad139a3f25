/*
 * Checks that the start-up steps run in order, are undone in reverse and survive a double mount.
 * Each step logs "+name" when it runs and "-name" when it is undone, in one list that is emptied
 * before each test. Fake timers let the tests decide when a delayed undo or a late step is due.
 */
import { render } from '@testing-library/react-native';
import { StrictMode } from 'react';

import { awaitFirstScreen, noteFirstScreen } from '@/data/signals/firstScreen';

import { lateStep, runStartUpSteps, useStartUp } from './startUp';

const calls: string[] = [];
const step = (name: string) => () => {
  calls.push(`+${name}`);
  return () => void calls.push(`-${name}`);
};

beforeEach(() => {
  calls.length = 0;
  jest.useFakeTimers();
});

test('steps run in order and are undone in the opposite order', () => {
  const undo = runStartUpSteps([step('a'), () => void calls.push('+once'), step('b')]);
  undo();
  expect(calls).toEqual(['+a', '+once', '+b', '-b', '-a']);
});

test("development's double mount installs nothing twice", async () => {
  const steps = [step('a'), step('b')];
  const Root = () => {
    useStartUp(steps);
    return null;
  };
  const { unmount } = await render(<Root />, {
    wrapper: ({ children }) => <StrictMode>{children}</StrictMode>,
  });
  // Strict mode's first cleanup only scheduled the undo, and the second mount cancelled it, so
  // nothing is left to fire.
  jest.runOnlyPendingTimers();
  expect(calls).toEqual(['+a', '+b']);
  await unmount();
  jest.runOnlyPendingTimers();
  expect(calls).toEqual(['+a', '+b', '-b', '-a']);
});

test('a step that can wait does, and is undone only when it ran', async () => {
  awaitFirstScreen();
  const steps = [lateStep(step('late')), step('early')];
  // Undone before the first screen is noted, the late step never ran, so no "-late" may appear.
  const undoFirst = runStartUpSteps(steps);
  undoFirst();
  const undo = runStartUpSteps(steps);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(calls).toEqual(['+early', '-early', '+early']);
  noteFirstScreen();
  await jest.advanceTimersByTimeAsync(60_000);
  undo();
  // The first three entries were checked above. The late step stands first in the list, so it is
  // undone last.
  expect(calls.slice(3)).toEqual(['+late', '-early', '-late']);
});
