import { useEffect } from 'react';

import { afterFirstScreen } from '@/data/signals/firstScreen';

/** One step of the start: it installs something, and may give back how to undo it. */
export type StartUpStep = () => (() => void) | void;

/** Runs the steps in their order, back to back; the result undoes them in the opposite order. */
export function runStartUpSteps(steps: readonly StartUpStep[]): () => void {
  const undos = steps.map((step) => step());
  return () => {
    for (const undo of undos.reverse()) undo?.();
  };
}

/** Runs the steps once after the first render, also when development mounts the root twice. */
export function useStartUp(steps: readonly StartUpStep[]): void {
  useEffect(() => installOnce(steps), [steps]);
}

let undoInstalled: (() => void) | null = null;
let pendingUndo: ReturnType<typeof setTimeout> | undefined;

function installOnce(steps: readonly StartUpStep[]): () => void {
  clearTimeout(pendingUndo);
  undoInstalled ??= runStartUpSteps(steps);
  return () => {
    // A root that comes back in the same turn never went away.
    pendingUndo = setTimeout(() => {
      undoInstalled?.();
      undoInstalled = null;
    });
  };
}

/** Time for the first screen to show its pictures and take a tap. */
const FIRST_SCREEN_REST_MS = 1000;

/** For a step that nobody waits for, and that has much to load. */
export const lateStep =
  (step: StartUpStep): StartUpStep =>
  () => {
    let undo: ReturnType<StartUpStep>;
    let rest: ReturnType<typeof setTimeout>;
    const callOff = afterFirstScreen(() => {
      rest = setTimeout(() => (undo = step()), FIRST_SCREEN_REST_MS);
    });
    return () => {
      callOff();
      clearTimeout(rest);
      undo?.();
    };
  };
