import { isPageAddress } from '@/data/build/env';
import { isRecord } from '@/data/http/jsonFields';

import { isGameStage, playDomain } from './arcadeGame';

/** The rows of the catalog: as the gateway sends them, and as the app keeps them. */
type UncheckedFields<Name extends string> = { readonly [name in Name]?: unknown };

export type GamehubFeedRow = UncheckedFields<
  | 'key'
  | 'stage'
  | 'playUrl'
  | 'coverUrl'
  | 'title'
  | 'title_en'
  | 'desc'
  | 'desc_en'
  | 'category'
  | 'since'
  | 'listedAt'
  | 'landingKeys'
  | 'hidden'
  | 'theme'
>;

/** Stored on devices in this form. Its values are checked when a game is made of it. */
export type LiveFeedRow = UncheckedFields<
  | 'slug'
  | 'title'
  | 'title_i18n'
  | 'description'
  | 'tagline_i18n'
  | 'src_lang'
  | 'coverUrl'
  | 'playUrl'
  | 'stage'
  | 'category'
  | 'listedAtMs'
  | 'landingKeys'
  | 'hidden'
  | 'lang'
>;

/** The trimmed text; a blank one counts as missing. */
export const trimmedText = (value: unknown): string | undefined =>
  (typeof value === 'string' && value.trim()) || undefined;

const SLUG = /^[a-z0-9][a-z0-9-]*$/;

export function slugOf(value: unknown): string | null {
  const slug = trimmedText(value);
  return slug && SLUG.test(slug) ? slug : null;
}

/** Midnight UTC of a day written as YYYY-MM-DD; NaN for anything else. */
export function dayStartMs(day: string): number {
  const ms = Date.parse(`${day}T00:00:00Z`);
  // Some engines read the 30th of February as a day in March.
  return Number.isFinite(ms) && new Date(ms).toISOString().startsWith(day) ? ms : NaN;
}

const isUsable = (row: GamehubFeedRow): boolean =>
  slugOf(row.key) !== null && isGameStage(row.stage) && isPageAddress(row.playUrl);

const toLiveFeedRow = (row: GamehubFeedRow): LiveFeedRow => ({
  slug: row.key,
  title: row.title,
  title_i18n: { zh: row.title, en: row.title_en ?? row.title },
  description: row.desc,
  tagline_i18n: { zh: row.desc, en: row.desc_en ?? row.desc },
  src_lang: 'zh',
  coverUrl: row.coverUrl,
  playUrl: row.playUrl,
  stage: row.stage,
  category: row.category,
  listedAtMs: typeof row.since === 'string' ? dayStartMs(row.since) : undefined,
  landingKeys: row.landingKeys,
  hidden: row.hidden === true || undefined,
});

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
