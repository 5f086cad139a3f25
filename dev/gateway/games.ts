import { GAME_TABLE } from './gameTable.ts';
import type { GameEntry } from './gameTable.ts';
import { originOf } from './hosts.ts';
import type { Hosts } from './hosts.ts';
import { json } from './http.ts';
import type { Route } from './router.ts';

/** By slug. Tests change entries, so each world has its own. */
export type Games = Map<string, GameEntry>;

export type GameWorld = { hosts: Hosts; games: Games };

const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * The games of the table, followed by older copies of them until so many are listed. Each copy has
 * addresses of its own, so an app loads its page and its cover anew.
 */
export function createGames(listed = 0): Games {
  const games: Games = new Map(Object.entries(structuredClone(GAME_TABLE)));
  const originals = [...games].filter(([, { hidden }]) => !hidden);
  for (let index = 0; index < listed - originals.length; index++) {
    const round = 2 + Math.floor(index / originals.length);
    const [slug, game] = originals[index % originals.length] ?? [];
    if (!slug || !game) break;
    games.set(`${slug}-${round}`, {
      ...game,
      copyOf: slug,
      title: `${game.title} ${round}`,
      titleEn: `${game.titleEn} ${round}`,
      listedDaysAgo: game.listedDaysAgo + 40 * round,
      landingKeys: [],
    });
  }
  return games;
}

function feedRow(gatewayOrigin: string, slug: string, game: GameEntry) {
  return {
    key: slug,
    stage: game.stage,
    playUrl: `${gatewayOrigin.replace('://', `://play-${slug}.`)}/`,
    coverUrl: `${gatewayOrigin}/gamehub/thumbs/${slug}.webp`,
    title: game.title,
    title_en: game.titleEn,
    desc: game.desc,
    desc_en: game.descEn,
    category: game.category,
    since: new Date(Date.now() - game.listedDaysAgo * DAY_MS).toISOString().slice(0, 10),
    landingKeys: game.landingKeys,
    hidden: game.hidden || undefined,
  };
}

/** Every game of the table, as the gateway at this address lists it. */
export const listGames = (gatewayOrigin: string, games = createGames()) =>
  [...games].map(([slug, game]) => feedRow(gatewayOrigin, slug, game));

export const gameRoutes: Route<GameWorld>[] = [
  {
    method: 'GET',
    path: '/gamehub/feed.json',
    answer: (world, { query, headers }) => {
      const isStore = query.get('stage') === 'store';
      const lastDay = (isStore && query.get('frozenAt')) || '9999-12-31';
      const viewerInternal = headers['x-talvo-internal-build'] === '1';
      const games = listGames(originOf(world.hosts.gateway), world.games)
        .filter(({ stage }) => stage === 'store' || !isStore)
        .filter(({ stage }) => stage !== 'internal' || viewerInternal)
        .filter(({ since }) => since <= lastDay);
      return json(200, { v: 2, games, viewerInternal });
    },
  },
];
