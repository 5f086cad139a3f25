/**
 * The frames of the history stream, both ways. Both ends take the rules from here, so this file imports
 * nothing and also runs outside the app.
 */

export const RC_SYNC_METHOD = 'rc_sync/message';
/**
 * Encoding writes this number and decoding compares with `===`, so a change cuts off every peer
 * that still uses the old one, and a text '1' is refused too.
 */
export const RC_SYNC_PROTOCOL_VERSION = 1;

/**
 * A hello with a role outside this list is malformed as a whole.
 */
export const RC_SYNC_CONSUMER_ROLES = [
  'mobile_consumer',
  'web_consumer',
  'desktop_consumer',
] as const;

/**
 * Each name is also a kind of frame, which is what lets `rcSyncAllowsKind` look up a kind
 * directly. The two kinds that are missing here, `hello` and `hello_ack`, are the ones that do the
 * negotiating.
 */
export const RC_SYNC_CONSUMER_CAPABILITIES = [
  'history_list',
  'history_snapshot',
  'history_advance',
  'history_delete',
  'sync_resume',
  'sync_replay',
  'heartbeat_status',
  'link_probe',
  'mobile_seen',
  'query',
] as const;

export type RcSyncRole = (typeof RC_SYNC_CONSUMER_ROLES)[number];
/**
 * Taken from the array, so that the type and the check at run time cannot drift apart.
 */
export type RcSyncCapability = (typeof RC_SYNC_CONSUMER_CAPABILITIES)[number];

// --- what a body holds; fields that are not named here may come along

type Check<T> = (value: unknown) => value is T;
/**
 * Gets the type back out of a guard, so each body is described once, in `BODY_CHECKS`, and its
 * type follows.
 */
type Checked<C> = C extends Check<infer T> ? T : never;

/**
 * `typeof` gives 'object' for null and for arrays as well, so both are ruled out by hand.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const isText = (value: unknown): value is string => typeof value === 'string';
const isId = (value: unknown): value is string => isText(value) && value !== '';
const isFlag = (value: unknown): value is boolean => typeof value === 'boolean';
/**
 * Does not convert: the text '5' fails, as do NaN and Infinity. Negative numbers and fractions
 * pass.
 */
const isTime = (value: unknown): value is number => Number.isFinite(value);
/** A server sequence number. */
export const isHead = (value: unknown): value is number =>
  Number.isSafeInteger(value) && Number(value) >= 0;
/**
 * Accepts undefined too, so a field with this check may be absent: a history row without `row`
 * still passes.
 */
const isAnything = (_value: unknown): _value is unknown => true;

const oneOf =
  <T>(known: readonly T[]): Check<T> =>
  (value): value is T =>
    known.some((one) => one === value);
const listOf =
  <T>(check: Check<T>): Check<T[]> =>
  (value): value is T[] =>
    Array.isArray(value) && value.every(check);
/**
 * Lets a field be absent, but not null: `complete: null` makes a `sync_replay` malformed.
 */
const optional =
  <T>(check: Check<T>): Check<T | undefined> =>
  (value): value is T | undefined =>
    value === undefined || check(value);
/**
 * Walks the named fields and not those of the value, which is why extra fields pass unseen. An
 * absent field is read as undefined and fails unless its own check takes that.
 */
const shape =
  <T extends object>(fields: { [Name in keyof T]: Check<T[Name]> }): Check<T> =>
  (value): value is T =>
    isRecord(value) &&
    Object.entries<Check<unknown>>(fields).every(([name, check]) => check(value[name]));

/**
 * Asked of each entry in a hello, so a single unknown name makes the whole hello malformed.
 */
const isCapability = oneOf(RC_SYNC_CONSUMER_CAPABILITIES);
const row = { thread_id: isId, server_head: isHead, row: isAnything };
const isBatchList = listOf(
  shape({
    thread_id: isId,
    from_server_seq: isHead,
    to_server_seq: isHead,
    frames: listOf(isAnything),
  }),
);

/**
 * The keys are the kinds that exist: an entry added here extends `RcSyncKind`, `RcSyncBody`,
 * `RcSyncFrame` and the decoder together.
 */
const BODY_CHECKS = {
  hello: shape({
    peer_id: isId,
    role: oneOf(RC_SYNC_CONSUMER_ROLES),
    supported_versions: listOf(isTime),
    capabilities: listOf(isCapability),
    resume_cursor: optional(isText),
  }),
  // A newer server may know more capabilities; whether they were offered is judged against the hello.
  hello_ack: shape({ capabilities: listOf(isText), heartbeat_interval_ms: optional(isTime) }),
  mobile_seen: shape({
    sent_at_ms: isTime,
    threads: listOf(shape({ thread_id: isId, mobile_seen_server_head: isHead })),
    seen_trigger: optional(isText),
  }),
  sync_resume: shape({
    cursor: isText,
    threads: listOf(
      shape({
        thread_id: isId,
        watermarks: shape({
          local_source_head: isHead,
          uploaded_source_head: isHead,
          durable_server_head: isHead,
          mobile_seen_server_head: isHead,
        }),
      }),
    ),
  }),
  history_snapshot: shape({
    cursor: isText,
    snapshot_id: isText,
    threads: listOf(shape({ ...row, frames: optional(listOf(isAnything)) })),
  }),
  history_advance: shape({ cursor: isText, batches: isBatchList }),
  sync_replay: shape({ cursor: isText, batches: isBatchList, complete: optional(isFlag) }),
  history_list: shape({ cursor: isText, rows: listOf(shape(row)) }),
  history_delete: shape({ cursor: isText, thread_ids: listOf(isId) }),
  heartbeat_status: isRecord,
  link_probe: isRecord,
  query: isRecord,
};

