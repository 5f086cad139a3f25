/*
 * Copies the app's session token into the web view's cookie store for a visible page, and reports
 * how that went. The hook's effect calls `handOff`, which either skips with a reason or syncs the
 * cookie; a sync that is still current goes to `report` and, if the session came late, may move
 * the page to the authorize address. Runs can overlap, so the effect numbers them and drops the
 * results of older ones. The failure count is kept in the module, so all pages add to the same
 * row.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { isGuestSession } from '@/data/session/sessionKind';
import { isPageAddress, resolveGatewayOrigin, resolvePlayHost } from '@/data/build/env';
import { nativeCookieAdapter, type SessionCookieAdapter } from '@/data/session/nativeCookieAdapter';
import { hasSession, readSessionToken, subscribeSessionToken } from '@/data/session/sessionStore';
import {
  sessionSyncCounters,
  syncSessionToWebView,
  type SessionSyncResult,
} from '@/data/session/webviewSessionCookie';
import { track } from '@/data/telemetry/telemetry';

/** Gives a game page on the play domain the app's session, as the gateway's cookie. */
type SkipReason = 'not-visible' | 'local-bytes' | 'no-play-url' | 'no-token' | 'not-play-domain';
export type HandoffDecision = { go: true } | { go: false; reason: SkipReason };

type HandoffOptions = {
  playUrl: string | null;
  visible: boolean;
  trace?: (line: string) => void;
  /** The page is to go to the address, where it picks up a session that came after it was opened. */
  onLateLogin?: (authorizeUrl: string) => void;
};

/** Runs when the page, its visibility or the session changes; each run puts an end to the one before. */
export function useArcadeSessionHandoff(options: HandoffOptions): void {
  const { playUrl, visible } = options;
  // Outlives a single run, since a late login is recognised by the skip that came before the
  // success.
  const lastSkip = useRef<SkipReason | null>(null);
  // Effect events reach the newest callbacks without being dependencies, so new functions at a
  // render start no new sync.
  const trace = useEffectEvent((line: string) => options.trace?.(line));
  const moveToLogin = useEffectEvent((address: string) => options.onLateLogin?.(address));

  useEffect(() => {
    let runs = 0;
    const run = async () => {
      runs += 1;
      const thisRun = runs;
      const result = await handOff(playUrl, visible, (line) => {
        if (thisRun === runs) trace(line);
      });
      if ('skipped' in result) {
        // Noted even if a newer run has begun, so a session that arrives right after the skip
        // still counts as late. A null reason leaves the earlier one in place.
        if (result.skipped) lastSkip.current = result.skipped;
        return;
      }
      // An older run may still have touched the cookie, but it neither reports nor moves the page.
      if (thisRun !== runs) return;
      report(result);
      if (playUrl && shouldReloadAfterLateHandoff(lastSkip.current, result.ok)) {
        const address = lateLoginAddress(playUrl);
        if (address) {
          trace('session-handoff LATE-LOGIN -> authorize');
          moveToLogin(address);
        } else if (isGuestSession()) {
          trace('session-handoff LATE-GUEST -> cookie only (no reload)');
        }
      }
      // A failed sync keeps the skip, so a later success can still move the page.
      if (result.ok) lastSkip.current = null;
    };
    void run();
    const unsubscribe = subscribeSessionToken(() => void run());
    return () => {
      // Makes the run in progress an outdated one, which silences it after the page has gone.
      runs += 1;
      unsubscribe();
    };
  }, [playUrl, visible]);
}

/**
 * The first reason that applies wins, so a page without a session says `no-token` whatever its
 * domain. The late login depends on that reason.
 */
export function decideHandoff(page: {
  visible: boolean;
  localBytes: boolean;
  playUrl: string | null;
  hasToken: boolean;
  isPlayDomain: (url: string) => boolean;
}): HandoffDecision {
  const skip = (reason: SkipReason): HandoffDecision => ({ go: false, reason });
  if (!page.visible) return skip('not-visible');
  if (page.localBytes) return skip('local-bytes');
  if (!page.playUrl) return skip('no-play-url');
  if (!page.hasToken) return skip('no-token');
  return page.isPlayDomain(page.playUrl) ? { go: true } : skip('not-play-domain');
}

// --- the cookie

type HandOffResult = SessionSyncResult | { skipped: SkipReason | null };

async function handOff(
  playUrl: string | null,
  visible: boolean,
  trace: (line: string) => void,
): Promise<HandOffResult> {
  const playHost = resolvePlayHost();
  const decision = decideHandoff({
    visible,
    localBytes: false,
    playUrl,
    hasToken: hasSession(),
    isPlayDomain: (url) => arcadePlaySlugOf(url, playHost) !== null,
  });
  if (!decision.go) {
    trace(`session-handoff SKIP ${decision.reason}`);
    return { skipped: decision.reason };
  }
  // An origin that cannot be resolved ends the run with a null reason: it is traced, but is no
  // failed sync and does not count towards the alarm.
  let apexOrigin: string;
  try {
    apexOrigin = resolveGatewayOrigin();
  } catch (error) {
    trace(`session-handoff SKIP bad-origin err=${error instanceof Error ? error.name : 'unknown'}`);
    return { skipped: null };
  }
  const adapter = nativeCookieAdapter();
  if (!adapter) {
    trace('session-handoff SKIP no-native-module');
    return { skipped: null };
  }
  return syncSessionToWebView({
    ...withoutStaleCookie(adapter),
    getToken: readSessionToken,
    apexOrigin,
    log: (event, fields) => {
      const values = Object.entries(fields).map(([name, value]) => ` ${name}=${String(value)}`);
      trace(event + values.join(''));
    },
  });
}

