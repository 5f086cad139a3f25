import type * as ExpoHaptics from 'expo-haptics';

export type HapticTier = 'light' | 'medium' | 'heavy';
export type HapticNotice = 'success' | 'warning' | 'error';

export type Haptics = {
  impact(tier: HapticTier): Promise<void>;
  notify(notice: HapticNotice): Promise<void>;
  select(): Promise<void>;
  /** Wakes the engine ahead of an impact, on systems that have such a call. */
  prepare?(impactId: string): void;
};

/** The device's short touches; null where there are none. */
export function loadHaptics(): Haptics | null {
  let library: typeof ExpoHaptics;
  try {
    library = require('expo-haptics');
  } catch {
    return null;
  }
  const { ImpactFeedbackStyle: style, NotificationFeedbackType: type } = library;
  const styles = { light: style.Light, medium: style.Medium, heavy: style.Heavy };
  const types = { success: type.Success, warning: type.Warning, error: type.Error };
  return {
    impact: (tier) => library.impactAsync(styles[tier]),
    notify: (notice) => library.notificationAsync(types[notice]),
    select: () => library.selectionAsync(),
  };
}
