import type { Haptics } from '../haptics';

/** What the device was made to do, oldest first. */
export const fakeHapticPulses: string[] = [];

export const loadHaptics = (): Haptics => ({
  impact: async (tier) => void fakeHapticPulses.push(tier),
  notify: async (notice) => void fakeHapticPulses.push(notice),
  select: async () => void fakeHapticPulses.push('selection'),
});
