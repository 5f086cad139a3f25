import {
  adjustPixelEnvelopeFields,
  readAdjustDeviceIds,
} from '@/data/attribution/adjustAttribution';
import { BUILD_VALUES, GENERATED_ENV } from '@/data/build/buildRecord';
import { clock } from '@/data/clock';
import { fetchWithoutCookies } from '@/data/http/fetchWithoutCookies';
import { afterFirstScreen } from '@/data/signals/firstScreen';

import type { PixelKey } from './eventDef';
import { newEventId } from './eventIds';
import { loginMethodOf } from './identityKey';
import { buildPixelUrl, type PixelEnvelope, type PixelProps } from './pixelQuery';
import { readDeviceEnvelope } from './readDeviceEnvelope';

/** Beacons: one GET request per event, which nothing waits for, repeats or reads the answer of. */

// --- device ids

let deviceIds: Pick<PixelEnvelope, 'adjustADID' | 'gps_adid' | 'idfa' | 'idfv'> = {};
let pendingRead: Promise<void> | null = null;

/** Settles when the attribution SDK has told the device's ids, or could not. */
export function primePixelAdjustFields(): Promise<void> {
  if (deviceIds.adjustADID) return Promise.resolve();
  pendingRead ??= keepDeviceIds().finally(() => {
    pendingRead = null;
  });
  return pendingRead;
}

async function keepDeviceIds(): Promise<void> {
  const ids = await readAdjustDeviceIds();
  deviceIds = {
    adjustADID: ids?.adid ?? deviceIds.adjustADID,
    gps_adid: ids?.gpsAdid ?? deviceIds.gps_adid,
    idfa: ids?.idfa ?? deviceIds.idfa,
    idfv: ids?.idfv ?? deviceIds.idfv,
  };
}

// --- identity

export type PixelIdentity = {
  userId?: string;
  accountIdHash?: string;
  identityKey?: string;
  loginMethod?: string;
};

let identity: PixelIdentity = {};

/** Who later pixels speak of; nobody when called with nothing. */
export function setPixelIdentity(next: PixelIdentity = {}): void {
  identity = { ...next };
}

// --- sending

function currentEnvelope(): PixelEnvelope {
  void primePixelAdjustFields();
  return {
    ...readDeviceEnvelope(),
    ...deviceIds,
    ...adjustPixelEnvelopeFields(),
    user_id: identity.userId,
    account_id_hash: identity.accountIdHash,
    identity_key: identity.identityKey,
    login_method: loginMethodOf(identity.loginMethod),
  };
}

export type PixelTracker = { track: (key: PixelKey, props?: PixelProps, atMs?: number) => void };

export function createPixelTracker(options: {
  endpoint: string;
  defaults: () => PixelEnvelope;
  send: (url: string) => void;
  now?: () => number;
  newId?: (atMs: number) => string;
}): PixelTracker {
  const { defaults, send, now = () => clock.now(), newId = newEventId } = options;
  const endpoint = options.endpoint.trim();
  if (!endpoint) {
    throw new Error('pixelTracker: endpoint is required (no baked default; issue #8441)');
  }
  return {
    track(key, props = {}, atMs = now()) {
      try {
        send(buildPixelUrl(endpoint, defaults(), key, props, newId(atMs), atMs));
      } catch {
        // A pixel that can't be built or sent is lost.
      }
    },
  };
}

let tracker: PixelTracker | null = null;

/** Pixels of the start leave after the first screen, with the time of their event. */
export function sendPixel(key: PixelKey, props?: PixelProps): void {
  const atMs = clock.now();
  afterFirstScreen(() => {
    try {
      tracker ??= createPixelTracker({
        endpoint: GENERATED_ENV.pixelEndpoint.trim() || BUILD_VALUES.pixelEndpoint,
        defaults: currentEnvelope,
        send: (url) => void fetchWithoutCookies(url).catch(() => {}),
      });
      tracker.track(key, props, atMs);
    } catch {
      // A build without an endpoint sends no pixels.
    }
  });
}
