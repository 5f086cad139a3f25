/*
 * Plays the server against an `RtWsClient`, with fake sockets and fake time. `setUp` gives a
 * client and the lists of what its owner heard, and its `connect` carries the first hello through.
 * Requests go out only after some promises have settled, so the tests alternate an action,
 * `settle` and an answer. A loss is played with `drop`, after which `newest` finds the socket of
 * the next try.
 */
import { fakeWebSockets, type FakeSocket } from '@/agent/socket/fakeSocket';

import type { ConnEvent, WireEvent } from './linkEvents';
import type { ApprovalAsk } from './openAsks';
import { RtWsClient, type RtWsClientOptions } from './RtWsClient';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // Holds each test to leaving no timer behind. A connected client keeps its keepalive alarm, so
  // it has to be closed before its test ends.
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

function setUp(options: Partial<RtWsClientOptions> = {}) {
  const { sockets, webSocket } = fakeWebSockets();
  const events: ConnEvent[] = [];
  const wire: WireEvent[] = [];
  const client = new RtWsClient({
    url: 'ws://gateway/rt',
    token: 'a',
    webSocket,
    // A fixed value, so that the delays between tries are the same on each run.
    rand: () => 0,
    onConnEvent: (event) => events.push(event),
    onWireEvent: (event) => wire.push(event),
    ...options,
  });
  const approvals: ApprovalAsk[] = [];
  client.asks.onAskEvent((event) => event.type === 'approval' && approvals.push(event));
  // Looks anew at each call, because every try adds a socket.
  const newest = () => sockets[sockets.length - 1]!;
  return {
    client,
    sockets,
    newest,
    approvals,
    events,
    wire,
    async connect(): Promise<FakeSocket> {
      // Not awaited yet: it settles only after the hello has been answered in the next step.
      const connecting = client.connect();
      await accept(newest());
      await connecting;
      return newest();
    },
  };
}

/** Lets what waits for promises go on. */
const settle = () => jest.advanceTimersByTimeAsync(1);

/**
 * Answers the request that was sent last, so the request under test must have gone out before.
 * Fields of `answer` come after the id and may replace it.
 */
async function answerLast(socket: FakeSocket, answer: object = { result: {} }): Promise<void> {
  socket.say({ id: socket.sent.at(-1)?.id, ...answer });
  await settle();
}

async function accept(socket: FakeSocket): Promise<void> {
  socket.open();
  // The hello is sent only after the promise of the open socket has settled; without this step
  // there would be nothing to answer.
  await settle();
  await answerLast(socket);
}

test('offers the token as its only subprotocol', async () => {
  const { client, connect } = setUp();
  expect((await connect()).protocols).toEqual(['bearer.YQ']);
  await expect(client.connect()).rejects.toThrow('connect() already called');
  client.close();
});

test('a socket that opens after its time is closed, and settles nothing', async () => {
  const { client, newest, events } = setUp({ connectTimeoutMs: 100 });
  // The expectation is attached before time moves on, so that the rejection finds a handler when
  // it comes.
  const failed = expect(client.connect()).rejects.toThrow('websocket connect timed out');
  await jest.advanceTimersByTimeAsync(100);
  await failed;
  const late = newest();
  // Wiped so that the check below sees a close that follows the late opening, and not an earlier
  // one.
  late.closedWith = undefined;
  late.open();
  expect([late.closedWith, late.sent, events]).toEqual([[], [], []]);
});

test.each(['while it opens', 'while it says hello', 'while it waits'])(
  'close() ends a reconnect %s, for good',
  async (moment) => {
    const { client, connect, sockets, newest, events } = setUp();
    (await connect()).drop();
    if (moment !== 'while it waits') await jest.advanceTimersByTimeAsync(0);
    if (moment === 'while it says hello') newest().open();
    await settle();
    // Counted just before `close`, since the owner must hear nothing from then on.
    const heard = events.length;
    client.close();
    // An opening and an answer that come too late must not revive the client, nor may a try start
    // within the next minute.
    newest().open();
    newest().say({ id: 2, result: {} });
    await jest.advanceTimersByTimeAsync(60_000);
    expect(events).toHaveLength(heard);
    // A socket counts as finished when it is closed (3) or when the client has asked for that.
    expect(sockets.every(({ readyState, closedWith }) => readyState === 3 || closedWith)).toBe(
      true,
    );
  },
);

