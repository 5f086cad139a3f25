import { requestGateway } from '@/data/http/gatewayRequest';
import { KV_KEYS, kvGet } from '@/data/storage/kv';

import { pushDeviceId } from './pushDeviceId';

/** Whether the user has switched notifications on. */
export const isPushEnabled = (): boolean => kvGet(KV_KEYS.pushEnabled) === '1';

/** Takes this device off the list of a session's notifications. True once the gateway has done so. */
export async function unregisterPushDevice(bearer: string, timeoutMs?: number): Promise<boolean> {
  if (!bearer) return false;
  const answer = await requestGateway('/dovex/push/register', {
    method: 'DELETE',
    body: { deviceId: pushDeviceId() },
    bearer,
    timeoutMs,
  });
  return answer.kind === 'answer' && answer.ok;
}
