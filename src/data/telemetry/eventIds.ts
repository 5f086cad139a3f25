import { clock } from '@/data/clock';
import { randomBytes } from '@/data/random';

/** Identifiers that sort by time, and opaque ones. No letter in them is easily taken for a digit. */
const SYMBOLS = '0123456789ABCDEFGHJKMNPQRSTVWXYZ';
const TIME_SYMBOLS = 10;
const RANDOM_SYMBOLS = 16;

const symbolAt = (value: number): string => SYMBOLS.charAt(value % SYMBOLS.length);

export function newOpaqueId(length = 22): string {
  if (length <= 0) return '';
  return Array.from(randomBytes(length), symbolAt).join('');
}

export function newEventId(atMs = clock.now()): string {
  let rest = Math.max(0, Math.floor(atMs));
  let time = '';
  for (let place = 0; place < TIME_SYMBOLS; place += 1) {
    time = symbolAt(rest) + time;
    rest = Math.floor(rest / SYMBOLS.length);
  }
  return time + newOpaqueId(RANDOM_SYMBOLS);
}
