/*
 * Checks how signals become row states, how rows are sorted into sections and counted, and how
 * threads opened by people are told from those started by machines. The table of states goes
 * through one function, and many of its rows set signals against each other to pin which one wins.
 * Counts of strange statuses live in the modules and outlast a test, so the test that reads them
 * resets the wire counts first. Warnings are caught by a spy that is renewed for each test.
 */
import { corroboratedWaiting, unknownGoalStatusReport } from './goalStatus';
import {
  countBySection,
  countByState,
  countCompletedToday,
  isRowFrozen,
  mapWireStatusToListState,
  resetUnbucketedWireStatusCounts,
  rowStateCtaKey,
  sectionForState,
  unbucketedWireStatusReport,
  type ThreadStatusSignals,
} from './listState';
import {
  classifyThreadOrigin,
  retainHumanOpened,
  threadSourceKindFromWire,
  wireNonManualStart,
} from './threadOrigin';

/**
 * Keeps expected warnings out of the output and records them for the test that counts them.
 */
let warn: jest.SpyInstance;
beforeEach(() => (warn = jest.spyOn(console, 'warn').mockReturnValue()));
afterEach(() => jest.restoreAllMocks());

/**
 * An open turn without a sign of life. Alone it still reads as running, because silence counts
 * only beside a known status.
 */
const SILENT = { pulseKind: 'stalled', openTurn: true };

// Where a row has two signals, the expected state shows which rule comes first: a canceled thread
// with an error status is failed, and active workers outweigh silence but not a stalled status.
// "constructor" makes sure that a name every object inherits is not taken for a known status.
test.each<[ThreadStatusSignals, string]>([
  [{ syncStalled: true, failed: true }, 'syncStalled'],
  [{ statusType: 'Error', canceled: true }, 'failed'],
  [{ statusType: 'Cancelled' }, 'canceled'],
  [{ statusType: 'suspended', pendingAsk: true }, 'paused'],
  [{ pendingApproval: true, pendingAsk: true }, 'waitingApproval'],
  [{ statusType: 'WAITING', pendingAsk: true }, 'needsInput'],
  [{ statusType: 'stalled', activeWorkers: 2 }, 'stuck'],
  [{ statusType: 'active', ...SILENT }, 'stuck'],
  [{ statusType: 'active', ...SILENT, activeWorkers: 2 }, 'running'],
  [{ statusType: 'done', ...SILENT }, 'done'],
  [{ statusType: 'done', openTurn: true }, 'running'],
  [{ statusType: 'complete', unread: true }, 'doneUnread'],
  [SILENT, 'running'],
  [{ openTurn: true, planPending: true }, 'starting'],
  [{ statusType: 'queued', planPending: true }, 'starting'],
  [{ statusType: 'pending' }, 'queued'],
  [{ statusType: 'thinking' }, 'running'],
  [{ statusType: 'constructor' }, 'unknown'],
  [{ statusType: '' }, 'unknown'],
])('%j makes a row %s', (signals, state) => {
  expect(mapWireStatusToListState(signals)).toBe(state);
});

test('strange statuses are counted, and warned of at the 1st and every 50th', () => {
  resetUnbucketedWireStatusCounts();
  // Sent in capitals but reported as "waiting", since statuses are lower-cased before they are
  // counted.
  for (let count = 0; count < 50; count += 1) mapWireStatusToListState({ statusType: 'WAITING' });
  mapWireStatusToListState({ statusType: 'odd' });
  expect(unbucketedWireStatusReport()).toEqual([
    { status: 'waiting', count: 50 },
    { status: 'odd', count: 1 },
  ]);
  // The 51 strange statuses give three warnings: the first and the fiftieth "waiting", and the
  // first "odd", which has a count of its own.
  expect(warn.mock.calls.map(([text]) => /status="(\w+)" count=(\d+)/.exec(text)?.[0])).toEqual([
    'status="waiting" count=1',
    'status="waiting" count=50',
    'status="odd" count=1',
  ]);

  expect(corroboratedWaiting('waiting', 'complete', false)).toBe(false);
  expect(corroboratedWaiting('done', 'blocked', false)).toBe(true);
  expect(corroboratedWaiting('waiting', 'Blocked', true)).toBe(true);
  // Goal statuses are matched by their exact case, so "Blocked" is counted as unknown while
  // "blocked" is not.
  expect(unknownGoalStatusReport()).toEqual([{ status: 'Blocked', count: 1 }]);
});

test('a thread out of reach moves to the history, unless it waits for the user', () => {
  expect(sectionForState('needsInput', false)).toBe('attention');
  expect(sectionForState('running', false)).toBe('history');
  expect([isRowFrozen('running', false), isRowFrozen('failed'), isRowFrozen('done')]).toEqual([
    true,
    true,
    false,
  ]);
  expect([rowStateCtaKey('stuck'), rowStateCtaKey('done')]).toEqual([
    'list.cta.inquire',
    undefined,
  ]);
  const rows = [
    { state: 'done' },
    { state: 'unknown' },
    { state: 'done', reachable: false },
  ] as const;
  // The unreachable thread counts as history here, though by state it is still one of the two that
  // are done.
  expect(countBySection(rows)).toEqual({ attention: 0, working: 1, completed: 1, history: 1 });
  expect(countByState(rows)).toMatchObject({ done: 2, unknown: 1, failed: 0 });
});

test('today begins at midnight', () => {
  // Built from local parts, because the count also takes midnight in the device's time zone.
  const midnight = new Date(2026, 4, 5).getTime();
  const count = countCompletedToday(
    [
      { state: 'done', updatedAtMs: midnight },
      { state: 'doneUnread', completedAtMs: midnight - 1, updatedAtMs: midnight },
      { state: 'failed', updatedAtMs: midnight },
      { state: 'done' },
    ],
    new Date(2026, 4, 5, 23).getTime(),
  );
  // Only the first row counts, as midnight itself belongs to today. The second was completed a
  // millisecond too early, and its later update does not help; the third failed, and the last has
  // no time at all.
  expect(count).toBe(1);
});

test('tells the threads of people from those of machines', () => {
  const kinds = [
    ' App-Server',
    { kind: 'Sub_Agent_Review' },
    { subagent: {} },
    {},
    null,
    'toString',
  ];
  // Case, hyphens and underscores do not matter, and a kind may come as a string, under "kind" or
  // as the name of a field. "toString" guards against inherited names being found.
  expect(kinds.map(threadSourceKindFromWire)).toEqual([
    'appServer',
    'subAgentReview',
    'subAgent',
    undefined,
    undefined,
    undefined,
  ]);
  // A kind that is present but unknown is not replaced by the other field.
  expect(threadSourceKindFromWire({ kind: 'robot', source_kind: 'cli' })).toBeUndefined();
  const origins = [
    { source: 'cli', threadSource: 'subagent' },
    { source: 'exec', threadSource: 'user' },
    { threadSource: 'Employee: Ann' },
    {},
  ].map((thread) => ({ origin: classifyThreadOrigin(thread) }));
  expect(origins.map(({ origin }) => origin)).toEqual([
    'automation',
    'automation',
    'human',
    'unknown',
  ]);
  // Threads of unknown origin are kept beside those of people; only automation is removed.
  expect(retainHumanOpened(origins)).toEqual(origins.slice(2));
  const started = { thread_id: 't', source_kind: 'mcp' };
  // A blank originator does not make a thread started over "mcp" count as started by hand.
  expect(wireNonManualStart({ ...started, originator: '  ' })).toBe(true);
  expect(wireNonManualStart({ ...started, source_kind: 'cli' })).toBe(false);
});
