import { useSyncExternalStore } from 'react';

import {
  peekAdjustDeferredDeeplinkRaw,
  subscribeAdjustDeferredDeeplink,
} from '@/data/attribution/adjustAttribution';
import { clock } from '@/data/clock';
import { decodeOrKeep } from '@/data/decodeOrKeep';
import { createSignal } from '@/data/signals/signal';
import { forgetLaunchAddress, launchAddress, subscribeLinks } from '@/platform/links';

import { beginUndecided, isFirstOpen, isUndecided } from './firstOpen';
import { landingBegin, resumeState } from './landingSession';

/** Links that ask the app to open one game at once. Ad campaigns point at them. */
export type LandingLink = {
  /** The landing key. */
  slug: string;
  /** What brought a new player, or the address that launched the app later, or one that came while it ran. */
  entry: 'first-open' | 'initial' | 'resume';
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

/** The link that still waits for its game. There is one at a time, and each is used once. */
let waiting: LandingLink | null = null;
const changes = createSignal();

function setWaiting(link: LandingLink | null): void {
  waiting = link;
  changes.emit();
}

const COLD_STATES = { 'first-open': 'cold_first', initial: 'cold_reopen' } as const;

function take(address: string | null, entry: LandingLink['entry']): void {
  const slug = landingParamFromUrl(address);
  if (!address || !slug) return;
  logLandingMark('link', `entry=${entry} slug=${slug}`);
  const at = clock.now();
  landingBegin(slug, entry === 'resume' ? resumeState(at) : COLD_STATES[entry], at);
  setWaiting({ slug, entry, at, url: address });
}

/** Where an install began with an ad, its link went astray in the store, but attribution comes to know it. */
function takeAdLink(): void {
  if (!waiting && isUndecided()) take(peekAdjustDeferredDeeplinkRaw(), 'first-open');
}

/** Takes the link that launched the app, and each that comes while it runs, whatever screen is open. */
export function installLandingLinks(): () => void {
  let isLive = true;
  const takeLaunch = (address: string | null) => {
    // The root that came after this one asks for itself.
    if (!isLive) return;
    forgetLaunchAddress();
    take(address, isFirstOpen() ? 'first-open' : 'initial');
    takeAdLink();
  };
  beginUndecided();
  launchAddress().then(takeLaunch, () => takeLaunch(null));
  const unsubscribes = [
    subscribeAdjustDeferredDeeplink(takeAdLink),
    subscribeLinks((address) => {
      forgetLaunchAddress();
      take(address, 'resume');
    }),
  ];
  return () => {
    isLive = false;
    unsubscribes.forEach((unsubscribe) => unsubscribe());
  };
}

/** The landing link that waits for its game. The same link again is a new value. */
export const useLandingDeepLink = (): LandingLink | null =>
  useSyncExternalStore(changes.subscribe, () => waiting);

/** The link has led to its game, or leads to none. */
export const endLandingLink = (): void => setWaiting(null);
