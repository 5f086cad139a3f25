/*
 * Lets a game page read its experiment arms, report the end of an experiment and ask for fresh
 * arms. The page starts with a snapshot written into the injected script, so it can read arms at
 * once without asking the app. A refresh makes the handler send the current snapshot back through
 * the host's answer, and the page's _deliver then swaps its map. Ends go to telemetry instead, and
 * get no answer.
 */
import { experimentsArmSnapshot, type ExperimentArmSnapshot } from '@/data/experiments/experiments';
import type { ExperimentsStore } from '@/data/experiments/ExperimentsStore';
import { track } from '@/data/telemetry/telemetry';

import { TEXT_OF_JS } from '@/screens/arcade/game/bridge/pageArguments';
import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { answerScript, installScript, scriptValue } from '@/screens/arcade/game/bridge/pageScript';

/** A game page varies itself by the arms that the app has given this device. */
export const AB_TAG = 'talvo.arcade.ab.v1';

const MAX_LENGTH = 2048;
/**
 * A name has 1 to 64 characters and starts with a small letter: shop-1 passes, Shop and a.b don't.
 */
const NAME = /^[a-z][a-z0-9_-]{0,63}$/;

export type AbCall = { op: 'end'; layer: string; id: string } | { op: 'refresh' };

const isName = (value: unknown): value is string => typeof value === 'string' && NAME.test(value);

export function parseAbCall(message: PageMessage): AbCall | null {
  const { op, layer, id } = ownFields(message, AB_TAG, MAX_LENGTH) ?? {};
  // Decided before the names are checked, so stray fields can't spoil a refresh, and they aren't
  // passed on.
  if (op === 'refresh') return { op };
  return op === 'end' && isName(layer) && isName(id) ? { op, layer, id } : null;
}

export function handleAbMessage(
  message: PageMessage,
  host: { gameKey: string; takeReport: () => boolean; answer: (script: string) => void },
): void {
  const call = parseAbCall(message);
  // The limit is asked only for a valid end; a refresh goes by without it.
  if (call?.op === 'end' && host.takeReport()) {
    track('experiment_end', { layer: call.layer, exp: call.id, game: host.gameKey });
  }
  if (call?.op === 'refresh') host.answer(buildAbDeliverJs(experimentsArmSnapshot()));
}

export const buildAbDeliverJs = (layers: ExperimentArmSnapshot): string =>
  answerScript('window.__AB__', '_deliver', [{ layers }], { tag: AB_TAG, op: 'deliver', layers });

/** The arms of the given layers; null for one that the store fails on. */
export function abSnapshotOf(
  store: Pick<ExperimentsStore, 'getArm'>,
  layers: readonly string[],
): ExperimentArmSnapshot {
  // The try is around a single layer, so a failure costs that layer its arm and leaves the others
  // in place.
  const armOf = (layer: string): string | null => {
    try {
      return store.getArm(layer).armId;
    } catch {
      return null;
    }
  };
  return Object.fromEntries(layers.map((layer) => [layer, armOf(layer)]));
}

/**
 * The page keeps its arms in a variable that only _deliver replaces, and only when the result
 * holds an object of layers; the event fires in either case. The variant function returns strings
 * alone, so a missing arm, a null or an inherited name such as constructor gives null.
 */
export const buildAbInjectJs = (snapshot: ExperimentArmSnapshot): string =>
  installScript(
    'window.__AB__',
    '[AB] ',
    `var arms=${scriptValue(snapshot)};
${TEXT_OF_JS}
window.__AB__={
  variant:function(layer){var arm=arms[textOf(layer)];return typeof arm==='string'?arm:null;},
  end:function(layer,id){tell({tag:'${AB_TAG}',op:'end',layer:textOf(layer),id:textOf(id)});},
  refresh:function(){tell({tag:'${AB_TAG}',op:'refresh'});},
  _deliver:function(result){
    if(result&&result.layers&&typeof result.layers==='object')arms=result.layers;
    fire('talvo:ab:deliver',result);
  }
};`,
  );
