/*
 * Links a game page with the install attribution in both directions. Going out, the hook waits for
 * the attribution record and the deferred deep link, and sends each to the loaded document as a
 * script that calls `_deliver` on `window.__ATTRIBUTION__`. The install script sets up that object
 * and keeps the last payload of each kind, so a callback that registers late still hears it.
 * Coming in, a tagged `track` message is checked, counted against the caller's `takeReport`, and
 * its event name goes on to the engagement events.
 */
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';

import {
  peekAdjustDeferredDeeplinkRaw,
  subscribeAdjustDeferredDeeplink,
  whenAdjustAttributionArrives,
} from '@/data/attribution/adjustAttribution';
import type { AttributionRecord } from '@/data/attribution/attributionRecord';
import type { FlatProps } from '@/data/telemetry/eventDef';

import {
  PAGE_EVENT_NAME,
  readFlatValues,
  trackJs,
} from '@/screens/arcade/game/bridge/pageArguments';
import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { answerScript, installScript } from '@/screens/arcade/game/bridge/pageScript';

import { trackAdjustEngagement } from './engagementEvents';

/** A game page learns where its install came from, and reports how far its player got. */
export const ATTRIBUTION_TAG = 'talvo.arcade.attribution.v1';

const MAX_LENGTH = 2048;

export type AttributionCall = { op: 'track'; evt: string; values: FlatProps };

export type AttributionPayload = Pick<
  AttributionRecord,
  'network' | 'campaign' | 'adgroup' | 'creative'
>;

/**
 * A message that yields no fields becomes an empty object here, so a foreign message and a badly
 * formed call both end as null.
 */
export function parseAttributionCall(message: PageMessage): AttributionCall | null {
  const { op, evt, values } = ownFields(message, ATTRIBUTION_TAG, MAX_LENGTH) ?? {};
  if (op !== 'track' || typeof evt !== 'string' || !PAGE_EVENT_NAME.test(evt)) return null;
  return { op, evt, values: readFlatValues(values) };
}

export function handleAttributionMessage(
  message: PageMessage,
  { takeReport }: { takeReport: () => boolean },
): void {
  const call = parseAttributionCall(message);
  // `takeReport` is asked only after the call has parsed, so other messages don't use up a report.
  // A well-formed name without a token does, because the token is looked up later.
  if (call && takeReport()) trackAdjustEngagement(call.evt);
}

// --- what the page hears

export function attributionPayloadOf(record: AttributionRecord): AttributionPayload {
  const { network, campaign, adgroup, creative } = record;
  const fields = Object.entries({ network, campaign, adgroup, creative });
  // Empty and missing values are left out: a network of "x" with an empty campaign gives just `{
  // network: 'x' }`.
  return Object.fromEntries(fields.filter(([, value]) => value));
}

/**
 * The rest tuple ties each kind to its own payload, so a mismatched pair does not compile.
 */
export function buildAttributionDeliverJs(
  ...[kind, payload]:
    | [kind: 'attribution', payload: AttributionPayload]
    | [kind: 'deeplink', payload: { status: 'deferred'; url: string }]
): string {
  const acknowledgement = { tag: ATTRIBUTION_TAG, op: 'deliver', kind, payload };
  return answerScript('window.__ATTRIBUTION__', '_deliver', [kind, payload], acknowledgement);
}

/** A page may report one document twice, so the document itself remembers what it was told. */
const oncePerDocument = (mark: string, script: string): string =>
  `if(!document.${mark}){document.${mark}=true;${script}}true;`;

/**
 * Tells every document that the game's page loads where the install came from: once it has loaded, or as
 * soon as that is known. `documents` rises with each document.
 */
export function useAttributionDelivery(documents: number, send: (script: string) => void): void {
  const [attribution, setAttribution] = useState<AttributionRecord | null>(null);
  const link = useSyncExternalStore(subscribeAdjustDeferredDeeplink, peekAdjustDeferredDeeplinkRaw);
  // The effects below call the newest `send` without depending on it, so a new function alone
  // sends nothing again.
  const tell = useEffectEvent(send);

  useEffect(() => whenAdjustAttributionArrives(setAttribution), []);
  useEffect(() => {
    if (documents === 0 || !attribution) return;
    const script = buildAttributionDeliverJs('attribution', attributionPayloadOf(attribution));
    tell(oncePerDocument('__talvoAttributionTold', script));
  }, [documents, attribution]);
  // Kept apart from the attribution effect, with a mark of its own, so that whichever arrives
  // first is sent without waiting for the other or blocking it.
  useEffect(() => {
    if (documents === 0 || link === null) return;
    const script = buildAttributionDeliverJs('deeplink', { status: 'deferred', url: link });
    tell(oncePerDocument('__talvoDeepLinkTold', script));
  }, [documents, link]);
}

export const buildAttributionInjectJs = (): string =>
  installScript(
    'window.__ATTRIBUTION__',
    '[ATTRIBUTION] ',
    `${trackJs(ATTRIBUTION_TAG, 'values')}
var attribution={callbacks:[]},deeplink={callbacks:[]};
function listenTo(known){return function(callback){
  if(typeof callback!=='function')return;
  known.callbacks.push(callback);
  if('last' in known)callEach([callback],known.last);
};}
window.__ATTRIBUTION__={
  onAttribution:listenTo(attribution),
  onDeepLink:listenTo(deeplink),
  track:track,
  _deliver:function(kind,payload){
    var known=kind==='attribution'?attribution:kind==='deeplink'?deeplink:null;
    if(!known)return;
    known.last=payload;
    callEach(known.callbacks,payload);
    fire('talvo:attribution:'+kind,payload);
  }
};`,
  );
