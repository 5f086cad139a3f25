import type { Ad, AdListener, AdSdk } from './ads';
import { nextOutcome } from './localWorld';

/**
 * A browser has no ad network, so this one plays it for the local world: nothing is seen, and the world
 * says how each ad ends.
 */
const LATE_MS = 31_000;

export function loadNativeGma(): AdSdk {
  /** Drawn for the consent, and not used up by it: it is the first ad's. */
  let drawn: Promise<unknown> | null = null;

  async function gatherConsent(): Promise<boolean> {
    drawn ??= nextOutcome('ads');
    const isDenied = await drawn.then(
      (outcome) => outcome === 'consent_denied',
      () => false,
    );
    if (isDenied) drawn = null;
    return !isDenied;
  }

  function createAd(_unitId: string, tell: AdListener): Ad {
    let listener: AdListener | null = tell;
    let outcome: unknown;
    let wait: ReturnType<typeof setTimeout>;
    return {
      async load() {
        const next = drawn ?? nextOutcome('ads');
        drawn = null;
        outcome = await next.catch(() => 'no_fill');
        if (outcome === 'no_fill' || outcome === 'consent_denied') listener?.({ type: 'failed' });
        else if (outcome !== 'late') listener?.({ type: 'loaded' });
        else if (listener) wait = setTimeout(() => listener?.({ type: 'loaded' }), LATE_MS);
      },
      async show() {
        listener?.({ type: 'opened' });
        listener?.({ type: 'paid', payment: { value: 0.0005, currency: 'USD', precision: 1 } });
        if (outcome !== 'dismissed') {
          listener?.({ type: 'earned', reward: { amount: 10, type: 'gems' } });
        }
        listener?.({ type: outcome === 'error_after_reward' ? 'failed' : 'closed' });
      },
      release() {
        clearTimeout(wait);
        listener = null;
      },
    };
  }

  return {
    gatherConsent,
    storedConsent: async () => false,
    initialize: async () => {},
    createRewarded: createAd,
    createInterstitial: createAd,
  };
}
