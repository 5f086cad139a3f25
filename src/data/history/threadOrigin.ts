// Nothing calls this yet: agent screens that tell people's threads from others will.
import { isRecord } from '@/data/http/jsonFields';

import { originWireKey, type HistoryThreadWire } from './threadWire';

/** Who opened a thread: a person, or something that runs by itself. */

/** Whether a tool started the thread, and not a person. */
export const wireNonManualStart = ({ source_kind, originator }: HistoryThreadWire): boolean =>
  ['appserver', 'mcp'].includes(originWireKey(source_kind)) && !originator?.trim();

export const THREAD_ORIGINS = ['human', 'automation', 'unknown'] as const;
export type ThreadOrigin = (typeof THREAD_ORIGINS)[number];

const SOURCE_KINDS = {
  cli: 'cli',
  vscode: 'vscode',
  exec: 'exec',
  appserver: 'appServer',
  mcp: 'appServer',
  subagent: 'subAgent',
  subagentreview: 'subAgentReview',
  subagentcompact: 'subAgentCompact',
  subagentthreadspawn: 'subAgentThreadSpawn',
  subagentother: 'subAgentOther',
  unknown: 'unknown',
} as const;

export type ThreadSourceKind = (typeof SOURCE_KINDS)[keyof typeof SOURCE_KINDS];

const SOURCE_KIND_OF_WORD = new Map<string, ThreadSourceKind>(Object.entries(SOURCE_KINDS));

export const HUMAN_OPENED_SOURCE_KINDS: readonly ThreadSourceKind[] = [
  'cli',
  'vscode',
  'appServer',
];

/** The source is a word, a record that names it in a field, or one whose only field is called so. */
export function threadSourceKindFromWire(source: unknown): ThreadSourceKind | undefined {
  if (!isRecord(source)) return SOURCE_KIND_OF_WORD.get(originWireKey(source));
  const named = [source.kind, source.type, source.sourceKind, source.source_kind];
  const word = [...named, Object.keys(source)[0]].map(originWireKey).find(Boolean);
  return SOURCE_KIND_OF_WORD.get(word ?? '');
}

function originOfKind(kind: ThreadSourceKind | undefined): ThreadOrigin {
  if (kind === undefined || kind === 'unknown') return 'unknown';
  return HUMAN_OPENED_SOURCE_KINDS.includes(kind) ? 'human' : 'automation';
}

function originOfThreadSource(word: string): ThreadOrigin {
  if (word === '') return 'unknown';
  return word === 'user' || word.startsWith('employee:') ? 'human' : 'automation';
}

export function classifyThreadOrigin(thread: {
  source?: unknown;
  threadSource?: unknown;
}): ThreadOrigin {
  const verdicts = [
    originOfKind(threadSourceKindFromWire(thread.source)),
    originOfThreadSource(originWireKey(thread.threadSource)),
  ];
  return (['automation', 'human'] as const).find((one) => verdicts.includes(one)) ?? 'unknown';
}

export const isHumanOpened = (origin: ThreadOrigin): boolean => origin !== 'automation';

/** A debugger may switch the filter off. */
export const retainHumanOpened = <Row extends { origin?: ThreadOrigin }>(
  rows: readonly Row[],
): Row[] =>
  rows.filter(
    ({ origin }) => origin !== 'automation' || Reflect.get(globalThis, '__DISABLE_ORIGIN_FILTER__'),
  );
