import type { AttributionRecord } from '@/data/attribution/attributionRecord';
import type { ArcadeGame } from '@/data/games/arcadeGame';

/** Which game a landing key, or the campaign that brought the player, speaks of. */
export type LandingMatch = {
  game: ArcadeGame;
  /** The text that matched. */
  key: string;
  field: 'param' | AttributionField;
};

const ATTRIBUTION_FIELDS = ['campaign', 'adgroup', 'creative'] as const;
type AttributionField = (typeof ATTRIBUTION_FIELDS)[number];
type Games = readonly ArcadeGame[];

const familyOf = ({ templateKey }: ArcadeGame): string => {
  const end = templateKey.indexOf('-');
  return end > 0 ? templateKey.slice(0, end) : templateKey;
};

/** Slugs go before aliases, and aliases before the family that only one game may have. */
export function resolveLandingParam(key: string, games: Games): LandingMatch | null {
  if (!key) return null;
  const family = games.filter((game) => familyOf(game) === key);
  const game =
    games.find(({ playSlug, templateKey }) => playSlug === key || templateKey === key) ??
    games.find(({ landingKeys }) => landingKeys.includes(key)) ??
    (family.length === 1 ? family[0] : undefined);
  return game ? { game, key, field: 'param' } : null;
}

/** The game whose longest alias stands in the names of the campaign. */
export function resolveArcadeLanding(
  attribution: AttributionRecord | null,
  games: Games,
): LandingMatch | null {
  const texts = ATTRIBUTION_FIELDS.map(
    (field) => [field, attribution?.[field]?.toLowerCase() ?? ''] as const,
  );
  let best: LandingMatch | null = null;
  for (const game of games) {
    for (const key of game.landingKeys) {
      if (key.length <= (best?.key.length ?? 0)) continue;
      const field = texts.find(([, text]) => text.includes(key))?.[0];
      if (field) best = { game, key, field };
    }
  }
  return best;
}

/** The campaign in its own words, to greet the player with. */
export const coverHintOfAttr = (attribution: AttributionRecord | null): string | null =>
  ATTRIBUTION_FIELDS.flatMap((field) => attribution?.[field] || []).join(' ') || null;
