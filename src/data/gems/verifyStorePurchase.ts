// Nothing calls this yet: it proves purchases of credits and subscriptions, which this app doesn't sell.
import { readAdjustDeviceIds } from '@/data/attribution/adjustAttribution';
import { numberOf } from '@/data/http/jsonFields';
import { deviceUuid } from '@/data/storage/deviceId';

import {
  askForVerdict,
  type StoreVerifyRequest,
  type VerifyOptions,
  type VerifyOutcome,
} from './verifyPurchase';

type Failure = Extract<VerifyOutcome, { kind: 'failed' }>['reason'];

/**
 * Typed as unknown so that includes can take the answer's code unchecked; a missing code simply
 * isn't in the list.
 */
const APPLE_REJECTIONS: readonly unknown[] = [
  'receipt_verification_failed',
  'receipt_revoked',
  'sandbox_not_allowed',
];

/**
 * Server errors and conflicts are settled before the stores part ways. For "ios", a 401 with
 * 'receipt_revoked' gives 'verify_rejected' but one without a code 'verify_pending'; for Google, a
 * 401 is 'verify_rejected' whatever the code.
 */
function refusalReason(platform: string, status: number, code: unknown): Failure {
  if (status >= 500) return 'service';
  if (status === 409) {
    if (platform === 'ios' && code === 'identity_conflict') return 'identity_conflict';
    if (platform === 'ios' && code === 'purchase_refunded') return 'verify_rejected';
    return 'verify_pending';
  }
  if (platform === 'ios') {
    // A 403 ends here as 'unknown', while Google's below counts as a rejection.
    if (status !== 401) return 'unknown';
    return APPLE_REJECTIONS.includes(code) ? 'verify_rejected' : 'verify_pending';
  }
  return status === 401 || status === 403 ? 'verify_rejected' : 'unknown';
}

export const verifyStorePurchase = (
  request: StoreVerifyRequest,
  options?: VerifyOptions,
): Promise<VerifyOutcome> =>
  askForVerdict(request, {
    options,
    // Runs once askForVerdict has trimmed the ids and turned blank ones away, so the body carries
    // the trimmed values.
    address: async ({ platform, productId, purchaseToken, purchaseFlowId, kind }) => ({
      path: platform === 'ios' ? '/dovex/billing/apple/verify' : '/dovex/billing/google/verify',
      body: {
        ...(platform === 'ios' ? { signedTransactionInfo: purchaseToken } : { purchaseToken }),
        productId,
        kind: kind ?? 'one_time',
        purchase_flow_id: purchaseFlowId,
        adjustDeviceIds: (await readAdjustDeviceIds()) ?? undefined,
        user_uuid: deviceUuid(),
      },
    }),
    // The answer doesn't name the store, so the platform comes from the request, the same value
    // that chose the path.
    classify({ ok, status, body }) {
      if (!ok) {
        const reason = refusalReason(request.platform, status, body.code);
        return { kind: 'failed', reason, status };
      }
      // A good status alone proves nothing: a 200 with an empty body ends as 'invalid_response'.
      if (body.ok !== true) return { kind: 'failed', reason: 'invalid_response', status };
      return {
        kind: 'ok',
        credits: numberOf(body.credits),
        balance: numberOf(body.balance),
        ...(body.disposition === 'sandbox_isolated' ? { disposition: body.disposition } : null),
        ...(body.duplicate === true ? { duplicate: true } : null),
        ...(body.pendingConsume === true ? { pendingConsume: true } : null),
      };
    },
  });
