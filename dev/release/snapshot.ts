import { writeFileSync } from 'node:fs';

import { toLiveFeedRow, type GamehubFeedRow } from '../../src/data/games/liveFeedRow.ts';

type Catalog = { origin: string; stage: 'beta' | 'store'; games: readonly GamehubFeedRow[] };

/** Writes the list of games that ships with the app: a first start shows it before the gateway answers. */
export function writeSnapshot(file: string, { origin, stage, games }: Catalog): void {
  const rows = games.map(toLiveFeedRow);
  const snapshot = {
    _note: 'Written when the app was packaged.',
    generatedAt: new Date().toISOString(),
    origin,
    stage,
    plays: rows.filter(({ hidden }) => !hidden),
    landing: rows.filter(({ hidden }) => hidden),
  };
  writeFileSync(file, `${JSON.stringify(snapshot, null, 2)}\n`);
}
