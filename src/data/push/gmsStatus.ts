import { isRecord } from '@/data/http/jsonFields';
import { loadGmsStatus } from '@/platform/gmsStatus';

/** Google Play services bring the notifications of most Android phones. */
export type GmsStatus =
  | { kind: 'available' }
  /** The system can repair them, if the user lets it. */
  | { kind: 'resolvable'; code: unknown }
  | { kind: 'unavailable'; code: unknown }
  | { kind: 'unknown'; reason: 'no-native-module' | 'no-gms-libs' | 'probe-error' };

export function mapGmsProbe(probe: unknown): GmsStatus {
  if (!isRecord(probe)) return { kind: 'unknown', reason: 'no-native-module' };
  const { source, code, successCode, resolvable, hasResolver } = probe;
  if (source === 'absent') return { kind: 'unknown', reason: 'no-gms-libs' };
  if (source === 'error') return { kind: 'unknown', reason: 'probe-error' };
  if (code === successCode) return { kind: 'available' };
  return { kind: resolvable === true && hasResolver === true ? 'resolvable' : 'unavailable', code };
}

export function readGmsStatus(): GmsStatus {
  try {
    return mapGmsProbe(loadGmsStatus()?.probe());
  } catch {
    return { kind: 'unknown', reason: 'probe-error' };
  }
}

/** Where nothing is known, trying is the only way to learn it. */
export const gmsCountsAsAvailable = ({ kind }: GmsStatus): boolean =>
  kind === 'available' || kind === 'unknown';

/** @uncalled For a notice that offers the repair. */
export async function promptGmsResolve(): Promise<boolean> {
  try {
    return (await loadGmsStatus()?.promptResolve()) === true;
  } catch {
    return false;
  }
}
