import { launchNumber } from '@/data/storage/countLaunch';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

/**
 * In the first moments after the install, an ad may still lead to its game by itself. That ends with the
 * first thing that the player does, and with the first launch.
 */
export const isFirstOpen = (): boolean =>
  kvGet(KV_KEYS.arcadeLandingDone) !== '1' && launchNumber(KV_KEYS.vzkSessions) === 1;

export const endFirstOpen = (): void => kvSet(KV_KEYS.arcadeLandingDone, '1');
