/*
 * Real random bytes from Node, copied from its Buffer into a plain Uint8Array.
 */
import { randomBytes } from 'node:crypto';

export const secureRandomBytes = (count: number): Uint8Array | null =>
  new Uint8Array(randomBytes(count));
