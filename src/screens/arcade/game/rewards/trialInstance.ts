/** Proves that a trial goes on as ordinary play in the same web view and page, without a second load. */

export type TrialInstance = Readonly<{
  instanceKey: string;
  url: string;
  phase: 'trial' | 'playing';
  /**
   * First frames reported so far. Exactly 1 is what seamlessViolations accepts.
   */
  loads: number;
  urlChanges: number;
}>;

export const beginTrial = (url: string, sessionId: string): TrialInstance => ({
  instanceKey: `rv-trial-${sessionId}`,
  url,
  phase: 'trial',
  loads: 0,
  urlChanges: 0,
});

/**
 * Compares with the address the trial began with, which is never rewritten here. Two frames in a
 * row from another address therefore count as two changes, not one.
 */
export const recordFirstFrame = (instance: TrialInstance, url: string): TrialInstance => ({
  ...instance,
  loads: instance.loads + 1,
  urlChanges: instance.urlChanges + (url === instance.url ? 0 : 1),
});

export const continuePlaying = (instance: TrialInstance): TrialInstance => ({
  ...instance,
  phase: 'playing',
});

/**
 * Of the earlier state only the key and the address are read; the counts and the phase come from
 * the later one. A trial that loaded twice and was never continued gives reloaded(loads=2) and
 * not-expanded, in the order of the checks.
 */
export function seamlessViolations(before: TrialInstance, after: TrialInstance): string[] {
  const checks: [isViolated: boolean, name: string][] = [
    [before.instanceKey !== after.instanceKey, 'webview-instance-changed'],
    [before.url !== after.url, 'url-changed'],
    [after.urlChanges > 0, 'navigated-within-instance'],
    [after.loads > 1, `reloaded(loads=${after.loads})`],
    [after.loads < 1, 'never-loaded'],
    [after.phase !== 'playing', 'not-expanded'],
  ];
  return checks.flatMap(([isViolated, name]) => (isViolated ? name : []));
}

/**
 * One line for a log: the names are joined by commas without spaces, so the list stays one word.
 */
export function seamlessVerdictLine(before: TrialInstance, after: TrialInstance): string {
  const violations = seamlessViolations(before, after);
  return violations.length === 0
    ? `rv-seamless verdict=ok loads=${after.loads} key=${after.instanceKey}`
    : `rv-seamless verdict=violation ${violations.join(',')}`;
}
