import type { RefObject } from 'react';

import { createSignal } from '@/data/signals/signal';
import type { PageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import type { GamePageControl, GameWebViewError } from './GameWebView';

/**
 * One page that may load before any stage is there for it. What it says until a stage claims it is
 * kept and handed over; unclaimed, it gives itself up.
 */
export const REUSE_SLOT: boolean = true;

// Compared with whole catalog keys. Feed games have keys like "live-sky-stack", so none is reused yet.
const REUSABLE_GAMES = new Set(['kings', 'kings-escape']);

const UNCLAIMED_TTL_MS = 20_000;
const MAX_PENDING = 200;
const LOGGED_URL_LENGTH = 90;

export type SlotHandlers = {
  onMessage: (message: PageMessage) => void;
  onError: (error: GameWebViewError) => void;
  onFirstFrame: (url: string) => void;
  trace: (line: string) => void;
};

export type GameSlotEntry = Readonly<{
  /** Another one is another page. */
  gen: number;
  key: string;
  url: string;
  injection: string;
  /** The claiming stage shows the page. */
  live: boolean;
  claim: Readonly<{ token: number; handlers: SlotHandlers }> | null;
}>;

/** What the page said before its claim. */
type EarlyNews = {
  messages: PageMessage[];
  errors: GameWebViewError[];
  firstFrameUrl: string | null;
};

type ControlHolder = RefObject<GamePageControl | null>;

/** Reaches the slot's page. */
export const slotControl: ControlHolder = { current: null };

let entry: GameSlotEntry | null = null;
let early = noNews();
let generations = 0;
let claims = 0;
let version = 0;
let lifetime: ReturnType<typeof setTimeout> | undefined;
const changes = createSignal();

function noNews(): EarlyNews {
  return { messages: [], errors: [], firstFrameUrl: null };
}

function change(next: GameSlotEntry | null): void {
  entry = next;
  version += 1;
  changes.emit();
}

const log = (line: string) => console.log(`[game-slot] ${line}`);

// --- snapshots

export const subscribeSlot = changes.subscribe;
export const slotVersion = (): number => version;
export const slotEntry = (): GameSlotEntry | null => entry;
export const slotWarmSnapshot = (): boolean => entry !== null;

// --- filling

export const reuseAllowed = (gameKey: string): boolean => REUSABLE_GAMES.has(gameKey);

const holds = (url: string, injection: string): boolean =>
  entry?.url === url && entry.injection === injection;

/** Starts to load a page. One that is there already keeps its age. */
export function slotPrewarm(key: string, url: string, injection: string): void {
  if (!reuseAllowed(key) || holds(url, injection)) return;
  generations += 1;
  early = noNews();
  slotControl.current = null;
  clearTimeout(lifetime);
  lifetime = setTimeout(giveUpUnclaimed, UNCLAIMED_TTL_MS);
  log(`prewarm key=${key} url=${url.slice(0, LOGGED_URL_LENGTH)}`);
  change({ gen: generations, key, url, injection, live: false, claim: null });
}

function giveUpUnclaimed(): void {
  if (!entry || entry.claim) return;
  log(`ttl release key=${entry.key}`);
  change(null);
}

// --- a stage's claim

export const slotUsable = (url: string, injection: string, token: number | null): boolean =>
  holds(url, injection) && (!entry?.claim || entry.claim.token === token);

/** Hands the page over to a stage, with all that it has said so far. Null when it is not to be had. */
export function slotClaim(
  url: string,
  injection: string,
  handlers: SlotHandlers,
  holder: ControlHolder,
): number | null {
  if (!entry || entry.claim || !holds(url, injection)) return null;
  clearTimeout(lifetime);
  claims += 1;
  const token = claims;
  const { messages, errors, firstFrameUrl } = early;
  early = noNews();
  entry = { ...entry, claim: { token, handlers } };
  holder.current = {
    injectJavaScript: (script) => slotControl.current?.injectJavaScript(script) ?? false,
  };
  log(`claim key=${entry.key} pending=${messages.length} firstFrame=${firstFrameUrl !== null}`);
  for (const message of messages) handlers.onMessage(message);
  for (const error of errors) handlers.onError(error);
  if (firstFrameUrl !== null) handlers.onFirstFrame(firstFrameUrl);
  change(entry);
  return token;
}

export function slotSetLive(token: number, live: boolean): void {
  if (entry?.claim?.token === token && entry.live !== live) change({ ...entry, live });
}

export function slotRelease(token: number, holder: ControlHolder): void {
  if (entry?.claim?.token !== token) return;
  log(`release key=${entry.key}`);
  slotControl.current = null;
  holder.current = null;
  change(null);
}

// --- what the slot's page says

export function slotOnMessage(message: PageMessage): void {
  if (!entry) return;
  if (entry.claim) entry.claim.handlers.onMessage(message);
  else if (early.messages.length < MAX_PENDING) early.messages.push(message);
}

export function slotOnError(error: GameWebViewError): void {
  if (!entry) return;
  if (entry.claim) entry.claim.handlers.onError(error);
  else early.errors.push(error);
}

export function slotOnFirstFrame(url: string): void {
  if (!entry) return;
  if (entry.claim) entry.claim.handlers.onFirstFrame(url);
  else early.firstFrameUrl = url;
}

export function slotTrace(line: string): void {
  entry?.claim?.handlers.trace(line);
}
