// Nothing calls this yet: the agent screens will open what an install link asks for.
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

import {
  adjustSdkForEvents,
  ATTRIBUTION_WAIT_MS,
  initAdjustAttribution,
  peekAdjustDeferredDeeplinkRaw,
} from './adjustAttribution';
import { formPairs } from './formPairs';
import { readInstallAttribution, type InstallAttribution } from './installReferrer';

/** What the link that led to the install asks the app to open. */
export type InstallTarget = { kind: 'desk-pair'; code: string } | { kind: 'artifact'; aid: string };

const LINK_MAX_LENGTH = 512;

/**
 * Four to 32 characters. A missing code becomes an empty text, which is too short to pass.
 */
export const isValidPairCode = (text = ''): boolean => /^[A-Za-z0-9-]{4,32}$/.test(text);
/**
 * Two to 121 characters, the first a letter or digit. Capitals are refused, not lowered.
 */
export const isValidArtifactId = (text = ''): boolean => /^[a-z0-9][a-z0-9-]{1,120}$/.test(text);

const pairTarget = (code = ''): InstallTarget | null =>
  isValidPairCode(code) ? { kind: 'desk-pair', code } : null;
const artifactTarget = (aid = ''): InstallTarget | null =>
  isValidArtifactId(aid) ? { kind: 'artifact', aid } : null;

/**
 * A pair code that is missing or malformed does not end the search: the artifact is tried next,
 * but only for links shared as one.
 */
export function pendingTargetOf(attribution: InstallAttribution | null): InstallTarget | null {
  if (!attribution) return null;
  const { pair_code, from, utm_content } = attribution.params;
  return pairTarget(pair_code) ?? (from === 'artifact_share' ? artifactTarget(utm_content) : null);
}

export function pendingTargetOfAdjustDeeplink(link: string): InstallTarget | null {
  // Refused whole: a cut could leave a shorter id that still looks valid.
  if (link.length > LINK_MAX_LENGTH) return null;
  const [path = ''] = link.split('?', 1);
  // Skips the path and the question mark. Without one, the slice is empty and so is the map. Of
  // repeated names the last counts.
  const values = new Map(formPairs(link.slice(path.length + 1)));
  const pair = pairTarget(values.get('pair_code'));
  if (pair) return pair;
  // The prefix alone decides: with a bad aid the result is null, and the path is not tried.
  if (link.startsWith('dovex://artifact')) return artifactTarget(values.get('aid'));
  // The id must end the path: /artifacts/my-game gives my-game, /artifacts/my-game/play gives
  // nothing.
  return artifactTarget(/\/artifacts\/([^/#]+)$/.exec(path)?.[1]);
}

// --- once per install

export const isInstallTargetConsumed = (): boolean => kvGet(KV_KEYS.installTargetConsumed) === '1';

/**
 * Peeking does not do this. Until it is called, each peek can give the same target again.
 */
export const markInstallTargetConsumed = (): void => kvSet(KV_KEYS.installTargetConsumed, '1');

export const peekPendingInstallTarget = async (): Promise<InstallTarget | null> =>
  isInstallTargetConsumed() ? null : pendingTargetOf(await readInstallAttribution());

/**
 * The start comes first, since it may itself store a link. If there is none yet and an SDK is
 * present, this waits the full time and looks once more. Still no link means an empty text, which
 * gives null.
 */
export async function peekAdjustPendingInstallTarget(): Promise<InstallTarget | null> {
  if (isInstallTargetConsumed()) return null;
  initAdjustAttribution();
  if (!peekAdjustDeferredDeeplinkRaw() && adjustSdkForEvents()) {
    await new Promise((resolve) => setTimeout(resolve, ATTRIBUTION_WAIT_MS));
  }
  return pendingTargetOfAdjustDeeplink(peekAdjustDeferredDeeplinkRaw() ?? '');
}
