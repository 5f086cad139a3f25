import type { ArcadeGame } from './arcadeGame';

/** A theme groups the games of one line, so that a player who came for one finds the others first. */
export const THEME_BROVANE = 'brovane';
export const DEFAULT_LANDING_THEME = THEME_BROVANE;

const BROVANE_TEMPLATES = [
  'kings-escape',
  'kings-escape-classic',
  'kings-escape-lite',
  'kings-escape-v2',
  'kings-escape-v3',
  'kings-escape-dungeon',
  'royal-vault',
  'royal-vault-classic',
  'royal-vault-lite',
  'royal-vault-v2',
  'royal-vault-heist',
  'crown-run',
  'crown-run-classic',
  'crown-run-lite',
  'crown-run-v2',
  'crown-run-stairs',
];

/** The theme of games that name none themselves, earlier variants included. */
export const LOCAL_THEME_BY_TEMPLATE: ReadonlyMap<string, string> = new Map(
  BROVANE_TEMPLATES.map((templateKey) => [templateKey, THEME_BROVANE]),
);

export function normalizeTheme(value: unknown): string | null {
  if (typeof value !== 'string') return null;
  const theme = value.trim().toLowerCase();
  return /^[a-z0-9][a-z0-9-]{0,47}$/.test(theme) ? theme : null;
}

export const themeOf = ({ theme, templateKey }: ArcadeGame): string | null =>
  normalizeTheme(theme) ?? LOCAL_THEME_BY_TEMPLATE.get(templateKey) ?? null;

/** The theme's games first; the order stays as it was otherwise. */
export function rankByTheme(games: readonly ArcadeGame[], theme?: string | null): ArcadeGame[] {
  if (!theme) return [...games];
  const inTheme = games.filter((game) => themeOf(game) === theme);
  return [...inTheme, ...games.filter((game) => themeOf(game) !== theme)];
}

/** The games of the anchor's theme, the anchor included; all games when it has no companion. */
export function sameThemePool(
  games: readonly ArcadeGame[],
  anchor: ArcadeGame,
): readonly ArcadeGame[] {
  const theme = themeOf(anchor);
  if (!theme) return games;
  const pool = games.filter((game) => themeOf(game) === theme);
  return pool.some(({ key }) => key !== anchor.key) ? pool : games;
}
