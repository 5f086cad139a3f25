import { secureRandomBytes } from '@/platform/random';

import { clock } from './clock';

/** From the secure source, or by plain chance without one. What must be secret asks the platform itself. */
export const randomBytes = (count: number): Uint8Array =>
  secureRandomBytes(count) ?? Uint8Array.from({ length: count }, () => clock.random() * 256);

/** Digits and lower-case letters by plain chance: they tell things apart and keep no secret. */
export const randomSymbols = (length: number): string =>
  Array.from({ length }, () => Math.floor(clock.random() * 36).toString(36)).join('');
