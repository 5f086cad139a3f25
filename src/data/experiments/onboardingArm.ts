// Nothing calls this yet: an onboarding will choose its first steps by it.
import { consumeFrozenTrack, getExperimentsStore, useArm as armOf } from './experiments';
import { peekFrozenTrack, whenTrackFrozen } from './trackResolution';

/** The arm of the first steps, which a campaign may still force while the app is starting. */

export const ONBOARDING_LAYER_ID = 'onboarding';
export const ONBOARDING_DEFAULT_ARM = 'control';
export const FORCED_WAIT_BUDGET_MS = 800;

const currentArm = (): string => armOf(ONBOARDING_LAYER_ID, ONBOARDING_DEFAULT_ARM);

/** Null while a campaign may still force another arm. */
export function peekOnboardingArm(): string | null {
  const experiments = getExperimentsStore();
  if (experiments.getArm(ONBOARDING_LAYER_ID).source === 'forced') return currentArm();
  const frozen = peekFrozenTrack();
  if (frozen) consumeFrozenTrack(frozen);
  else if (experiments.hasForcedCandidates()) return null;
  return currentArm();
}

export async function resolveOnboardingArmBounded(
  budgetMs = FORCED_WAIT_BUDGET_MS,
  waitFrozen = whenTrackFrozen,
): Promise<string> {
  const known = peekOnboardingArm();
  if (known) return known;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const budget = new Promise<null>((resolve) => {
    timer = setTimeout(resolve, budgetMs, null);
  });
  const decision = await Promise.race([waitFrozen().catch(() => null), budget]);
  clearTimeout(timer);
  if (decision) consumeFrozenTrack(decision);
  return currentArm();
}
