import { dayStartMs } from '../dayStartMs.ts';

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

/** A row as the app keeps it. */
export const toLiveFeedRow = (row: GamehubFeedRow): LiveFeedRow => ({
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
