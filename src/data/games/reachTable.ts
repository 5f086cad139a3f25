import { APP_VERSION } from '@/data/build/appVersion';
import { ageMs, clock } from '@/data/clock';
import { cancelAfter } from '@/data/http/cancelAfter';
import { fetchWithoutCookies } from '@/data/http/fetchWithoutCookies';
import { isRecord } from '@/data/http/jsonFields';
import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

/** Remembers which page addresses were found gone or reachable, each finding for a limited time. */
export type ReachClass = 'gone' | 'reachable' | 'unknown';
export type ProbeResult = { status: number } | { failed: true };
export type ReachEntry = { readonly reach: 'gone' | 'reachable'; readonly at: number };
type ReachTable = ReadonlyMap<string, ReachEntry>;

export const REACH_TTL_MS = { gone: 21_600_000, reachable: 172_800_000 } as const;
export const REACH_SWEEP_INTERVAL_MS = 1_800_000;
export const REACH_SWEEP_WORKERS = 4;
export const REACH_REWRITE_MIN_MS = 60_000;
/** More than a page takes to answer. */
const PROBE_TIMEOUT_MS = 10_000;

// --- rules

export function classifyReach(result: ProbeResult): ReachClass {
  if ('failed' in result) return 'unknown';
  const { status } = result;
  if (status === 404 || status === 410) return 'gone';
  return status >= 200 && status < 400 ? 'reachable' : 'unknown';
}

export const isExpired = ({ reach, at }: ReachEntry, now: number): boolean =>
  ageMs(at, now) >= REACH_TTL_MS[reach];

export const reachOf = (entry: ReachEntry | undefined, now: number): ReachClass =>
  !entry || isExpired(entry, now) ? 'unknown' : entry.reach;

export const isVisibleReach = (reach: ReachClass): boolean => reach !== 'gone';

export const reachCacheKey = (address: string, version: string): string =>
  `${version}\u0000${address}`;

export const filterVisible = <Item>(
  items: readonly Item[],
  addressOf: (item: Item) => string,
  lookup: (key: string) => ReachEntry | undefined,
  version: string,
  now: number,
): Item[] =>
  items.filter((item) =>
    isVisibleReach(reachOf(lookup(reachCacheKey(addressOf(item), version)), now)),
  );

// --- the table

let table: ReachTable | null = null;
const tableChange = createSignal();

const isReachEntry = (value: unknown): value is ReachEntry =>
  isRecord(value) &&
  (value.reach === 'gone' || value.reach === 'reachable') &&
  Number.isFinite(value.at);

function readStoredTable(): ReachTable {
  const stored = kvGetJson(KV_KEYS.arcadeReach);
  const entries = new Map<string, ReachEntry>();
  if (!isRecord(stored)) return entries;
  for (const [key, entry] of Object.entries(stored)) {
    if (isReachEntry(entry)) entries.set(key, entry);
  }
  return entries;
}

/** The table as it is now. Every write makes a new one, so screens can tell by identity. */
export const currentReachTable = (): ReachTable => (table ??= readStoredTable());

function writeTable(next: ReachTable, isWorthStoring = true): void {
  table = next;
  if (isWorthStoring) kvSetJson(KV_KEYS.arcadeReach, Object.fromEntries(next));
  tableChange.emit();
}

/** Called after every write of the table. */
export const subscribeReach = tableChange.subscribe;

export const reachIn = (reachTable: ReachTable, address: string, now: number): ReachClass =>
  reachOf(reachTable.get(reachCacheKey(address, APP_VERSION)), now);

export const reachFor = (address: string, now = clock.now()): ReachClass =>
  reachIn(currentReachTable(), address, now);

/** An answer that tells nothing changes nothing; the same finding again within a minute neither. */
export function recordProbe(address: string, result: ProbeResult, at = clock.now()): void {
  const reach = classifyReach(result);
  if (reach === 'unknown') return;
  const key = reachCacheKey(address, APP_VERSION);
  const known = currentReachTable().get(key);
  if (known?.reach === reach && ageMs(known.at, at) < REACH_REWRITE_MIN_MS) return;
  // The table is stored whole. That a page is as it was can wait for the next news.
  const isNews = reachFor(address, at) !== reach;
  writeTable(new Map(currentReachTable()).set(key, { reach, at }), isNews);
}

// --- the sweep

type ProbeOptions = {
  now?: number;
  fetchImpl?: (address: string, init: { method: 'GET' }) => Promise<{ status: number }>;
};
type SweepOptions = ProbeOptions & {
  /** Also when the last sweep was just now. */
  force?: boolean;
};

const fetchPage = (address: string, init: { method: 'GET' }): Promise<{ status: number }> =>
  cancelAfter(PROBE_TIMEOUT_MS, (signal) => fetchWithoutCookies(address, { ...init, signal }));

let lastSweepAtMs = 0;

/** Forgets what counts no more and probes the addresses not known; gives how many answered. */
export async function sweepReach(
  addresses: readonly string[],
  { now = clock.now(), force = false, fetchImpl }: SweepOptions = {},
): Promise<number> {
  if (!force && ageMs(lastSweepAtMs, now) < REACH_SWEEP_INTERVAL_MS) return 0;
  lastSweepAtMs = now;
  const ofThisVersion = reachCacheKey('', APP_VERSION);
  const known = [...currentReachTable()];
  const valid = known.filter(
    ([key, entry]) => key.startsWith(ofThisVersion) && !isExpired(entry, now),
  );
  if (valid.length < known.length) writeTable(new Map(valid));
  const unknown = addresses.filter((address) => reachFor(address, now) === 'unknown');
  return probePages(unknown, { now, fetchImpl });
}

/** Asks for each page, whatever was found before; gives how many answered. */
export async function probePages(
  addresses: readonly string[],
  { now = clock.now(), fetchImpl = fetchPage }: ProbeOptions = {},
): Promise<number> {
  const pending = addresses.values();
  let answered = 0;
  async function probePending(): Promise<void> {
    // The workers share one iterator, so each address is taken once.
    for (const address of pending) {
      try {
        const { status } = await fetchImpl(address, { method: 'GET' });
        recordProbe(address, { status }, now);
        answered += 1;
      } catch {
        // No answer tells nothing about the page.
      }
    }
  }
  await Promise.all(Array.from({ length: REACH_SWEEP_WORKERS }, probePending));
  return answered;
}
