/*
 * Keeps what the device remembers about notifications in memory, with a store behind it that can
 * be set later. Reads are answered from memory. A change replaces the state or the preferences
 * with a new object, writes everything to the store if there is one, and then tells the
 * subscribers. Setting a store loads its content over what is in memory, so it should be set
 * before changes are made that have to last.
 */
import { PET_REPORT_PUSH_PREF } from '@/data/build/brand.gen';
import { ageMs, clock } from '@/data/clock';
import { fieldsOf, parseJson } from '@/data/http/jsonFields';
import { createSignal } from '@/data/signals/signal';
import { KV_KEYS } from '@/data/storage/kv';

/** What this device remembers about notifications: switched on or not, refused, failed, and for what. */
export type PushLocalState = Readonly<{
  enabled: boolean;
  /** The user waved the app's own question aside. */
  promptDismissedAt: number | null;
  nudgeDismissed: boolean;
  /** The user refused the system's permission. */
  deniedAt: number | null;
  registerFailCount: number;
  registerFailAt: number | null;
}>;

const PREF_IDS = [
  'taskDone',
  'needsDecision',
  'taskFailed',
  'deliveryReview',
  'petReportReady',
] as const;
export type PushPrefId = (typeof PREF_IDS)[number];
export type PushPrefs = Readonly<Record<PushPrefId, boolean>>;

const hasPetReports = PET_REPORT_PUSH_PREF !== '';
/**
 * Without pet reports in the build the id is left out here, so load ignores a stored choice for it
 * and the preference keeps its false default.
 */
const PUSH_PREF_IDS = PREF_IDS.filter((id) => id !== 'petReportReady' || hasPetReports);

/** Undefined deletes. */
export type PushStateStore = {
  get(key: string): string | undefined;
  set(key: string, value: string | undefined): void;
};

const DEFAULTS: PushLocalState = {
  enabled: false,
  promptDismissedAt: null,
  nudgeDismissed: false,
  deniedAt: null,
  registerFailCount: 0,
  registerFailAt: null,
};

let store: PushStateStore | null = null;
let state = DEFAULTS;
let prefs: PushPrefs = {
  taskDone: true,
  needsDecision: true,
  taskFailed: true,
  deliveryReview: true,
  petReportReady: hasPetReports,
};

const changed = createSignal();
export const subscribePushState = changed.subscribe;
export const readPushLocalState = (): PushLocalState => state;

// --- storage

function load({ get }: PushStateStore): void {
  // Missing text, text that is not a number, and '0' all become null: 'yesterday' gives NaN, which
  // is falsy.
  const number = (key: string) => Number(get(key)) || null;
  // The new state is built in full before it is assigned, so a read that throws leaves the old one
  // whole.
  state = {
    enabled: get(KV_KEYS.pushEnabled) === '1',
    promptDismissedAt: number(KV_KEYS.pushPromptDismissed),
    nudgeDismissed: get(KV_KEYS.pushNudgeDismissed) === '1',
    deniedAt: number(KV_KEYS.pushDenied),
    registerFailCount: Math.max(0, number(KV_KEYS.pushRegisterFailCount) ?? 0),
    registerFailAt: number(KV_KEYS.pushRegisterFailAt),
  };
  const stored = fieldsOf(parseJson(get(KV_KEYS.pushPrefs) ?? ''));
  // Only real booleans are taken over; a stored 'no' is skipped and the value in memory stands.
  const known = PUSH_PREF_IDS.filter((id) => typeof stored[id] === 'boolean');
  prefs = { ...prefs, ...Object.fromEntries(known.map((id) => [id, stored[id]])) };
}

function persist({ set }: PushStateStore): void {
  const flag = (value: boolean) => (value ? '1' : undefined);
  // Null and 0 both delete the key, which load reads back as null for a time and as 0 for the
  // count.
  const number = (value: number | null) => (value ? String(value) : undefined);
  set(KV_KEYS.pushEnabled, flag(state.enabled));
  set(KV_KEYS.pushPromptDismissed, number(state.promptDismissedAt));
  set(KV_KEYS.pushNudgeDismissed, flag(state.nudgeDismissed));
  set(KV_KEYS.pushDenied, number(state.deniedAt));
  set(KV_KEYS.pushRegisterFailCount, number(state.registerFailCount));
  set(KV_KEYS.pushRegisterFailAt, number(state.registerFailAt));
  set(KV_KEYS.pushPrefs, JSON.stringify(prefs));
}

/** Storage that fails leaves what is remembered in this run. */
function withStore(run: (store: PushStateStore) => void): void {
  try {
    if (store) run(store);
  } catch {
    // remembered for this run only
  }
  // Outside the try, so subscribers hear of the change in memory even when the store failed or
  // there is none.
  changed.emit();
}

export function setPushStateStore(next: PushStateStore | null): void {
  // With null there is nothing to load: the state in memory stays, and later changes are no longer
  // stored.
  store = next;
  withStore(load);
}

// --- changes

export function setPushLocalState(fields: Partial<PushLocalState>): void {
  // Fields not named keep their value. The object is replaced, not altered, so a state read
  // earlier stays as it was.
  state = { ...state, ...fields };
  withStore(persist);
}

/** Forgets for this run; what is stored stays. */
export function resetPushLocalState(): void {
  // This doesn't go through withStore, because persist would overwrite the stored values with the
  // defaults. The preferences are left alone.
  state = DEFAULTS;
  changed.emit();
}

/**
 * Being enabled proves that an earlier refusal no longer holds, so both change in one step and
 * subscribers never see them at odds.
 */
export const markEnabled = (): void => setPushLocalState({ enabled: true, deniedAt: null });
export const markDisabled = (): void => setPushLocalState({ enabled: false });
export const markDenied = (at = clock.now()): void => setPushLocalState({ deniedAt: at });

/**
 * Each failure moves the time forward too, so the 30 days count from the latest one.
 */
export const markRegisterFailed = (at = clock.now()): void =>
  setPushLocalState({ registerFailCount: state.registerFailCount + 1, registerFailAt: at });

export function clearRegisterFailures(): void {
  // With nothing to clear, a write and a signal to the subscribers are saved.
  if (state.registerFailCount === 0 && state.registerFailAt === null) return;
  setPushLocalState({ registerFailCount: 0, registerFailAt: null });
}

const PUSH_REGISTER_FAIL_THRESHOLD = 2;
/**
 * The age must be below this. Two failures, the latest 29 days ago, still count; at 30 days
 * exactly they don't, though the count itself stays stored.
 */
const PUSH_REGISTER_FAIL_TTL_MS = 30 * 24 * 60 * 60 * 1000;

/** It failed again and again, and lately. */
export const deviceLikelyCannotRegister = (
  { enabled, registerFailCount, registerFailAt }: PushLocalState,
  now = clock.now(),
): boolean =>
  !enabled &&
  registerFailCount >= PUSH_REGISTER_FAIL_THRESHOLD &&
  registerFailAt !== null &&
  ageMs(registerFailAt, now) < PUSH_REGISTER_FAIL_TTL_MS;

// --- what to be notified of; no screen asks yet

export const readPushPrefs = (): PushPrefs => prefs;

export function setPushPref(id: PushPrefId, wanted: boolean): void {
  // A new object, so that preferences read earlier don't change in the reader's hands.
  prefs = { ...prefs, [id]: wanted };
  withStore(persist);
}
