// Nothing calls this yet: an onboarding will.
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';
import { currentSession } from './sessionStore';

/** Who has been through onboarding on this device, for brands that have one. */
export const MAX_ONBOARDED_USERS = 8;

/**
 * Anything but an array reads as an empty list, and a damaged entry inside an array costs only
 * itself.
 */
export function readOnboardedUsers(): string[] {
  const stored = kvGetJson(KV_KEYS.qebOnboardedUsers);
  if (!Array.isArray(stored)) return [];
  return stored.filter((entry): entry is string => typeof entry === 'string' && entry !== '');
}

export const hasCompletedOnboarding = (userId: string): boolean =>
  userId !== '' && readOnboardedUsers().includes(userId);

export function markOnboardingComplete(userId: string): void {
  if (!userId) return;
  const others = readOnboardedUsers().filter((entry) => entry !== userId);
  // Newest first, so the cut drops whoever finished longest ago: with eight others stored, a new
  // user pushes out the last of them.
  kvSetJson(KV_KEYS.qebOnboardedUsers, [userId, ...others].slice(0, MAX_ONBOARDED_USERS));
}

export function resolveReturning(
  isNew: boolean | undefined,
  localOnboarded: boolean,
  forceNew?: boolean | null,
): boolean {
  // A boolean overrules both facts: true makes even an onboarded user new, false makes anybody a
  // returning one. Null and undefined leave it to the facts.
  if (typeof forceNew === 'boolean') return !forceNew;
  // Only an explicit false from the session means returning; undefined leaves the device's list to
  // decide.
  return isNew === false || localOnboarded;
}

export function shouldEnterOnboarding(facts: {
  featureEnabled: boolean;
  isNew?: boolean;
  localOnboarded: boolean;
  forceNew?: boolean | null;
}): boolean {
  const { featureEnabled, isNew, localOnboarded, forceNew } = facts;
  return featureEnabled && !resolveReturning(isNew, localOnboarded, forceNew);
}

export function shouldEnterOnboardingNow(
  featureEnabled: boolean,
  forced?: boolean | null,
): boolean {
  if (!featureEnabled) return false;
  // Answered before the session is read, so forcing works with no user, but not against a disabled
  // feature.
  if (typeof forced === 'boolean') return forced;
  const { userId, isNew } = currentSession();
  if (!userId) return false;
  return shouldEnterOnboarding({
    featureEnabled,
    isNew,
    localOnboarded: hasCompletedOnboarding(userId),
  });
}
