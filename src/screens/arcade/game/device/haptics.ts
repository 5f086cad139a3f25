import { loadHaptics, type Haptics, type HapticNotice, type HapticTier } from '@/platform/haptics';

export type { HapticTier };

/** Short touches of the device. Nothing here ever throws; a device without them stays still. */
export const HAPTIC_STYLES = ['light', 'medium', 'heavy'] as const;

const PREPARE_IDS = { light: 'impactLight', medium: 'impactMedium', heavy: 'impactHeavy' };

let found: Haptics | null | undefined;

function haptics(): Haptics | null {
  if (found === undefined) found = loadHaptics();
  return found;
}

function attempt(play: (device: Haptics) => Promise<void>): boolean {
  const device = haptics();
  if (!device) return false;
  try {
    play(device).catch(() => {});
    return true;
  } catch {
    return false;
  }
}

/** True when the device took the impact. */
export function impactTier(tier: HapticTier): boolean {
  const taken = attempt((device) => device.impact(tier));
  if (taken) prepareTier(tier);
  return taken;
}

export function prepareTier(tier: HapticTier): void {
  try {
    haptics()?.prepare?.(PREPARE_IDS[tier]);
  } catch {
    // An impact works unprepared, too.
  }
}

/** @uncalled */
export const warmupHaptics = (): void => HAPTIC_STYLES.forEach(prepareTier);

const notify = (notice: HapticNotice) => () => void attempt((device) => device.notify(notice));

/** @uncalled */
export const tapLight = (): boolean => impactTier('light');
/** @uncalled */
export const impactMedium = (): boolean => impactTier('medium');
/** @uncalled */
export const selection = (): void => void attempt((device) => device.select());
/** @uncalled */
export const notifySuccess = notify('success');
/** @uncalled */
export const notifyWarning = notify('warning');
/** @uncalled */
export const notifyError = notify('error');
