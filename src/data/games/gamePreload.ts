import { clock } from '@/data/clock';
import { createSignal } from '@/data/signals/signal';

import { preconnectHtml, prefetchHtml } from './preloadMarkup';
import {
  discoverPlan,
  MANIFEST_MAX_BYTES_PER_GAME,
  PREFETCH_MAX_BYTES_PER_GAME,
  type PrefetchPlan,
} from './prefetchPlan';
import { recentPlayedKeys } from './recentlyPlayed';

/**
 * Fills the cache that all web views share with what game pages will load. It decides on a page of hints,
 * which the hidden web view then shows.
 */
export const PREFETCH_MAX_GAMES = 3;
export const PREFETCH_DELAY_MS = 1500;

export type PrefetchTarget = { key: string; url: string };

/** What came of a landing's prefetch. Bytes are -1 when nobody declared them. */
export type PrefetchReport = {
  ok: boolean;
  source: 'manifest' | 'legacy' | 'error';
  urls: number;
  bytes: number;
};

/** `seq` rises with every change of the page. */
export type PreloadSnapshot = { html: string | null; baseUrl: string; seq: number };

const log = (line: string): void => console.log(`[game-preload] ${line}`);
const reasonOf = (error: unknown): string => String(error).slice(0, 80);

// --- the page of hints

let snapshot: PreloadSnapshot = { html: null, baseUrl: '', seq: 0 };
const pageChange = createSignal();
export const subscribePreload = pageChange.subscribe;

export const preloadSnapshot = (): PreloadSnapshot => snapshot;

const nobodyWaits = (_isComplete: boolean): void => {};
let endLoading = nobodyWaits;

function show(html: string | null, baseUrl = ''): void {
  endLoading(false);
  endLoading = nobodyWaits;
  snapshot = { html, baseUrl, seq: snapshot.seq + 1 };
  pageChange.emit();
}

/** Has the web view fetch all that the plan names; false when something else came before the end. */
function load({ pageUrl, urls, corsUrls }: PrefetchPlan): Promise<boolean> {
  // Web views keep a page that is fetched ahead only for its own origin.
  show(prefetchHtml(urls, corsUrls), pageUrl);
  return new Promise((resolve) => {
    endLoading = resolve;
  });
}

/** The web view has fetched, or given up, everything that this page of hints names. */
export function notePreloaded(seq: number): void {
  if (seq === snapshot.seq) endLoading(true);
}

let warmed = false;

/** Opens connections to where game pages come from; once in the life of the process. */
export function warmGameWebView(origins: readonly string[]): void {
  if (warmed) return;
  warmed = true;
  log(`warm origins=${origins.length}`);
  show(preconnectHtml(origins), origins[0]);
}

// --- one prefetch at a time, and none while a game is open: then the network is the game's

type Run = { timer?: ReturnType<typeof setTimeout> };

let run: Run | null = null;
let paused = false;

function stopRun(): void {
  clearTimeout(run?.timer);
  run = null;
}

function endRun(ended: Run): void {
  if (run !== ended) return;
  run = null;
  show(null);
}

export function pauseGamePreload(): void {
  paused = true;
  stopRun();
  if (snapshot.html !== null) show(null);
}

/** Brings nothing back by itself; the next prefetch does. */
export function resumeGamePreload(): void {
  paused = false;
}

// --- games that are likely to be opened

/** As the latest schedule has them. */
let targets: readonly PrefetchTarget[] = [];
/** Those that were fetched, and the one that is being fetched. */
const taken = new Set<string>();

export function pickPrefetchKeys(
  first: readonly string[],
  second: readonly string[],
  max = PREFETCH_MAX_GAMES,
): string[] {
  return [...new Set([...first, ...second])].slice(0, max);
}

/** Those played last come before the others. */
function nextTarget(failed?: ReadonlySet<string>): PrefetchTarget | undefined {
  const keys = targets.map(({ key }) => key);
  const recent = recentPlayedKeys().filter((key) => keys.includes(key));
  const due = pickPrefetchKeys(recent, keys).find((key) => !taken.has(key) && !failed?.has(key));
  return targets.find(({ key }) => key === due);
}

/** Prefetches the first few of the games a little later. A prefetch that runs goes on with the new list. */
export function scheduleGamePrefetch(games: readonly PrefetchTarget[]): void {
  targets = games;
  if (paused || run || !nextTarget()) return;
  const ours: Run = {};
  ours.timer = setTimeout(() => void prefetchGames(ours), PREFETCH_DELAY_MS);
  run = ours;
}

async function prefetchGames(ours: Run): Promise<void> {
  const failed = new Set<string>();
  for (let next = nextTarget(failed); next; next = nextTarget(failed)) {
    const { key } = next;
    taken.add(key);
    const plan = await planOf(next);
    const isFetched = run === ours && plan !== null && (await load(plan));
    if (!isFetched) {
      taken.delete(key);
      failed.add(key);
    }
    if (run !== ours) return;
  }
  endRun(ours);
}

async function planOf({ key, url }: PrefetchTarget): Promise<PrefetchPlan | null> {
  const startedAt = clock.now();
  try {
    const plan = await discoverPlan(url, PREFETCH_MAX_BYTES_PER_GAME);
    log(`prefetch key=${key} urls=${plan.urls.length} discover_ms=${clock.now() - startedAt}`);
    return plan;
  } catch (error) {
    log(`discover fail key=${key} err=${reasonOf(error)}`);
    return null;
  }
}

// --- the game that a landing is about to open

/** Goes ahead of every other prefetch, with a larger budget. */
export async function prefetchLandingGame(
  { key, url }: PrefetchTarget,
  onReport: (report: PrefetchReport) => void = () => {},
): Promise<void> {
  const report = (result: PrefetchReport) => {
    try {
      onReport(result);
    } catch {
      // The listener's own concern.
    }
  };
  const startedAt = clock.now();
  paused = false;
  stopRun();
  const ours: Run = {};
  run = ours;
  try {
    const plan = await discoverPlan(url, MANIFEST_MAX_BYTES_PER_GAME);
    const { urls, source = 'legacy', bytes = -1 } = plan;
    report({ ok: true, source, urls: urls.length, bytes });
    if (run !== ours) return;
    log(`landing prefetch key=${key} urls=${urls.length} discover_ms=${clock.now() - startedAt}`);
    if (await load(plan)) taken.add(key);
  } catch (error) {
    report({ ok: false, source: 'error', urls: 0, bytes: -1 });
    log(`landing prefetch fail key=${key} err=${reasonOf(error)}`);
  }
  endRun(ours);
}