test('close() during the first connection, and a new start after it', async () => {
  const { client, connect, sockets, events } = setUp();
  const overtaken = expect(client.connect()).rejects.toThrow('client closed');
  client.close();
  // Starts the second connection before the first has been rejected. Were `life` not compared, the
  // failure of the first would close the second.
  await connect();
  await overtaken;
  expect(events).toEqual([{ type: 'connected', recovered: false }]);
  expect(sockets[0]?.closedWith).toBeDefined();
  client.close();
  expect(sockets[1]?.closedWith).toEqual([1000, 'client close']);
});

test('any frame is a sign of life, and an old socket gives none', async () => {
  const { client, connect, sockets, newest, events } = setUp();
  const first = await connect();
  // Gaps of 10 s stay under the limit of 15 s, although none of the keepalive requests is
  // answered.
  for (let seconds = 0; seconds < 60; seconds += 10) {
    await jest.advanceTimersByTimeAsync(10_000);
    first.say('no JSON');
  }
  expect(events).toHaveLength(1);
  // The tick about 15 s after the last frame just passes, and the one about 18 s after it ends the
  // socket.
  await jest.advanceTimersByTimeAsync(18_000);
  expect(events[1]).toEqual({ type: 'down', reason: 'stale' });
  await settle();
  await accept(newest());
  const heard = events.length;
  // The client gave this socket up itself, so neither its close nor its answer may be noticed.
  first.drop();
  first.say({ id: 1, result: {} });
  expect([events.length, sockets.length]).toEqual([heard, 2]);
  client.close();
});

test('failed tries go on at their pace, and one loss is told once', async () => {
  const { client, connect, newest, events } = setUp();
  (await connect()).drop();
  for (let tries = 0; tries < 10; tries += 1) {
    // As long as the longest delay, so that a new socket is there to be dropped in each round.
    await jest.advanceTimersByTimeAsync(15_000);
    newest().drop();
    await settle();
  }
  expect(events.filter(({ type }) => type === 'down')).toHaveLength(1);
  const retries = events.flatMap((event) => (event.type === 'retry' ? [event.attempt] : []));
  // Eleven entries: one for the loss itself and one for each of the ten tries that failed.
  expect(retries).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  expect(events.at(-1)).toMatchObject({ delayMs: 15_000, degraded: true });
  client.close();
});

test('a server that takes every hello and then hangs up is left in peace', async () => {
  const { client, connect, sockets, newest, events } = setUp({ rand: () => 0.5 });
  (await connect()).drop();
  for (let seconds = 0; seconds < 600; seconds += 1) {
    const socket = newest();
    // 0 means still connecting, so each socket is accepted and dropped once.
    if (socket.readyState === 0) {
      await accept(socket);
      socket.drop();
    }
    await jest.advanceTimersByTimeAsync(1000);
  }
  // Fewer than 40 sockets in 600 s shows that the delays keep growing although every hello
  // succeeds.
  expect(sockets.length).toBeLessThan(40);

  // A link that holds for a while is worth a try at once.
  while (newest().readyState !== 0) await jest.advanceTimersByTimeAsync(1000);
  await accept(newest());
  // Stays up for 30 s with a frame every 10 s, which keeps it from being taken for stale.
  for (let seconds = 0; seconds < 30; seconds += 10) {
    await jest.advanceTimersByTimeAsync(10_000);
    newest().say({});
  }
  newest().drop();
  expect(events.at(-1)).toMatchObject({ type: 'retry', attempt: 0, delayMs: 0 });
  client.close();
});

test('a clock that is set back costs no connection', async () => {
  const { client, connect, events } = setUp();
  const socket = await connect();
  socket.say({});
  // One hour back. Without the correction in the tick, the silence would come out negative for
  // about that long.
  jest.setSystemTime(Date.now() - 3_600_000);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(events).toHaveLength(1);
  // The first tick, at about 3 s, counts the silence anew. At 18 s it is 15 s, which passes, and
  // at 21 s it is 18 s, which does not.
  await jest.advanceTimersByTimeAsync(6000);
  expect(events[1]).toEqual({ type: 'down', reason: 'stale' });
  client.close();
});

/**
 * Each call uses the same id, as a new connection may, so the id cannot tell the two questions
 * apart.
 */
const approve = (socket: FakeSocket, command: string) =>
  socket.say({ id: 1, method: 'x/requestApproval', params: { itemId: command, command } });

