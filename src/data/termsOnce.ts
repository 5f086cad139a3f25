import { KV_KEYS, kvGet, kvGetOrThrow, kvSet } from '@/data/storage/kv';

/** The terms are shown once, from the second launch on. Each launch counts itself when this loads. */
const launchCount = countLaunch();

function countLaunch(): number {
  const before = Number.parseInt(kvGet(KV_KEYS.vzkSessions) ?? '', 10);
  const count = Number.isFinite(before) && before > 0 ? before + 1 : 1;
  kvSet(KV_KEYS.vzkSessions, String(count));
  return count;
}

export const termsDue = (launches: number, shown: boolean): boolean => launches >= 2 && !shown;

export function vzkTermsDue(): boolean {
  try {
    return termsDue(launchCount, kvGetOrThrow(KV_KEYS.vzkTermsShown) === '1');
  } catch {
    return false;
  }
}

export const markVzkTermsShown = (): void => kvSet(KV_KEYS.vzkTermsShown, '1');
