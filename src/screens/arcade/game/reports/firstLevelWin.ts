import { isRecord } from '@/data/http/jsonFields';
import { LOCAL_THEME_BY_TEMPLATE } from '@/data/games/gameThemes';
import type { Front } from '@/screens/arcade/front';
import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import { parseGameCall } from './playBridge';

/** Notices the first level that a player wins in a game: the moment to offer more games like it. */
export const ROUND_END_RECO_DELAY_MS = 1000;

const OLDER_TYPE = 'talvo_seed_pixel';

/** The games that are played level by level. In this build they are those of the one themed line. */
export const LEVEL_RECO_TEMPLATES: ReadonlySet<string> = new Set(LOCAL_THEME_BY_TEMPLATE.keys());

export const isLevelBasedTemplate = (templateKey: string): boolean =>
  LEVEL_RECO_TEMPLATES.has(templateKey);

/** Whether the message tells of a won level. */
export function isLevelFinishedMessage(message: PageMessage, templateKey: string): boolean {
  if (!isLevelBasedTemplate(templateKey)) return false;
  const call = parseGameCall(message);
  if (call) return (call.op === 'round.end' || call.op === 'level.end') && call.a[1] === 'win';
  const { event, props } = ownFields(message, OLDER_TYPE) ?? {};
  return event === 'round_end' && isRecord(props) && props.result === 'win';
}

// --- once for each game in the life of the process

const claimed = new Set<string>();

export function claimFirstLevelReco(gameKey: string): boolean {
  if (claimed.has(gameKey)) return false;
  claimed.add(gameKey);
  return true;
}

export const releaseFirstLevelReco = (gameKey: string): void => void claimed.delete(gameKey);

/**
 * Waits a moment after the win, and until nothing else lies over the game. A player who leaves earlier is
 * offered the games another time.
 */
export function makeLevelWinWatch(front: Front) {
  let pending: { gameKey: string; callOff: () => void } | null = null;
  function cancel(): void {
    if (!pending) return;
    pending.callOff();
    releaseFirstLevelReco(pending.gameKey);
    pending = null;
  }
  return {
    cancel,
    watch(
      message: PageMessage,
      game: { key: string; templateKey: string },
      onWin: () => void,
    ): void {
      if (!isLevelFinishedMessage(message, game.templateKey) || !claimFirstLevelReco(game.key))
        return;
      cancel();
      const wait = { gameKey: game.key, callOff: () => clearTimeout(timer) };
      const timer = setTimeout(() => {
        wait.callOff = front.whenFree(() => {
          pending = null;
          onWin();
        });
      }, ROUND_END_RECO_DELAY_MS);
      pending = wait;
    },
  };
}
