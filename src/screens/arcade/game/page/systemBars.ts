/*
 * Hides or shows the navigation bar through a module that may be missing, and turns what happens,
 * thrown errors included, into a value that can be put into a line of text. Apart from that it
 * holds one stage at module level: a stage registers, and requests go to it until it is taken off
 * or another takes its place.
 */
import { loadNavigationBar, type NavigationBar } from '@/platform/navigationBar';

/** The system's bars around a game, and the one stage that can fill the screen by itself. */
export type ImmersiveOutcome =
  | { ok: true }
  | { ok: false; reason: 'module-missing' | 'no-activity' }
  | { ok: false; reason: 'failed'; detail: string };

/**
 * Undefined means not looked for yet, null means looked for and missing, so a missing module is
 * not loaded again.
 */
let found: NavigationBar | null | undefined;

function navigationBar(): NavigationBar | null {
  if (found === undefined) found = loadNavigationBar();
  return found;
}

export const immersiveBarsAvailable = (): boolean => navigationBar() !== null;

export async function setNavigationBarHidden(hidden: boolean): Promise<ImmersiveOutcome> {
  try {
    // Inside the try, so that an error while loading also comes back as "failed" and does not
    // reject.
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

// --- full screen on a page's request

export type FullscreenStage = { setFullscreen(on: boolean): void; isFullscreen(): boolean };

type FullscreenAnswer =
  { ok: true; fullscreen: boolean } | { ok: false; reason: 'no-stage'; fullscreen: null };

let stage: FullscreenStage | null = null;

export function registerFullscreenStage(next: FullscreenStage): () => void {
  stage = next;
  return () => {
    // A stage that leaves late must not remove the one that registered after it.
    if (stage === next) stage = null;
  };
}

export function requestFullscreenStage(on: boolean): FullscreenAnswer {
  if (!stage) return { ok: false, reason: 'no-stage', fullscreen: null };
  stage.setFullscreen(on);
  // Repeats what was asked for; the stage is not read back.
  return { ok: true, fullscreen: on };
}

/** Null without a stage. */
export const fullscreenStageState = (): boolean | null => stage?.isFullscreen() ?? null;
