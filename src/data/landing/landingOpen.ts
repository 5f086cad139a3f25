import { pageScheme } from '@/data/build/env';
import { withParameters } from '@/data/games/withParameters';

import { markLandingCoverHint } from './landingCoverHint';

/** Marks the game that a landing opens: its next page is told that the player came from an ad. */
let landingGame: string | null = null;

export function markLandingOpen(gameKey: string, hint?: string | null): void {
  landingGame = gameKey;
  markLandingCoverHint(gameKey, hint);
}

export const peekLandingOpen = (gameKey: string): boolean => landingGame === gameKey;

export function takeLandingOpen(gameKey: string): boolean {
  const isMarked = peekLandingOpen(gameKey);
  if (isMarked) landingGame = null;
  return isMarked;
}

const AD_HINT_MAX_LENGTH = 200;
const HALF_CHARACTER = /[\ud800-\udfff]/gu;

/** Page files, by the first label of their host, of games whose landing page is not at the host's root. */
const LANDING_PAGE_PATHS: ReadonlyMap<string, string> = new Map();

function toLandingPage(address: string, pagePaths: ReadonlyMap<string, string>): string {
  const scheme = pageScheme();
  if (!address.startsWith(scheme)) return address;
  const [, host = '', label = '', rest = ''] =
    /^(([^/?#.]*)\.[^/?#]*)\/?([?#].*)?$/.exec(address.slice(scheme.length)) ?? [];
  const path = pagePaths.get(label.toLowerCase());
  return path === undefined ? address : `${scheme}${host}${path}${rest}`;
}

/** Tells the page that an ad brought the player, and what the ad said. */
export function withAdSource(
  address: string,
  hint?: string | null,
  pagePaths = LANDING_PAGE_PATHS,
): string {
  // The cut may fall inside a character, whose half has no encoding.
  const text = (hint ?? '').slice(0, AD_HINT_MAX_LENGTH).replace(HALF_CHARACTER, '');
  const parameters = text ? `src=ad&adc=${encodeURIComponent(text)}` : 'src=ad';
  return withParameters(toLandingPage(address, pagePaths), parameters);
}
