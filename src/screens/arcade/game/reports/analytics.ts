/*
 * Turns texts posted by a game page into telemetry, and builds the scripts for the page's side. A
 * text passes the tag check, the parser and the lookup of its prefixed name before it is recorded,
 * and a null on the way ends it quietly. The handler's result tells whether the text was meant for
 * it, not whether anything was recorded. No state is kept between messages.
 */
import type { FlatProps } from '@/data/telemetry/eventDef';
import type { track } from '@/data/telemetry/telemetry';
import { isTelemetryEvent, type TelemetryEventName } from '@/data/telemetry/telemetryEvents';

import {
  PAGE_EVENT_NAME,
  readFlatValues,
  trackJs,
} from '@/screens/arcade/game/bridge/pageArguments';
import {
  answerScript,
  installScript,
  readPageMessage,
  type PageMessage,
} from '@/screens/arcade/game/bridge/pageScript';

/** A game page tells events of its own; those that the catalog knows become telemetry. */
export const ANALYTICS_TAG = 'talvo.arcade.analytics.v1';
export const GAME_EVENT_PREFIX = 'game_';

const MAX_LENGTH = 4096;
const PROP_LIMITS = { entries: 16, textLength: 128 };

export type AnalyticsCall = { op: 'track'; evt: string; props: FlatProps };

export function parseAnalyticsCall(text: string): AnalyticsCall | null {
  const message = readPageMessage(text, ANALYTICS_TAG, MAX_LENGTH);
  // The tag must match exactly: a longer one, such as the tag with a 1 appended, also passes the
  // handler's substring test.
  if (message?.tag !== ANALYTICS_TAG || message.op !== 'track') return null;
  const { op, evt, props } = message;
  if (typeof evt !== 'string' || !PAGE_EVENT_NAME.test(evt)) return null;
  return { op, evt, props: readFlatValues(props, PROP_LIMITS) };
}

export function gameEventNameOf(evt: string): TelemetryEventName | null {
  // For example, level_start becomes game_level_start, so a page can't reach a catalog event that
  // lacks the prefix.
  const name = `${GAME_EVENT_PREFIX}${evt}`;
  return isTelemetryEvent(name) ? name : null;
}

/** Takes every text with the tag, valid or not. */
export function handleAnalyticsMessage(
  text: string,
  gameKey: string,
  trackEvent: typeof track,
): boolean {
  if (!text.includes(ANALYTICS_TAG)) return false;
  const call = parseAnalyticsCall(text);
  const name = call && gameEventNameOf(call.evt);
  if (!name) return true;
  try {
    // The game comes last in order to override a prop of that name sent by the page.
    trackEvent(name, { ...call.props, game: gameKey });
  } catch {
    // An event is never worth a failure.
  }
  return true;
}

export const buildAnalyticsDeliverJs = (payload: PageMessage): string =>
  answerScript('window.__ANALYTICS__', '_deliver', [payload], { tag: ANALYTICS_TAG, ...payload });

/**
 * The object refers to a function named track, which the text from trackJs has to define first.
 */
export const buildAnalyticsInjectJs = (): string =>
  installScript(
    'window.__ANALYTICS__',
    '[ANALYTICS] ',
    `${trackJs(ANALYTICS_TAG, 'props')}
window.__ANALYTICS__={track:track};`,
  );
