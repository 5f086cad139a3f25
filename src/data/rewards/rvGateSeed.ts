import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

/** What a new gate for rewarded hooks knows of the player. */

function countLaunch(): number {
  const earlier = parseInt(kvGet(KV_KEYS.rvSessions) ?? '', 10);
  const launch = earlier > 0 ? earlier + 1 : 1;
  kvSet(KV_KEYS.rvSessions, String(launch));
  return launch;
}

// Counted when the module loads, so once per start of the app, however many games are opened.
const launchNumber = countLaunch();

/** How many times the app was started before this one. */
export const rvPriorSessions = (): number => launchNumber - 1;

export const rvIsPayer = (): boolean => kvGet(KV_KEYS.rvPayer) === '1';

export const rvMarkPayer = (): void => kvSet(KV_KEYS.rvPayer, '1');
