import { isRecord, numberOf, textOf } from '@/data/http/jsonFields';

/** One thread as the gateway lists it. Fields that are not named here pass through unchecked. */
export type HistoryThreadWire = {
  thread_id: string;
  /** Given by a rename. */
  name?: string;
  first_user_message?: string;
  preview?: string;
  status?: string;
  terminal?: { state?: string };
  updated_at?: string;
  active_at?: string;
  /** Of its messages. */
  count?: number;
  desk_id?: string;
  source_kind?: string;
  thread_source?: string;
  originator?: string;
};

export const DESK_ID_UNKNOWN_SENTINEL = 'unknown';

export function normalizeWireDeskId(value: unknown): string | undefined {
  const id = typeof value === 'string' ? value.trim() : '';
  return id === '' || id === DESK_ID_UNKNOWN_SENTINEL ? undefined : id;
}

const TEXT_FIELDS = [
  'name',
  'first_user_message',
  'preview',
  'status',
  'updated_at',
  'active_at',
  'source_kind',
  'thread_source',
  'originator',
] as const;

/** Undefined for what is no thread. A field of a wrong type counts as missing. */
export function readThreadWire(value: unknown): HistoryThreadWire | undefined {
  if (!isRecord(value) || typeof value.thread_id !== 'string') return undefined;
  const { thread_id, terminal, count } = value;
  const row: HistoryThreadWire = {
    ...value,
    thread_id,
    terminal: isRecord(terminal) ? { ...terminal, state: textOf(terminal.state) } : undefined,
    count: numberOf(count),
    desk_id: normalizeWireDeskId(value.desk_id),
  };
  for (const field of TEXT_FIELDS) row[field] = textOf(value[field]);
  return row;
}

// --- who started it

/** Words of the gateway come in several spellings: "app_server", "App-Server", "appServer". */
export const originWireKey = (value: unknown): string =>
  typeof value === 'string' ? value.trim().replace(/[_-]/g, '').toLowerCase() : '';

const STARTED_BY_YOU_KINDS = ['cli', 'vscode', 'appserver', 'mcp'];

export const wireVisibleInStartedByYou = (row: HistoryThreadWire): boolean =>
  row.thread_source !== 'internal' && STARTED_BY_YOU_KINDS.includes(originWireKey(row.source_kind));

// --- its agents

/**
 * Of the count of running agents, the main one left out.
 * @uncalled
 */
export function subAgentsInFlightOf(value: unknown): number | undefined {
  const count = typeof value === 'number' && Number.isFinite(value) ? Math.trunc(value) : 0;
  return count >= 1 ? count - 1 : undefined;
}
