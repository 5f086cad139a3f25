import type { HostInstance, ViewProps } from 'react-native';

/** A browser doesn't tell of screen readers. Theirs is the keyboard. */

export const focusOn = (element: HostInstance): void =>
  // Until the next turn, the page that it lies on still counts as covered. Whoever has the focus keeps it.
  void setTimeout(() => document.activeElement === document.body && element.focus());

export const useScreenReader = (): boolean => 'keyboard' in document.documentElement.dataset;

/** Shift and Enter do it. */
export const namedAction = (_label: string, act: () => void): ViewProps => {
  const keys: ViewProps & { 'aria-keyshortcuts': string } = {
    'aria-keyshortcuts': 'Shift+Enter',
    onKeyDownCapture(event) {
      const { key, shiftKey } = event.nativeEvent;
      if (key !== 'Enter' || !shiftKey) return;
      // It is no press.
      event.preventDefault();
      event.stopPropagation();
      act();
    },
  };
  return keys;
};
