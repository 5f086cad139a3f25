import {
  GENERATED_ENV,
  isPageAddress,
  resolveGatewayOrigin,
  resolveStoreFreezeDay,
} from '../../src/data/build/env.ts';
import { isRecord } from '../../src/data/http/jsonFields.ts';
import { readSettings } from './settings.ts';
import { writeSnapshot } from './snapshot.ts';

/** Asks the release's gateway for its games, as the app will, and writes them to the file that the build ships. */
const file = process.env.GAMES_SNAPSHOT;
if (!file) throw new Error('GAMES_SNAPSHOT must name the file to write.');
readSettings({ ...process.env, GAMES_SNAPSHOT: undefined }, true);

const origin = resolveGatewayOrigin();
const isForTesters = GENERATED_ENV.tfInternal === '1';
const stage = isForTesters ? 'beta' : 'store';
const query = new URLSearchParams({ stage });
const frozenAt = isForTesters ? null : resolveStoreFreezeDay();
if (frozenAt) query.set('frozenAt', frozenAt);

const answer = await fetch(`${origin}/gamehub/feed.json?${query}`, {
  headers: isForTesters ? { 'X-Talvo-Internal-Build': '1' } : {},
});
if (!answer.ok) throw new Error(`The gateway refused its list of games: ${answer.status}.`);
const body: unknown = await answer.json();
const rows: unknown[] = isRecord(body) && Array.isArray(body.games) ? body.games : [];
const games = rows.filter(isRecord).filter(({ playUrl }) => isPageAddress(playUrl));
if (games.length === 0) throw new Error('The gateway lists no games.');
writeSnapshot(file, { origin, stage, games });
console.log(`${games.length} games will ship with the app.`);
