import type { ComponentType } from 'react';

import { lateComponent, type LateComponent } from '@/ui/lateComponent';
import { MissingPage } from '@/ui/page/MissingPage';

export type LateScreen = LateComponent<object>;

/** A screen that few starts lead to. Its code, and the texts that only it shows, come later. */
export const lateScreen = (fetchScreen: () => Promise<ComponentType>): LateScreen =>
  lateComponent(fetchScreen, (wait) => <MissingPage wait={wait} />);

/** Time for a tap between two screens. */
const PAUSE_MS = 100;

/** Brings the code of several screens, one after the other. The result calls off what is left. */
export function loadAhead(screens: readonly LateScreen[]): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let isWanted = true;
  const loadFrom = async (index: number) => {
    // One that doesn't come now is tried again when it is opened.
    await screens[index]?.load().catch(() => {});
    if (isWanted && index + 1 < screens.length) {
      timer = setTimeout(() => void loadFrom(index + 1), PAUSE_MS);
    }
  };
  void loadFrom(0);
  return () => {
    isWanted = false;
    clearTimeout(timer);
  };
}
