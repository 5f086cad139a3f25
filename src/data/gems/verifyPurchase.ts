import {
  requestGateway,
  whyNoAnswer,
  type GatewayAnswer,
  type GatewayRequest,
} from '@/data/http/gatewayRequest';
import { numberOf } from '@/data/http/jsonFields';
import { noteLoginRequiredCandidate } from '@/data/signIn/loginSignal';
import { readUuidV4 } from '@/data/storage/deviceId';

/**
 * Asks the gateway whether a purchase of the platform's store is real, and to credit it. The gateway
 * credits each purchase once, however often it is asked.
 */
export type StoreVerifyRequest = {
  /** The session token. */
  token: string;
  /** "ios" for Apple's store; anything else is Google's. */
  platform: string;
  productId: string;
  purchaseToken: string;
  /** The purchase intent that the purchase began with. */
  purchaseFlowId?: string;
  kind?: 'subscription';
};

export type VerifyOutcome =
  | {
      kind: 'ok';
      credits?: number;
      balance?: number;
      /** Credited before. */
      duplicate?: true;
      pendingConsume?: true;
      disposition?: 'sandbox_isolated';
    }
  | {
      kind: 'failed';
      reason:
        | 'aborted'
        | 'identity_conflict'
        | 'invalid_response'
        | 'network'
        /** Not by the user who is here now. */
        | 'other_buyer'
        | 'service'
        | 'signin_required'
        | 'timeout'
        | 'unknown'
        | 'verify_pending'
        | 'verify_rejected';
      status?: number;
      /** Worth asking again soon. */
      retryable?: true;
    }
  | { kind: 'signed_out'; reason: 'missing_token' };

export type VerifyOptions = Pick<GatewayRequest, 'timeoutMs' | 'signal' | 'origin'>;

type Answer = Extract<GatewayAnswer, { kind: 'answer' }>;

const VERIFY_TIMEOUT_MS = 15_000;

/** What the gems and the billing endpoints have in common: each brings its address, body and reading. */
export async function askForVerdict(
  request: StoreVerifyRequest,
  {
    address,
    classify,
    options,
  }: {
    address(trimmed: StoreVerifyRequest): Promise<{ path: string; body: Record<string, unknown> }>;
    classify(answer: Answer): VerifyOutcome;
    options?: VerifyOptions;
  },
): Promise<VerifyOutcome> {
  const token = request.token.trim();
  const productId = request.productId.trim();
  const purchaseToken = request.purchaseToken.trim();
  if (!token) return { kind: 'signed_out', reason: 'missing_token' };
  if (!productId || !purchaseToken) return { kind: 'failed', reason: 'unknown' };

  const purchaseFlowId = readUuidV4(request.purchaseFlowId);
  const { path, body } = await address({
    ...request,
    token,
    productId,
    purchaseToken,
    purchaseFlowId,
  });
  const answer = await requestGateway(path, {
    body,
    bearer: token,
    timeoutMs: VERIFY_TIMEOUT_MS,
    ...options,
  });
  if (answer.kind !== 'answer') {
    return { kind: 'failed', reason: whyNoAnswer(answer, options?.signal) };
  }
  if (!answer.ok) noteLoginRequiredCandidate(answer.body);
  return classify(answer);
}

/** The gateway turns the session away, not the purchase. Nothing but the verdict asks yet. */
export const isGemsSessionRejected = (status: number, body: Record<string, unknown>): boolean =>
  (status === 401 && body.error === 'unauthorized') ||
  (status === 403 && body.error === 'account_identity_required');

export function classifyGemsVerifyResponse(
  status: number,
  body: Record<string, unknown>,
  reason: string | null,
): VerifyOutcome {
  if (status >= 200 && status <= 299) {
    if (body.ok !== true) return { kind: 'failed', reason: 'invalid_response', status };
    return {
      kind: 'ok',
      credits: numberOf(body.gems),
      balance: numberOf(body.balance),
      ...(body.idempotent_replay === true ? { duplicate: true } : null),
      ...(body.consumed === false ? { pendingConsume: true } : null),
    };
  }
  if (isGemsSessionRejected(status, body)) {
    return { kind: 'failed', reason: 'signin_required', status };
  }
  if (status === 401) {
    return reason?.trim().toLowerCase() === 'upstream'
      ? { kind: 'failed', reason: 'verify_pending', status, retryable: true }
      : { kind: 'failed', reason: 'verify_rejected', status };
  }
  if (status === 409) return { kind: 'failed', reason: 'verify_pending', status };
  if (status >= 500) return { kind: 'failed', reason: 'service', status, retryable: true };
  return { kind: 'failed', reason: 'unknown', status };
}

export const verifyGemsStorePurchase = (
  request: StoreVerifyRequest,
  options?: VerifyOptions,
): Promise<VerifyOutcome> =>
  askForVerdict(request, {
    options,
    address: async ({ platform, productId, purchaseToken, purchaseFlowId }) => ({
      path: '/dovex/gems/store/verify',
      body: {
        ...(platform === 'ios'
          ? { channel: 'apple', productId, signedTransactionInfo: purchaseToken }
          : { channel: 'google', productId, purchaseToken }),
        purchase_flow_id: purchaseFlowId,
      },
    }),
    classify: ({ status, body, header }) =>
      classifyGemsVerifyResponse(status, body, header('x-gems-verify-reason')),
  });
