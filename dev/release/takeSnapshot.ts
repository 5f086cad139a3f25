/*
 * Fetches the gateway's games and writes them as the snapshot that ships with the app. The
 * settings are checked first, because the origin and the stage come from them. The testers' list
 * is fetched in either case; a store build fetches its own list as well, and what that lacks goes
 * along as unlisted. Writing comes last, so a failed request leaves an earlier file as it was.
 */
import { writeFileSync } from 'node:fs';
import { format, resolveConfig } from 'prettier';

import { isPageAddress, resolveStoreFreezeDay } from '../../src/data/build/env.ts';
import type { GamehubFeedRow } from '../../src/data/games/liveFeedRow.ts';
import { fieldsOf, isRecord } from '../../src/data/http/jsonFields.ts';
import { readSettings } from './settings.ts';
import { snapshotText, sourceOfBuild } from './snapshot.ts';

/** Asks the release's gateway for its games, as the app will, and writes them to the file that the build ships. */
async function takeSnapshot(): Promise<void> {
  const file = process.env.GAMES_SNAPSHOT;
  if (!file) throw new Error('GAMES_SNAPSHOT must name the file to write.');
  // The file is left out of the check: it may not exist yet, and the check wants a finished
  // snapshot.
  readSettings({ ...process.env, GAMES_SNAPSHOT: undefined }, true);

  const { origin, stage } = sourceOfBuild();
  const forTesters = await readGames(`${origin}/gamehub/feed.json?stage=beta`, {
    'X-Talvo-Internal-Build': '1',
  });
  const games = stage === 'beta' ? forTesters : await readGames(storeAddress(origin));
  const listed = new Set(games.map(({ key }) => key));
  // If testers see a, b and c and the store lists a and b, only c is unlisted. For a beta build
  // both lists are the same, so nothing is left over.
  const unlisted = forTesters.filter(({ key }) => !listed.has(key));

  const text = snapshotText({ origin, stage, games, unlisted });
  // The file lies in the project, whose files are all formatted.
  const style = { ...(await resolveConfig(file)), parser: 'json' };
  writeFileSync(file, await format(text, style));
  console.log(`${games.length + unlisted.length} games will ship with the app.`);
}

function storeAddress(origin: string): string {
  const frozenAt = resolveStoreFreezeDay();
  return `${origin}/gamehub/feed.json?stage=store${frozenAt ? `&frozenAt=${frozenAt}` : ''}`;
}

async function readGames(
  address: string,
  headers: Record<string, string> = {},
): Promise<GamehubFeedRow[]> {
  // Only a failed connection comes here; an answer with an error status goes on to the next check.
  const answer = await fetch(address, { headers }).catch(({ cause }: Error) => {
    throw new Error(`The gateway does not answer at ${address}: ${fieldsOf(cause).code}.`);
  });
  if (!answer.ok) throw new Error(`The gateway refused its list of games: ${answer.status}.`);
  // A body that is not JSON becomes null, then an empty list, and ends in the error about no
  // games.
  const body: unknown = await answer.json().catch(() => null);
  const rows: unknown[] = isRecord(body) && Array.isArray(body.games) ? body.games : [];
  // Rows without a usable page address are dropped before the count, so a list of nothing but such
  // rows is refused too.
  const games = rows.filter(isRecord).filter(({ playUrl }) => isPageAddress(playUrl));
  if (games.length === 0) throw new Error(`The gateway lists no games at ${address}.`);
  return games;
}

takeSnapshot().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
