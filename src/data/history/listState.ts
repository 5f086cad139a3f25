// Nothing calls this yet: the agent's own thread list will.
import { clock } from '@/data/clock';
import type { HotState } from '@/data/updates/updateRules';

import { createSightings } from './sightings';

/** What a row of a thread list says of its thread, and where in the list it stands. */

type RowFacts = {
  /**
   * Where the row stands while its machine can be reached; sectionForState overrides it otherwise.
   */
  section: Section;
  /** What the user can do about it, as the end of the text's key. */
  cta?: 'answer' | 'review' | 'inquire' | 'resume' | 'retry';
  /**
   * Not the same as having ended: "unknown" and "syncStalled" are of the type "terminal" without
   * being over.
   */
  type: 'attention' | 'progress' | 'terminal';
  /** The thread has ended, for now or for good. */
  isOver?: true;
  isFrozen?: true;
};

/**
 * The Section type and the keys of countBySection both follow from this list, so a new section is
 * added here.
 */
export const SECTIONS = ['attention', 'working', 'completed', 'history'] as const;
export type Section = (typeof SECTIONS)[number];

/**
 * The one table behind states, sections, actions and types. A new state needs a row here and a
 * rule in mapWireStatusToListState that yields it. The literal types are kept, so RowState is the
 * exact set of keys while each row is still checked against RowFacts.
 */
const ROWS = {
  needsInput: { section: 'attention', cta: 'answer', type: 'attention' },
  waitingApproval: { section: 'attention', cta: 'review', type: 'attention' },
  starting: { section: 'working', type: 'progress' },
  running: { section: 'working', type: 'progress' },
  queued: { section: 'working', type: 'progress' },
  stuck: { section: 'history', cta: 'inquire', type: 'terminal', isOver: true, isFrozen: true },
  paused: { section: 'history', cta: 'resume', type: 'terminal', isOver: true, isFrozen: true },
  doneUnread: { section: 'completed', type: 'terminal', isOver: true },
  done: { section: 'completed', type: 'terminal', isOver: true },
  failed: { section: 'completed', cta: 'retry', type: 'terminal', isOver: true, isFrozen: true },
  canceled: { section: 'history', type: 'terminal', isOver: true, isFrozen: true },
  unknown: { section: 'working', type: 'terminal' },
  syncStalled: { section: 'working', type: 'terminal' },
} as const satisfies Record<string, RowFacts>;

export type RowState = keyof typeof ROWS;
export const ROW_STATES = Object.keys(ROWS) as RowState[];

/**
 * Widens the row to RowFacts, so that optional facts can be read from states that do not set them.
 */
const factsOf = (state: RowState): RowFacts => ROWS[state];

// --- texts, by their keys in the core catalog

export const rowStateLabelKey = (state: RowState) => `list.state.${state}` as const;

/**
 * Gives "list.cta.inquire" for "stuck", and undefined for states that offer nothing to do, such as
 * "done".
 */
export function rowStateCtaKey(state: RowState) {
  const { cta } = factsOf(state);
  return cta && (`list.cta.${cta}` as const);
}

/** Of the list as a whole; its texts stand under "list.level.". */
export const LIST_LEVEL_STATES = [
  'loading',
  'emptyNewUser',
  'emptyFiltered',
  'loadFailed',
  'offline',
  'paginationFooter',
  'refreshing',
  'reconnecting',
  'batchEdit',
] as const;

// --- from the gateway's status to the row's

type Bucket = 'active' | 'done' | 'stalled' | 'failed' | 'canceled' | 'paused' | 'queued';

/** The statuses that the gateway has agreed on. Waiting for what is told by other signals. */
export const CONTRACT_STATUS_BUCKET = {
  thinking: 'active',
  working: 'active',
  complete: 'done',
  waiting: undefined,
  recovering: 'active',
  stalled: 'stalled',
} as const;

