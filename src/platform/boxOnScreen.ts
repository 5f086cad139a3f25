import type { HostInstance } from 'react-native';

export type Box = { x: number; y: number; width: number; height: number };

/** Where an element lies at this very moment. Null when it has no place. */
export function boxOnScreen(element: HostInstance | null): Box | null {
  const { x = 0, y = 0, width = 0, height = 0 } = element?.getBoundingClientRect() ?? {};
  return width > 0 && height > 0 ? { x, y, width, height } : null;
}