export type RcSyncKind = keyof typeof BODY_CHECKS;
export type RcSyncBody<Kind extends RcSyncKind> = Checked<(typeof BODY_CHECKS)[Kind]>;
/** A frame whose body has been checked. */
export type RcSyncFrame = {
  /**
   * Builds one member for each kind and then joins them into a union, so that testing `kind`
   * narrows `body`.
   */
  [Kind in RcSyncKind]: { kind: Kind; body: RcSyncBody<Kind> };
}[RcSyncKind];

/**
 * Bad input comes back as a value and is not thrown, so a caller has to look at `ok` before it can
 * reach the frame.
 */
type Decoded = { ok: true; frame: RcSyncFrame } | { ok: false; error: string };

// --- reading and writing

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // No JSON text parses to undefined, and `isRecord` refuses it, so broken text ends as an
    // ordinary decoding error.
    return undefined;
  }
}

/**
 * Asks for an own key, because a kind such as 'toString' would otherwise be found on the prototype
 * and be called as a check.
 */
const isKind = (kind: unknown): kind is RcSyncKind =>
  typeof kind === 'string' && Object.hasOwn(BODY_CHECKS, kind);

const isFrame = (message: Record<string, unknown>): message is RcSyncFrame =>
  isKind(message.kind) && BODY_CHECKS[message.kind](message.body);

function checkFrame(message: unknown): Decoded {
  // The kind is settled before the body, so that the second error can name it: a `history_delete`
  // whose `thread_ids` is [5] gives 'malformed history_delete'.
  if (!isRecord(message) || !isKind(message.kind)) return { ok: false, error: 'unknown kind' };
  return isFrame(message)
    ? { ok: true, frame: { ...message } }
    : { ok: false, error: `malformed ${message.kind}` };
}

/** A frame on its own, as it may be stored. @uncalled */
export const decodeRcSyncFrameText = (text: string): Decoded => checkFrame(parse(text));

/** A frame as it travels. */
export function decodeRcSyncNotificationText(text: string): Decoded {
  const envelope = parse(text);
  if (!isRecord(envelope) || envelope.method !== RC_SYNC_METHOD || !isRecord(envelope.params)) {
    return { ok: false, error: 'not a frame of this stream' };
  }
  const { protocol_version: version, message } = envelope.params;
  // The version is judged before the message is looked at, so a frame of another version is
  // reported as that and not as malformed.
  return version === RC_SYNC_PROTOCOL_VERSION
    ? checkFrame(message)
    : { ok: false, error: 'another protocol version' };
}

/**
 * The body is held to its type by the compiler alone. A NaN in a time field becomes null in JSON,
 * and the decoder at the other end then refuses the frame.
 */
export const encodeRcSyncNotification = <Kind extends RcSyncKind>(
  kind: Kind,
  body: RcSyncBody<Kind>,
): string =>
  JSON.stringify({
    method: RC_SYNC_METHOD,
    params: { protocol_version: RC_SYNC_PROTOCOL_VERSION, message: { kind, body } },
  });

// --- agreeing on what may be sent

type Hello = RcSyncBody<'hello'>;
type HelloAck = RcSyncBody<'hello_ack'>;

/** The server's part: agrees to what both know. The client refuses an answer without anything in common. */
export const negotiateRcSyncHelloAck = (hello: Hello, offered: HelloAck): HelloAck => ({
  ...offered,
  capabilities: offered.capabilities.filter((name) =>
    hello.capabilities.some((own) => own === name),
  ),
});

/** The client's part: why the answer does not fit the hello, or null. */
export function checkRcSyncHelloAckAgainstHello(hello: Hello, ack: HelloAck): string | null {
  // Needs its own test, since `every` is true for an empty list and would let such an answer pass.
  if (ack.capabilities.length === 0) return 'no capability in common';
  const isOffered = (name: string) => hello.capabilities.some((own) => own === name);
  // With 'query' and 'link_probe' offered, an answer of 'query' and 'history_list' is refused
  // because of the second name.
  return ack.capabilities.every(isOffered) ? null : 'a capability that was not offered';
}

/**
 * A set taken from an accepted answer holds neither `hello` nor `hello_ack`, so those two get
 * false here and must be sent without asking.
 */
export const rcSyncAllowsKind = (negotiated: ReadonlySet<string>, kind: RcSyncKind): boolean =>
  negotiated.has(kind);
