/*
 * Copies the app's session token into the web view's cookie store and removes it again at
 * sign-out. A sync plans the cookie, tries to clear a legacy one, writes it and reads it back,
 * since only a matching readback counts as success. Syncs and clears share one promise chain, so
 * they run in the order they were called. Module-wide counters tally attempts, skips and outcomes.
 */
import { knownGatewayOrigin } from '@/data/build/env';
import { clock } from '@/data/clock';
import { nativeCookieAdapter, type SessionCookieAdapter } from './nativeCookieAdapter';
import {
  assertHostOnly,
  assertPlainValue,
  planSessionCookie,
  readbackMatches,
  type CookieSkipReason,
} from './sessionCookie';

/** Gives the web views the app's session as a cookie of the gateway, and takes it away at sign-out. */

type Log = (event: string, fields: Record<string, unknown>) => void;
type ThrownFields = { err_name: string; err_msg: string };

export type SessionSyncResult =
  | { ok: true; wrote: true }
  | ({
      ok: false;
      reason: CookieSkipReason | 'write-threw' | 'readback-empty' | 'readback-mismatch';
      /**
       * Says which kind of readback failure it was; a skip or a failed write leaves it out.
       */
      detail?: 'threw' | 'null' | 'mismatch-value' | 'mismatch-name';
      write_ms?: number;
      readback_ms?: number;
    } & Partial<ThrownFields>);

export type SessionSyncOptions = Pick<SessionCookieAdapter, 'setCookie' | 'getCookie'> &
  Partial<Pick<SessionCookieAdapter, 'clearLegacyDomainCookie'>> & {
    getToken(): string | null | undefined;
    apexOrigin: string;
    now?(): number;
    log?: Log;
  };

const counters = new Map<string, number>();

const count = (name: string) => void counters.set(name, (counters.get(name) ?? 0) + 1);

/**
 * A copy, so a caller can't change the live counts.
 */
export const sessionSyncCounters = (): Map<string, number> => new Map(counters);

/**
 * Anything can be thrown: the string 'no' gives err_name 'string' and err_msg 'no'. The message is
 * cut to 200 characters.
 */
function describeThrown(thrown: unknown): ThrownFields {
  const isError = thrown instanceof Error;
  return {
    err_name: (isError && thrown.name) || typeof thrown,
    err_msg: (isError ? thrown.message : String(thrown)).slice(0, 200),
  };
}

// One at a time: a sign-out then always removes what a running sync has written.
let lastTurn: Promise<unknown> = Promise.resolve();

function inTurn<T>(task: () => Promise<T>): Promise<T> {
  const turn = lastTurn.then(task);
  // The stored link swallows a rejection, so a failed task can't block those queued behind it; its
  // own caller still gets the error through turn.
  lastTurn = turn.catch(() => undefined);
  return turn;
}

// --- write

export const syncSessionToWebView = (options: SessionSyncOptions): Promise<SessionSyncResult> =>
  inTurn(() => writeAndVerify(options));

