/*
 * Speaks the agent's side of JSON-RPC over one connection. Messages with a method are requests and
 * get one reply each; messages without one are taken as answers to something the gateway has
 * asked. In the other direction, thread events of the same user become asks, notices that an ask
 * is resolved, and ends of turns. Until initialize has succeeded, requests are refused and events
 * are dropped. The open asks and their numbers belong to this one connection, while the threads
 * are shared through the world.
 */
import type { Conversation, Peer } from './conversation.ts';
import { fieldsOf, textOf } from './http.ts';
import {
  addThread,
  changeThread,
  endTurn,
  findThread,
  listenToThreads,
  startTurn,
  threadsOf,
} from './threads.ts';
import type { Thread, ThreadWorld } from './threads.ts';

type Fields = Record<string, unknown>;
type Ask = NonNullable<NonNullable<Thread['turn']>['ask']>;

/** JSON-RPC's own codes, and one for a refused hello. */
const UNKNOWN_METHOD = { code: -32601, message: 'unknown method' };
/**
 * Also given for a turn started while another runs, and for a new name that is no text.
 */
const INVALID_PARAMS = { code: -32602, message: 'no such thread or turn' };
const REFUSED = { code: -32000, message: 'refused' };

const MAX_TEXT_LENGTH = 100_000;

function rowOf(thread: Thread) {
  return { id: thread.id, name: thread.name, status: thread.turn ? 'working' : 'complete' };
}

/**
 * Parts of other types are skipped, so 'a', an image and 'b' give two lines. The cut comes after
 * the joining and bounds the whole.
 */
function textIn(input: unknown): string {
  const items = Array.isArray(input) ? input.map(fieldsOf) : [];
  const texts = items.filter(({ type }) => type === 'text').map(({ text }) => String(text));
  return texts.join('\n').slice(0, MAX_TEXT_LENGTH);
}

/** The agent's session: threads and turns on request, questions and the ends of turns by itself. */
export function talkAsAgent(world: ThreadWorld, peer: Peer): Conversation {
  let asked = 0;
  // Keyed by request id. An entry goes when the ask is answered or its thread is resumed, not when
  // a reply comes in.
  const open = new Map<number, { thread: Thread; ask: Ask }>();
  let isInitialized = false;

  function askPeer(thread: Thread, ask: Ask): void {
    asked += 1;
    open.set(asked, { thread, ask });
    peer.send({ jsonrpc: '2.0', id: asked, ...ask });
  }

  const stopListening = listenToThreads(world, peer.user, (event) => {
    if (!isInitialized) return;
    if (event.kind === 'ask') askPeer(event.thread, event.ask);
    if (event.kind === 'answered') {
      // The ask is found by object identity, since its number differs from connection to
      // connection.
      for (const [requestId, { ask }] of open) {
        if (ask !== event.ask) continue;
        open.delete(requestId);
        peer.send({ jsonrpc: '2.0', method: 'serverRequest/resolved', params: { requestId } });
      }
    }
    if (event.kind === 'frame' && /^turn\/(completed|aborted)$/.test(event.frame.method)) {
      const { method, params } = event.frame;
      peer.send({ jsonrpc: '2.0', method, params });
    }
  });

  const onThread = (change: (thread: Thread, params: Fields) => Fields | undefined) => {
    return (params: Fields) => {
      const thread = findThread(world, peer.user, params.threadId);
      return thread && change(thread, params);
    };
  };

  /** Each gives its result, or undefined for params that name nothing known. */
  const methods: Record<string, (params: Fields) => Fields | undefined> = {
    'thread/loaded/list': () => ({ data: [] }),
    'thread/list': ({ limit }) => ({
      data: threadsOf(world, peer.user)
        .filter(({ archived }) => !archived)
        .slice(0, Number(limit))
        .map(rowOf),
    }),
    'thread/start': () => ({ thread: { id: addThread(world, peer.user).id } }),
    'thread/archive': onThread((thread) => {
      changeThread(world, thread, { archived: true });
      return {};
    }),
    'thread/unarchive': onThread((thread) => {
      changeThread(world, thread, { archived: false });
      return {};
    }),
    'thread/name/set': onThread((thread, params) => {
      const name = textOf(params.name);
      if (name !== undefined) changeThread(world, thread, { name });
      return name === undefined ? undefined : {};
    }),
    'thread/resume': onThread((thread) => {
      // Under a new id, as after a lost connection.
      const ask = thread.turn?.ask;
      // Replies to the old numbers then find no entry and are ignored.
      for (const [id, { thread: owner }] of open) if (owner === thread) open.delete(id);
      // The reply to the resume is sent in this same run, so setImmediate puts the ask behind it.
      // By then the ask may be answered or the turn over, hence the second look.
      if (ask) setImmediate(() => thread.turn?.ask === ask && askPeer(thread, ask));
      return {};
    }),
    'turn/start': onThread((thread, params) => {
      if (thread.turn) return undefined;
      const clientMsgId = textOf(params.clientUserMessageId);
      return { turn: { id: startTurn(world, thread, textIn(params.input), clientMsgId) } };
    }),
    'turn/interrupt': onThread((thread, params) =>
      endTurn(world, thread, params.turnId) ? {} : undefined,
    ),
  };

  function answer(method: string, params: Fields): Fields {
    if (method === 'initialize') {
      isInitialized = !peer.isUnwelcome();
      return isInitialized ? { result: {} } : { error: REFUSED };
    }
    if (!isInitialized) return { error: REFUSED };
    // Without this a method called toString would be found on the object's prototype.
    if (!Object.hasOwn(methods, method)) return { error: UNKNOWN_METHOD };
    const result = methods[method]?.(params);
    // An empty object counts as success; undefined alone stands for bad params.
    return result ? { result } : { error: INVALID_PARAMS };
  }

  return {
    onMessage(message) {
      const { id, method, params, result } = fieldsOf(message);
      if (typeof method === 'string') {
        peer.send({ jsonrpc: '2.0', id, ...answer(method, fieldsOf(params)) });
        return;
      }
      const asking = open.get(Number(id));
      if (!asking) return;
      const { thread } = asking;
      // Any result ends the turn, whatever it says, and goes into the text as JSON. The entry in
      // open stays until the 'answered' event takes it out.
      endTurn(world, thread, thread.turn?.id, `You answered: ${JSON.stringify(result)}`);
    },
    onClose: stopListening,
  };
}
