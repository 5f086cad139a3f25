/*
 * Hides or shows the navigation bar and reports what came of it as a value, so that callers need
 * no catch of their own. The module is looked up at the first call and remembered; an outcome can
 * then be turned into one log line.
 */
import { loadNavigationBar, type NavigationBar } from '@/platform/navigationBar';

/** The system's navigation bar, which gives way to a game. */
export type ImmersiveOutcome =
  | { ok: true }
  | { ok: false; reason: 'module-missing' | 'no-activity' }
  | { ok: false; reason: 'failed'; detail: string };

let found: NavigationBar | null | undefined;

function navigationBar(): NavigationBar | null {
  // Undefined means not looked up yet, while null means looked up and absent, so an absent module
  // is not searched for again.
  if (found === undefined) found = loadNavigationBar();
  return found;
}

/** @uncalled */
export const immersiveBarsAvailable = (): boolean => navigationBar() !== null;

export async function setNavigationBarHidden(hidden: boolean): Promise<ImmersiveOutcome> {
  try {
    const bar = navigationBar();
    if (!bar) return { ok: false, reason: 'module-missing' };
    return (await bar.setHidden(hidden)) ? { ok: true } : { ok: false, reason: 'no-activity' };
  } catch (error) {
    const detail = error instanceof Error ? error.message : String(error);
    return { ok: false, reason: 'failed', detail };
  }
}

export function immersiveOutcomeLine(outcome: ImmersiveOutcome): string {
  if (outcome.ok) return 'immersive ok';
  const detail = 'detail' in outcome ? ` detail=${outcome.detail}` : '';
  return `immersive SKIPPED reason=${outcome.reason}${detail}`;
}
