/*
 * Turns the agent's tool items into short steps and sums up a run of them. Items are converted one
 * at a time, and those that are not tool steps yield undefined for the caller to skip. The summary
 * then relies on the success flag set during conversion to decide whether the whole run failed.
 */
import { t } from '@/data/locale/agentCatalog';

import type { MachineItem, MachineSummary } from './chatMessage';
import { asText } from './frameFields';

const MAX_LABEL_LENGTH = 120;

/** What the agent did, if the item is a step of its tools. */
export function itemToMachineItem(item: Record<string, unknown>): MachineItem | undefined {
  const step = { meta: '', ok: !hasFailed(item) };
  switch (asText(item.type).toLowerCase()) {
    case 'filechange':
      return { kind: 'edit', label: 'apply_patch', ...step };
    case 'commandexecution': {
      // Cut to 120 characters; a missing or empty command is shown as "exec".
      const label = asText(item.command).slice(0, MAX_LABEL_LENGTH) || 'exec';
      return { kind: 'exec', label, ...step };
    }
    case 'mcptoolcall': {
      // "files" and "read" give "files/read"; a missing half drops out together with its slash.
      const label = [item.server, item.tool].map(asText).filter(Boolean).join('/') || 'mcp';
      return { kind: 'subagent', label, ...step };
    }
    default:
      return undefined;
  }
}

function hasFailed({ exitCode, status }: Record<string, unknown>): boolean {
  // An exit code that is missing or not a number is no failure by itself; the status may still say
  // so.
  const isErrorCode = typeof exitCode === 'number' && exitCode !== 0;
  return isErrorCode || ['failed', 'declined'].includes(asText(status).toLowerCase());
}

type Span = { startMs?: number; endMs?: number };

export function summarizeSteps(
  items: MachineItem[],
  { startMs, endMs }: Span,
  isAborted: boolean,
  locale: string,
): MachineSummary {
  // Gives undefined instead of zero for a kind that does not occur.
  const countOf = (kind: MachineItem['kind']) =>
    items.filter((item) => item.kind === kind).length || undefined;
  // An unknown start counts as zero only for this sum, as the label is then left empty anyway.
  const dur = endMs === undefined ? '' : durationText(endMs - (startMs ?? 0));
  return {
    status: isAborted || items.some(({ ok }) => !ok) ? 'failed' : 'done',
    counts: { run: countOf('exec'), edited: countOf('edit'), subagents: countOf('subagent') },
    elapsedLabel: startMs === undefined ? '' : t(locale, 'misc.fold.machine.elapsed', { dur }),
    items,
  };
}

/** As in "59s" and "60m00s". */
function durationText(durationMs: number): string {
  // An end before the start gives "0s". Minutes are not turned into hours: 75 seconds give
  // "1m15s", 3600 give "60m00s".
  const seconds = Math.max(0, Math.floor(durationMs / 1000));
  if (seconds < 60) return `${seconds}s`;
  return `${Math.floor(seconds / 60)}m${String(seconds % 60).padStart(2, '0')}s`;
}
