/*
 * Drives the history stream client through fake sockets and fake timers, so that no network or
 * real waiting is involved. A helper negotiates a connection and collects the link events, sync
 * events and log lines, and the tests then feed frames, move the time on and compare what was
 * collected. Tests that leave a link running close the client at the end, as its alarms would
 * otherwise still be pending.
 */
import { fakeWebSockets } from '@/agent/socket/fakeSocket';

import { encodeRcSyncNotification, type RcSyncBody, type RcSyncKind } from './rcSyncCodec';
import { RcSyncWsClient, type RcSyncConnEvent, type RcSyncWsClientOptions } from './RcSyncWsClient';
import { livenessBounds } from './StreamLiveness';
import type { RcSyncEvent } from './SyncedHistory';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The socket must be accepted before the promise is awaited, since the promise settles only after
 * the acknowledgement. `say` and `accept` act on the newest socket, so they work after a reconnect
 * too, while `socket` stays the first one.
 */
async function connect(options: Partial<RcSyncWsClientOptions> = {}, heartbeatMs = 10_000) {
  const { sockets, webSocket } = fakeWebSockets();
  const links: RcSyncConnEvent[] = [];
  const events: RcSyncEvent[] = [];
  const lines: string[] = [];
  const client = new RcSyncWsClient({
    url: 'ws://gateway',
    token: 'a',
    peerId: 'p',
    webSocket,
    onConnEvent: (event) => links.push(event),
    onSyncEvent: (event) => events.push(event),
    log: (_level, line) => lines.push(line),
    ...options,
  });
  const connecting = client.connect();
  const socket = sockets[0]!;
  const say = <Kind extends RcSyncKind>(kind: Kind, body: RcSyncBody<Kind>) =>
    sockets.at(-1)?.say(encodeRcSyncNotification(kind, body));
  // The delete comes before the acknowledgement, so the client has to refuse it: it counts as one
  // rejected frame and its cursor is not taken over.
  const accept = () => {
    sockets.at(-1)?.open();
    say('history_delete', { cursor: 'early', thread_ids: ['a'] });
    say('hello_ack', {
      capabilities: ['history_snapshot', 'history_advance', 'history_delete', 'sync_resume'],
      heartbeat_interval_ms: heartbeatMs,
    });
  };
  accept();
  await connecting;
  const sentBody = () =>
    (socket.sent.at(-1) as { params: { message: { body: unknown } } }).params.message.body;
  return { client, socket, sockets, accept, say, sentBody, links, events, lines };
}

// A heartbeat of 4000 gives 4000 * 1.5 = 6000 and 4000 * 2.5 = 10 000. A given stale limit of 30
// 000 lies above the derived 25 000, so the dead limit moves to 30 001. Zero counts as not given.
test.each([
  [{}, 10_000, 15_000, 25_000],
  [{}, 4000, 6000, 10_000],
  [{}, undefined, 15_000, 25_000],
  [{ livenessStaleMs: 30_000 }, 10_000, 30_000, 30_001],
  [{ livenessStaleMs: 0, livenessDeadMs: 20_000 }, 0, 15_000, 20_000],
])('bounds of %j with a heartbeat of %p', (options, heartbeat, staleMs, deadMs) => {
  expect(livenessBounds(options, heartbeat)).toEqual({ staleMs, deadMs });
});

test('a stale stream recovers with any frame', async () => {
  const { client, say, links, lines } = await connect();
  // One millisecond before the link would count as dead. The frame starts the count anew, and the
  // next 14 999 ms end just short of a second stale report.
  jest.advanceTimersByTime(24_999);
  say('heartbeat_status', {});
  jest.advanceTimersByTime(14_999);
  expect(links.slice(1)).toEqual([
    { type: 'liveness', stale: true, idleMs: 15_000 },
    { type: 'liveness', stale: false, idleMs: 0 },
  ]);
  expect(lines).toEqual(['rc-sync ws: liveness stale idle_ms=15000 stale_ms=15000']);
  // Frames that were not agreed on are counted, and no more.
  expect(client.stats()).toMatchObject({ capabilityRejectedFrames: 2, livenessStales: 1 });
  client.close();
  // Closing has to clear the alarms for negotiation, liveness and reconnecting.
  expect(jest.getTimerCount()).toBe(0);
});

