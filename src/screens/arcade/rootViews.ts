/** What the arcade's one screen can show, and where its ways back lead. */
export type ArcadeView = 'home' | 'feed' | 'hot' | 'detail' | 'game' | 'break';

export type ArcadeBackAction =
  | { kind: 'view'; view: ArcadeView }
  /** Leaves the screen through the navigator. */
  | { kind: 'pop' }
  | { kind: 'hidden' }
  /** Leaves the round break. */
  | { kind: 'exit' };

export const viewAfterGameClose = (returnView: ArcadeView | null): ArcadeView =>
  returnView ?? 'hot';

type BackSituation = { homeShell: boolean; canGoBack: boolean };

export function resolveArcadeBack({ homeShell, canGoBack }: BackSituation): ArcadeBackAction {
  if (homeShell) return { kind: 'view', view: 'home' };
  return { kind: canGoBack ? 'pop' : 'hidden' };
}

/** Home has nothing beneath it, and in a game the finger plays. */
export const isSwipedAway = (view: ArcadeView): boolean => view !== 'game' && view !== 'home';

export function resolveArcadeSwipeBack({
  view,
  ...situation
}: BackSituation & { view: ArcadeView }): ArcadeBackAction {
  if (!isSwipedAway(view)) return { kind: 'hidden' };
  return view === 'break' ? { kind: 'exit' } : resolveArcadeBack(situation);
}
