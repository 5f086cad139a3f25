/*
 * Gives the installed app's trimmed version, or the packaged APP_VERSION when the platform throws
 * or has no usable text.
 */
import { appInfo } from '@/platform/appInfo';

import { APP_VERSION } from './appVersion';

export const pickClientVersion = (candidate: unknown, fallback: string): string =>
  (typeof candidate === 'string' && candidate.trim()) || fallback;

export function installedAppVersion(): string {
  try {
    return pickClientVersion(appInfo.version(), APP_VERSION);
  } catch {
    return APP_VERSION;
  }
}
