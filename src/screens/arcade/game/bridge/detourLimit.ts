import { makeRateLimit } from '../device/rateBucket';

const DETOUR_BURST = 3;
const DETOURS_PER_SEC = 1 / 30;

/**
 * Whether a page may lead the player to another screen now. One that does so whenever the player is back
 * could never be left.
 */
export const makeDetourLimit = () => makeRateLimit(DETOUR_BURST, DETOURS_PER_SEC);
