/*
 * Turns decoded frames into events for the owner and keeps the little state that has to outlast a
 * connection. Frames that carry history move the cursor and raise or forget heads on the way;
 * other kinds pass through unchanged. From the same state it builds the two messages that go back
 * to the server, one for what was seen and one for resuming. Nothing is sent here: the builders
 * give null when there is no valid message.
 */
import { isHead, type RcSyncBody, type RcSyncFrame } from './rcSyncCodec';

/**
 * How far the stream has come: its cursor, and for each thread the server's head and what this device has
 * seen of it. The history itself goes on to the owner, as events.
 */

type HistoryRow = { threadId: string; serverHead: number; row: unknown };

export type RcSyncEvent =
  | {
      type: 'snapshot';
      snapshotId: string;
      cursor: string;
      threads: (HistoryRow & { frames?: unknown[] })[];
    }
  | {
      type: 'thread-advance';
      source: 'history_advance' | 'sync_replay';
      cursor: string;
      threadId: string;
      fromServerSeq: number;
      toServerSeq: number;
      frames: unknown[];
    }
  | { type: 'replay-complete'; cursor: string }
  | { type: 'history-list'; cursor: string; rows: HistoryRow[] }
  | { type: 'thread-deleted'; cursor: string; threadIds: string[] }
  | { type: 'frame'; kind: string; body: unknown };

export type ThreadAdvance = Extract<RcSyncEvent, { type: 'thread-advance' }>;

type SyncResumeEntry = { threadId: string; durableServerHead: number };

type WireRow = RcSyncBody<'history_list'>['rows'][number];

const readRow = ({ thread_id: threadId, server_head: serverHead, row }: WireRow): HistoryRow => ({
  threadId,
  serverHead,
  row,
});

/** Heads never fall. */
function raise(heads: Map<string, number>, threadId: string, head: number): void {
  // A thread without a head counts as 0. With 9 stored, a 7 leaves the 9 and a 12 replaces it.
  heads.set(threadId, Math.max(head, heads.get(threadId) ?? 0));
}

export class SyncedHistory {
  /**
   * Undefined until a frame brings one. It is replaced as it comes and never compared, unlike the
   * heads.
   */
  cursor: string | undefined;
  readonly threadHeads = new Map<string, number>();
  readonly mobileSeenHeads = new Map<string, number>();

  /** Takes a frame in, and gives what it tells. */
  *read(frame: RcSyncFrame): Generator<RcSyncEvent> {
    // This is a generator, so nothing changes until the caller asks for the first event, and the
    // caller must go through all of them for the whole frame to take effect.
    switch (frame.kind) {
      case 'history_snapshot': {
        const { cursor, snapshot_id: snapshotId, threads } = frame.body;
        this.cursor = cursor;
        // Raised before the event is given out, so an owner that looks up the heads while handling
        // it finds them up to date.
        threads.forEach((thread) => raise(this.threadHeads, thread.thread_id, thread.server_head));
        // A thread without frames gets no `frames` key at all, so its absence can be told from an
        // empty list.
        yield {
          type: 'snapshot',
          snapshotId,
          cursor,
          threads: threads.map(({ frames, ...row }) => ({
            ...readRow(row),
            ...(frames ? { frames } : null),
          })),
        };
        return;
      }
      case 'history_advance':
      case 'sync_replay': {
        const { cursor, batches } = frame.body;
        // The cursor belongs to the whole message and moves at once, while each head is raised
        // only when its batch is asked for.
        this.cursor = cursor;
        for (const batch of batches) {
          raise(this.threadHeads, batch.thread_id, batch.to_server_seq);
          yield {
            type: 'thread-advance',
            source: frame.kind,
            cursor,
            threadId: batch.thread_id,
            fromServerSeq: batch.from_server_seq,
            toServerSeq: batch.to_server_seq,
            frames: batch.frames,
          };
        }
        // Comes after the last batch, so the owner has had everything from this message when it
        // hears that the replay is complete.
        if (frame.kind === 'sync_replay' && frame.body.complete) {
          yield { type: 'replay-complete', cursor };
        }
        return;
      }
      case 'history_list': {
        const { cursor, rows } = frame.body;
        this.cursor = cursor;
        rows.forEach((row) => raise(this.threadHeads, row.thread_id, row.server_head));
        yield { type: 'history-list', cursor, rows: rows.map(readRow) };
        return;
      }
      case 'history_delete': {
        const { cursor, thread_ids: threadIds } = frame.body;
        this.cursor = cursor;
        // Removing the entry is the one way for a head to fall: after a delete, a thread with the
        // same id may begin again at 3 though it stood at 9.
        threadIds.forEach((threadId) => this.threadHeads.delete(threadId));
        yield { type: 'thread-deleted', cursor, threadIds };
        return;
      }
      default:
        yield { type: 'frame', ...frame };
    }
  }

  /** False for what can't have been seen. */
  noteMobileSeen(threadId: string, head: number): boolean {
    // Fractions, negative numbers and NaN are no heads. 0 is refused too, as it stands for nothing
    // seen.
    if (!threadId || !isHead(head) || head === 0) return false;
    raise(this.mobileSeenHeads, threadId, head);
    return true;
  }

  /** The message that tells what was seen of these threads, or of all; null when there is nothing to tell. */
  mobileSeenBody(
    sentAtMs: number,
    threadIds: Iterable<string> = this.mobileSeenHeads.keys(),
    trigger?: string,
  ): RcSyncBody<'mobile_seen'> | null {
    // Repeated ids are merged and threads without a mark are skipped: with only `a` seen up to 12,
    // asking for `a`, `a` and `b` gives one entry with 12.
    const threads = [...new Set(threadIds)].flatMap((threadId) => {
      const head = this.mobileSeenHeads.get(threadId);
      return head === undefined ? [] : [{ thread_id: threadId, mobile_seen_server_head: head }];
    });
    if (threads.length === 0) return null;
    return { sent_at_ms: sentAtMs, threads, seen_trigger: trigger };
  }

  /** The message that asks for what is missing; null for nothing, or for heads that can't be. */
  syncResumeBody(entries: readonly SyncResumeEntry[]): RcSyncBody<'sync_resume'> | null {
    if (entries.length === 0) return null;
    // One invalid head refuses the whole request, so no thread is left out silently.
    if (!entries.every((entry) => isHead(entry.durableServerHead))) return null;
    // The cursor is `0` before any frame has set one. The seen head is capped at what the device
    // holds: seen 12 and durable 10 gives 10, and a thread without a mark gives 0.
    return {
      cursor: this.cursor ?? '0',
      threads: entries.map(({ threadId, durableServerHead }) => ({
        thread_id: threadId,
        watermarks: {
          local_source_head: 0,
          uploaded_source_head: 0,
          durable_server_head: durableServerHead,
          mobile_seen_server_head: Math.min(
            this.mobileSeenHeads.get(threadId) ?? 0,
            durableServerHead,
          ),
        },
      })),
    };
  }
}