test('what was seen before the connection broke approves nothing that is asked after it', async () => {
  const { client, connect, newest, approvals } = setUp();
  const first = await connect();
  approve(first, 'ls');
  first.drop();
  await settle();
  await accept(newest());
  const [seen] = approvals;
  expect(client.asks.answerApproval(seen!, 'accept')).toBe(false);
  approve(newest(), 'rm -r .');
  // The new question is open under the old id, and the answer meant for 'ls' must not reach it.
  expect(client.asks.answerApproval(seen!, 'accept')).toBe(false);
  expect(client.asks.answerApproval(approvals[1]!, 'accept')).toBe(true);
  expect(newest().sent.at(-1)).toMatchObject({ id: 1, result: { decision: 'accept' } });
  client.close();
});

const resumesOn = (socket: FakeSocket) =>
  socket.sent.filter(({ method }) => method === 'thread/resume').length;

test.each(['waits for the connection', 'is under way'])(
  'a thread is resumed once when a resume %s',
  async (moment) => {
    const { client, connect, newest } = setUp();
    const first = await connect();
    const resuming = client.resumeThread('t');
    await settle();
    await answerLast(first);
    // The thread has to be resumed once before the loss, or the client would have no reason to
    // restore it.
    await resuming;
    first.drop();
    const isWaiting = moment === 'waits for the connection';
    // Asked while there is no connection; in the other case just the call further down competes
    // with the restoring.
    const early = isWaiting ? client.resumeThread('t') : undefined;
    await settle();
    await accept(newest());
    const late = client.resumeThread('t');
    await settle();
    // The restoring and the calls have to share a single request, whose answer then settles all of
    // them.
    expect(resumesOn(newest())).toBe(1);
    await answerLast(newest());
    await Promise.all([early, late]);
    client.close();
  },
);

test('a thread that is left while it is resumed stays left', async () => {
  const { client, connect, newest } = setUp();
  const first = await connect();
  const resuming = client.resumeThread('t');
  await settle();
  client.clearResumedThread('other');
  // Comes before the answer to the resume, which must not bring the thread back.
  client.clearResumedThread();
  await answerLast(first);
  await resuming;
  first.drop();
  await settle();
  await accept(newest());
  expect(resumesOn(newest())).toBe(0);
  client.close();
});

test('a socket is of no use before its hello is answered', async () => {
  const { client, connect, newest, approvals } = setUp();
  const first = await connect();
  first.say({ id: 7, method: 'x/requestApproval', params: {} });
  first.drop();
  await settle();
  // Open, but its hello is left unanswered, so the client is still reconnecting.
  newest().open();
  await settle();
  await expect(client.listThreads()).rejects.toThrow('websocket not open');
  expect(client.asks.answerApproval(approvals[0]!, 'accept')).toBe(false);
  // Waits up to 15 s for a usable socket: the 12 s until the first hello times out, and the 3 s
  // below.
  const write = expect(client.startTurn('t', 'text')).rejects.toThrow('websocket not open');
  // Its time is over while a second hello waits.
  await jest.advanceTimersByTimeAsync(12_000);
  newest().open();
  await jest.advanceTimersByTimeAsync(3000);
  await write;
  // The write was given up without a trace on the socket.
  expect(newest().sent.map(({ method }) => method)).toEqual(['initialize']);
  client.close();
});

const nested = (depth: number): string => '['.repeat(depth) + ']'.repeat(depth);

test('malformed frames disturb nothing', async () => {
  const { client, connect, events } = setUp();
  const socket = await connect();
  // An object whose `toString` and `valueOf` are numbers throws when it is turned into text, which
  // catches careless conversions.
  const odd: unknown[] = [null, 0, '', [], {}, { toString: 1, valueOf: 1 }, [{ toString: 1 }]];
  const names = [
    'turn/completed',
    'serverRequest/resolved',
    'item/tool/requestUserInput',
    'a/requestApproval',
  ];
  // Broken JSON, values that are not objects, and an array nested so deeply that recursion over it
  // could exhaust the stack.
  for (const text of ['', '{', 'null', '5', '[]', nested(100_000)]) socket.say(text);
  for (const value of odd) {
    // No id, a number that no request has, a text, and the odd value itself.
    for (const id of [undefined, 99, 'x', value]) {
      socket.say({ id, result: value });
      socket.say({ id, error: value });
      for (const method of [...names, value]) {
        socket.say({ id, method, params: value });
        const fields = {
          itemId: value,
          command: value,
          questions: [value, { id: value, options: [value] }],
        };
        socket.say({
          id,
          method,
          params: { ...fields, requestId: value, turn: value, threadId: value },
        });
      }
    }
  }
  socket.say(`{"id":1,"method":"a/requestApproval","params":{"command":${nested(100_000)}}}`);
  for (const error of odd.slice(1)) {
    const list = expect(client.listThreads()).rejects.toThrow('thread/list failed: ');
    await answerLast(socket, { error: { code: error, message: error } });
    await list;
  }
  // Nothing but the first 'connected': none of these frames has cost the connection.
  expect(events).toHaveLength(1);
  client.close();
});