test('a dead stream is noticed also after the clock was set back', async () => {
  const { client } = await connect();
  // By the clock the last frame now lies in the future, so only the time that was waited can bring
  // the idle time to 25 000.
  jest.setSystemTime(Date.now() - 3_600_000);
  jest.advanceTimersByTime(25_000);
  expect(client.stats()).toMatchObject({ livenessKills: 1 });
  client.close();
});

test('a heartbeat beyond all timers is waited for in peace', async () => {
  // The limits derived from 1e15 exceed the 32-bit delay that setTimeout can hold, and a delay
  // that overflows would fire at once. A clock that is not read for a minute shows that no check
  // ran.
  const now = jest.fn(() => Date.now());
  const { client } = await connect({ timers: { setTimeout, clearTimeout, now } }, 1e15);
  now.mockClear();
  jest.advanceTimersByTime(60_000);
  expect(now).not.toHaveBeenCalled();
  client.close();
});

test('heads never fall, except after a delete', async () => {
  const { client, say } = await connect();
  const snapshot = (head: number) =>
    say('history_snapshot', {
      cursor: `c${head}`,
      snapshot_id: 's',
      threads: [{ thread_id: 'a', server_head: head, row: null, frames: undefined }],
    });
  snapshot(9);
  // The lower head is ignored, but the cursor still moves on to `c7`.
  snapshot(7);
  expect([client.threadHeads().get('a'), client.lastCursor()]).toEqual([9, 'c7']);
  // The delete forgets the head of 9, so the 3 that follows is taken as a first value.
  say('history_delete', { cursor: 'd', thread_ids: ['a'] });
  snapshot(3);
  expect(client.threadHeads().get('a')).toBe(3);
  client.close();
});

test('what was seen is told only as far as the device holds it', async () => {
  const { client, sentBody } = await connect();
  for (const head of [0, 2.5, -1, NaN]) expect(client.noteMobileSeen('a', head)).toBe(false);
  expect(client.noteMobileSeen('', 1)).toBe(false);
  client.noteMobileSeen('a', 12);
  // A lower head is accepted as valid, though the mark stays at 12.
  expect(client.noteMobileSeen('a', 7)).toBe(true);
  expect(client.mobileSeenHeads()).toEqual(new Map([['a', 12]]));
  // Seen up to 12 but held only up to 10, so 10 is told. The cursor is `0` because no frame has
  // been taken in since the link was agreed.
  expect(client.sendSyncResume([{ threadId: 'a', durableServerHead: 10 }])).toBe(true);
  expect(sentBody()).toEqual({
    cursor: '0',
    threads: [
      {
        thread_id: 'a',
        watermarks: {
          local_source_head: 0,
          uploaded_source_head: 0,
          durable_server_head: 10,
          mobile_seen_server_head: 10,
        },
      },
    ],
  });
  expect(client.sendSyncResume([])).toBe(false);
  expect(client.sendSyncResume([{ threadId: 'a', durableServerHead: 1.5 }])).toBe(false);
  // The server did not agree to hear of it.
  expect(client.sendMobileSeen()).toBe(false);
  client.close();
});

test('a busy stream logs one line in five seconds', async () => {
  const { client, say, events, lines } = await connect();
  // Each message carries this batch twice. The first is logged and the second held back; after
  // exactly 5000 ms the third is logged with `suppressed=1`, and the fourth is held back again.
  // All four still reach the owner as events.
  const batch = { thread_id: 'a', from_server_seq: 1, to_server_seq: 2, frames: [{}, {}] };
  const advance = () => say('history_advance', { cursor: 'c', batches: [batch, batch] });
  advance();
  jest.advanceTimersByTime(5000);
  advance();
  const line =
    'rc-sync consumer: ws history_advance batch received thread_id=a batch_id=c from_server_seq=1 to_server_seq=2 frames=2';
  expect(lines).toEqual([line, `${line} suppressed=1`]);
  expect(events).toHaveLength(4);
  client.close();
});

