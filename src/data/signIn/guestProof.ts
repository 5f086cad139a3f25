import { isRefusal, requestGateway, type GatewayAnswer } from '@/data/http/gatewayRequest';
import { forgetInstallId } from '@/data/storage/deviceId';
import { KV_KEYS } from '@/data/storage/kv';

import { guestMergeDeviceId, guestMergeProofToken } from './guestSignIn';

/** The guests whose proof an endpoint does not take. */
const unprovable = new Map<string, string>();

const isPending = (answer: GatewayAnswer): boolean =>
  answer.kind === 'answer' && answer.body.status === 'pending';

/**
 * Asks for the session of an account and shows the guest's, so that the account takes over what is theirs. A gateway
 * that knows of no such proof here may refuse the whole request, and is then asked without it.
 */
export async function requestWithGuest(
  path: string,
  body: object,
  timeoutMs?: number,
): Promise<GatewayAnswer> {
  const guestToken = guestMergeProofToken();
  const ask = (proof?: object) => requestGateway(path, { body: { ...body, ...proof }, timeoutMs });
  if (!guestToken || unprovable.get(path) === guestToken) return ask();

  const answer = await ask({ guestDeviceId: guestMergeDeviceId(), guestToken });
  // A sign-in that still waits for its person has taken the proof, whatever the answer's status.
  if (!isRefusal(answer) || isPending(answer)) return answer;
  const plain = await ask();
  // It was not about the proof, and the first answer tells best what it was about.
  if (isRefusal(plain)) return answer;
  if (plain.kind === 'answer' && plain.ok) unprovable.set(path, guestToken);
  return plain;
}

/**
 * Comes before an account's session. What such a guest could not take along stays with them: the next guest on this
 * device is another one, or a stranger's account would get it.
 */
export function leaveUnprovenGuest(): void {
  const guestToken = guestMergeProofToken();
  if ([...unprovable.values()].some((token) => token === guestToken)) {
    forgetInstallId(KV_KEYS.guestDeviceId);
  }
}
