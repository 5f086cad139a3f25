/** @jest-environment node */
import {
  RcSyncWsClient,
  type RcSyncConnEvent,
  type RcSyncWsClientOptions,
} from '@/agent/historyStream/RcSyncWsClient';
import type { RcSyncEvent } from '@/agent/historyStream/SyncedHistory';
import { RtWsClient } from '@/agent/session/RtWsClient';
import { freezeClock, startAgentWorld, until, type AgentWorld } from './agentWorld.ts';

let world: AgentWorld;
let token: string;
let stream: RcSyncWsClient;
let agent: RtWsClient;
let links: RcSyncConnEvent[];
let events: RcSyncEvent[];

// The clock is frozen before the world and the clients exist, so that the tests decide when their
// timers run. Signing in comes before open, which reads the token as it builds the client.
beforeEach(async () => {
  freezeClock();
  world = await startAgentWorld();
  ({ token } = await world.signInPlayer());
  links = [];
  events = [];
  stream = open();
  const url = `${world.origin.replace('http', 'ws')}/rt`;
  agent = new RtWsClient({ url, token, webSocket: world.webSocket });
});
// The clients close first, so that the end of the world isn't a lost connection that they try to
// mend.
afterEach(async () => {
  stream.close();
  agent.close();
  jest.useRealTimers();
  await world.close();
});

function open(options: Partial<RcSyncWsClientOptions> = {}): RcSyncWsClient {
  return new RcSyncWsClient({
    url: `${world.origin.replace('http', 'ws')}/rt/sync`,
    token,
    peerId: 'phone-1',
    webSocket: world.webSocket,
    // A fixed value keeps retry delays equal from run to run; the heartbeat test expects a delay
    // of 0 ms.
    rand: () => 0,
    onConnEvent: (event) => links.push(event),
    onSyncEvent: (event) => events.push(event),
    log: () => {},
    ...options,
  });
}

test('the stream tells what happens in a thread, and takes up where it broke', async () => {
  await agent.connect();
  const threadId = await agent.startThread();
  await stream.connect();
  // Head 0 means the stream knows the thread while it is still empty. A turn started earlier could
  // arrive inside the snapshot, and the four separate advances expected below would not come.
  await until(() => stream.threadHeads().get(threadId) === 0);
  await agent.startTurn(threadId, 'hello');
  await until(() => stream.threadHeads().get(threadId) === 4);
  expect(events[0]).toMatchObject({ type: 'snapshot', threads: [{ threadId, frames: [] }] });
  // The snapshot is skipped; any event after it that isn't an advance turns into false and fails
  // the comparison.
  expect(events.slice(1).map((event) => event.type === 'thread-advance' && event.frames)).toEqual([
    [expect.objectContaining({ seq: 1, method: 'turn/userMessage' })],
    [expect.objectContaining({ seq: 2, method: 'turn/started' })],
    [expect.objectContaining({ seq: 3, method: 'item/completed' })],
    [expect.objectContaining({ seq: 4, method: 'turn/completed' })],
  ]);

  await world.breakSockets();
  await until(() => links.some(({ type }) => type === 'retry'));
  // Between the break and the new connection a resume request isn't sent, and the false tells the
  // caller so.
  expect(stream.sendSyncResume([{ threadId, durableServerHead: 2 }])).toBe(false);
  stream.nudge();
  await until(() => stream.isReady());
  stream.noteMobileSeen(threadId, 4);
  expect(stream.sendMobileSeen()).toBe(true);
  // Cleared so that what follows can only come from the replay. A client that durably holds frames
  // up to 2 is sent 3 to 4.
  events.length = 0;
  expect(stream.sendSyncResume([{ threadId, durableServerHead: 2 }])).toBe(true);
  await until(() => events.at(-1)?.type === 'replay-complete');
  expect(events).toContainEqual(
    expect.objectContaining({ source: 'sync_replay', fromServerSeq: 3, toServerSeq: 4 }),
  );
  // Picks the bodies of the hello messages out of all that the world received. There must be
  // exactly two, in this order: the first connection has nothing to resume from, the second names
  // cursor 4.
  const hellos = (await world.messages()).flatMap(({ params }) => {
    const { kind, body } = (params?.message as { kind?: string; body?: object }) ?? {};
    return kind === 'hello' ? [body] : [];
  });
  expect(hellos).toEqual([
    expect.not.objectContaining({ resume_cursor: expect.anything() }),
    expect.objectContaining({ resume_cursor: '4' }),
  ]);

  const path = `/rt/zelk/remote/control/history/${threadId}`;
  expect((await world.call(path, { method: 'DELETE', token })).status).toBe(200);
  // The deletion goes over HTTP, yet the stream has to hear of it and drop the thread's head.
  await until(() => !stream.threadHeads().has(threadId));
});

test('heartbeats keep a quiet stream alive; silence ends it', async () => {
  await stream.connect();
  await until(() => events.length > 0);
  // Moves the clock 10 seconds, less than the 15 seconds of silence at which the stream counts as
  // stale, then waits for an event to arrive before the next step.
  const beat = async () => {
    const heard = events.length;
    jest.advanceTimersByTime(10_000);
    await until(() => events.length > heard);
  };
  // Three beats make 30 seconds, twice the silence allowed, so the link lives on only because
  // something was heard in between. The single link event is that of the first connection.
  for (let beats = 0; beats < 3; beats += 1) await beat();
  expect(links).toHaveLength(1);

  await world.setFaults({ silent: true });
  jest.advanceTimersByTime(25_000);
  // The 25 seconds pass in one go, but the stream reports 15,000 ms of idling: it noticed at its
  // limit, gave the link up and planned a retry.
  expect(links.slice(1)).toEqual([
    { type: 'liveness', stale: true, idleMs: 15_000 },
    { type: 'down', reason: 'liveness-timeout' },
    { type: 'retry', attempt: 0, delayMs: 0, degraded: false },
  ]);
});

test('a refused hello is final, also on a reconnect', async () => {
  await stream.connect();
  await world.setFaults({ refuseHello: true });
  await world.breakSockets();
  await until(() => links.at(-1)?.type === 'retry');
  stream.nudge();
  await until(() => links.at(-1)?.type === 'negotiation-failed');
  // No timer is left, so no further attempt is waiting; connecting this client again fails too,
  // and a new one meets the same refusal.
  await until(() => jest.getTimerCount() === 0);
  await expect(stream.connect()).rejects.toThrow('client closed: create a new RcSyncWsClient');
  await expect(open().connect()).rejects.toThrow(
    'rc_sync negotiation failed: no capability in common',
  );
});

test('a first connection that fails is not tried again', async () => {
  await expect(open({ token: 'nobody' }).connect()).rejects.toThrow(
    'rc_sync first connect failed: error',
  );
  await world.setFaults({ halfOpen: true });
  // The expectation is attached before the clock moves, so that the rejection has a handler when
  // the 15 seconds for the handshake run out.
  const connecting = expect(stream.connect()).rejects.toThrow('failed: negotiate-timeout');
  jest.advanceTimersByTime(15_000);
  await connecting;
  // Both clients write to the same list: one down each, and no retry. That differs from a link
  // which had once been up.
  expect(links.map(({ type }) => type)).toEqual(['down', 'down']);
});
