/*
 * Carries attribution both ways between the app and a game page. Inbound, a tagged text is parsed
 * and its event handed to the caller's onEvent. Separately, an engagement event can be passed to
 * the attribution SDK, if the build's configuration holds a token for it; those tokens are read
 * once, when the module loads. Outbound, the injected script keeps the latest payload of each
 * kind, so listeners and deliveries may come in either order.
 */
import { adjustAppTokenForBuild, adjustSdkForEvents } from '@/data/attribution/adjustAttribution';
import type { AttributionRecord } from '@/data/attribution/attributionRecord';
import { ADJUST_EVENT_TOKENS_ANDROID, ADJUST_EVENT_TOKENS_IOS } from '@/data/build/brand.gen';
import type { FlatProps } from '@/data/telemetry/eventDef';

import {
  PAGE_EVENT_NAME,
  readFlatValues,
  trackJs,
} from '@/screens/arcade/game/bridge/pageArguments';
import {
  answerScript,
  installScript,
  readPageMessage,
} from '@/screens/arcade/game/bridge/pageScript';

/** A game page learns where its install came from, and reports how far its player got. */
export const ATTRIBUTION_TAG = 'talvo.arcade.attribution.v1';

const MAX_LENGTH = 2048;

export type AttributionCall = { op: 'track'; evt: string; values: FlatProps };

export type AttributionPayload = Pick<
  AttributionRecord,
  'network' | 'campaign' | 'adgroup' | 'creative'
>;

export function parseAttributionCall(text: string): AttributionCall | null {
  const message = readPageMessage(text, ATTRIBUTION_TAG, MAX_LENGTH);
  // The handler looks only for the tag somewhere in the text, so the exact comparison has to
  // happen here.
  if (message?.tag !== ATTRIBUTION_TAG || message.op !== 'track') return null;
  const { op, evt, values } = message;
  if (typeof evt !== 'string' || !PAGE_EVENT_NAME.test(evt)) return null;
  return { op, evt, values: readFlatValues(values) };
}

/** Takes every text with the tag, valid or not. */
export function handleAttributionMessage(
  text: string,
  onEvent: (evt: string, values: FlatProps) => void,
): boolean {
  if (!text.includes(ATTRIBUTION_TAG)) return false;
  const call = parseAttributionCall(text);
  // The try covers onEvent: an error in the caller's function doesn't change the result, and the
  // text still counts as taken.
  try {
    if (call) onEvent(call.evt, call.values);
  } catch {
    // The page is told nothing either way.
  }
  return true;
}

// --- engagement events

const ENGAGEMENT_EVENTS = [
  'play_start',
  'play_30s',
  'player_qualified',
  'remix_start',
  'share_create',
  'publish',
];

/** Reads "play_start=abc123,publish=def456". */
function readTokens(configured: string): ReadonlyMap<string, string> {
  // A token is exactly six small letters or digits between word boundaries: publish=def456 is
  // read, while publish=toolong has seven and is left out. Events are looked up by name, so the
  // order of the entries doesn't matter, and names outside the list are ignored. If an event is
  // configured twice, the first well-formed entry wins.
  const tokens = ENGAGEMENT_EVENTS.flatMap((evt): [string, string][] => {
    const token = new RegExp(`\\b${evt}=([a-z0-9]{6})\\b`).exec(configured)?.[1];
    return token ? [[evt, token]] : [];
  });
  return new Map(tokens);
}

/** By platform, then by event. */
export const ADJUST_ENGAGEMENT_EVENT_TOKENS: ReadonlyMap<
  string,
  ReadonlyMap<string, string>
> = new Map([
  ['android', readTokens(ADJUST_EVENT_TOKENS_ANDROID)],
  ['ios', readTokens(ADJUST_EVENT_TOKENS_IOS)],
]);

/**
 * Both levels are maps, so a page's event called constructor finds nothing, as it might on a plain
 * object. An unknown platform or event gives null.
 */
export const adjustEngagementTokenFor = (platform: string, evt?: string): string | null =>
  ADJUST_ENGAGEMENT_EVENT_TOKENS.get(platform)?.get(evt ?? '') ?? null;

/** Passes one engagement event on to the attribution SDK; others are left out. Never throws. */
export function trackAdjustEngagement(evt: string): void {
  const token = adjustEngagementTokenFor('android', evt);
  // An event token alone isn't enough: without an app token for the build nothing is sent.
  if (!token || !adjustAppTokenForBuild('android', 'us')) return;
  try {
    // With no SDK at hand the call is skipped, and the event is lost without an error.
    adjustSdkForEvents()?.trackEvent(token);
  } catch {
    // Lost, like any beacon.
  }
}

// --- what the page hears

export function attributionPayloadOf(record: AttributionRecord): AttributionPayload {
  // The four fields are picked by name, so others in the record, such as trackerName, never reach
  // the page. Empty ones are dropped too: a network of Net and an empty campaign give an object
  // with the network alone.
  const { network, campaign, adgroup, creative } = record;
  const fields = Object.entries({ network, campaign, adgroup, creative });
  return Object.fromEntries(fields.filter(([, value]) => value));
}

/**
 * The arguments are typed as pairs, which ties the payload to its kind: a deep link can't be sent
 * as an attribution.
 */
export function buildAttributionDeliverJs(
  ...[kind, payload]:
    | [kind: 'attribution', payload: AttributionPayload]
    | [kind: 'deeplink', payload: { status: 'deferred'; url: string }]
): string {
  const acknowledgement = { tag: ATTRIBUTION_TAG, op: 'deliver', kind, payload };
  return answerScript('window.__ATTRIBUTION__', '_deliver', [kind, payload], acknowledgement);
}

/**
 * A payload is stored before the listeners are called, and a listener that registers later gets
 * the stored one at once. The test is whether last exists, not whether it is truthy, so any
 * delivered value is replayed. Just the latest payload of a kind is kept, and an unknown kind is
 * ignored without an event.
 */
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
