/** Full screen on a page's request, for the one stage that can fill the screen by itself. */
export type FullscreenStage = { setFullscreen(on: boolean): void; isFullscreen(): boolean };

type FullscreenAnswer =
  { ok: true; fullscreen: boolean } | { ok: false; reason: 'no-stage'; fullscreen: null };

let stage: FullscreenStage | null = null;

export function registerFullscreenStage(next: FullscreenStage): () => void {
  stage = next;
  return () => {
    if (stage === next) stage = null;
  };
}

export function requestFullscreenStage(on: boolean): FullscreenAnswer {
  if (!stage) return { ok: false, reason: 'no-stage', fullscreen: null };
  stage.setFullscreen(on);
  return { ok: true, fullscreen: on };
}

/** Null without a stage. */
export const fullscreenStageState = (): boolean | null => stage?.isFullscreen() ?? null;
