import { adjustAppTokenForBuild, adjustSdkForEvents } from '@/data/attribution/adjustAttribution';
import { ADJUST_EVENT_TOKENS_ANDROID, ADJUST_EVENT_TOKENS_IOS } from '@/data/build/brand.gen';

/** How far a player got, as the attribution service may know it. */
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

export const adjustEngagementTokenFor = (platform: string, evt?: string): string | null =>
  ADJUST_ENGAGEMENT_EVENT_TOKENS.get(platform)?.get(evt ?? '') ?? null;

/** Passes one engagement event on to the attribution SDK; others are left out. Never throws. */
export function trackAdjustEngagement(evt: string): void {
  const token = adjustEngagementTokenFor('android', evt);
  if (!token || !adjustAppTokenForBuild('android', 'us')) return;
  try {
    adjustSdkForEvents()?.trackEvent(token);
  } catch {
    // Lost, like any beacon.
  }
}
