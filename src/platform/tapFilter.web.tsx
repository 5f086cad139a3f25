import { useEffect, useEffectEvent } from 'react';

import type { TapFilterProps } from './tapFilter';

/** The browser's buttons answer to the click, which follows the touch. */
export function TapFilter({ ignores, children }: TapFilterProps) {
  const ask = useEffectEvent(ignores);
  useEffect(() => {
    let isIgnored = false;
    const touch = (event: PointerEvent) => {
      isIgnored = ask(event.clientX, event.clientY);
    };
    const click = (event: MouseEvent) => {
      // The browser counts the clicks of a double one itself.
      if (isIgnored && event.detail > 1) event.stopPropagation();
    };
    window.addEventListener('pointerdown', touch, true);
    window.addEventListener('click', click, true);
    return () => {
      window.removeEventListener('pointerdown', touch, true);
      window.removeEventListener('click', click, true);
    };
  }, []);
  return children;
}
