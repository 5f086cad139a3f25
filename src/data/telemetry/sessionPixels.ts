/*
 * Builds two emitters around a sender and a key-value store, which tests can replace, and binds
 * them to the real ones at the end. Each keeps a little state in the store: the accounts already
 * linked, and the time of the first session.
 */
import { clock } from '@/data/clock';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

import type { PixelKey } from './eventDef';
import { sendPixel } from './pixel';
import { TEMPLATE_PIXEL_EVENTS } from './pixelEvents';
import type { PixelProps } from './pixelQuery';

/** Two pixels that tie a device's pixels together over time; neither goes through the event queue. */
const LINKED_HASHES_KEPT = 8;
const DAY_MS = 86_400_000;
const ENTRIES: readonly string[] = ['organic', 'push', 'share', 'ad'];

type EmitterOptions = {
  send: (key: PixelKey, props: PixelProps) => void;
  kvGet: (key: string) => string | undefined;
  kvSet: (key: string, value: string) => void;
};

const live: EmitterOptions = { send: sendPixel, kvGet, kvSet };

/** Tells once of every account that is signed in on this device. */
export const createIdentityLinkEmitter =
  (options: EmitterOptions) =>
  (accountHash: string): void => {
    if (!accountHash) return;
    const linked = options.kvGet(KV_KEYS.pixelIdentityLinks)?.split(',').filter(Boolean) ?? [];
    if (linked.includes(accountHash)) return;
    // The oldest hash falls out first. A repeat returns earlier and so doesn't move its hash to
    // the end.
    const kept = [...linked, accountHash].slice(-LINKED_HASHES_KEPT);
    // Stored before sending, so a send that throws is not repeated for this account.
    options.kvSet(KV_KEYS.pixelIdentityLinks, kept.join(','));
    options.send(TEMPLATE_PIXEL_EVENTS.identity_link.key, {});
  };

export const createSessionStartEmitter =
  ({ now = clock.now, ...options }: EmitterOptions & { now?: () => number }) =>
  (entry = ''): void => {
    const nowMs = now();
    let firstTouchMs = Number(options.kvGet(KV_KEYS.pixelFirstTouch));
    // A missing or unreadable entry becomes NaN or 0 and fails this test, as does a time ahead of
    // the clock. Counting then starts anew, so the days are never negative.
    if (!(firstTouchMs > 0 && firstTouchMs <= nowMs)) {
      firstTouchMs = nowMs;
      options.kvSet(KV_KEYS.pixelFirstTouch, String(nowMs));
    }
    options.send(TEMPLATE_PIXEL_EVENTS.session_start.key, {
      days_since_first_touch: Math.floor((nowMs - firstTouchMs) / DAY_MS),
      entry_via: ENTRIES.includes(entry) ? entry : 'organic',
    });
  };

export const emitIdentityLinkPixel = createIdentityLinkEmitter(live);
/**
 * The type hides the entry argument, so typed callers report 'organic'.
 */
export const noteSessionStartForPixel: () => void = createSessionStartEmitter(live);
