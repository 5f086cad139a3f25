import { clock } from '@/data/clock';

import { makeRateLimit } from '../device/rateBucket';

const INSISTENCE_MS = 3000;
const INSISTENCE_BURST = 3;
const INSISTENCES_PER_SEC = 0.1;

/** A page that asks anew whenever the player declines could never be left. */
export function makeInsistenceLimit() {
  const takeInsistence = makeRateLimit(INSISTENCE_BURST, INSISTENCES_PER_SEC);
  let declinedAt = -Infinity;
  return {
    noteDecline(): void {
      declinedAt = clock.monotonic();
    },
    /** Whether the page may ask the player now. */
    take: (): boolean => clock.monotonic() - declinedAt >= INSISTENCE_MS || takeInsistence(),
  };
}
