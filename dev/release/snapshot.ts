import { readFileSync } from 'node:fs';

import { GENERATED_ENV, resolveGatewayOrigin } from '../../src/data/build/env.ts';
import { fieldsOf, parseJson } from '../../src/data/http/jsonFields.ts';
import { toLiveFeedRow, type GamehubFeedRow } from '../../src/data/games/liveFeedRow.ts';

type Source = { origin: string; stage: 'beta' | 'store' };

type Catalog = Source & {
  games: readonly GamehubFeedRow[];
  /** Games that the list lacks: ads may lead to them all the same. */
  unlisted?: readonly GamehubFeedRow[];
};

/** The list of games that ships with the app: a first start shows it before the gateway answers. */
export function snapshotText({ origin, stage, games, unlisted = [] }: Catalog): string {
  const rows = games.map(toLiveFeedRow);
  const snapshot = {
    _note: 'Written when the app was packaged.',
    generatedAt: new Date().toISOString(),
    origin,
    stage,
    plays: rows.filter(({ hidden }) => !hidden),
    landing: [...rows.filter(({ hidden }) => hidden), ...unlisted.map(toLiveFeedRow)],
  };
  return `${JSON.stringify(snapshot, null, 2)}\n`;
}

/** Where the app of this build gets its games. */
export const sourceOfBuild = (): Source => ({
  origin: resolveGatewayOrigin(),
  stage: GENERATED_ENV.tfInternal === '1' ? 'beta' : 'store',
});

/** Refuses games that are not those of this build. */
export function checkSnapshot(file: string): void {
  const taken = fieldsOf(parseJson(readFileSync(file, 'utf8')));
  const { origin, stage } = sourceOfBuild();
  if (taken.origin === origin && taken.stage === stage) return;
  throw new Error(
    `GAMES_SNAPSHOT has the ${taken.stage} games of ${taken.origin}, but this build has the ${stage} ` +
      `games of ${origin}: run "npm run snapshot" again.`,
  );
}
