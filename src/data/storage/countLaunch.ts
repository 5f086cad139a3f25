import { kvGet, kvSet } from './kv';

/** Adds this launch to those counted under the key. Gives 1 for the first. */
export function countLaunch(key: string): number {
  const earlier = Number.parseInt(kvGet(key) ?? '', 10);
  const launch = Number.isFinite(earlier) && earlier > 0 ? earlier + 1 : 1;
  kvSet(key, String(launch));
  return launch;
}
