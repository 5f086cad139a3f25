import { isPageAddress } from '@/data/build/env';
import { isRecord } from '@/data/http/jsonFields';

import { isGameStage, playDomain } from './arcadeGame';
import { toLiveFeedRow, type GamehubFeedRow, type LiveFeedRow } from './liveFeedRow';

/** The trimmed text; a blank one counts as missing. */
export const trimmedText = (value: unknown): string | undefined =>
  (typeof value === 'string' && value.trim()) || undefined;

const SLUG = /^[a-z0-9][a-z0-9-]*$/;

export function slugOf(value: unknown): string | null {
  const slug = trimmedText(value);
  return slug && SLUG.test(slug) ? slug : null;
}

const isUsable = (row: GamehubFeedRow): boolean =>
  slugOf(row.key) !== null && isGameStage(row.stage) && isPageAddress(row.playUrl);

/** Keeps the rows that can become games; whatever else the list holds is skipped. */
export const projectFeedRows = (rows: readonly unknown[]): LiveFeedRow[] =>
  rows.filter(isRecord).filter(isUsable).map(toLiveFeedRow);

const LANDING_KEY = /^[a-z0-9_-]{3,20}$/;
const MAX_LANDING_KEYS = 8;

/** The row's valid aliases, else the template key when it can serve as one. */
export function landingKeysOf(value: unknown, templateKey: string): string[] {
  const given: unknown[] = Array.isArray(value) ? value : [];
  const aliases = given
    .filter((alias) => typeof alias === 'string')
    .map((alias) => alias.trim().toLowerCase())
    .filter((alias) => LANDING_KEY.test(alias));
  if (aliases.length > 0) return [...new Set(aliases)].slice(0, MAX_LANDING_KEYS);
  return [templateKey.toLowerCase()].filter((key) => LANDING_KEY.test(key));
}

const DNS_LABEL = /^[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?$/;

// The start reads many addresses, and the phone's `URL` is slow to load.
const HOST = /^https?:\/\/([\w.:-]+)(?=[/?#]|$)/i;

/** The game's label in an address on the play host; null for every other address. */
export function playSlugOfPlayUrl(address: string): string | null {
  const domain = playDomain();
  const host = HOST.exec(address)?.[1]?.toLowerCase();
  if (!domain || !host) return null;
  if (!host.startsWith('play-') || !host.endsWith(`.${domain}`)) return null;
  const slug = host.slice('play-'.length, -domain.length - 1);
  return DNS_LABEL.test(slug) ? slug : null;
}

export const isChineseLocale = (locale: string): boolean =>
  locale.trim().toLowerCase().startsWith('zh');

/** Leaves out the rows that are written in Chinese only, unless the user reads Chinese. */
export function filterByDeviceLang<Row extends LiveFeedRow | null | undefined>(
  rows: readonly Row[],
  locale: string,
): readonly Row[] {
  if (isChineseLocale(locale)) return rows;
  const dropped = rows.filter((row) => row?.lang === 'zh');
  if (dropped.length === 0) return rows;
  const slugs = dropped.map((row) => (typeof row?.slug === 'string' && row.slug) || '<no-slug>');
  console.log(
    `[showcase-lang-filter] device=${locale} dropped=${dropped.length} slugs=${slugs.join(',')}`,
  );
  return rows.filter((row) => row?.lang !== 'zh');
}
