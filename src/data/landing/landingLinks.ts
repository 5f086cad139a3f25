import { useEffect, useState } from 'react';

import { clock } from '@/data/clock';
import { decodeOrKeep } from '@/data/decodeOrKeep';
import { launchAddress, subscribeLinks } from '@/platform/links';

import { landingBegin, resumeState } from './landingSession';

/** Links that ask the app to open one game at once. Ad campaigns point at them. */
export type LandingLink = {
  /** The landing key. */
  slug: string;
  /** The address that launched the app, or one that came while it ran. */
  entry: 'initial' | 'resume';
  at: number;
  url: string;
};

/** The longest that the first open of an install waits for a landing before it decides without one. */
export const LANDING_BUDGET_MS = 2000;

const LANDING_KEY = /^[a-z0-9][a-z0-9_-]{1,31}$/;

/** The landing key that a link names. The first landing parameter decides, good or not. */
export function landingParamFromUrl(address: unknown): string | null {
  if (typeof address !== 'string') return null;
  const query = /^[^?#]*\?([^#]*)/.exec(address)?.[1] ?? '';
  const value = /(?:^|&)(?:landing|l)=([^&]*)/.exec(query)?.[1] ?? '';
  const key = decodeOrKeep(value).trim().toLowerCase();
  return LANDING_KEY.test(key) ? key : null;
}

export function logLandingMark(kind: 'link' | 'route' | 'miss', detail: string): void {
  console.log(`[landing-link] ${kind} t=${clock.now()} ${detail}`);
}

let launchClaimed = false;

/** Gives the launch address to one taker in the life of the process: true for the first call only. */
export function claimInitialLandingUrl(): boolean {
  const isFirst = !launchClaimed;
  launchClaimed = true;
  return isFirst;
}

/** The last landing link that reached the app. The same link again is a new value. */
export function useLandingDeepLink(): LandingLink | null {
  const [link, setLink] = useState<LandingLink | null>(null);
  useEffect(() => {
    let isLive = true;
    function take(slug: string, entry: LandingLink['entry'], url: string): void {
      logLandingMark('link', `entry=${entry} slug=${slug}`);
      const at = clock.now();
      landingBegin(slug, entry === 'initial' ? 'cold_reopen' : resumeState(at), at);
      setLink({ slug, entry, at, url });
    }
    const takeLaunch = (url: string | null) => {
      const slug = landingParamFromUrl(url);
      // A screen that is gone must leave the claim to the one that came after it.
      if (url && slug && isLive && claimInitialLandingUrl()) take(slug, 'initial', url);
    };
    launchAddress().then(takeLaunch, () => {});
    const unsubscribe = subscribeLinks((url) => {
      const slug = landingParamFromUrl(url);
      if (slug) take(slug, 'resume', url);
    });
    return () => {
      isLive = false;
      unsubscribe();
    };
  }, []);
  return link;
}