/** Takes the cookie back within the same sync when the session has changed since it was written. */
function withoutStaleCookie(adapter: SessionCookieAdapter) {
  // The value this sync wrote last, to be compared with the session once the read-back is done.
  let written = '';
  return {
    clearLegacyDomainCookie: adapter.clearLegacyDomainCookie,
    setCookie(cookie: Parameters<SessionCookieAdapter['setCookie']>[0]) {
      written = cookie.value;
      return adapter.setCookie(cookie);
    },
    async getCookie(url: string, name: string) {
      try {
        return await adapter.getCookie(url, name);
      } finally {
        // Runs after a failed read, too. The session may have changed while the store was busy,
        // and the cookie would then outlive it. An error in the clearing is swallowed, so the
        // outcome of the read stands.
        if (readSessionToken().trim() !== written) {
          await adapter.clearCookie(url, name).catch(() => {});
        }
      }
    },
  };
}

// --- telling

export const HANDOFF_ALARM_THRESHOLD = 3;

let failuresInARow = 0;
let isAlarmRaised = false;

/** @uncalled */
export const consecutiveHandoffFailures = (): number => failuresInARow;

/**
 * The alarm is given once for each row of failures: the third returns true, the fourth false, and
 * a success sets both the count and the flag back.
 */
export function noteSyncOutcome(ok: boolean): { consecutiveFailures: number; alarm: boolean } {
  failuresInARow = ok ? 0 : failuresInARow + 1;
  const alarm = failuresInARow >= HANDOFF_ALARM_THRESHOLD && !isAlarmRaised;
  isAlarmRaised = !ok && (isAlarmRaised || alarm);
  return { consecutiveFailures: failuresInARow, alarm };
}

function report(result: SessionSyncResult): void {
  const { consecutiveFailures, alarm } = noteSyncOutcome(result.ok);
  // A success sends no more than its outcome; a failure adds its other fields, such as the error's
  // message.
  const { ok, reason, ...details } = result.ok ? { ok: true, reason: 'ok' } : result;
  track('webview_session_handoff', {
    ok,
    reason,
    consecutive_failures: consecutiveFailures,
    attempts: sessionSyncCounters().get('attempt') ?? 0,
    alarm,
    ...details,
  });
}

// --- a session that came late

export const shouldReloadAfterLateHandoff = (
  lastSkip: SkipReason | null,
  ok: boolean,
  suppressed = false,
): boolean => ok && lastSkip === 'no-token' && !suppressed;

/** Null for a guest: such a session is not worth the reload. */
function lateLoginAddress(playUrl: string): string | null {
  const slug = arcadePlaySlugOf(playUrl, resolvePlayHost());
  if (isGuestSession() || !slug) return null;
  return playAuthorizeUrlFor(playUrl, resolveGatewayOrigin(), slug);
}

// Not `URL`: React Native's own accepts any text.
const ADDRESS = /^(https?:\/\/)([^/?#\s]+)([^#]*)/i;

export function arcadePlaySlugOf(url: string, playHost: string | null): string | null {
  // `isPageAddress` is asked first because the pattern alone would also take plain http.
  if (!playHost?.startsWith('play.') || !isPageAddress(url)) return null;
  const host = ADDRESS.exec(url)?.[2]?.toLowerCase() ?? '';
  // Keeps the dot: `play.gw.test` gives `.gw.test`, so the ending can match only at the border of
  // a host label.
  const domain = playHost.slice('play'.length).toLowerCase();
  if (!host.startsWith('play-') || !host.endsWith(domain)) return null;
  // From `play-abc.gw.test` this cuts five characters in front and eight at the end, leaving
  // `abc`.
  const slug = host.slice('play-'.length, -domain.length);
  return /^[a-z0-9][a-z0-9-]*$/.test(slug) ? slug : null;
}

export function playAuthorizeUrlFor(
  pageUrl: string,
  gatewayOrigin: string,
  slug: string,
): string | null {
  const [, scheme, host, rest = ''] = ADDRESS.exec(pageUrl) ?? [];
  if (!scheme || !host) return null;
  const page = scheme + host + (rest.startsWith('/') ? rest : `/${rest}`);
  const query = `slug=${encodeURIComponent(slug)}&redirect_uri=${encodeURIComponent(page)}`;
  // Slashes at the end of the origin are cut, so that the path does not begin with two.
  return `${gatewayOrigin.replace(/\/+$/, '')}/dovex/play/authorize?${query}`;
}
