import { useLayoutEffect, useRef, type ComponentRef } from 'react';
import { StyleSheet, Text } from 'react-native';

import type { FitTextProps } from './fitText';

/** The browser shrinks no text by itself. */
export function FitText({ minimumFontScale = 0.5, ...props }: FitTextProps) {
  const text = useRef<ComponentRef<typeof Text>>(null);
  const ownSize = StyleSheet.flatten(props.style)?.fontSize;
  useLayoutEffect(() => {
    const node: unknown = text.current;
    if (!(node instanceof HTMLElement)) return;
    const fit = () => {
      const size = ownSize ?? 14;
      node.style.fontSize = `${size}px`;
      if (node.clientWidth >= node.scrollWidth) return;
      const { paddingLeft, paddingRight } = getComputedStyle(node);
      const margins = parseFloat(paddingLeft) + parseFloat(paddingRight);
      // One pixel less: letters don't shrink quite evenly.
      const scale = (node.clientWidth - margins - 1) / (node.scrollWidth - parseFloat(paddingLeft));
      node.style.fontSize = `${Math.floor(size * Math.max(scale, minimumFontScale) * 10) / 10}px`;
    };
    fit();
    // A page that is hidden has no sizes yet.
    const observer = new ResizeObserver(fit);
    observer.observe(node);
    return () => observer.disconnect();
  });
  return <Text ref={text} numberOfLines={1} {...props} />;
}
