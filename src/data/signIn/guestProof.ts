import { isRefusal, requestGateway, type GatewayAnswer } from '@/data/http/gatewayRequest';
import { filledText } from '@/data/http/jsonFields';
import { forgetInstallId } from '@/data/storage/deviceId';
import { KV_KEYS } from '@/data/storage/kv';

import { guestMergeDeviceId, guestMergeProofToken } from './guestSignIn';

/** The accounts' sessions that were won without showing the guest's. */
const unproven = new Set<string>();

/** The request whose proof was refused last: polls don't show it twice each time. */
let doubted = '';

/** A sign-in that still waits for its person has taken the proof, whatever the answer's status. */
const isRefused = (answer: GatewayAnswer): boolean =>
  isRefusal(answer) && !(answer.kind === 'answer' && answer.body.status === 'pending');

/**
 * Asks for the session of an account and shows the guest's, so that the account takes over what is theirs. A gateway
 * that knows of no such proof here may refuse the whole request, and is then asked without it. One refusal may be a
 * stray one, and is no reason to leave the guest's gems behind.
 */
export async function requestWithGuest(
  path: string,
  body: object,
  timeoutMs?: number,
): Promise<GatewayAnswer> {
  const ask = (proof?: object) => requestGateway(path, { body: { ...body, ...proof }, timeoutMs });
  const guestToken = guestMergeProofToken();
  if (!guestToken) return ask();

  const proof = { guestDeviceId: guestMergeDeviceId(), guestToken };
  const request = JSON.stringify([path, body]);
  const first = await ask(proof);
  const answer = isRefused(first) && doubted !== request ? await ask(proof) : first;
  doubted = isRefused(answer) ? request : '';
  if (!isRefused(answer)) return answer;
  const plain = await ask();
  // It was not about the proof, and the first answer tells best what it was about: a code may work only once.
  if (isRefusal(plain)) return first;
  const token = plain.kind === 'answer' && filledText(plain.body.token)?.trim();
  if (token) unproven.add(token);
  return plain;
}

/**
 * Comes before an account's session. What the guest could not take along into it stays with them: the next guest on
 * this device is another one, or a stranger's account would get it.
 */
export function leaveUnprovenGuest(accountToken: string): void {
  if (unproven.delete(accountToken)) forgetInstallId(KV_KEYS.guestDeviceId);
}
