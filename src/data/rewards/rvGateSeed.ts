import { countLaunch } from '@/data/storage/countLaunch';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

/** What a new gate for rewarded hooks knows of the player. */

// Counted when the module loads, so once per start of the app, however many games are opened.
const launchNumber = countLaunch(KV_KEYS.rvSessions);

/** How many times the app was started before this one. */
export const rvPriorSessions = (): number => launchNumber - 1;

export const rvIsPayer = (): boolean => kvGet(KV_KEYS.rvPayer) === '1';

export const rvMarkPayer = (): void => kvSet(KV_KEYS.rvPayer, '1');
