import { useLayoutEffect, useRef, type ComponentRef } from 'react';
import { Text } from 'react-native';

import type { FitTextProps } from './fitText';

/** The browser shrinks no text by itself. The size has to come from a style sheet, not from the element. */
export function FitText({ minimumFontScale = 0.5, ...props }: FitTextProps) {
  const text = useRef<ComponentRef<typeof Text>>(null);
  useLayoutEffect(() => {
    const node: unknown = text.current;
    if (!(node instanceof HTMLElement)) return;
    node.style.fontSize = '';
    if (node.clientWidth >= node.scrollWidth) return;
    // One pixel less: letters don't shrink quite evenly.
    const scale = (node.clientWidth - 1) / node.scrollWidth;
    const size = parseFloat(getComputedStyle(node).fontSize);
    node.style.fontSize = `${Math.floor(size * Math.max(scale, minimumFontScale) * 10) / 10}px`;
  });
  return <Text ref={text} numberOfLines={1} {...props} />;
}