test('a user waits 15 s for the socket, and the write that finds none is told', async () => {
  const { client, connect, wire } = setUp();
  // A client that was never connected refuses at once and does not wait.
  await expect(client.startTurn('t', 'early')).rejects.toThrow('websocket not open');
  (await connect()).drop();
  // The early write has left an error of its own, which would disturb the comparison below.
  wire.length = 0;
  const sent = jest.fn();
  const write = client.startTurn('t', 'text', undefined, 'm1').catch(sent);
  // One millisecond before the limit, so that this step and the next fix the bound on both sides.
  await jest.advanceTimersByTimeAsync(14_999);
  expect(sent).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  await write;
  expect(sent).toHaveBeenCalledWith(expect.objectContaining({ message: 'websocket not open' }));
  expect(wire).toEqual([
    {
      kind: 'error',
      method: 'turn/start',
      clientMsgId: 'm1',
      connId: expect.any(Number),
      readyState: null,
      error: 'not_open',
    },
  ]);
  client.close();
});

test("a write's way is told, whatever the owner makes of it", async () => {
  const wire: WireEvent[] = [];
  const { client, connect } = setUp({
    onWireEvent(event) {
      wire.push(event);
      // An owner that throws must harm neither the request nor the events that follow.
      throw new Error('broken owner');
    },
  });
  const socket = await connect();
  const turn = client.startTurn('t', 'text', 'swift', 'm1', [{ type: 'image' }]);
  await settle();
  await answerLast(socket, { result: { turn: { id: '' } } });
  expect(await turn).toBeUndefined();
  expect(socket.sent.at(-1)?.params).toEqual({
    clientUserMessageId: 'm1',
    threadId: 't',
    input: [{ type: 'image' }, { type: 'text', text: 'text' }],
    model: 'swift',
  });
  // The hello took id 1 on the first socket, so the write is request 2 on connection 1;
  // `readyState` 1 means open.
  const write = { method: 'turn/start', rpcId: 2, readyState: 1, connId: 1, clientMsgId: 'm1' };
  expect(wire).toEqual([
    { kind: 'sent', ...write, payloadChars: expect.any(Number) },
    { kind: 'result', ...write, rttMs: expect.any(Number), isError: false },
  ]);

  // Makes the sending itself fail. The caller gets this very error, and the event carries its text
  // and the next id, 3.
  socket.send = () => {
    throw new Error('full');
  };
  await expect(client.startThread()).rejects.toThrow('full');
  expect(wire.at(-1)).toMatchObject({ kind: 'error', rpcId: 3, error: 'send_throw: full' });
  client.close();
});

test('a thread that the server refuses is not resumed again', async () => {
  const { client, connect, newest, events } = setUp();
  const first = await connect();
  const resuming = client.resumeThread('t');
  await settle();
  await answerLast(first);
  await resuming;
  first.drop();
  await settle();
  await accept(newest());
  expect(newest().sent.at(-1)).toMatchObject({
    method: 'thread/resume',
    params: { threadId: 't' },
  });
  // The resume is still unanswered, so the new connection has not been announced.
  expect(events.at(-1)?.type).toBe('retry');
  await answerLast(newest(), { error: { code: 1 } });
  // A refused resume ends the restoring like a successful one and does not hold up the
  // announcement.
  expect(events.at(-1)).toEqual({ type: 'connected', recovered: true });
  newest().drop();
  await settle();
  await accept(newest());
  // The hello alone: after the refusal the thread is no longer among those to restore.
  expect(newest().sent).toHaveLength(1);
  client.close();
});
