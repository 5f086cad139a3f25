import { launchNumber } from '@/data/storage/countLaunch';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

/** What a new gate for rewarded hooks knows of the player. */

/** How many times the app was started before this one. */
export const rvPriorSessions = (): number => launchNumber(KV_KEYS.rvSessions) - 1;

export const rvIsPayer = (): boolean => kvGet(KV_KEYS.rvPayer) === '1';

/** @uncalled */
export const rvMarkPayer = (): void => kvSet(KV_KEYS.rvPayer, '1');
