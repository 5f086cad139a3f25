import { launchNumber } from '@/data/storage/countLaunch';
import { KV_KEYS, kvGetOrThrow, kvSet } from '@/data/storage/kv';

/** The terms are shown once, from the second launch on. */
export const termsDue = (launches: number, shown: boolean): boolean => launches >= 2 && !shown;

export function vzkTermsDue(): boolean {
  try {
    return termsDue(launchNumber(KV_KEYS.vzkSessions), kvGetOrThrow(KV_KEYS.vzkTermsShown) === '1');
  } catch {
    return false;
  }
}

export const markVzkTermsShown = (): void => kvSet(KV_KEYS.vzkTermsShown, '1');
