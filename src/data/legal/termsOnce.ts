import { countLaunch } from '@/data/storage/countLaunch';
import { KV_KEYS, kvGetOrThrow, kvSet } from '@/data/storage/kv';

/** The terms are shown once, from the second launch on. Each launch counts itself when this loads. */
const launchCount = countLaunch(KV_KEYS.vzkSessions);

export const termsDue = (launches: number, shown: boolean): boolean => launches >= 2 && !shown;

export function vzkTermsDue(): boolean {
  try {
    return termsDue(launchCount, kvGetOrThrow(KV_KEYS.vzkTermsShown) === '1');
  } catch {
    return false;
  }
}

export const markVzkTermsShown = (): void => kvSet(KV_KEYS.vzkTermsShown, '1');
