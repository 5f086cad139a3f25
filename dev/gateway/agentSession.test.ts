/** @jest-environment node */
import { DovexClient } from '@/agent/DovexClient';
import type { ConnEvent } from '@/agent/session/linkEvents';
import type { AskEvent } from '@/agent/session/openAsks';
import { RtWsClient, type RtWsClientOptions } from '@/agent/session/RtWsClient';
import { freezeClock, startAgentWorld, until, type AgentWorld } from './agentWorld.ts';

let world: AgentWorld;
let client: RtWsClient;
let events: ConnEvent[];

beforeEach(async () => {
  // Timers are faked before the client exists, so its waits end when a test advances the clock;
  // the sockets still run in real time.
  freezeClock();
  world = await startAgentWorld();
  events = [];
  client = await open();
});
afterEach(async () => {
  // A test may have put another client in place of the first, which then was never connected.
  // Closing comes before the real timers return.
  client.close();
  jest.useRealTimers();
  await world.close();
});

async function open(options: Partial<RtWsClientOptions> = {}): Promise<RtWsClient> {
  const { token } = await world.signInPlayer();
  return new RtWsClient({
    url: `${world.origin.replace('http', 'ws')}/rt`,
    token,
    webSocket: world.webSocket,
    // With no chance in it the retry delay comes out as 0 ms, so advancing the clock by 1 ms is
    // enough to reconnect.
    rand: () => 0,
    onConnEvent: (event) => events.push(event),
    ...options,
  });
}

const types = () => events.map(({ type }) => type);
/**
 * Only the last event counts: after a loss the first 'connected' is still in the list.
 */
const isUp = () => events.at(-1)?.type === 'connected';
const requested = async () => (await world.messages()).map(({ method }) => method);

test('threads and turns, from the first request to the end of the turn', async () => {
  const ends: unknown[] = [];
  client = await open({ onTurnEndEvent: (event) => ends.push(event), userLanguage: () => 'de' });
  await client.connect();
  const threadId = await client.startThread({ cwd: '/home' });
  const turnId = await client.startTurn(threadId, 'hello', '', 'm1');
  // The end of the turn is a notification of its own, not part of the reply to turn/start.
  await until(() => ends.length > 0);
  expect(ends).toEqual([{ threadId, turnId, method: 'turn/completed' }]);

  await client.renameThread(threadId, 'First');
  expect(await client.listThreads()).toEqual([{ id: threadId, name: 'First', status: 'complete' }]);
  await client.archiveThread(threadId);
  expect(await client.listThreads(5, ['cli'])).toEqual([]);
  // The gateway finds no thread with this id and answers with code -32602, which the client puts
  // behind the method's name.
  await expect(client.archiveThread('none')).rejects.toThrow(/^thread\/archive failed: -32602 no/);

  const [hello, start, turn] = await world.messages();
  expect(hello).toEqual({
    jsonrpc: '2.0',
    id: 1,
    method: 'initialize',
    params: { clientInfo: { name: 'rn-dovex-net', title: 'rn-dovex-net', version: '0.1.0' } },
  });
  expect(start?.params).toEqual({
    cwd: '/home',
    approvalPolicy: 'never',
    sandbox: 'danger-full-access',
    config: { language: 'de' },
  });
  expect(turn?.params).toEqual({
    clientUserMessageId: 'm1',
    threadId,
    input: [{ type: 'text', text: 'hello' }],
  });
});

test('a broken connection comes back with its thread, and ids count on', async () => {
  await client.connect();
  const threadId = await client.startThread();
  await client.resumeThread(threadId);
  await world.breakSockets();
  await until(() => types().includes('retry'));
  // A read fails at once while there is no open socket. It is not sent later either, and uses up
  // no id.
  await expect(client.listThreads()).rejects.toThrow('websocket not open');
  // The user's own text waits for the new connection.
  const turn = client.startTurn(threadId, 'hello');
  jest.advanceTimersByTime(1);
  await expect(turn).resolves.toEqual(expect.any(String));

  expect(events).toEqual([
    { type: 'connected', recovered: false },
    { type: 'down', reason: 'close' },
    { type: 'retry', attempt: 0, delayMs: 0, degraded: false },
    { type: 'retry', attempt: 0, delayMs: 0, degraded: false },
    { type: 'connected', recovered: true },
  ]);
  // First connection: initialize 1, thread/start 2, thread/resume 3. The new one goes on with
  // initialize 4, resumes the thread by itself with 5, and only then sends the waiting turn as 6.
  const sent = await world.messages();
  expect(sent.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5, 6]);
  expect(sent.slice(3).map(({ method }) => method)).toEqual([
    'initialize',
    'thread/resume',
    'turn/start',
  ]);
});

