import { BRAND_ID } from '@/data/build/brand.gen';
import { clock } from '@/data/clock';
import { requestGateway, type GatewayAnswer } from '@/data/http/gatewayRequest';
import { currentLocale } from '@/data/locale/locale';
import { readSessionToken } from '@/data/session/sessionStore';

import type { PushChannel } from './pushCapability';
import { pushDeviceId } from './pushDeviceId';
import type { PushPrefId } from './pushState';

/** The gateway's list of devices to notify: this one is on it, or off it, for a session. */
const REGISTER_PATH = '/dovex/push/register';
/** A request without an answer would hold up all later ones. */
const REGISTER_TIMEOUT_MS = 15_000;

export async function registerPushDevice(
  { platform, token }: { platform: PushChannel; token: string },
  bearer = readSessionToken(),
): Promise<void> {
  if (!bearer) throw new Error('no-session');
  const answer = await requestGateway(REGISTER_PATH, {
    bearer,
    timeoutMs: REGISTER_TIMEOUT_MS,
    body: {
      platform,
      token,
      deviceId: pushDeviceId(),
      locale: currentLocale(),
      brand: BRAND_ID,
      // The system counts west of UTC, the gateway east.
      tzOffsetMin: -new Date(clock.now()).getTimezoneOffset(),
    },
  });
  if (answer.kind !== 'answer')
    throw new Error(answer.kind === 'network' ? answer.message : answer.kind);
  if (!answer.ok) throw new Error(`push register ${answer.status}`);
}

export const requestPushRemoval = (
  bearer: string,
  timeoutMs = REGISTER_TIMEOUT_MS,
): Promise<GatewayAnswer> =>
  requestGateway(REGISTER_PATH, {
    method: 'DELETE',
    bearer,
    timeoutMs,
    body: { deviceId: pushDeviceId() },
  });

/** True once the gateway has taken this device off the session's list. */
export async function unregisterPushDevice(bearer: string, timeoutMs?: number): Promise<boolean> {
  if (!bearer) return false;
  const answer = await requestPushRemoval(bearer, timeoutMs);
  return answer.kind === 'answer' && answer.ok;
}

const PUSH_PREF_TO_CATEGORY = new Map<string, string>([
  ['taskDone', 'task_done'],
  ['needsDecision', 'needs_decision'],
  ['taskFailed', 'task_failed'],
  ['deliveryReview', 'delivery_review'],
  ['petReportReady', 'pet_report_ready'],
] satisfies [PushPrefId, string][]);

/** For a screen with a switch for each kind of notification; there is none yet. */
export async function postPushPreferences(prefs: Record<string, boolean>): Promise<boolean> {
  const bearer = readSessionToken();
  const preferences = Object.fromEntries(
    Object.entries(prefs).flatMap(([id, wanted]) => {
      const category = PUSH_PREF_TO_CATEGORY.get(id);
      return category ? [[category, wanted]] : [];
    }),
  );
  if (!bearer || Object.keys(preferences).length === 0) return false;
  const answer = await requestGateway('/dovex/push/preferences', {
    bearer,
    body: { deviceId: pushDeviceId(), preferences },
  });
  return answer.kind === 'answer' && answer.ok;
}
