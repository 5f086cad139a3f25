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
    const least = (ownSize ?? 14) * minimumFontScale;
    const fit = () => {
      let size = ownSize ?? 14;
      node.style.fontSize = `${size}px`;
      const { paddingLeft, paddingRight } = getComputedStyle(node);
      const margins = parseFloat(paddingLeft) + parseFloat(paddingRight);
      if (node.clientWidth < node.scrollWidth) {
        size *= (node.clientWidth - margins) / (node.scrollWidth - parseFloat(paddingLeft));
      }
      // Letters don't shrink quite evenly.
      do {
        size = Math.max(size, least);
        node.style.fontSize = `${size}px`;
        size -= 0.5;
      } while (node.clientWidth < node.scrollWidth && size > least);
      // Sizes are whole numbers: the part of a pixel that they hide would cost two letters.
      node.style.textOverflow = node.clientWidth < node.scrollWidth ? 'ellipsis' : 'clip';
    };
    fit();
    // A page that is hidden has no sizes yet.
    const observer = new ResizeObserver(fit);
    observer.observe(node);
    return () => observer.disconnect();
  });
  return <Text ref={text} numberOfLines={1} {...props} />;
}
