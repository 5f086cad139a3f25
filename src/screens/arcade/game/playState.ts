import type { ArcadeGame } from '@/data/games/arcadeGame';

import type { Front } from '../front';
import { makeDetourLimit } from './bridge/detourLimit';
import { makeEdgeProbe, type EdgeOccupancy, type EdgeProbe } from './controls/edgeProbe';
import { makeRateLimit } from './device/rateBucket';
import { gameHostInjection } from './hostInjection';
import { dropWork, idleKeepAlive, openWork, type KeepAliveWork } from './page/keepAlive';
import { gameHostUrl } from './page/pageAddress';
import { makeSpendDesk, type SpendDesk } from './purchases/spendDesk';
import { GameBridgeSession } from './reports/gamePixels';
import { makeGameAds, type GameAds } from './rewards/gameAds';

/** More than a game has to tell when a level ends. Without an end, its reports would push out all others. */
const REPORT_BURST = 50;
const REPORTS_PER_SEC = 5;

/** One stay in one game, restarts included. */
export type PlayState = Readonly<{
  gameKey: string;
  bridge: GameBridgeSession;
  ads: GameAds;
  spends: SpendDesk;
  /** Whether the page may have another report recorded. */
  takeReport: () => boolean;
  /** Whether the page may open the store. */
  takeDetour: () => boolean;
  /** Stays as it was built, or the page that waits for it would not be recognised. */
  injection: string;
  /** What the stage shows. */
  work: KeepAliveWork;
  restarts: number;
  /** The splash may lift. */
  ready: boolean;
  /** The documents that the page has loaded since it was opened or started again. */
  documents: number;
  edgeProbe: EdgeProbe;
  edges: EdgeOccupancy | null;
}>;

/** A new play: the stage must load the page anew, or take up again one that it has kept. */
function openPage(work: KeepAliveWork, game: ArcadeGame) {
  const url = gameHostUrl(game);
  const dropped = dropWork(work);
  return {
    work: url === null ? dropped : openWork(dropped, url),
    ready: false,
    documents: 0,
    edgeProbe: makeEdgeProbe(),
    edges: null,
  };
}

export const openPlay = (game: ArcadeGame, front: Front, work = idleKeepAlive): PlayState => ({
  gameKey: game.key,
  bridge: new GameBridgeSession(game.key),
  ads: makeGameAds(game.key, front),
  spends: makeSpendDesk(game.key),
  takeReport: makeRateLimit(REPORT_BURST, REPORTS_PER_SEC),
  takeDetour: makeDetourLimit(),
  injection: gameHostInjection(game.key),
  restarts: 0,
  ...openPage(work, game),
});

export const restartPlay = (play: PlayState, game: ArcadeGame): PlayState => ({
  ...play,
  restarts: play.restarts + 1,
  ...openPage(play.work, game),
});