/**
 * Several spellings lead to one bucket, and keys must be in lower case because the lookup is. A
 * Map finds nothing for inherited names such as "constructor", which a plain object would.
 * "waiting" is listed with undefined, so it reads the same as a status that is absent.
 */
const BUCKET_OF_STATUS = new Map<string, Bucket | undefined>([
  ...Object.entries(CONTRACT_STATUS_BUCKET),
  ['running', 'active'],
  ['active', 'active'],
  ['completed', 'done'],
  ['done', 'done'],
  ['failed', 'failed'],
  ['error', 'failed'],
  ['canceled', 'canceled'],
  ['cancelled', 'canceled'],
  ['aborted', 'canceled'],
  ['paused', 'paused'],
  ['suspended', 'paused'],
  ['queued', 'queued'],
  ['pending', 'queued'],
]);

const unbucketed = createSightings(
  (status, count) =>
    `[listState] wire status not bucketed: status="${status}" count=${count} -> row state "unknown"`,
);
export const unbucketedWireStatusReport = unbucketed.report;
export const resetUnbucketedWireStatusCounts = unbucketed.reset;

/**
 * A missing or empty status is not counted as strange. One without a bucket is noted on every
 * call, "waiting" included.
 */
function bucketOf(statusType = ''): Bucket | undefined {
  const status = statusType.toLowerCase();
  const bucket = BUCKET_OF_STATUS.get(status);
  if (status && !bucket) unbucketed.note(status);
  return bucket;
}

/**
 * Several signals may be set at once and contradict each other; the order of the rules settles
 * that, not the order of the fields.
 */
export type ThreadStatusSignals = {
  /** The gateway's word. */
  statusType?: string;
  syncStalled?: boolean;
  failed?: boolean;
  canceled?: boolean;
  paused?: boolean;
  pendingApproval?: boolean;
  pendingAsk?: boolean;
  /**
   * More than zero proves the thread alive, whatever the pulse says.
   */
  activeWorkers?: number;
  /** "stalled" when the thread gives no sign of life. */
  pulseKind?: string;
  /**
   * Matters only for a thread that turns out to be done.
   */
  unread?: boolean;
  openTurn?: boolean;
  planPending?: boolean;
};

/** The first rule that holds decides. */
export function mapWireStatusToListState(signals: ThreadStatusSignals): RowState {
  // Looked up before any rule, so a strange status is counted even when another signal decides the
  // state.
  const bucket = bucketOf(signals.statusType);
  const isSilent = signals.pulseKind === 'stalled';
  const done = signals.unread ? 'doneUnread' : 'done';

  // Stands first because the other signals may be out of date once syncing has stalled.
  if (signals.syncStalled === true) return 'syncStalled';
  if (signals.failed || bucket === 'failed') return 'failed';
  if (signals.canceled || bucket === 'canceled') return 'canceled';
  if (signals.paused || bucket === 'paused') return 'paused';
  // Waiting for the user comes before every sign of progress, and an approval before a question:
  // with both pending the row says "waitingApproval".
  if (signals.pendingApproval) return 'waitingApproval';
  if (signals.pendingAsk) return 'needsInput';
  // The gateway's own "stalled" outweighs active workers, whereas a silent pulse, tested further
  // down, does not.
  if (bucket === 'stalled') return 'stuck';
  if ((signals.activeWorkers ?? 0) > 0) return 'running';
  // Must precede the open turn: a silent thread that is done stays done, although its turn was
  // never closed. With a pulse, the same thread goes on to the next rule and is running.
  if (bucket === 'done' && isSilent) return done;
  if (signals.openTurn === true) {
    // Silence needs a known status beside it. Without one, the open turn alone makes the row
    // "starting" or "running".
    if (bucket && isSilent) return 'stuck';
    return signals.planPending ? 'starting' : 'running';
  }
  if (signals.planPending) return 'starting';
  if (bucket === 'queued') return 'queued';
  if (bucket === 'active') return 'running';
  // A missing status, "waiting" and strange ones end here as "unknown" when no other signal has
  // decided.
  return bucket === 'done' ? done : 'unknown';
}

