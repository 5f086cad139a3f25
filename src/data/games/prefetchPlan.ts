import { isPageAddress } from '@/data/build/env';
import { fetchWithoutCookies } from '@/data/http/fetchWithoutCookies';
import { requestGateway } from '@/data/http/gatewayRequest';
import { isRecord } from '@/data/http/jsonFields';

import { discoverJsChunks, discoverPageAssets } from './pageAssets';

/** Which addresses a game's page is going to load, as its manifest tells or else as the page itself does. */
export type PrefetchPlan = {
  pageUrl: string;
  /** The page's own address first. */
  urls: string[];
  /** Those that the page will fetch across origins. */
  corsUrls: string[];
  /** As declared; only a manifest declares sizes. */
  bytes?: number;
  source?: 'manifest';
};

export const PREFETCH_MAX_BYTES_PER_GAME = 6_000_000;
export const MANIFEST_MAX_BYTES_PER_GAME = 16_000_000;
export const PREFETCH_MAX_URLS_PER_GAME = 24;
export const MANIFEST_PATH = '/downloads/vzk-prefetch/';

const parseAddress = (text: unknown): URL | null => {
  try {
    return typeof text === 'string' ? new URL(text) : null;
  } catch {
    return null;
  }
};

// --- from the manifest

/** Each item is {u: address, b: bytes, m?: "cors"}, still to be checked. */
type PrefetchManifest = { items: readonly unknown[] };

/** The name under which the gateway keeps the page's manifest. */
export const manifestLabel = (pageUrl: string): string | null =>
  /^play-([a-z0-9-]+)\./.exec(parseAddress(pageUrl)?.hostname.toLowerCase() ?? '')?.[1] ?? null;

async function fetchManifest(pageUrl: string): Promise<PrefetchManifest | null> {
  const label = manifestLabel(pageUrl);
  if (!label) return null;
  const answer = await requestGateway(`${MANIFEST_PATH}${encodeURIComponent(label)}.json`);
  if (answer.kind !== 'answer' || !answer.ok || answer.body.v !== 1) return null;
  return Array.isArray(answer.body.items) ? { items: answer.body.items } : null;
}

/** Takes the items in their order until the next one would pass the budget. */
export function planFromManifest(
  pageUrl: string,
  { items }: PrefetchManifest,
  budget = MANIFEST_MAX_BYTES_PER_GAME,
): PrefetchPlan {
  const page = parseAddress(pageUrl);
  const bare = page && page.origin + page.pathname;
  const urls = new Set(page ? [pageUrl] : []);
  const corsUrls: string[] = [];
  let total = 0;
  let bytes = 0;
  for (const item of items) {
    if (!isRecord(item)) continue;
    const address = parseAddress(item.u);
    if (!page || !address || address.host !== page.host || !isPageAddress(address.href)) continue;
    total += typeof item.b === 'number' && item.b > 0 ? item.b : 0;
    if (total > budget) break;
    bytes = total;
    // The page itself is listed without what the app adds to its address.
    if (urls.has(address.href) || address.href === bare) continue;
    urls.add(address.href);
    if (item.m === 'cors') corsUrls.push(address.href);
  }
  return { pageUrl, urls: [...urls], corsUrls, bytes, source: 'manifest' };
}

// --- from the page itself

const fetchText = async (address: string): Promise<string> =>
  (await fetchWithoutCookies(address)).text();

async function scanPage(pageUrl: string): Promise<PrefetchPlan> {
  const corsUrls: string[] = [];
  const assets = discoverPageAssets(pageUrl, await fetchText(pageUrl), corsUrls);
  const scripts = assets.filter((address) => /\.m?js(\?.*)?$/.test(address));
  const urls = [pageUrl];
  for (const script of scripts) {
    if (urls.length >= PREFETCH_MAX_URLS_PER_GAME) break;
    // A script that can't be read only hides its chunks.
    const chunks = discoverJsChunks(script, await fetchText(script).catch(() => ''));
    urls.push(script, ...chunks);
    corsUrls.push(...chunks);
  }
  urls.push(...assets.filter((address) => !urls.includes(address)));
  return { pageUrl, urls: urls.slice(0, PREFETCH_MAX_URLS_PER_GAME), corsUrls };
}

/** Rejects only when the page itself can't be fetched. */
export async function discoverPlan(
  pageUrl: string,
  budget = PREFETCH_MAX_BYTES_PER_GAME,
): Promise<PrefetchPlan> {
  const manifest = await fetchManifest(pageUrl);
  const plan = manifest && planFromManifest(pageUrl, manifest, budget);
  return plan && (plan.bytes || plan.urls.length > 1) ? plan : scanPage(pageUrl);
}
