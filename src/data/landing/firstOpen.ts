import { launchNumber } from '@/data/storage/countLaunch';
import { KV_KEYS, kvDelete, kvGet, kvSet } from '@/data/storage/kv';

/**
 * An ad may lead a new player to its game by itself, once. What its campaign is called counts in the first
 * moments after the install; its link may come later, and counts until the player has chosen something.
 */
export const isFirstOpen = (): boolean =>
  kvGet(KV_KEYS.arcadeLandingDone) !== '1' && launchNumber(KV_KEYS.vzkSessions) === 1;

export const endFirstOpen = (): void => kvSet(KV_KEYS.arcadeLandingDone, '1');

export const isUndecided = (): boolean => isFirstOpen() || kvGet(KV_KEYS.arcadeUndecided) === '1';

/** The first launch may end before anything is chosen. */
export function beginUndecided(): void {
  if (isFirstOpen()) kvSet(KV_KEYS.arcadeUndecided, '1');
}

export function noteChoice(): void {
  endFirstOpen();
  kvDelete(KV_KEYS.arcadeUndecided);
}
