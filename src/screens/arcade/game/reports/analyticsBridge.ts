/*
 * Takes analytics messages from a game page and passes them on to landing, ads and telemetry. A
 * message is parsed first, and an invalid one has no effect at all. The playable event is handled
 * before the report limit, because the host has to hear of it even when nothing more may be
 * recorded. Other effects need a name that the catalog knows and the host's consent, in that
 * order.
 */
import { landingGamePlayable } from '@/data/landing/landingSession';
import type { FlatProps } from '@/data/telemetry/eventDef';
import { track } from '@/data/telemetry/telemetry';
import { isTelemetryEvent, type TelemetryEventName } from '@/data/telemetry/telemetryEvents';

import {
  PAGE_EVENT_NAME,
  readFlatValues,
  trackJs,
} from '@/screens/arcade/game/bridge/pageArguments';
import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { answerScript, installScript } from '@/screens/arcade/game/bridge/pageScript';
import type { GameAds } from '@/screens/arcade/game/rewards/gameAds';

/** A game page tells events of its own; those that the catalog knows become telemetry. */
export const ANALYTICS_TAG = 'talvo.arcade.analytics.v1';
export const GAME_EVENT_PREFIX = 'game_';

const MAX_LENGTH = 4096;
const PROP_LIMITS = { entries: 16, textLength: 128 };

export type AnalyticsCall = { op: 'track'; evt: string; props: FlatProps };

export function parseAnalyticsCall(message: PageMessage): AnalyticsCall | null {
  // A message that ownFields turns down becomes an empty object, so op is undefined and the check
  // below returns null.
  const { op, evt, props } = ownFields(message, ANALYTICS_TAG, MAX_LENGTH) ?? {};
  if (op !== 'track' || typeof evt !== 'string' || !PAGE_EVENT_NAME.test(evt)) return null;
  return { op, evt, props: readFlatValues(props, PROP_LIMITS) };
}

export function gameEventNameOf(evt: string): TelemetryEventName | null {
  const name = `${GAME_EVENT_PREFIX}${evt}`;
  return isTelemetryEvent(name) ? name : null;
}

export function handleAnalyticsMessage(
  message: PageMessage,
  host: { gameKey: string; ads: GameAds; takeReport: () => boolean; onPlayable: () => void },
): void {
  const call = parseAnalyticsCall(message);
  if (!call) return;
  const { evt, props } = call;
  const { gameKey } = host;
  // There is no return in this branch: playable may also be recorded below, if the catalog has
  // game_playable. A criterion that isn't a string is passed on as empty text.
  if (evt === 'playable') {
    landingGamePlayable(gameKey, typeof props.criterion === 'string' ? props.criterion : '');
    host.onPlayable();
  }
  const name = gameEventNameOf(evt);
  // The order matters: takeReport isn't called for an unknown name, so such events make no claim
  // on the limit.
  if (!name || !host.takeReport()) return;
  // The policy gets the page's own name without the prefix, such as level_end rather than
  // game_level_end.
  host.ads.policy.observeGameEvent(evt);
  // Recorded for the game that is open, whatever game the page names.
  track(name, { ...props, game: gameKey });
}

/** @uncalled */
export const buildAnalyticsDeliverJs = (payload: Record<string, unknown>): string =>
  answerScript('window.__ANALYTICS__', '_deliver', [payload], { tag: ANALYTICS_TAG, ...payload });

export const buildAnalyticsInjectJs = (): string =>
  installScript(
    'window.__ANALYTICS__',
    '[ANALYTICS] ',
    `${trackJs(ANALYTICS_TAG, 'props')}
window.__ANALYTICS__={track:track};`,
  );
