import { useEffect } from 'react';

export const fakeStatusBar = { hidden: false };

/** Hides the bar for as long as it is drawn, as the real one does. */
export function StatusBar({ hidden = false }: { hidden?: boolean }): null {
  useEffect(() => {
    if (!hidden) return;
    fakeStatusBar.hidden = true;
    return () => {
      fakeStatusBar.hidden = false;
    };
  }, [hidden]);
  return null;
}
