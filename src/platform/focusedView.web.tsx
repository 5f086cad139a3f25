import { useEffect, useRef, type ComponentRef } from 'react';
import { View } from 'react-native';

import type { FocusedViewProps } from './focusedView';

/** Also gives the focus back. */
export function FocusedView({ inFront, ...props }: FocusedViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    if (!inFront) return;
    const before = document.activeElement;
    view.current?.focus();
    return () => {
      // Until the next turn, what lay beneath still counts as covered.
      setTimeout(() => before instanceof HTMLElement && before.focus());
    };
  }, [inFront]);
  return <View {...props} ref={view} tabIndex={-1} />;
}
