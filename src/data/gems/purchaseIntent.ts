import { requestGateway, type GatewayRequest } from '@/data/http/gatewayRequest';
import { deviceUuid, mintUuidV4, readUuidV4 } from '@/data/storage/deviceId';

/**
 * Tells the gateway that a purchase is about to begin, so that it can tie the store's purchase to it.
 * Without an intent the purchase goes on all the same.
 */
export type PurchaseIntent = { intentId: string; purchaseAnchor: string };

type IntentRequest = {
  token: string;
  channel: string;
  productId: string;
  makeIntentId?: () => string;
} & Pick<GatewayRequest, 'timeoutMs' | 'origin'>;

export const DEFAULT_INTENT_TIMEOUT_MS = 8000;

export async function createPurchaseIntent({
  token,
  channel,
  productId,
  makeIntentId = mintUuidV4,
  timeoutMs = DEFAULT_INTENT_TIMEOUT_MS,
  origin,
}: IntentRequest): Promise<PurchaseIntent | null> {
  const bearer = token.trim();
  const product = productId.trim();
  if (!bearer || !product) return null;
  let intentId = readUuidV4(makeIntentId());
  if (!intentId) return null;

  const ask = (id: string) =>
    requestGateway('/dovex/billing/purchase-intents', {
      body: {
        intent_id: id,
        channel,
        kind: 'one_time',
        productId: product,
        user_uuid: deviceUuid(),
      },
      bearer,
      timeoutMs,
      origin,
    });

  let answer = await ask(intentId);
  if (
    answer.kind === 'answer' &&
    answer.status === 409 &&
    answer.body.error === 'purchase_intent_active_conflict'
  ) {
    // An earlier purchase was given up: its intent serves this one.
    intentId = readUuidV4(answer.body.active_intent_id);
    if (intentId) answer = await ask(intentId);
  }

  if (intentId && answer.kind === 'answer' && answer.ok) {
    const { ok, stage, state, intent_id, provider_account_id } = answer.body;
    const isPrepared = ok === true && stage === 'purchase_requested' && state === 'prepared';
    const isSame = [intent_id, provider_account_id].every((id) => readUuidV4(id) === intentId);
    if (isPrepared && isSame) return { intentId, purchaseAnchor: intentId };
  }
  console.warn(
    `[billing] ${channel} purchase intent unavailable; continuing unbound (fail-open #7905)`,
  );
  return null;
}
