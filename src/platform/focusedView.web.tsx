import { useEffect, useRef, type ComponentRef } from 'react';
import { View } from 'react-native';

import type { FocusedViewProps } from './focusedView';

/** A sheet on its way out holds on to the focus until it is gone. */
const RETRY_MS = 50;

/** Also gives the focus back. */
export function FocusedView({ inFront, ...props }: FocusedViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    const element = view.current;
    if (!inFront || !(element instanceof HTMLElement)) return;
    const before = document.activeElement;
    const take = () => {
      if (!element.contains(document.activeElement)) element.focus();
      else clearInterval(retry);
    };
    const retry = setInterval(take, RETRY_MS);
    take();
    return () => {
      clearInterval(retry);
      // Until the next turn, what lay beneath still counts as covered.
      setTimeout(() => before instanceof HTMLElement && before.focus());
    };
  }, [inFront]);
  return <View {...props} ref={view} tabIndex={-1} />;
}
