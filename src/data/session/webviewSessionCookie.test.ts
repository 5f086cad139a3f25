/*
 * Checks how a session token becomes a cookie for the web views and how a sign-out takes it away
 * again. The first tests plan a cookie for an origin and compare the headers rendered from it at a
 * fixed time. The sync tests swap single functions of the adapter and look at both the outcome and
 * its counter. The last group works on an in-memory jar, whose final content shows whether
 * overlapping syncs and drops took effect in the right order.
 */
import { fakeWebViewCookies } from '@/platform/fakes/webViewCookies';
import type { WebViewCookies } from '@/platform/webViewCookies';
import { nativeCookieAdapter } from './nativeCookieAdapter';
import {
  assertHeaderHostOnly,
  assertHostOnly,
  planSessionCookie,
  renderClearLegacyDomainCookieHeader,
  renderSetCookieHeader,
  SESSION_COOKIE_NAME,
} from './sessionCookie';
import {
  dropWebViewSessionForLogout,
  sessionSyncCounters,
  syncSessionToWebView,
  type SessionSyncOptions,
} from './webviewSessionCookie';

const ORIGIN = 'https://g.example';
const NOW = Date.UTC(2026, 0, 1);

function planned(origin = ORIGIN, lifetimeMs?: number) {
  // The spaces around the token are there on purpose: the headers expected below carry a bare
  // "tok", so planning has to trim it.
  const plan = planSessionCookie(' tok ', origin, NOW, lifetimeMs);
  if (!plan.ok) throw new Error(plan.reason);
  return plan.cookie;
}

test('the header belongs to one host and lasts seven days, never less than a minute', () => {
  const rest = 'Secure; HttpOnly; SameSite=Lax';
  expect(renderSetCookieHeader(planned(), NOW)).toBe(
    `__Host-nupa_session=tok; Path=/; Max-Age=604800; Expires=Thu, 08 Jan 2026 00:00:00 GMT; ${rest}`,
  );
  // A lifetime of 1000 ms is raised to the minimum, so the cookie ends 60 seconds after NOW.
  expect(planned(ORIGIN, 1000).expires).toBe('2026-01-01T00:01:00.000Z');
  // An expiry that can't be parsed falls back to the same minimum of 60 seconds.
  expect(renderSetCookieHeader({ ...planned(), expires: '?' }, NOW)).toContain('; Max-Age=60; ');
  expect(renderClearLegacyDomainCookieHeader(planned('https://h:8443'))).toBe(
    `__Host-nupa_session=; Path=/; Domain=h; Max-Age=0; Expires=Thu, 01 Jan 1970 00:00:00 GMT; ${rest}`,
  );
});

test.each([
  ['https://h:8443/a?b', 'https://h:8443/'],
  ['https://user:pw@H.example#x', 'https://h.example/'],
  ['https://h/a:99/@b', 'https://h/'],
  ['https://[::1]:8443', 'https://[::1]:8443/'],
  ['http://h', 'insecure-origin'],
  ['not an address', 'bad-origin'],
  ['https://', 'bad-origin'],
  ['https://a b', 'bad-origin'],
  ['', 'bad-origin'],
])('the origin "%s" gives %s', (origin, expected) => {
  const plan = planSessionCookie('t', origin, NOW);
  expect(plan.ok ? plan.cookie.url : plan.reason).toBe(expected);
});

test('a Domain is refused in any form', () => {
  // The presence of the field counts, not its value: even an empty domain is refused.
  expect(() => assertHostOnly({ ...planned(), domain: '' })).toThrow('must be host-only');
  expect(() => assertHeaderHostOnly('a=b; Path=/; dOmAin =x')).toThrow('must be host-only');
  // The first part of a header is the cookie's own name and value, so a cookie called "domain"
  // passes.
  expect(() => assertHeaderHostOnly('domain=b; Path=/')).not.toThrow();
});

