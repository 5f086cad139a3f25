// Nothing calls this yet: a brand without a game list of its own will.
import { isPageAddress } from '@/data/build/env';
import { dayStartMs } from '@/data/dayStartMs';

import { isGameStage, type ArcadeGame } from './arcadeGame';
import { feedGameFields, titleOfKey } from './catalogGameFields';
import { isChineseLocale, trimmedText } from './catalogRows';
import { normalizeTheme } from './gameThemes';
import type { GamehubFeedRow } from './liveFeedRow';

/** Games straight from the gateway's rows, for a catalog that keeps no list of its own. */
export const isGamehubArcadeGame = (game: ArcadeGame): boolean => game.gamehub === true;

/**
 * Gives null for a row without a usable key, stage or play address; the other fields fall back to
 * a default or stay unset.
 */
export function toGamehubArcadeGame(row: GamehubFeedRow, locale: string): ArcadeGame | null {
  const templateKey = trimmedText(row.key);
  if (!templateKey || !/^[A-Za-z0-9][A-Za-z0-9._-]{0,63}$/.test(templateKey)) return null;
  const stage = trimmedText(row.stage);
  const playUrl = trimmedText(row.playUrl);
  if (!isGameStage(stage) || !isPageAddress(playUrl)) return null;

  // Either language stands in for the other: with a blank title_en, an English reader sees the
  // Chinese title, and titleOfKey decides only when both are empty.
  const pick = (chinese: unknown, english: unknown) =>
    isChineseLocale(locale)
      ? (trimmedText(chinese) ?? trimmedText(english))
      : (trimmedText(english) ?? trimmedText(chinese));
  // Any text in since wins, even one that dayStartMs cannot read; listedAt counts only when since
  // holds no text.
  const day = trimmedText(row.since) ?? trimmedText(row.listedAt);
  const { coverUrl, landingKeys } = row;
  return {
    gamehub: true,
    stage,
    key: `gh-${templateKey}`,
    title: pick(row.title, row.title_en) ?? titleOfKey(templateKey),
    category: trimmedText(row.category) ?? 'other',
    blurb: pick(row.desc, row.desc_en) ?? '',
    theme: normalizeTheme(row.theme) ?? undefined,
    ...feedGameFields(templateKey, {
      playUrl,
      coverUrl,
      landingKeys,
      listedAtMs: day && dayStartMs(day),
    }),
  };
}

/** The visible games, each template once. */
export function gamesFromGamehubFeed(
  rows: readonly GamehubFeedRow[],
  locale: string,
): ArcadeGame[] {
  // The first visible, usable row of a key wins, and the Map keeps the feed's order. Hidden rows
  // are skipped before the duplicate check, so they do not block a later visible row with the same
  // key.
  const games = new Map<string, ArcadeGame>();
  for (const row of rows) {
    const game = row.hidden === true ? null : toGamehubArcadeGame(row, locale);
    if (game && !games.has(game.templateKey)) games.set(game.templateKey, game);
  }
  return [...games.values()];
}