test('an owner that closes the stream hears no more of it', async () => {
  const heard: RcSyncEvent[] = [];
  const { client, say } = await connect({
    onSyncEvent(event) {
      // The close happens inside the first event, so the second batch of the same message must not
      // be told.
      heard.push(event);
      client.close();
    },
  });
  const batch = { thread_id: 'a', from_server_seq: 1, to_server_seq: 2, frames: [] };
  say('history_advance', { cursor: 'c', batches: [batch, batch] });
  expect(heard).toHaveLength(1);
});

test('a server that takes every hello and then hangs up is left in peace', async () => {
  const { client, sockets, accept, say, links } = await connect({ rand: () => 0.5 });
  // Each new socket is accepted and then dropped as soon as it is ready. Fewer than 40 sockets in
  // 600 seconds means more than 15 seconds for each on average, so a mere handshake must not reset
  // the waits.
  for (let seconds = 0; seconds < 600; seconds += 1) {
    if (sockets.at(-1)?.readyState === 0) accept();
    if (client.isReady()) sockets.at(-1)?.drop();
    jest.advanceTimersByTime(1000);
  }
  expect(sockets.length).toBeLessThan(40);
  while (sockets.at(-1)?.readyState !== 0) jest.advanceTimersByTime(1000);
  accept();
  // A frame every 10 seconds stays below the stale limit of 15 seconds. After 30 seconds of a link
  // that holds, the next loss starts again at attempt 0 without a wait.
  for (let seconds = 0; seconds < 30; seconds += 10) {
    jest.advanceTimersByTime(10_000);
    say('heartbeat_status', {});
  }
  sockets.at(-1)?.drop();
  expect(links.at(-1)).toMatchObject({ type: 'retry', attempt: 0, delayMs: 0 });
  client.close();
});

const envelope = (message: unknown, version: unknown = 1) => ({
  method: 'rc_sync/message',
  params: { protocol_version: version, message },
});

// The cases fail at different depths: the text, the envelope, the version, the kind, the body and
// its items. `constructor` is a name that plain objects inherit, so a careless lookup by kind
// would find something there.
test.each([
  'no JSON',
  '[]',
  envelope({ kind: 'history_delete', body: { cursor: 'c', thread_ids: ['a'] } }, 2),
  envelope({ kind: 'constructor', body: {} }),
  envelope({ kind: 'history_delete', body: null }),
  envelope({ kind: 'history_delete', body: { cursor: 'c' } }),
  envelope({ kind: 'history_advance', body: { cursor: 'c', batches: [null] } }),
  envelope({ kind: 'history_advance', body: { cursor: 'c', batches: [{ thread_id: 'a' }] } }),
  envelope({ kind: 'history_snapshot', body: { cursor: 'c', snapshot_id: 's', threads: {} } }),
])('the malformed frame %j is dropped', async (message) => {
  const { client, socket, events } = await connect();
  socket.say(message);
  expect([client.stats().rejectedTexts, events, client.isReady()]).toEqual([1, [], true]);
  client.close();
});

test('a device without an id is refused before it says hello', async () => {
  const { sockets, webSocket } = fakeWebSockets();
  const client = new RcSyncWsClient({ url: '', token: 'a', peerId: '', webSocket });
  // The expectation is attached before the socket opens, so the rejection already has a handler
  // when it comes.
  const refused = expect(client.connect()).rejects.toThrow(
    'rc_sync negotiation failed: 本端 hello 非 canonical：malformed hello',
  );
  sockets[0]?.open();
  await refused;
  // The hello fails the client's own check, so nothing was sent.
  expect([sockets[0]?.sent, client.stats().negotiationFailures]).toEqual([[], 1]);
});
