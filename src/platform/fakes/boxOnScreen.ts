import type { Box } from '../boxOnScreen';

let box: Box | null = null;

/** The place of whatever is asked for from now on. */
export const setFakeBox = (next: Box | null): void => {
  box = next;
};

export const boxOnScreen = (): Box | null => box;
