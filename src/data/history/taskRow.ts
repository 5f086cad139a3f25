import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';

import type { HistoryThreadWire } from './threadWire';

/** What a row of the task list says of its task, in the current language. */

const MAX_TITLE_LENGTH = 64;

export function taskTitleOf({ first_user_message, name, preview }: HistoryThreadWire): string {
  const texts = [first_user_message, name, preview];
  const title = texts.map((text) => text?.trim().replace(/\s+/g, ' ')).find(Boolean);
  if (!title) return at('arcade.tasks.untitled');
  if (title.length <= MAX_TITLE_LENGTH) return title;
  // Half an emoji at the cut would show as a broken sign.
  return `${title.slice(0, MAX_TITLE_LENGTH).replace(/[\uD800-\uDBFF]$/, '')}…`;
}

const STATUS_KEYS = new Map<string | undefined, ArcadeTextKey>([
  ['thinking', 'arcade.tasks.statusWorking'],
  ['working', 'arcade.tasks.statusWorking'],
  ['recovering', 'arcade.tasks.statusWorking'],
  ['waiting', 'arcade.tasks.statusWaiting'],
  ['stalled', 'arcade.tasks.statusStalled'],
  ['complete', 'arcade.tasks.statusComplete'],
]);

export function taskStatusLabel({ terminal, status }: HistoryThreadWire): string | undefined {
  if (terminal?.state === 'failed') return at('arcade.tasks.statusFailed');
  if (terminal?.state === 'canceled') return at('arcade.tasks.statusCanceled');
  const key = STATUS_KEYS.get(status);
  return key && at(key);
}

/** Undefined for a time that can't be read. */
export function relativeTimeLabel(time: string | undefined, nowMs: number): string | undefined {
  const minutes = Math.floor((nowMs - Date.parse(time ?? '')) / 60_000);
  if (Number.isNaN(minutes)) return undefined;
  if (minutes < 1) return at('arcade.tasks.timeNow');
  if (minutes < 60) return at('arcade.tasks.timeMin', { n: minutes });
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return at('arcade.tasks.timeHour', { n: hours });
  return at('arcade.tasks.timeDay', { n: Math.floor(hours / 24) });
}

/** Status, age and size, those that are known. */
export function taskMetaLine(row: HistoryThreadWire, nowMs: number): string {
  const { updated_at, active_at, count } = row;
  return [
    taskStatusLabel(row),
    relativeTimeLabel(updated_at || active_at, nowMs),
    count ? at('arcade.tasks.msgCount', { n: count }) : undefined,
  ]
    .filter(Boolean)
    .join(' · ');
}