async function writeAndVerify(options: SessionSyncOptions): Promise<SessionSyncResult> {
  const { log } = options;
  count('attempt');
  // The token is read when the turn comes, not when the sync was asked for, so a sync that waited
  // behind a sign-out sees the token as it is by then.
  const plan = planSessionCookie(
    options.getToken(),
    options.apexOrigin,
    (options.now ?? clock.now)(),
  );
  if (!plan.ok) {
    count(`skip:${plan.reason}`);
    log?.('webview_session_sync_skipped', { reason: plan.reason });
    return plan;
  }
  const { cookie } = plan;
  // Outside the try blocks: what this throws rejects the caller's promise instead of becoming a
  // result.
  assertHostOnly(cookie);

  try {
    // Optional and not decisive: a failure is counted and logged, and the write goes ahead.
    await options.clearLegacyDomainCookie?.(cookie);
  } catch (thrown) {
    count('legacy-clear:failed');
    log?.('webview_session_legacy_clear_failed', describeThrown(thrown));
  }

  const writeStart = clock.now();
  try {
    // Inside the try, so a refused value is reported as 'write-threw' and never reaches setCookie.
    assertPlainValue(cookie);
    await options.setCookie(cookie);
  } catch (thrown) {
    const failure = { reason: 'write-threw', ...describeThrown(thrown) } as const;
    count('fail:write-threw');
    log?.('webview_session_sync_failed', failure);
    return { ok: false, ...failure };
  }

  const readStart = clock.now();
  // With writeStart 1000, readStart 1040 and a call at 1055, this gives write_ms 40 and
  // readback_ms 15. Call it only once the read has ended.
  const timings = () => ({
    write_ms: readStart - writeStart,
    readback_ms: clock.now() - readStart,
  });
  let readback: Awaited<ReturnType<typeof options.getCookie>>;
  try {
    readback = await options.getCookie(cookie.url, cookie.name);
  } catch (thrown) {
    // Shares its reason with a readback that found nothing; the detail 'threw' and the counter's
    // name tell the two apart.
    const failure = { reason: 'readback-empty', ...describeThrown(thrown) } as const;
    count('fail:readback-threw');
    log?.('webview_session_sync_failed', failure);
    return { ok: false, ...failure, detail: 'threw', ...timings() };
  }
  if (readbackMatches(readback, cookie)) {
    count('ok');
    log?.('webview_session_sync_ok', { ttl_h: 168 });
    return { ok: true, wrote: true };
  }

  // A cookie came back but didn't match: under the right name the difference is put down to the
  // value.
  const outcome = readback
    ? ({
        reason: 'readback-mismatch',
        detail: readback.name === cookie.name ? 'mismatch-value' : 'mismatch-name',
      } as const)
    : ({ reason: 'readback-empty', detail: 'null' } as const);
  const failure = { ...outcome, ...timings() };
  count(`fail:${failure.reason}`);
  log?.('webview_session_sync_failed', failure);
  return { ok: false, ...failure };
}

// --- clear

type ClearOptions = Pick<SessionCookieAdapter, 'clearCookie'> & { apexOrigin: string; log?: Log };
type ClearResult = { ok: true } | ({ ok: false } & Partial<ThrownFields>);

export const clearWebViewSession = (options: ClearOptions): Promise<ClearResult> =>
  inTurn(async () => {
    count('clear:attempt');
    // Only the url and name of this plan are used, so the token and the time are mere fillers and
    // are never written.
    const plan = planSessionCookie('placeholder-for-url-only', options.apexOrigin, 0);
    if (!plan.ok) {
      count(`clear:skip:${plan.reason}`);
      return { ok: false };
    }
    try {
      await options.clearCookie(plan.cookie.url, plan.cookie.name);
    } catch (thrown) {
      const failure = describeThrown(thrown);
      count('clear:failed');
      options.log?.('webview_session_clear_failed', failure);
      return { ok: false, ...failure };
    }
    count('clear:ok');
    return { ok: true };
  });

type DropOptions = {
  adapter?: Pick<SessionCookieAdapter, 'clearCookie'> | null;
  apexOrigin?: string;
  log?: Log;
};
type DropResult =
  | { cleared: true }
  | { cleared: false; reason: 'no-native-module' | 'bad-origin' | 'clear-failed' };

/** The sign-out's part. Never throws. */
export async function dropWebViewSessionForLogout(options: DropOptions = {}): Promise<DropResult> {
  const { log } = options;
  try {
    // Undefined means the native adapter, while an explicit null means there is none.
    const adapter = options.adapter === undefined ? nativeCookieAdapter() : options.adapter;
    if (!adapter) return { cleared: false, reason: 'no-native-module' };
    const apexOrigin = options.apexOrigin || knownGatewayOrigin();
    if (!apexOrigin) return { cleared: false, reason: 'bad-origin' };
    // The method is passed on in a new object, so it must be bound to keep its this.
    const clearCookie = adapter.clearCookie.bind(adapter);
    const { ok } = await clearWebViewSession({ clearCookie, apexOrigin, log });
    return ok ? { cleared: true } : { cleared: false, reason: 'clear-failed' };
  } catch {
    // Also catches what looking up the adapter or the origin throws, so sign-out can go on.
    return { cleared: false, reason: 'clear-failed' };
  }
}
