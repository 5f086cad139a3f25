/*
 * Reads version, build number and over-the-air bundle details from the platform and normalises
 * them. The reads go through readOrNull, which turns a throw or undefined into null, and then
 * through a type check, so callers get a usable value or null. buildIdentityProps takes such
 * values as arguments and makes an object holding just the known ones.
 */
import { appInfo } from '@/platform/appInfo';
import { updateService } from '@/platform/updates';

/** Which build and which over-the-air bundle is running. What the platform can't tell is null. */
export const UpdatesMod = updateService;

function readOrNull(read: () => unknown): unknown {
  try {
    // With ?? a false or an empty text passes through. isEmbeddedLaunch depends on that to tell
    // false from unknown.
    return read() ?? null;
  } catch {
    return null;
  }
}

const trimmedText = (value: unknown): string | null =>
  (typeof value === 'string' && value.trim()) || null;

export const installedBuildNumber = (): string | null =>
  trimmedText(readOrNull(() => appInfo.buildNumber()));

/** The installed app's version and build, as "2.3.0 (57)"; null where no app is installed. */
export function installedVersionLine(): string | null {
  const version = trimmedText(readOrNull(() => appInfo.version()));
  const build = installedBuildNumber();
  // A version without a build is shown alone. A build without a version gives null.
  return version && build ? `${version} (${build})` : version;
}

export function currentUpdateId(): string | null {
  const id = readOrNull(() => UpdatesMod?.updateId);
  return typeof id === 'string' && id !== '' ? id : null;
}

/**
 * The first eight characters, or the whole identifier if it is shorter.
 */
export const currentUpdateIdShort = (): string | null => currentUpdateId()?.slice(0, 8) ?? null;

export const currentRuntimeVersion = (): string | null =>
  trimmedText(readOrNull(() => UpdatesMod?.runtimeVersion));

export function isEmbeddedLaunch(): boolean | null {
  const embedded = readOrNull(() => UpdatesMod?.isEmbeddedLaunch);
  return typeof embedded === 'boolean' ? embedded : null;
}

export function buildIdentityProps(
  buildNumber: unknown,
  updateId: unknown,
): { build_number?: string; ota_update_id?: string } {
  const build_number = trimmedText(buildNumber);
  const ota_update_id = trimmedText(updateId);
  // Spreading null adds no property, so (' 7 ', '  ') gives { build_number: '7' } without an
  // ota_update_id key.
  return { ...(build_number && { build_number }), ...(ota_update_id && { ota_update_id }) };
}
