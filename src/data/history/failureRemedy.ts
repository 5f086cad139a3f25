// Nothing calls this yet: agent screens that show a failure with a way out of it will.
import { RequestFailure, type RequestFacts } from './requestFailure';

/** What is known of a failure, by itself and from where it happened. */
export type FailureFacts = RequestFacts & { offline?: boolean; deskOffline?: boolean };

/**
 * These two come from the caller, since an error can't tell them.
 */
type FailureContext = Pick<FailureFacts, 'offline' | 'deskOffline'>;

export type FailureClass = 'transient' | 'precondition' | 'limit' | 'forbidden';

/**
 * Undefined is allowed as a key so that facts without a status can be looked up directly. A status
 * that isn't listed, such as 500, leaves the choice to the code.
 */
const CLASS_OF_STATUS = new Map<number | undefined, FailureClass>([
  [401, 'forbidden'],
  [403, 'forbidden'],
  [402, 'limit'],
  [429, 'limit'],
  [409, 'precondition'],
  [412, 'precondition'],
  [424, 'precondition'],
]);

/**
 * A Map finds only its own entries: the code "constructor" gives undefined here, where a plain
 * object would give an inherited function.
 */
const CLASS_OF_CODE = new Map<string | undefined, FailureClass>([
  ['quota_exhausted', 'limit'],
  ['rate_limited', 'limit'],
  ['usage_limit_reached', 'limit'],
  ['desk_offline', 'precondition'],
  ['no_desk', 'precondition'],
  ['connector_required', 'precondition'],
  ['not_connected', 'precondition'],
  ['not_authenticated', 'forbidden'],
  ['forbidden', 'forbidden'],
]);

/** What the user can do: the texts by their keys, and where the button leads. */
const REMEDIES = {
  transient: {
    kind: 'transient',
    messageKey: 'dm.detail.fail.transientNoFacts',
    ctaKey: 'dm.detail.fail.retryNow',
    route: 'retry',
    retryable: true,
  },
  precondition: {
    kind: 'precondition',
    messageKey: 'dm.detail.fail.precondition',
    ctaKey: 'dm.detail.fail.connectCta',
    route: 'connect',
    retryable: false,
  },
  limit: {
    kind: 'limit',
    messageKey: 'dm.detail.fail.limit',
    ctaKey: 'dm.detail.fail.limitCta',
    route: 'usage',
    retryable: false,
  },
  forbidden: {
    kind: 'forbidden',
    messageKey: 'dm.detail.fail.forbidden',
    ctaKey: 'dm.detail.fail.signInCta',
    route: 'signIn',
    retryable: false,
  },
} as const;

export type FailureRemedy = (typeof REMEDIES)[FailureClass];

export function failureFactsOf(
  error: unknown,
  { offline, deskOffline }: FailureContext = {},
): FailureFacts {
  // Any other error yields no facts, and so ends as transient unless the context says more.
  const { status, code, reason, retryAfterMs } = error instanceof RequestFailure ? error : {};
  // False becomes undefined, so a flag that is off looks the same as one that wasn't given.
  return {
    offline: offline || undefined,
    deskOffline: deskOffline || undefined,
    status,
    code,
    reason,
    retryAfterMs,
  };
}

/**
 * The order decides when facts disagree. A missing session comes before everything, then an absent
 * desk, then the connection: status 429 with `deskOffline` is a precondition, and 403 with
 * `offline` is transient.
 */
export function classifyFailure(facts: FailureFacts): FailureClass {
  const { reason } = facts;
  if (reason === 'no-session') return 'forbidden';
  if (facts.deskOffline) return 'precondition';
  if (isLinkFailure(facts) || reason === 'timeout') return 'transient';
  // The status outranks the code: 403 with "no_desk" is forbidden, while 500 with "rate_limited"
  // falls through to limit.
  return CLASS_OF_STATUS.get(facts.status) ?? CLASS_OF_CODE.get(facts.code) ?? 'transient';
}

/**
 * Shared by the class and the tone, so that a failure blamed on the link is never blamed on the
 * gateway.
 */
const isLinkFailure = ({ offline, reason }: FailureFacts): boolean =>
  offline === true || reason === 'offline' || reason === 'transport';

export const remedyFor = (kind: FailureClass): FailureRemedy => REMEDIES[kind];

export const remedyForError = (error: unknown, context?: FailureContext): FailureRemedy =>
  remedyFor(classifyFailure(failureFactsOf(error, context)));

/**
 * The neutral text is the same one that the transient remedy carries by itself.
 */
const TONE_MESSAGE_KEYS = {
  server: 'dm.detail.fail.transientAlive',
  link: 'dm.detail.fail.transientLink',
  neutral: 'dm.detail.fail.transientNoFacts',
} as const;

/** Who is to blame for a failure that may pass: the gateway, the connection, or nobody knows. */
export type TransientTone = keyof typeof TONE_MESSAGE_KEYS;

/**
 * Looks at the facts alone, not at the class, so a 402 also gets a tone, "server". Any status
 * counts as a sign that the gateway answered, except beside a timeout, which stays neutral.
 */
export function transientToneFor(facts: FailureFacts): TransientTone {
  if (isLinkFailure(facts)) return 'link';
  return facts.reason !== 'timeout' && facts.status !== undefined ? 'server' : 'neutral';
}

/**
 * Meant for the transient class, whose remedy has one fixed text whatever the cause.
 */
export const transientMessageKeyFor = (facts: FailureFacts) =>
  TONE_MESSAGE_KEYS[transientToneFor(facts)];