test.each(['silent', 'halfOpen'] as const)(
  'a %s server is given up, and found again',
  async (fault) => {
    await client.connect();
    await world.setFaults({ [fault]: true });
    // Silence is borne for 15 s and held to be a loss by 18 s. Timer callbacks run inside this
    // call, so the events can be checked right after it.
    jest.advanceTimersByTime(15_000);
    expect(types()).toEqual(['connected']);
    jest.advanceTimersByTime(3000);
    expect(events[1]).toEqual({ type: 'down', reason: 'stale' });
    await world.setFaults({});
    jest.advanceTimersByTime(1);
    await until(isUp);
  },
);

test('an answer that comes too late is nobody’s, and the next socket hears nothing of the old one', async () => {
  await client.connect();
  const threadId = await client.startThread();
  await world.setFaults({ silent: true });
  // The expectation is attached before the clock moves, so the rejection already has a handler
  // when it comes.
  const list = expect(client.listThreads()).rejects.toThrow('thread/list timed out after 12000ms');
  jest.advanceTimersByTime(12_000);
  await list;
  // A read that timed out does not by itself cost the connection.
  expect(types()).toEqual(['connected']);

  await world.setFaults({});
  await world.setFaults({ silent: true });
  const write = client.interruptTurn(threadId, 'none');
  const failed = expect(write).rejects.toMatchObject({ failKind: 'transport' });
  // A timer set after the jump would not be moved by it, so this waits until more than one is
  // pending.
  await until(() => jest.getTimerCount() > 1);
  jest.advanceTimersByTime(12_000);
  await failed;
  expect(events[1]).toEqual({ type: 'down', reason: 'stale' });
  await world.setFaults({});
  jest.advanceTimersByTime(1);
  await until(isUp);
});

test('a refused hello and a wrong token end the first connection, and nothing is left open', async () => {
  await world.setFaults({ refuseHello: true });
  await expect(client.connect()).rejects.toThrow('initialize failed: -32000 refused');
  const stranger = await open({ token: 'nobody' });
  await expect(stranger.connect()).rejects.toThrow('websocket connect failed');
  // Both clients report into this list. A first connection that fails rejects connect() and raises
  // no event, and with no timer pending there is no retry on its way.
  expect(events).toEqual([]);
  expect(jest.getTimerCount()).toBe(0);
});

test('a first hello that nobody answers closes its socket', async () => {
  await world.setFaults({ silent: true });
  const sockets: { readyState: number }[] = [];
  client = await open({
    webSocket: (...given) => {
      const socket = world.webSocket(...given);
      sockets.push(socket);
      return socket;
    },
  });
  const connecting = expect(client.connect()).rejects.toThrow('initialize timed out after 12000ms');
  // 1 is an open socket, 3 a closed one. The clock may only jump once the socket is open, so that
  // the wait that runs out is the one for the hello.
  await until(() => sockets[0]?.readyState === 1);
  jest.advanceTimersByTime(12_000);
  await connecting;
  await until(() => sockets[0]?.readyState === 3);
  expect(jest.getTimerCount()).toBe(0);
});

test('questions and approvals, also when they are asked again after a resume', async () => {
  const asks: AskEvent[] = [];
  const dovex = new DovexClient({
    gatewayOrigin: `${world.origin}//`,
    fetch: world.fetch,
    webSocket: world.webSocket,
  });
  const { token } = await world.signInPlayer();
  // The turns are started by dovex, yet client hears their asks, because the gateway tells the
  // initialized sessions of the same user.
  client.asks.onAskEvent((event) => asks.push(event));
  await client.connect();
  await dovex.loginWithToken(token);

  const threadId = await dovex.startThread();
  await dovex.startTurn(threadId, 'approve');
  await until(() => asks.length > 0);
  const approval = asks[0];
  if (approval?.type !== 'approval') throw new Error('no approval');
  expect(approval).toMatchObject({ kind: 'command', command: 'ls', cwd: '/root' });
  expect(client.asks.answerApproval(approval, 'accept')).toBe(true);
  // Two events follow the answer: the first from the client itself, the second once the gateway
  // has sent serverRequest/resolved.
  await until(() => asks.length > 2);
  expect(asks.slice(1).map(({ type }) => type)).toEqual(['approval-answered', 'approval-resolved']);

  await dovex.startTurn(threadId, 'ask');
  await until(() => asks.length > 3);
  const question = asks[3];
  if (question?.type !== 'user-input') throw new Error('no question');
  // client was asked, but dovex answers, on a connection where the question may have another
  // number. client still gets the resolution under the id it knows.
  const answered = dovex.answerAskViaResume(threadId, question, { colour: ['Blue'] });
  await expect(answered).resolves.toEqual({ ok: true });
  await until(() => asks.length > 4);
  expect(asks[4]).toEqual({ type: 'user-input-resolved', id: question.id });
  expect((await world.messages()).at(-1)?.result).toEqual({
    answers: { colour: { answers: ['Blue'] } },
  });

  expect((await dovex.fetchModelCatalog()).models).toHaveLength(3);
  dovex.close();
  await expect(dovex.listThreads()).rejects.toThrow('not logged in');
  expect(dovex.sessionToken).toBe(token);
  // The log shows that the call after close() was turned down before anything was sent.
  expect(await requested()).not.toContain('thread/list');
});
