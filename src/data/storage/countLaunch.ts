import { kvGet, kvSet } from './kv';

const launches = new Map<string, number>();

/** Adds this launch to those counted under the key. Once in a process: a step of the start does it. */
export function countLaunch(key: string): void {
  const earlier = Number.parseInt(kvGet(key) ?? '', 10);
  const launch = Number.isFinite(earlier) && earlier > 0 ? earlier + 1 : 1;
  launches.set(key, launch);
  kvSet(key, String(launch));
}

/** Which launch this is by that count: 1 for the first. */
export const launchNumber = (key: string): number => launches.get(key) ?? 1;
