import type { ArcadeGame } from '@/data/games/arcadeGame';

import type { RvArm, RvMatchBucket } from './rvExperiment';

/** Which game a rewarded offer promotes. */

export type RvMatchKind = 'same_genre' | 'cross';
export type RvTargetPick = { game: ArcadeGame; matchKind: RvMatchKind };

/** Games with a promotional reel. Games of the catalog ("live-…") have none so far. */
export const RV_REEL_KEYS: readonly string[] = ['kings-escape'];

/** What stands before the first "·" of a game's category. */
export const arcadeGenreOf = ({ category }: Pick<ArcadeGame, 'category'>): string =>
  (category.split('·')[0] ?? '').trim();

/** The next game after the host, round the list, of the genre that the bucket prefers. */
export function pickRvTarget(
  hostKey: string,
  arm: RvArm,
  games: readonly ArcadeGame[],
  matchBucket: RvMatchBucket = 'same_first',
): RvTargetPick | null {
  const hostIndex = games.findIndex(({ key }) => key === hostKey);
  const host = games[hostIndex];
  const afterHost = Math.max(0, hostIndex) + 1;
  const candidates = [...games.slice(afterHost), ...games.slice(0, afterHost)].filter(
    ({ key }) => key !== hostKey && (arm !== 'a1' || RV_REEL_KEYS.includes(key)),
  );
  const matchKindOf = (game: ArcadeGame): RvMatchKind =>
    host && arcadeGenreOf(game) === arcadeGenreOf(host) ? 'same_genre' : 'cross';

  const preferred: RvMatchKind = matchBucket === 'cross_first' ? 'cross' : 'same_genre';
  const game =
    candidates.find((candidate) => matchKindOf(candidate) === preferred) ?? candidates[0];
  return game ? { game, matchKind: matchKindOf(game) } : null;
}

const TAP_GENRES = /^(puzzle|merge|match|tap)$/i;
const SWIPE_GENRES = /^(runner|arcade|action)$/i;

/** The message that tells how the promoted game is played. */
export function rvTrialHintKeyFor(genre: string) {
  if (TAP_GENRES.test(genre)) return 'arcade.rv.hint.tap';
  return SWIPE_GENRES.test(genre) ? 'arcade.rv.hint.swipe' : 'arcade.rv.hint.generic';
}

export type RvSlotPlan = Readonly<{
  showEntry: boolean;
  entryKind: 'video' | 'playable' | 'external' | null;
}>;

const SLOT_PLANS: Readonly<Record<RvArm, RvSlotPlan>> = {
  a1: { showEntry: true, entryKind: 'video' },
  a2: { showEntry: true, entryKind: 'playable' },
  b: { showEntry: true, entryKind: 'external' },
  c: { showEntry: false, entryKind: null },
};

/** What the end of a round offers. */
export const rvSlotPlanFor = (arm: RvArm): RvSlotPlan => SLOT_PLANS[arm];