// --- sections

/** A thread whose machine is out of reach can only ask for attention. */
export function sectionForState(state: RowState, reachable = true): Section {
  // Running work out of reach moves to the history, while "needsInput" stays under attention.
  const { section } = factsOf(state);
  return reachable || section === 'attention' ? section : 'history';
}

export type ThreadListRow = {
  state: RowState;
  reachable?: boolean;
  completedAtMs?: number;
  updatedAtMs?: number;
};

/**
 * Every name gets a number, zero if it was not found, so readers need no fallback. The cast is
 * needed because Object.fromEntries loses the names.
 */
const countEach = <Name extends string>(names: readonly Name[], found: readonly Name[]) =>
  Object.fromEntries(
    names.map((name) => [name, found.filter((one) => one === name).length]),
  ) as Record<Name, number>;

/**
 * Goes by the section after reachability, so an unreachable thread that is done counts as history
 * and not as completed.
 */
export const countBySection = (rows: readonly ThreadListRow[]): Record<Section, number> =>
  countEach(
    SECTIONS,
    rows.map(({ state, reachable }) => sectionForState(state, reachable)),
  );

export const countByState = (rows: readonly ThreadListRow[]): Record<RowState, number> =>
  countEach(
    ROW_STATES,
    rows.map(({ state }) => state),
  );

/**
 * The last update stands in only when no completion time is known; an earlier completion time is
 * not overruled by a later update.
 */
export const completionMsOf = (completedAtMs?: number, updatedAtMs?: number): number | undefined =>
  completedAtMs ?? updatedAtMs;

/** Since the device's midnight. */
export function countCompletedToday(
  rows: readonly ThreadListRow[],
  nowMs: number = clock.now(),
): number {
  // Setting the hours on a Date works in the device's time zone and returns milliseconds, ready to
  // compare.
  const midnightMs = new Date(nowMs).setHours(0, 0, 0, 0);
  // A row without any time counts as zero, long before midnight, and is left out. Failed and
  // canceled threads are left out by their state.
  return rows.filter(
    ({ state, completedAtMs, updatedAtMs }) =>
      isCompleted(state) && (completionMsOf(completedAtMs, updatedAtMs) ?? 0) >= midnightMs,
  ).length;
}

// --- questions

export const isFailed = (state: string | undefined): boolean => state === 'failed';
export const isCanceled = (state: string | undefined): boolean => state === 'canceled';
export const itemTypeForState = (state: RowState) => factsOf(state).type;
export const isUnreadCompleted = (state: RowState): boolean => state === 'doneUnread';
export const isCompleted = (state: RowState): boolean =>
  state === 'done' || isUnreadCompleted(state);
/**
 * Reads isOver and not the type, so "unknown" and "syncStalled" are not terminal here although
 * their type says "terminal".
 */
export const isTerminal = (state: RowState): boolean => factsOf(state).isOver === true;
/**
 * True for "needsInput" and "waitingApproval" only. Failed rows offer a retry but are not of this
 * type.
 */
export const needsBossAction = (state: RowState): boolean =>
  itemTypeForState(state) === 'attention';
export const isInFlight = (state: RowState): boolean => itemTypeForState(state) === 'progress';
export const isStatusUnknown = (state: RowState): boolean => state === 'unknown';
/** No other state is drawn in the colour of danger. */
export const allowsDangerColor = isFailed;
/**
 * Being out of reach freezes a row in any state. Otherwise the table decides, so "failed" is
 * frozen and "done" is not.
 */
export const isRowFrozen = (state: RowState, reachable = true): boolean =>
  !reachable || factsOf(state).isFrozen === true;
/**
 * Compares the exact word, so "error" or "Failed" does not count, unlike in the buckets above.
 */
export const isWireItemFailedStatus = isFailed;

export const isHotUpdateDownloading = (state: HotState): boolean => state === 'downloading';
export const isHotUpdateFailed = (state: HotState): boolean => state === 'failed';
