// Nothing calls this yet: agent screens that let people tidy up their threads will.
import { resolveGatewayOrigin, resolveRtHttpBase } from '@/data/build/env';
import { requestGateway, type GatewayRequest } from '@/data/http/gatewayRequest';
import { isPathSegment } from '@/data/http/pathSegment';

import { threadPath, type HistoryAnswer } from './historyRequest';
import { ArchiveFailure } from './requestFailure';
import type { HistoryThreadWire } from './threadWire';

/** Changes of a thread. One that fails, or that the answer doesn't confirm, rejects. */

/** Undefined when the answer is the receipt for this thread, else what is wrong with it. */
function faultOfReceipt(
  { text, body }: HistoryAnswer,
  done: 'patched' | 'deleted',
  threadId: string,
): string | undefined {
  // Parsed only to learn whether the text is JSON, so that an unreadable receipt is told apart
  // from one that lacks the flag.
  try {
    JSON.parse(text);
  } catch (error) {
    return `receipt-unreadable: ${(error as Error).message}`;
  }
  // Only a literal true confirms the change; a missing flag or the text "true" gives not-patched
  // or not-deleted.
  if (body[done] !== true) return `not-${done}`;
  return body.thread_id === threadId ? undefined : 'receipt-thread-mismatch';
}

/** The request of a change that has no failures of its own. */
async function send(path: string, request: GatewayRequest): Promise<HistoryAnswer> {
  // The request is spread last, so an origin of its own replaces the gateway's. The rename on the
  // source machine relies on this order.
  const answer = await requestGateway(path, { origin: resolveGatewayOrigin(), ...request });
  if (answer.kind === 'answer') return answer;
  // Failures without an HTTP answer end here. An answer with a bad status is returned as it is, so
  // callers must check ok themselves.
  throw new Error(answer.kind === 'network' ? answer.message : answer.kind);
}

/**
 * Runs before anything is sent. The token is checked first, so a call that lacks both fails with
 * no-session.
 */
function requireThread(token: string, threadId: string): void {
  if (!token) throw new Error('no-session');
  if (!isPathSegment(threadId)) throw new Error('no-thread');
}

// --- archive and delete

export async function archiveHistThread(
  token: string,
  threadId: string,
  archived: boolean,
): Promise<void> {
  // The checks of requireThread are repeated here because each failure of an archive carries its
  // stage.
  if (!token) {
    throw new ArchiveFailure('no-session', { stage: 'precondition', reason: 'no-session' });
  }
  if (!isPathSegment(threadId)) throw new ArchiveFailure('no-thread', { stage: 'precondition' });
  const request = { method: 'PATCH', bearer: token, body: { archived } } as const;
  // The catch hangs on the sending alone. Were it around the whole function, a bad status or
  // receipt would be reported as transport too.
  const answer = await send(threadPath(threadId), request).catch((error: Error) => {
    throw new ArchiveFailure(`transport: ${error.message}`, {
      stage: 'patch',
      reason: 'transport',
    });
  });
  const { ok, status } = answer;
  if (!ok) throw new ArchiveFailure(`rc-history archive ${status}`, { stage: 'patch', status });
  // Read only after a good status: a 404 fails as patch, while a 200 that names another thread
  // fails as confirm.
  const fault = faultOfReceipt(answer, 'patched', threadId);
  if (fault) throw new ArchiveFailure(`rc-history archive ${fault}`, { stage: 'confirm', status });
}

export async function deleteHistThread(token: string, threadId: string): Promise<void> {
  requireThread(token, threadId);
  const answer = await send(threadPath(threadId), { method: 'DELETE', bearer: token });
  if (!answer.ok) throw new Error(`rc-history delete ${answer.status}`);
  // A good status alone does not prove the delete; the receipt must say deleted and name this
  // thread.
  const fault = faultOfReceipt(answer, 'deleted', threadId);
  if (fault) throw new Error(`rc-history delete ${fault}`);
}

// --- rename

/** Changes the name in the gateway's list. */
export async function renameHistThread(
  token: string,
  threadId: string,
  name: string,
): Promise<void> {
  requireThread(token, threadId);
  const body = { name: name.trim() };
  const answer = await send(threadPath(threadId), { method: 'PATCH', bearer: token, body });
  const { ok, status } = answer;
  if (!ok) throw new Error(`rc-history rename ${status}`);
  const fault = faultOfReceipt(answer, 'patched', threadId);
  // The confirm stage tells an accepted rename with a wrong receipt from a refused one, which
  // throws a plain Error above.
  if (fault) throw new ArchiveFailure(`rc-history rename ${fault}`, { stage: 'confirm', status });
}

/**
 * Keeps the status as a number for renameFailureKindOf. The message has the form that function
 * also looks for in other errors, so the two must change together.
 */
export class ThreadRenameHttpError extends Error {
  override readonly name = 'ThreadRenameHttpError';

  constructor(readonly status: number) {
    super(`thread rename ${status}`);
  }
}

/** Has the machine that the thread runs on change the name. */
export async function renameThreadOnSourceMachine(
  token: string,
  deskId: string,
  threadId: string,
  name: string,
): Promise<void> {
  if (!token) throw new Error('no-session');
  if (!isPathSegment(deskId)) throw new Error('no-desk');
  if (!isPathSegment(threadId)) throw new Error('no-thread');
  // Trimmed before the check, so a name of blanks is refused and not sent as an empty one.
  const trimmed = name.trim();
  if (!trimmed) throw new Error('rename: empty name is not forwardable');
  // Trailing slashes are cut from the base because the path brings its own. Unlike the changes in
  // the gateway's list, this one reads no receipt: a good status is enough.
  const { ok, status } = await send(`/desks/${encodeURIComponent(deskId)}/control/thread/name`, {
    origin: resolveRtHttpBase().replace(/\/+$/, ''),
    bearer: token,
    body: { thread_id: threadId, name: trimmed },
  });
  if (!ok) throw new ThreadRenameHttpError(status);
}

/**
 * Takes the status from the error's class, or else from its message: "thread rename 409" gives 409
 * and thus offline. Without three digits there the status is NaN, and the kind is failed, as it is
 * for a value that is no Error.
 */
export function renameFailureKindOf(error: unknown): 'offline' | 'failed' {
  const message = error instanceof Error ? error.message : '';
  const status =
    error instanceof ThreadRenameHttpError
      ? error.status
      : Number(/thread rename (\d{3})/.exec(message)?.[1]);
  return status === 409 ? 'offline' : 'failed';
}

/** Who changes the name of a thread. */
export type RenameLane = 'source-machine' | 'cloud-app-server' | 'shadow-list';

/**
 * Both machine lanes need a desk id, so without one the answer is shadow-list whatever the other
 * arguments say. With one, remote-control wins even when isOnAppServer is true.
 */
export function renameLaneFor(
  threadKind: string,
  deskId: string | undefined,
  isOnAppServer = false,
): RenameLane {
  if (deskId && threadKind === 'remote-control') return 'source-machine';
  return deskId && isOnAppServer ? 'cloud-app-server' : 'shadow-list';
}

/** Whether the list shows the thread, under this name if one is given. */
export function renameConfirmed(
  rows: readonly HistoryThreadWire[],
  threadId: string,
  name?: string,
): boolean {
  // Only the first row with this id counts. The name is compared exactly, so pass it trimmed, as
  // the renames send it; an empty name counts as none given.
  const row = rows.find(({ thread_id }) => thread_id === threadId);
  return row !== undefined && (!name || row.name === name);
}
