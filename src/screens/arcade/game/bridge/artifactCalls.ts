/*
 * Turns what a page posts into a typed request to the device, or into null when the tag, the
 * capability or the argument does not fit. The parser keeps no state; how often calls may pass is
 * left to the token bucket, which runs on the times its caller hands in.
 */
import { isRecord, parseJson } from '@/data/http/jsonFields';

import { HAPTIC_STYLES, type HapticTier } from './haptics';

/** Calls by which a page asks for something that only the device can do. */
export const ARTIFACT_BRIDGE_TAG = 'talvo.artifact.v1';
export const ARTIFACT_CAPS = ['haptic', 'keepAwake', 'fullscreen', 'share'] as const;
export const SHARE_FIELD_MAX = 1024;

const MAX_CALL_LENGTH = 4096;

export type ShareIntent = { title?: string; text?: string; url?: string };

export type ArtifactCall =
  | { cap: 'haptic'; arg: HapticTier }
  | { cap: 'keepAwake' | 'fullscreen'; arg: boolean }
  | { cap: 'share'; arg: ShareIntent };

export function parseArtifactCall(message: unknown): ArtifactCall | null {
  // The length is checked before parsing, so an oversized text costs no parse.
  if (typeof message === 'string' && message.length > MAX_CALL_LENGTH) return null;
  const call = typeof message === 'string' ? parseJson(message) : message;
  if (!isRecord(call) || ownField(call, 'tag') !== ARTIFACT_BRIDGE_TAG) return null;
  const cap = ARTIFACT_CAPS.find((known) => known === ownField(call, 'cap'));
  const arg = ownField(call, 'arg');
  switch (cap) {
    case 'haptic': {
      // A missing argument means 'light', but null or an unknown tier rejects the call.
      const style = HAPTIC_STYLES.find((known) => known === (arg === undefined ? 'light' : arg));
      return style ? { cap, arg: style } : null;
    }
    case 'share': {
      const intent = parseShareIntent(arg);
      return intent && { cap, arg: intent };
    }
    case 'keepAwake':
    case 'fullscreen':
      return typeof arg === 'boolean' ? { cap, arg } : null;
    default:
      return null;
  }
}

export function parseShareIntent(value: unknown): ShareIntent | null {
  if (!isRecord(value)) return null;
  const intent: ShareIntent = {};
  for (const name of ['title', 'text', 'url'] as const) {
    const field = ownField(value, name);
    const text = typeof field === 'string' ? field.trim() : '';
    // An overlong field is dropped, not cut: 1024 characters pass, 1025 do not, and the other
    // fields still count.
    if (text && text.length <= SHARE_FIELD_MAX) intent[name] = text;
  }
  return Object.keys(intent).length > 0 ? intent : null;
}

/**
 * Names inherited from a prototype read as absent.
 */
const ownField = (record: Record<string, unknown>, name: string): unknown =>
  Object.hasOwn(record, name) ? record[name] : undefined;

// --- how often

export const HAPTIC_BURST = 6;
export const HAPTIC_PER_SEC = 8;

/** Lets a burst through, then a steady trickle. */
export class RateBucket {
  private tokens: number;

  constructor(
    private readonly capacity: number,
    private readonly refillPerSec: number,
    private lastMs: number,
  ) {
    this.tokens = capacity;
  }

  /**
   * With a capacity of 6 and 8 per second, a seventh call in the same millisecond is refused, and
   * 125 ms later one token is back. A clock that steps backwards adds nothing.
   */
  take(nowMs: number): boolean {
    const elapsedMs = Math.max(0, nowMs - this.lastMs);
    this.lastMs = nowMs;
    this.tokens = Math.min(this.capacity, this.tokens + (elapsedMs / 1000) * this.refillPerSec);
    if (this.tokens < 1) return false;
    this.tokens -= 1;
    return true;
  }
}
