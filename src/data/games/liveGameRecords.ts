import { isRecord } from '@/data/http/jsonFields';
import { currentLocale } from '@/data/locale/locale';
import { atIn } from '@/data/locale/arcadeCatalog';

import { ARCADE_GAMES, isGameStage, type ArcadeGame } from './arcadeGame';
import { feedGameFields, titleOfKey } from './catalogGameFields';
import { filterByDeviceLang, slugOf, trimmedText } from './catalogRows';
import type { LiveFeedRow } from './liveFeedRow';

/** Makes the games of the live list from its rows, and decides which of them a list shows. */
type Rows = readonly LiveFeedRow[];
type Games = readonly ArcadeGame[];

/** @uncalled */
export const isLiveArcadeGame = (game: ArcadeGame): boolean => game.live === true;

/** The text for a reader of the locale: their own language, else English, else the row's own. */
export function pickI18n(
  texts: unknown,
  sourceLang: unknown,
  fallback: string | undefined,
  locale: string,
): string | undefined {
  if (!isRecord(texts)) return fallback;
  for (const tag of [locale, 'en']) {
    // The row was written in the reader's language: its own text beats a translation.
    if (tag === 'en' && sourceLang === locale && fallback) return fallback;
    const text = Object.hasOwn(texts, tag) ? trimmedText(texts[tag]) : undefined;
    if (text) return text;
  }
  return fallback;
}

export function toLiveArcadeGame(
  row: LiveFeedRow,
  locale: string = currentLocale(),
): ArcadeGame | null {
  const templateKey = slugOf(row.slug);
  if (!templateKey) return null;
  const { title_i18n: titles, tagline_i18n: taglines, src_lang: sourceLang, stage } = row;
  return {
    live: true,
    key: `live-${templateKey}`,
    title: pickI18n(titles, sourceLang, trimmedText(row.title), locale) ?? titleOfKey(templateKey),
    category: trimmedText(row.category) ?? atIn(locale, 'arcade.home.categoryNewLive'),
    blurb: pickI18n(taglines, sourceLang, trimmedText(row.description), locale) ?? '',
    stage: isGameStage(stage) ? stage : undefined,
    ...feedGameFields(templateKey, row),
  };
}

const gamesOf = (rows: Rows, locale: string): ArcadeGame[] =>
  rows.map((row) => toLiveArcadeGame(row, locale)).filter((game) => game !== null);

/** Newest listing day first, games without a day last. */
export function liveGamesFromFeedUncurated(
  rows: Rows,
  locale: string,
  staticGames: Games = ARCADE_GAMES,
): ArcadeGame[] {
  const staticPages = new Set(staticGames.map(({ playSlug }) => playSlug).filter(Boolean));
  const visible = filterByDeviceLang(rows, locale).filter(({ hidden }) => hidden !== true);
  return gamesOf(visible, locale)
    .filter(({ playSlug }) => !staticPages.has(playSlug))
    .sort((a, b) => (b.listedAtMs ?? 0) - (a.listedAtMs ?? 0));
}

/** Once one game has a cover, the games without one are left out. */
export function curateLiveArcadeGames(games: Games): Games {
  const covered = games.filter(({ coverUrl }) => coverUrl);
  return covered.length > 0 ? covered : games;
}

export const liveGamesFromFeed = (rows: Rows, locale: string, staticGames?: Games): Games =>
  curateLiveArcadeGames(liveGamesFromFeedUncurated(rows, locale, staticGames));

/** The games that no list shows and only landing links reach. */
export const hiddenLiveGamesFromFeed = (rows: Rows, locale: string): ArcadeGame[] =>
  gamesOf(
    filterByDeviceLang(rows, locale).filter(({ hidden }) => hidden === true),
    locale,
  );
