/*
 * Turns received batches into log lines, with one time window shared by all threads and sources.
 */
import { ageMs } from '@/data/clock';

import type { ThreadAdvance } from './SyncedHistory';

export const BATCH_LOG_INTERVAL_MS = 5000;

/** Logs received batches, at most one in each interval, and tells how many it left out. */
export function createBatchLog(
  write: (line: string) => void,
  now: () => number,
  intervalMs = BATCH_LOG_INTERVAL_MS,
): (batch: ThreadAdvance) => void {
  let suppressed = 0;
  // Lets the first batch through without a wait.
  let lastAt = -Infinity;
  return ({ source, threadId, cursor, fromServerSeq, toServerSeq, frames }) => {
    const at = now();
    // Batches left out don't move `lastAt`, so steady traffic still gets its lines: batches at 0,
    // 1000 and 5000 give two, the second with `suppressed=1`.
    if (intervalMs > 0 && ageMs(lastAt, at) < intervalMs) {
      suppressed += 1;
      return;
    }
    const held = suppressed > 0 ? ` suppressed=${suppressed}` : '';
    lastAt = at;
    suppressed = 0;
    write(
      `rc-sync consumer: ws ${source} batch received thread_id=${threadId} batch_id=${cursor} ` +
        `from_server_seq=${fromServerSeq} to_server_seq=${toServerSeq} frames=${frames.length}${held}`,
    );
  };
}
