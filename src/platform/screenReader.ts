import { useEffect, useState } from 'react';
import { AccessibilityInfo, type HostInstance, type ViewProps } from 'react-native';

/** A screen that comes back moves into place first, and then the reader looks for a place by itself. */
const ARRIVED_MS = 500;

/** Leads the reader to an element. */
export const focusOn = (element: HostInstance): void =>
  void setTimeout(
    () => element.isConnected && AccessibilityInfo.sendAccessibilityEvent(element, 'focus'),
    ARRIVED_MS,
  );

/** Whoever hears the screen needs longer than the eye. */
export function useScreenReader(): boolean {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setOn, () => {});
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setOn);
    return () => subscription.remove();
  }, []);
  return isOn;
}

/** For a button: what a long press does, by its name in the reader's menu. */
export const namedAction = (label: string, act: () => void): ViewProps => ({
  accessibilityActions: [{ name: 'more', label }],
  onAccessibilityAction: act,
});
