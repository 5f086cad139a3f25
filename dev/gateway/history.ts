/*
 * Serves a user's threads over HTTP: the list, one thread in pages, changes and deletion. Each
 * route passes through `forUser`, which checks the session and makes sure the stories are told
 * before the handler looks for threads. A story's turns become events, and these become frames
 * numbered from 1 without gaps. Paging relies on that numbering, as it turns a `seq` straight into
 * an array index. List rows are worked out from the frames at each request.
 */
import { randomUUID } from 'node:crypto';
import { userOf } from './accounts.ts';
import type { User } from './accounts.ts';
import { fieldsOf, invalidRequest, json, notFound, textOf, unauthorized } from './http.ts';
import type { GatewayRequest, Reply } from './http.ts';
import type { Route } from './router.ts';
import type { World } from './state.ts';
import { STORIES } from './taskStories.ts';
import type { Story, Turn } from './taskStories.ts';
import { changeThread, deleteThread, findThread, threadsOf } from './threads.ts';
import type { Thread } from './threads.ts';

/** The history of the user's tasks, which begins with a few stories. */

type Event = [method: string, params: Record<string, unknown>];

const USAGE_LIMIT = {
  message: 'You have reached your usage limit.',
  codexErrorInfo: { usageLimitExceededDetailed: { resetsAt: 1_893_456_000 } },
};

/**
 * No `end` gives a completed turn, 'running' gives no closing event, 'interrupted' an abort. Any
 * other end is a failed turn with an error, and 'usage-limit' adds an error event after it.
 */
function endOf(turnId: string, end: Turn['end']): Event[] {
  const turn = { id: turnId, status: end === undefined ? 'completed' : 'failed' };
  if (end === 'running') return [];
  if (end === 'interrupted') return [['turn/aborted', { turnId, reason: 'interrupted' }]];
  const error = { message: 'The model did not answer.' };
  const completed: Event = ['turn/completed', { turn: end ? { ...turn, error } : turn }];
  if (end !== 'usage-limit') return [completed];
  return [completed, ['error', { turnId, willRetry: false, error: USAGE_LIMIT }]];
}

/**
 * The events of a turn share one fresh turn id and follow a fixed order: the question, the start,
 * the aside, the commands, the answer, the end. Parts that the story leaves out yield no event.
 */
function eventsOf({ ask, aside, ran = [], answer, end }: Turn): Event[] {
  const turnId = randomUUID();
  const item = (fields: object): Event => [
    'item/completed',
    { turnId, item: { id: randomUUID(), ...fields } },
  ];
  const says = (text: string | undefined, phase: string): Event[] =>
    text === undefined ? [] : [item({ type: 'agentMessage', text, phase })];
  return [
    ...(ask === undefined ? [] : [['turn/userMessage', { text: ask, turnId }] satisfies Event]),
    ['turn/started', { turnId }],
    ...says(aside, 'commentary'),
    ...ran.map((line) => {
      // A leading '!' marks a command that failed. The exit code doubles as the number of
      // characters to cut: '!make' gives code 1 and 'make', while 'make' gives code 0 and stays
      // whole.
      const exitCode = line.startsWith('!') ? 1 : 0;
      return item({ type: 'commandExecution', command: line.slice(exitCode), exitCode });
    }),
    ...says(answer, 'final_answer'),
    ...endOf(turnId, end),
  ];
}

const SECONDS_PER_FRAME = 4;

function threadOf(owner: User, { name, hoursAgo, sourceKind, turns }: Story): Thread {
  const events = turns.flatMap(eventsOf);
  const endedAt = Date.now() - hoursAgo * 3_600_000;
  // Times are counted back from the end, so the last frame falls exactly on `endedAt`. Of three
  // frames, the first is 8 seconds earlier and the second 4.
  const frames = events.map(([method, params], index) => ({
    seq: index + 1,
    method,
    params,
    at: new Date(endedAt - (events.length - 1 - index) * SECONDS_PER_FRAME * 1000).toISOString(),
  }));
  const isRunning = turns.at(-1)?.end === 'running';
  // A running turn ends in its start or an item, and both carry `turnId` at the top level. A
  // completed turn keeps its id deeper, so this would read 'undefined', but the value is used for
  // running turns alone.
  const turnId = String(fieldsOf(events.at(-1)?.[1]).turnId);
  return {
    id: randomUUID(),
    owner,
    name,
    sourceKind,
    archived: false,
    frames,
    turn: isRunning ? { id: turnId, ask: undefined } : undefined,
  };
}

/** Told once to each user who asks. */
function tellStories(world: World, user: User): void {
  const { byId, storied } = world.threads;
  if (storied.has(user)) return;
  // The mark outlives the threads themselves, so a story that the user has deleted is not told
  // again on the next request.
  storied.add(user);
  for (const story of STORIES) {
    const thread = threadOf(user, story);
    byId.set(thread.id, thread);
  }
}

// --- the list

const itemOf = (frame: Thread['frames'][number]) => fieldsOf(fieldsOf(frame.params).item);

/** What people read. The same text of the agent counts once for the app, here each does. */
const isBody = (frame: Thread['frames'][number]): boolean =>
  frame.method === 'turn/userMessage' || itemOf(frame).type === 'agentMessage';

/**
 * Searches from the end by method, because an error event may follow the turn's completion. A turn
 * that completed normally, or a thread with no closing event, gives undefined.
 */
