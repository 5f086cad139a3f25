/*
 * Reads and writes an account's settings at the gateway and turns its untyped JSON into checked
 * types. Both exported calls go through requestSettings, which reports a missing token, a lost
 * answer or a bad status as a result kind and hands a usable body to mapSettings. The mapping is
 * tolerant: a field of the wrong kind is dropped or given a default, so one bad value doesn't cost
 * the caller the rest.
 */
import { requestGateway, whyNoAnswer, type GatewayRequest } from '@/data/http/gatewayRequest';
import { fieldsOf, flagOf, numberOf, parseJson, textOf } from '@/data/http/jsonFields';
import { noteDataPlaneStatus } from '@/data/session/sessionRejected';

/** What the gateway keeps for an account: who it is, its preferences, usage and subscription. */
export type AccountSettings = {
  identity: AccountIdentity;
  prefs: { displayName?: string; companyName?: string; approvalMode?: 'ask' | 'full' };
  usage: {
    windows: UsageWindow[];
    enforcementBypass?: string;
    billingModelVersion?: 'v2_credit_first' | 'v3_free_model_only';
  };
  subscription?: Subscription;
};

export type AccountIdentity = {
  phone?: string;
  email?: string;
  tier?: string;
  displayName?: string;
  provider?: string;
};

export type UsageWindow = {
  name: string;
  /**
   * Null when the answer had no numeric limit; whether use is unlimited is told by its own flag.
   */
  limit: number | null;
  used: number;
  /**
   * Becomes 100 when the gateway sent no number, whatever used and limit say.
   */
  remainingPercent: number;
  resetsAt?: string;
  unlimited: boolean;
};

type Subscription = {
  channel: 'apple' | 'google' | 'stripe';
  managementAction?: string;
  productId?: string;
  status?: 'active' | 'grace_period' | 'canceled_but_active';
  renewal?: { nextDateIso?: string; autoRenew?: boolean };
};

// --- reading an answer

const wordOf = <Word extends string>(value: unknown, ...words: Word[]): Word | undefined =>
  words.find((word) => word === value);

/**
 * Takes any parsed JSON, even an array or an empty object, and still returns identity, prefs and
 * usage, with an empty window list if need be. Only subscription can be missing as a whole.
 */
export function mapSettings(body: unknown): AccountSettings {
  const { identity, prefs, usage, subscription } = fieldsOf(body);
  const { phone, email, tier, displayName, provider } = fieldsOf(identity);
  const pref = fieldsOf(prefs);
  const used = fieldsOf(usage);
  return {
    identity: {
      phone: textOf(phone),
      email: textOf(email),
      tier: textOf(tier),
      displayName: textOf(displayName),
      provider: textOf(provider),
    },
    prefs: {
      displayName: textOf(pref.displayName),
      companyName: textOf(pref.companyName),
      approvalMode: wordOf(pref.approvalMode, 'ask', 'full'),
    },
    usage: {
      windows: Array.isArray(used.windows) ? used.windows.flatMap(usageWindowOf) : [],
      enforcementBypass: textOf(used.enforcement_bypass)?.trim() || undefined,
      billingModelVersion: wordOf(
        used.billing_model_version,
        'v2_credit_first',
        'v3_free_model_only',
      ),
    },
    subscription: subscriptionOf(fieldsOf(subscription)),
  };
}

function usageWindowOf(value: unknown): UsageWindow[] {
  const { name, limit, used, remaining_percent, resets_at, unlimited } = fieldsOf(value);
  // Returning a list lets flatMap drop unusable entries. A window needs a non-empty name and a
  // numeric use: a use of 0 stays, but "1" as text removes the window.
  if (typeof name !== 'string' || name === '' || typeof used !== 'number') return [];
  return [
    {
      name,
      limit: numberOf(limit) ?? null,
      used,
      remainingPercent: numberOf(remaining_percent) ?? 100,
      resetsAt: textOf(resets_at),
      unlimited: unlimited === true,
    },
  ];
}

function subscriptionOf(fields: Record<string, unknown>): Subscription | undefined {
  const channel = wordOf(fields.channel, 'apple', 'google', 'stripe');
  // Without a known channel nothing else of the subscription is kept, whereas an unknown status
  // only leaves status undefined.
  if (!channel) return undefined;
  // Read up front for convenience; the result has a renewal only if the field itself was truthy.
  // Its fields, like the product id, are looked up in camel case first and then in snake case.
  const renewal = fieldsOf(fields.renewal);
  return {
    channel,
    managementAction: textOf(fields.managementAction),
    productId: textOf(fields.productId) ?? textOf(fields.product_id),
    status: wordOf(fields.status, 'active', 'grace_period', 'canceled_but_active'),
    renewal: fields.renewal
      ? {
          nextDateIso: textOf(renewal.nextDateIso) ?? textOf(renewal.next_date_iso),
          autoRenew: flagOf(renewal.autoRenew) ?? flagOf(renewal.auto_renew),
        }
      : undefined,
  };
}

/**
 * False also while the settings are not loaded, so a caller can't tell "not yet known" from
 * another billing model by this alone.
 */
export const isFreeModelOnlyBilling = (settings?: AccountSettings): boolean =>
  settings?.usage.billingModelVersion === 'v3_free_model_only';

// --- the gateway

const SETTINGS_TIMEOUT_MS = 12_000;

export type SettingsResult =
  | { kind: 'ok'; settings: AccountSettings }
  | { kind: 'signed_out'; reason: 'missing_token' }
  | { kind: 'signed_out'; reason: 'unauthorized'; status: 401 }
  | { kind: 'failed'; reason: 'http' | 'invalid_response'; status: number }
  | { kind: 'failed'; reason: 'timeout' | 'aborted' | 'network' };

/**
 * Callers may set timing, cancellation and origin only; method and body are fixed by the two
 * functions below.
 */
type CallOptions = Pick<GatewayRequest, 'timeoutMs' | 'signal' | 'origin'>;

export const fetchSettingsResult = (
  token: string,
  options?: CallOptions,
): Promise<SettingsResult> => requestSettings(token, options);

/** Nothing here changes preferences yet. */
export const saveSettingsPrefs = (
  token: string,
  prefs: AccountSettings['prefs'],
  options?: CallOptions,
): Promise<SettingsResult> =>
  requestSettings(token, { ...options, method: 'PUT', body: { prefs } });

async function requestSettings(token: string, request?: GatewayRequest): Promise<SettingsResult> {
  // An empty token ends here, before any request is made.
  if (!token) return { kind: 'signed_out', reason: 'missing_token' };
  // The order of the spread matters: a caller's timeout replaces the default of 12 seconds, while
  // the bearer comes last so that nothing in the request can replace the token.
  const answer = await requestGateway('/dovex/settings', {
    timeoutMs: SETTINGS_TIMEOUT_MS,
    ...request,
    bearer: token,
  });
  if (answer.kind !== 'answer') {
    return { kind: 'failed', reason: whyNoAnswer(answer, request?.signal) };
  }
  const { status } = answer;
  // Comes before the status checks return, so the session code hears of every status that arrives,
  // a 401 and successes included.
  noteDataPlaneStatus(status, token);
  if (status === 401) return { kind: 'signed_out', reason: 'unauthorized', status };
  if (!answer.ok) return { kind: 'failed', reason: 'http', status };
  // Unparsable text and a literal null both end up as null and are refused; other values such as
  // [] or 0 pass and give default settings.
  return (parseJson(answer.text) ?? null) === null
    ? { kind: 'failed', reason: 'invalid_response', status }
    : { kind: 'ok', settings: mapSettings(answer.body) };
}
