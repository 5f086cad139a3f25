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

/** `seq` rises with every change of the markup. */
export type PreloadSnapshot = { html: string | null; seq: number };

let snapshot: PreloadSnapshot = { html: null, seq: 0 };
let paused = false;
let warmed = false;
let pendingSchedule: ReturnType<typeof setTimeout> | undefined;
const prefetched = new Set<string>();

const log = (line: string): void => console.log(`[game-preload] ${line}`);
const reasonOf = (error: unknown): string => String(error).slice(0, 80);

// --- the markup

const markupChange = createSignal();
export const subscribePreload = markupChange.subscribe;

export const preloadSnapshot = (): PreloadSnapshot => snapshot;

function show(html: string | null): void {
  snapshot = { html, seq: snapshot.seq + 1 };
  markupChange.emit();
}

/** Opens connections to where game pages come from; once in the life of the process. */
export function warmGameWebView(origins: readonly string[]): void {
  if (warmed) return;
  warmed = true;
  log(`warm origins=${origins.length}`);
  show(preconnectHtml(origins));
}

// --- while a game is open, the network is the game's

function cancelSchedule(): void {
  clearTimeout(pendingSchedule);
  pendingSchedule = undefined;
}

export function pauseGamePreload(): void {
  paused = true;
  cancelSchedule();
  if (snapshot.html !== null) show(null);
}

/** Brings nothing back by itself; the next prefetch does. */
export function resumeGamePreload(): void {
  paused = false;
}

// --- games that are likely to be opened

export function pickPrefetchKeys(
  first: readonly string[],
  second: readonly string[],
  max = PREFETCH_MAX_GAMES,
): string[] {
  return [...new Set([...first, ...second])].slice(0, max);
}

/** Prefetches the first few of the games a little later, those played last before the others. */
export function scheduleGamePrefetch(targets: readonly PrefetchTarget[]): void {
  if (paused || pendingSchedule !== undefined) return;
  const byKey = new Map(targets.map((target) => [target.key, target]));
  const recent = recentPlayedKeys().filter((key) => byKey.has(key));
  const due = pickPrefetchKeys(recent, [...byKey.keys()])
    .filter((key) => !prefetched.has(key))
    .flatMap((key) => byKey.get(key) ?? []);
  if (due.length === 0) return;
  pendingSchedule = setTimeout(() => {
    pendingSchedule = undefined;
    void prefetchGames(due);
  }, PREFETCH_DELAY_MS);
}

async function prefetchGames(targets: readonly PrefetchTarget[]): Promise<void> {
  const startedAt = clock.now();
  const plans: PrefetchPlan[] = [];
  for (const { key, url } of targets) {
    if (paused) return;
    try {
      plans.push(await discoverPlan(url, PREFETCH_MAX_BYTES_PER_GAME));
      prefetched.add(key);
    } catch (error) {
      log(`discover fail key=${key} err=${reasonOf(error)}`);
    }
  }
  const urls = plans.flatMap((plan) => plan.urls);
  if (paused || urls.length === 0) return;
  const tookMs = clock.now() - startedAt;
  log(`prefetch games=${plans.length} urls=${urls.length} discover_ms=${tookMs}`);
  show(
    prefetchHtml(
      urls,
      plans.flatMap((plan) => plan.corsUrls),
    ),
  );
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
  cancelSchedule();
  try {
    const plan = await discoverPlan(url, MANIFEST_MAX_BYTES_PER_GAME);
    const { urls, corsUrls, source = 'legacy', bytes = -1 } = plan;
    report({ ok: true, source, urls: urls.length, bytes });
    if (paused) return;
    prefetched.add(key);
    log(`landing prefetch key=${key} urls=${urls.length} discover_ms=${clock.now() - startedAt}`);
    show(prefetchHtml(urls, corsUrls));
  } catch (error) {
    report({ ok: false, source: 'error', urls: 0, bytes: -1 });
    log(`landing prefetch fail key=${key} err=${reasonOf(error)}`);
  }
}