describe('a sync', () => {
  const readBack = (value: string) => async () => ({ name: SESSION_COOKIE_NAME, value });

  // Each row gives the functions to replace, the part of the outcome that must match and the
  // counter that must rise. Outcome and counter can differ in detail: a read that throws is
  // reported as "readback-empty" but counted as "readback-threw", with its message cut from 300
  // characters to 200.
  test.each<[string, Partial<SessionSyncOptions>, object, string]>([
    ['works', {}, { ok: true, wrote: true }, 'ok'],
    ['has no token', { getToken: () => ' ' }, { reason: 'no-token' }, 'skip:no-token'],
    [
      'has an unsafe token',
      { getToken: () => 'x; Domain=y' },
      { reason: 'write-threw', err_name: 'Error' },
      'fail:write-threw',
    ],
    [
      'has a token with a line break',
      { getToken: () => 'x\r\ny' },
      { reason: 'write-threw' },
      'fail:write-threw',
    ],
    [
      'reads another value',
      { getCookie: readBack('other') },
      { reason: 'readback-mismatch', detail: 'mismatch-value' },
      'fail:readback-mismatch',
    ],
    [
      'reads nothing',
      { getCookie: async () => null },
      { reason: 'readback-empty', detail: 'null' },
      'fail:readback-empty',
    ],
    [
      'cannot read',
      { getCookie: () => Promise.reject(new TypeError('x'.repeat(300))) },
      {
        reason: 'readback-empty',
        detail: 'threw',
        err_name: 'TypeError',
        err_msg: 'x'.repeat(200),
      },
      'fail:readback-threw',
    ],
    [
      'cannot clear the legacy cookie',
      { clearLegacyDomainCookie: () => Promise.reject('no') },
      { ok: true },
      'legacy-clear:failed',
    ],
  ])('that %s says so', async (_name, options, result, counter) => {
    // The counters outlive a single test, so only the difference is compared.
    const before = sessionSyncCounters().get(counter) ?? 0;
    const setCookie = jest.fn(async () => true);
    const outcome = await syncSessionToWebView({
      getToken: () => 'tok',
      apexOrigin: ORIGIN,
      setCookie,
      getCookie: readBack('tok'),
      ...options,
    });
    expect(outcome).toMatchObject(result);
    expect(sessionSyncCounters().get(counter)).toBe(before + 1);
    // The rows with their own getToken have a blank or unusable token, which must be stopped
    // before anything is written. The others write exactly once, even when the read-back fails.
    expect(setCookie).toHaveBeenCalledTimes(options.getToken ? 0 : 1);
  });
});

describe('with the cookie store of the web views', () => {
  /** Keeps what a header sets, and drops it again at Max-Age=0. */
  function createCookieStore(): { jar: Map<string, string>; cookies: WebViewCookies } {
    const jar = new Map<string, string>();
    const cookies = {
      setFromResponse: jest.fn(async (_url: string, header: string) => {
        const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(header) ?? [];
        // The usual "Max-Age=604800" doesn't contain "Max-Age=0", so this plain search only hits
        // headers that expire a cookie.
        if (header.includes('Max-Age=0')) jar.delete(name);
        else jar.set(name, value);
        return true;
      }),
      get: async () => Object.fromEntries([...jar].map(([name, value]) => [name, { name, value }])),
      clearByName: jest.fn(async (_url: string, name: string) => jar.delete(name)),
      flush: jest.fn(async () => {}),
    };
    return { jar, cookies };
  }

  test('a sign-out during a running sync leaves no cookie', async () => {
    const { jar, cookies } = createCookieStore();
    fakeWebViewCookies.current = cookies;
    const adapter = nativeCookieAdapter();
    if (!adapter) throw new Error('no adapter');
    let token = 'tok';
    let dropped: Promise<unknown> | undefined;
    const options = { ...adapter, getToken: () => token, apexOrigin: ORIGIN };
    const running = syncSessionToWebView({
      ...options,
      // Signs out in the middle of the running sync, which has already taken its token. The drop
      // is kept rather than awaited, so that this step can end and the sync can go on.
      clearLegacyDomainCookie: async () => {
        token = '';
        dropped = dropWebViewSessionForLogout({ apexOrigin: ORIGIN });
      },
    });
    // Asked for while the first sync is still under way, yet it must see the emptied token when
    // its turn comes, and so write nothing.
    const waiting = syncSessionToWebView(options);
    await expect(running).resolves.toEqual({ ok: true, wrote: true });
    await expect(waiting).resolves.toEqual({ ok: false, reason: 'no-token' });
    await expect(dropped).resolves.toEqual({ cleared: true });
    // Had the drop taken effect before the running sync's write, "tok" would still be in the jar.
    expect([...jar]).toEqual([]);
  });

  test('a web view that cannot clear by name gets an expired cookie, flushed', async () => {
    const { jar, cookies } = createCookieStore();
    jar.set(SESSION_COOKIE_NAME, 'tok');
    fakeWebViewCookies.current = {
      ...cookies,
      // Forces the other way out: the jar can now only be emptied by a header with Max-Age=0.
      clearByName: () => Promise.reject(new Error('not_supported')),
    };
    await expect(dropWebViewSessionForLogout({ apexOrigin: ORIGIN })).resolves.toEqual({
      cleared: true,
    });
    expect([...jar]).toEqual([]);
    expect(cookies.flush).toHaveBeenCalled();
  });

  test('a drop that cannot be done gives its reason', async () => {
    // Both drops resolve with a reason instead of rejecting, which matters because
    // clearSessionToken neither awaits the drop nor catches its errors. The first also has an
    // unusable origin, but the absent adapter is what gets reported.
    const clearCookie = () => Promise.reject(new Error('no'));
    const drops = [
      dropWebViewSessionForLogout({ adapter: null, apexOrigin: '?' }),
      dropWebViewSessionForLogout({ adapter: { clearCookie }, apexOrigin: ORIGIN }),
    ];
    await expect(Promise.all(drops)).resolves.toEqual([
      { cleared: false, reason: 'no-native-module' },
      { cleared: false, reason: 'clear-failed' },
    ]);
  });
});
