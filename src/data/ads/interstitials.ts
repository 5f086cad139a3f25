/*
 * Runs one interstitial from loading to closing as a small state machine. preloadInterstitial
 * starts the load at once; network events, the timer and the caller's calls then move the state
 * from loading to loaded to showing, and each ending goes through die. Two promises carry the
 * results: ready for the load and over for the whole run. showInterstitial joins the steps for
 * callers that have nothing preloaded.
 */
import type { Ad, AdEvent } from '@/platform/ads';

import {
  normalizeAdCoords,
  reportPaidImpression,
  type AdCoords,
  type PaidAd,
} from './adImpressions';
import { INTERSTITIAL_PLACEMENT, interstitialUnitId } from './adUnits';
import { AD_LOAD_TIMEOUT_MS, initAds } from './initAds';
import type { AdFailure } from './rewardedAds';

export type InterstitialResult =
  | { shown: true }
  | { shown: false; reason: AdFailure | 'not_ready' | 'not_opened' | 'disposed' | 'stale' };

/** An interstitial that is loaded ahead of its moment. It shows at most once. */
export type InterstitialHandle = {
  readonly loaded: boolean;
  /** Settles once: whether it has loaded. */
  readonly ready: Promise<boolean>;
  /** Gives up an ad that isn't showing. */
  dispose(): void;
  /** Never rejects. */
  show(coords?: AdCoords): Promise<InterstitialResult>;
};

export function preloadInterstitial(): InterstitialHandle {
  // Moves only forward, and dead is final: hear ignores what the network says after it.
  let state: 'loading' | 'loaded' | 'showing' | 'dead' = 'loading';
  let ad: Ad | undefined;
  // Set once show has started, and kept after the ad's end to tell a used handle from one that
  // failed earlier.
  let shownAd: PaidAd | undefined;
  let hasOpened = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const ready = makeAnswer<boolean>();
  const over = makeAnswer<InterstitialResult>();
  const unitId = interstitialUnitId('android');

  // Clears the timer, frees the ad and settles both promises. Settling twice has no effect, so a
  // ready that already gave true stays true.
  function die(result: InterstitialResult): void {
    state = 'dead';
    clearTimeout(timer);
    ad?.release();
    ready.give(false);
    over.give(result);
  }
  const fail = (reason: AdFailure | 'not_opened' | 'disposed') => die({ shown: false, reason });

  function hear(event: AdEvent): void {
    if (state === 'loading') {
      if (event.type === 'failed') fail('no_fill');
      // A failure ends here too, so it can't fall through and mark a dead ad as loaded.
      if (event.type !== 'loaded') return;
      state = 'loaded';
      clearTimeout(timer);
      ready.give(true);
    } else if (state === 'showing') {
      hearShown(event);
    }
  }

  function hearShown(event: AdEvent): void {
    if (event.type === 'opened') hasOpened = true;
    // An ad that breaks before it opened was never seen, and counts as if there had been none.
    if (event.type === 'failed') fail(hasOpened ? 'show_failed' : 'no_fill');
    if (event.type === 'closed') {
      // Only an ad that opened counts as shown; one that closes unopened must not pass for seen.
      if (hasOpened) die({ shown: true });
      else fail('not_opened');
    }
    if (event.type === 'paid' && shownAd) reportPaidImpression(shownAd, event.payment);
  }

  async function load(): Promise<void> {
    const init = await initAds();
    // The handle may have been disposed of during consent, and then no ad should be made.
    if (state !== 'loading') return;
    if (!init.ok) return fail(init.reason);
    // Counts only the ad's own loading, so a player who reads a consent form for a minute doesn't
    // use up the 30 seconds.
    timer = setTimeout(() => fail('load_timeout'), AD_LOAD_TIMEOUT_MS);
    try {
      ad = init.sdk.createInterstitial(unitId, hear);
      ad.load();
    } catch {
      // Making the ad or starting its load can throw; this also stops the timer set above.
      fail('load_failed');
    }
  }
  void load();

  return {
    // A getter, because a plain property would stay at the value it had when the handle was made.
    get loaded() {
      return state === 'loaded';
    },
    ready: ready.promise,
    dispose() {
      // Does nothing during a showing, whose result still has to come, or after the end.
      if (state === 'loading' || state === 'loaded') fail('disposed');
    },
    async show(coords = {}) {
      if (state === 'loaded') {
        // Before anything is awaited: the caller may dispose of the handle in the same turn.
        state = 'showing';
        shownAd = {
          placement: INTERSTITIAL_PLACEMENT,
          unitId,
          kind: 'interstitial',
          coords: normalizeAdCoords(coords),
        };
        ad?.show().catch(() => fail('show_failed'));
      } else if (state !== 'dead' || shownAd) {
        // Too early, already showing or already used. A handle that died unshown goes on to the
        // promise below, which holds the reason.
        return { shown: false, reason: 'not_ready' };
      }
      return over.promise;
    },
  };
}

/** Loads an ad, then shows it if the caller still wants it. Never rejects. */
export async function showInterstitial(
  coords: AdCoords = {},
  { stillWanted = () => true }: { stillWanted?: () => boolean } = {},
): Promise<InterstitialResult> {
  const handle = preloadInterstitial();
  // A failed load also goes to show, which hands back its reason; stillWanted is asked only when
  // there is an ad to show.
  if (!(await handle.ready) || stillWanted()) return handle.show(coords);
  handle.dispose();
  return { shown: false, reason: 'stale' };
}

function makeAnswer<T>() {
  // A placeholder until the promise's executor, which runs synchronously, puts the real resolve in
  // its place. By the return, give settles the promise.
  let give = (_answer: T) => {};
  const promise = new Promise<T>((resolve) => (give = resolve));
  return { promise, give };
}
