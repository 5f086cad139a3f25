/*
 * Holds one peer's side of the history stream. A hello is answered with an acknowledgement and a
 * snapshot, after which a heartbeat and a listener on the user's threads keep sending until the
 * conversation closes. A peer that resumes names its threads and how far it has each, and gets the
 * frames after that. The heartbeat timer also serves as the sign that a hello was accepted.
 */
import {
  decodeRcSyncNotificationText,
  encodeRcSyncNotification,
  negotiateRcSyncHelloAck,
  RC_SYNC_CONSUMER_CAPABILITIES,
} from '../../src/agent/historyStream/rcSyncCodec.ts';
import type { RcSyncBody, RcSyncKind } from '../../src/agent/historyStream/rcSyncCodec.ts';
import type { Conversation, Peer } from './conversation.ts';
import { parseJson } from './http.ts';
import { findThread, listenToThreads, threadsOf } from './threads.ts';
import type { Thread, ThreadWorld } from './threads.ts';

const HEARTBEAT_MS = 10_000;

/**
 * Frames are numbered from 1 without gaps, so their count is also the last one's seq.
 */
function rowOf(thread: Thread) {
  const row = { thread_id: thread.id, name: thread.name, source_kind: 'appserver' };
  return { thread_id: thread.id, server_head: thread.frames.length, row };
}

/**
 * Seq n sits at index n - 1, so slicing at `afterSeq` starts with the next frame: of 8 frames
 * after 5, the batch runs from 6 to 8. With nothing new, both ends equal `afterSeq`.
 */
function batchOf(thread: Thread, afterSeq: number) {
  const frames = thread.frames.slice(afterSeq);
  const from = frames[0]?.seq ?? afterSeq;
  const to = frames.at(-1)?.seq ?? afterSeq;
  return { thread_id: thread.id, from_server_seq: from, to_server_seq: to, frames };
}

/** The history stream: all threads after the hello, then every frame as it is written. */
export function talkHistory(world: ThreadWorld, peer: Peer): Conversation {
  let heartbeat: ReturnType<typeof setInterval> | undefined;
  let stopListening = () => {};
  const send = <Kind extends RcSyncKind>(kind: Kind, body: RcSyncBody<Kind>) =>
    peer.send(parseJson(encodeRcSyncNotification(kind, body)));
  // Enough for a stand-in: it tells how many frames there were, and resumes by the threads' heads.
  const cursor = () =>
    String(threadsOf(world, peer.user).reduce((sum, { frames }) => sum + frames.length, 0));

  function sayHello(hello: RcSyncBody<'hello'>): void {
    // An unwelcome peer is offered nothing. An acknowledgement without capabilities ends the talk
    // below, before any thread is sent.
    const capabilities = peer.isUnwelcome() ? [] : [...RC_SYNC_CONSUMER_CAPABILITIES];
    const offer = { capabilities, heartbeat_interval_ms: HEARTBEAT_MS };
    const ack = negotiateRcSyncHelloAck(hello, offer);
    send('hello_ack', ack);
    if (ack.capabilities.length === 0) return;
    // A peer with a resume cursor gets only the heads, and can fetch what it lacks through
    // `sync_resume`.
    const threads = threadsOf(world, peer.user).map((thread) => ({
      ...rowOf(thread),
      frames: hello.resume_cursor === undefined ? thread.frames : undefined,
    }));
    send('history_snapshot', { cursor: cursor(), snapshot_id: `at-${cursor()}`, threads });
    heartbeat = setInterval(() => send('heartbeat_status', {}), HEARTBEAT_MS);
    stopListening = listenToThreads(world, peer.user, (event) => {
      const { thread } = event;
      if (event.kind === 'row') {
        send('history_list', { cursor: cursor(), rows: [rowOf(thread)] });
      } else if (event.kind === 'deleted') {
        send('history_delete', { cursor: cursor(), thread_ids: [thread.id] });
      } else if (event.kind === 'frame') {
        // One less than the new frame's seq, so that the batch begins with that frame.
        const batches = [batchOf(thread, event.frame.seq - 1)];
        send('history_advance', { cursor: cursor(), batches });
      }
    });
  }

  return {
    onMessage(message) {
      const decoded = decodeRcSyncNotificationText(JSON.stringify(message));
      if (!decoded.ok) return;
      const { kind, body } = decoded.frame;
      // A second hello is ignored, as it would start another timer and listener that closing could
      // no longer stop.
      if (kind === 'hello' && !heartbeat) sayHello(body);
      if (kind !== 'sync_resume') return;
      const batches = body.threads.flatMap(({ thread_id: id, watermarks }) => {
        const thread = findThread(world, peer.user, id);
        return thread ? [batchOf(thread, watermarks.durable_server_head)] : [];
      });
      send('sync_replay', { cursor: cursor(), batches, complete: true });
    },
    onClose() {
      // Works before any hello too: clearing an undefined timer does nothing, and `stopListening`
      // starts as an empty function.
      clearInterval(heartbeat);
      stopListening();
    },
  };
}