function terminalOf({ frames }: Thread) {
  const last = frames.findLast(({ method }) => /^turn\/(completed|aborted)$/.test(method));
  if (last?.method === 'turn/aborted') return { state: 'canceled' };
  return fieldsOf(fieldsOf(last?.params).turn).status === 'failed'
    ? { state: 'failed' }
    : undefined;
}

/**
 * A current turn decides the status: 'waiting' when it has an open `ask`, 'working' otherwise. The
 * terminal state is left out meanwhile, since the last closing event belongs to an earlier turn.
 */
function rowOf(thread: Thread) {
  const { id, name, frames, turn, sourceKind = 'appserver' } = thread;
  const first = frames.find(({ method }) => method === 'turn/userMessage');
  const last = frames.findLast((frame) => itemOf(frame).type === 'agentMessage');
  return {
    thread_id: id,
    name,
    first_user_message: fieldsOf(first?.params).text,
    preview: last && itemOf(last).text,
    status: turn ? (turn.ask ? 'waiting' : 'working') : 'complete',
    terminal: turn ? undefined : terminalOf(thread),
    updated_at: frames.at(-1)?.at,
    count: frames.filter(isBody).length,
    desk_id: 'desk-1',
    source_kind: sourceKind,
    originator: 'phone',
  };
}

function answerList(world: World, user: User, query: URLSearchParams): Reply {
  const limit = Number(query.get('limit'));
  // The limit is required: a missing one reads as null, which becomes 0 and is refused.
  if (!Number.isInteger(limit) || limit < 1 || limit > 2000) return invalidRequest();
  const wantsArchived = query.get('archived') === '1';
  // ISO times sort as text in the order of time, so the newest thread comes first and one without
  // frames last. The limit is applied after sorting, or it could drop recent threads.
  const threads = threadsOf(world, user)
    .filter(({ archived }) => archived === wantsArchived)
    .map(rowOf)
    .sort((a, b) => (b.updated_at ?? '').localeCompare(a.updated_at ?? ''));
  return json(200, { threads: threads.slice(0, limit) });
}

// --- one thread

function answerPage({ frames }: Thread, query: URLSearchParams): Reply {
  // A missing parameter becomes NaN, which fails every comparison below. So no `after` means
  // paging backwards, no `before` means starting at the newest frame, and no `body_min` never
  // widens the page.
  const [limit, bodyMin, after, before] = ['limit', 'body_min', 'after', 'before'].map((name) =>
    Number(query.get(name) ?? NaN),
  ) as [number, number, number, number];
  // Written as a negation so that NaN is refused too; `limit < 1` would let it through.
  if (!(limit >= 1)) return invalidRequest();
  const total = frames.length;
  // With `after` 5 and `limit` 3, indexes 5 to 7 hold seqs 6 to 8. When both directions are given,
  // `after` wins.
  if (after >= 0) {
    const next = frames.slice(after, after + limit);
    return json(200, { frames: next, total, base_seq: next[0]?.seq ?? 0 });
  }
  // `before` is exclusive. With 500 frames and a limit of 240, the first page is 261 to 500;
  // `before` 261 then gives 21 to 260, and `before` 21 gives 1 to 20 with a `base_seq` of 0.
  const end = before >= 1 ? Math.min(total, before - 1) : total;
  let start = Math.max(0, end - limit);
  // A page of nothing but steps would show as empty.
  while (start > 0 && frames.slice(start, end).filter(isBody).length < bodyMin) start -= 1;
  return json(200, {
    frames: frames.slice(start, end),
    total,
    base_seq: start === 0 ? 0 : start + 1,
    desk_id: 'desk-1',
    online: true,
  });
}

function answerChange(world: World, thread: Thread, body: unknown): Reply {
  const { archived, name } = fieldsOf(body);
  // One change per request: `archived` wins over a name sent with it. A blank or overlong name
  // passes on as undefined.
  if (typeof archived === 'boolean') changeThread(world, thread, { archived });
  else if (typeof name === 'string') changeThread(world, thread, { name: textOf(name) });
  else return invalidRequest();
  return json(200, { patched: true, thread_id: thread.id });
}

const LIST = '/rt/zelk/remote/control/history';

type UserAnswer = (world: World, user: User, request: GatewayRequest) => Reply;
const forUser =
  (answer: UserAnswer): Route<World>['answer'] =>
  (world, request) => {
    const user = userOf(world, request);
    if (!user) return unauthorized();
    // Must come before the handler, which would otherwise find no stories on a user's first
    // request.
    tellStories(world, user);
    return answer(world, user, request);
  };

type ThreadAnswer = (world: World, thread: Thread, request: GatewayRequest) => Reply;
const forThread = (answer: ThreadAnswer): Route<World>['answer'] =>
  forUser((world, user, request) => {
    // Cuts off the list's path and the slash after it, which leaves the thread's id.
    const id = request.path.slice(LIST.length + 1);
    const thread = findThread(world, user, id);
    return thread ? answer(world, thread, request) : notFound();
  });

export const historyRoutes: Route<World>[] = [
  {
    method: 'GET',
    path: LIST,
    answer: forUser((world, user, { query }) => answerList(world, user, query)),
  },
  {
    method: 'GET',
    path: `${LIST}/:thread`,
    answer: forThread((_world, thread, { query }) => answerPage(thread, query)),
  },
  {
    method: 'PATCH',
    path: `${LIST}/:thread`,
    answer: forThread((world, thread, { body }) => answerChange(world, thread, body)),
  },
  {
    method: 'DELETE',
    path: `${LIST}/:thread`,
    answer: forThread((world, thread) => {
      deleteThread(world, thread);
      return json(200, { deleted: true, thread_id: thread.id });
    }),
  },
];
