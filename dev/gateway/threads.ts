import { randomUUID } from 'node:crypto';
import type { User } from './accounts.ts';

/**
 * The agent's threads, as its sockets and its desk share them. No agent stands behind them: the text of a
 * turn says what it does ("ask", "approve", "wait", or anything else for an answer at once).
 */

type ThreadFrame = { seq: number; method: string; params: unknown; at: string };

/** What the agent wants to know before its turn goes on. */
type Ask = { method: string; params: Record<string, unknown> };

export type Thread = {
  id: string;
  owner: User;
  name: string | undefined;
  /** Who started it: the agent client, unless told. */
  sourceKind?: string;
  archived: boolean;
  frames: ThreadFrame[];
  turn: { id: string; ask: Ask | undefined } | undefined;
};

type ThreadEvent =
  | { kind: 'row'; thread: Thread }
  | { kind: 'deleted'; thread: Thread }
  | { kind: 'frame'; thread: Thread; frame: ThreadFrame }
  | { kind: 'ask'; thread: Thread; ask: Ask }
  | { kind: 'answered'; thread: Thread; ask: Ask };

export type ThreadListener = (event: ThreadEvent) => void;

export function createThreads() {
  return {
    byId: new Map<string, Thread>(),
    listeners: new Set<ThreadListener>(),
    /** Those who have the stories that a history begins with. */
    storied: new Set<User>(),
  };
}

export type ThreadWorld = { threads: ReturnType<typeof createThreads> };

export function threadsOf(world: ThreadWorld, user: User): Thread[] {
  return [...world.threads.byId.values()].filter(({ owner }) => owner === user);
}

export function findThread(world: ThreadWorld, user: User, id: unknown): Thread | undefined {
  return threadsOf(world, user).find((thread) => thread.id === id);
}

/** Tells of the user's own threads alone. */
export function listenToThreads(
  world: ThreadWorld,
  user: User,
  listener: ThreadListener,
): () => void {
  const own: ThreadListener = (event) => event.thread.owner === user && listener(event);
  world.threads.listeners.add(own);
  return () => void world.threads.listeners.delete(own);
}

function tell(world: ThreadWorld, event: ThreadEvent): void {
  for (const listener of [...world.threads.listeners]) listener(event);
}

function addFrame(world: ThreadWorld, thread: Thread, method: string, params: unknown): void {
  const frame = { seq: thread.frames.length + 1, method, params, at: new Date().toISOString() };
  thread.frames.push(frame);
  tell(world, { kind: 'frame', thread, frame });
}

export function addThread(world: ThreadWorld, owner: User): Thread {
  const thread: Thread = {
    id: randomUUID(),
    owner,
    name: undefined,
    archived: false,
    frames: [],
    turn: undefined,
  };
  world.threads.byId.set(thread.id, thread);
  tell(world, { kind: 'row', thread });
  return thread;
}

export function changeThread(
  world: ThreadWorld,
  thread: Thread,
  change: Partial<Pick<Thread, 'name' | 'archived'>>,
): void {
  Object.assign(thread, change);
  tell(world, { kind: 'row', thread });
}

export function deleteThread(world: ThreadWorld, thread: Thread): void {
  world.threads.byId.delete(thread.id);
  tell(world, { kind: 'deleted', thread });
}

function askFor(text: string, turnId: string): Ask | undefined {
  const common = { itemId: randomUUID(), turnId };
  if (text === 'ask') {
    const options = [
      { label: 'Blue', description: 'Like the sea' },
      { label: 'Green', description: 'Like the grass' },
    ];
    const question = { id: 'colour', header: 'Colour', question: 'Which colour?', options };
    return {
      method: 'item/tool/requestUserInput',
      params: { ...common, questions: [question] },
    };
  }
  if (text !== 'approve') return undefined;
  return {
    method: 'item/commandExecution/requestApproval',
    params: { ...common, command: "bash -lc 'ls'", cwd: '/root', reason: 'To look around' },
  };
}

/** Gives the turn's id. Only one runs at a time. */
export function startTurn(
  world: ThreadWorld,
  thread: Thread,
  text: string,
  clientMsgId?: string,
): string {
  const id = randomUUID();
  const ask = askFor(text, id);
  thread.turn = { id, ask };
  addFrame(world, thread, 'turn/userMessage', { text, turnId: id, client_msg_id: clientMsgId });
  addFrame(world, thread, 'turn/started', { turnId: id });
  if (ask) tell(world, { kind: 'ask', thread, ask });
  // Not before the request that started the turn is answered.
  else if (text !== 'wait') setImmediate(() => endTurn(world, thread, id, `You wrote: ${text}`));
  return id;
}

export function steerTurn(
  world: ThreadWorld,
  thread: Thread,
  text: string,
  clientMsgId?: string,
): void {
  const turnId = thread.turn?.id;
  addFrame(world, thread, 'turn/userMessage', { text, turnId, client_msg_id: clientMsgId });
}

/** With an answer the turn is completed, without one aborted. False when it does not run. */
export function endTurn(
  world: ThreadWorld,
  thread: Thread,
  turnId: unknown,
  answer?: string,
): boolean {
  const { turn } = thread;
  if (!turn || turn.id !== turnId) return false;
  thread.turn = undefined;
  if (turn.ask) tell(world, { kind: 'answered', thread, ask: turn.ask });
  if (answer !== undefined) {
    const item = { id: randomUUID(), type: 'agentMessage', text: answer, phase: 'final_answer' };
    addFrame(world, thread, 'item/completed', { item });
  }
  const method = answer === undefined ? 'turn/aborted' : 'turn/completed';
  addFrame(world, thread, method, { threadId: thread.id, turn: { id: turnId } });
  return true;
}
