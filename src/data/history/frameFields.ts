import { fnv1a32 } from '@/data/experiments/bucketing';
import { fieldsOf, filledText } from '@/data/http/jsonFields';

import type { HistoryFrame } from './conversation';

/** What is read from the frames of a thread, whose params may hold anything. */

export function asText(value: unknown): string {
  if (typeof value === 'string') return value;
  return value === undefined || value === null ? '' : JSON.stringify(value);
}

export const turnIdOf = ({ turnId, turn_id }: Record<string, unknown>): string | undefined =>
  filledText(turnId ?? turn_id);

export const rawUserText = ({ text, message }: Record<string, unknown>): string =>
  asText(text ?? message);

/** Names what the frame tells of, so that it is recognised when it comes another way. */
export function keyOf({ method, params, seq }: HistoryFrame): string {
  const itemId = filledText(fieldsOf(params.item).id);
  if (method === 'item/completed' && itemId) return `rc:item:${itemId}`;
  const turnId = turnIdOf(params);
  if (method?.endsWith('/userMessage') && turnId) {
    return `rc:user:${turnId}:${fnv1a32(rawUserText(params).trim()).toString(16)}`;
  }
  return `m${seq}`;
}

export function timeOf(frame: HistoryFrame | undefined): number | undefined {
  const ms = Date.parse(frame?.at ?? '');
  return Number.isNaN(ms) ? undefined : ms;
}

/** The time on the device's clock, and since 1970. */
export function stampOf(frame: HistoryFrame | undefined): { at: string; atMs?: number } {
  const atMs = timeOf(frame);
  if (atMs === undefined) return { at: '' };
  const time = new Date(atMs);
  const parts = [time.getHours(), time.getMinutes()];
  return { at: parts.map((part) => String(part).padStart(2, '0')).join(':'), atMs };
}
