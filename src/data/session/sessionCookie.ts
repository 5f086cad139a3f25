/** The session cookie as text. It belongs to the gateway's host alone: it must never carry a Domain. */
export const SESSION_COOKIE_NAME = '__Host-nupa_session';
/**
 * Seven days: 7 × 24 × 3600 × 1000 ms.
 */
export const SESSION_COOKIE_TTL_MS = 604_800_000;

/**
 * The floor for both the planned expiry and the rendered Max-Age, so a short or negative lifetime
 * still gives a cookie that lasts 60 seconds.
 */
const MIN_LIFETIME_MS = 60_000;

/**
 * The literal types hold what browsers demand of a __Host- name, which is Secure and Path=/. There
 * is no field for a Domain.
 */
export type SessionCookie = {
  url: string;
  name: string;
  value: string;
  path: '/';
  secure: true;
  httpOnly: true;
  sameSite: 'Lax';
  expires: string;
};

export type CookieSkipReason = 'no-token' | 'bad-origin' | 'insecure-origin';

type CookiePlan = { ok: true; cookie: SessionCookie } | { ok: false; reason: CookieSkipReason };

function parseAddress(text: string): URL | null {
  try {
    return new URL(text);
  } catch {
    return null;
  }
}

/**
 * Turns a token into a cookie, or says why there is none. The token is checked first, so a missing
 * one is reported even when the address is bad too.
 */
export function planSessionCookie(
  token: string | null | undefined,
  apexOrigin: string,
  nowMs: number,
  lifetimeMs = SESSION_COOKIE_TTL_MS,
): CookiePlan {
  // A token of nothing but white space becomes empty here and counts as none.
  const value = token?.trim();
  if (!value) return { ok: false, reason: 'no-token' };
  // An https address without a host does not parse.
  const origin = parseAddress(apexOrigin);
  if (!origin) return { ok: false, reason: 'bad-origin' };
  if (origin.protocol !== 'https:') return { ok: false, reason: 'insecure-origin' };
  // Only the host of the address is kept, with its port if it has one; a path or query is dropped.
  return {
    ok: true,
    cookie: {
      url: `https://${origin.host}/`,
      name: SESSION_COOKIE_NAME,
      value,
      path: '/',
      secure: true,
      httpOnly: true,
      sameSite: 'Lax',
      expires: new Date(nowMs + Math.max(MIN_LIFETIME_MS, lifetimeMs)).toISOString(),
    },
  };
}

// --- headers

export function renderSetCookieHeader(cookie: SessionCookie, nowMs: number): string {
  const leftMs = Date.parse(cookie.expires) - nowMs;
  // An expiry that doesn't parse gives NaN, which becomes 0 and then the floor: Max-Age=60. With
  // 90,500 ms left it is 90.
  const maxAge = Math.floor(Math.max(MIN_LIFETIME_MS, leftMs || 0) / 1000);
  return [
    `${cookie.name}=${cookie.value}`,
    `Path=${cookie.path}`,
    `Max-Age=${maxAge}`,
    `Expires=${new Date(nowMs + maxAge * 1000).toUTCString()}`,
    'Secure',
    'HttpOnly',
    `SameSite=${cookie.sameSite}`,
  ].join('; ');
}

/**
 * The domain is a list so that an empty one adds no attribute at all.
 */
const renderExpiredCookie = (name: string, domain: string[]): string =>
  [
    `${name}=`,
    'Path=/',
    ...domain,
    'Max-Age=0',
    `Expires=${new Date(0).toUTCString()}`,
    'Secure',
    'HttpOnly',
    'SameSite=Lax',
  ].join('; ');

export const renderClearCookieHeader = (name: string): string => renderExpiredCookie(name, []);

/** Expires a cookie that an older version set for all subdomains. */
export function renderClearLegacyDomainCookieHeader(cookie: SessionCookie): string {
  // Takes hostname and not host, because a Domain attribute has no port.
  return renderExpiredCookie(cookie.name, [`Domain=${new URL(cookie.url).hostname}`]);
}

// --- checks

const hostOnlyError = (subject: string) =>
  new Error(
    `${subject} must be host-only: a Domain attribute would hand the main-site session ` +
      'to every player-published game subdomain (play-<slug>.<主域>)',
  );

/**
 * The mere presence of the key is refused, even with an undefined value.
 */
export function assertHostOnly(cookie: object): void {
  if ('domain' in cookie) throw hostOnlyError('webview session cookie');
}

export function assertHeaderHostOnly(header: string): void {
  // The first part is the cookie's own name and value, so it is skipped. Each other part is cut at
  // its first '=', trimmed and lowercased: ' Domain=x' becomes 'domain'.
  const names = header
    .split(';')
    .slice(1)
    .map((part) => part.split('=', 1).join('').trim().toLowerCase());
  if (names.includes('domain')) throw hostOnlyError('webview session cookie header');
}

/** Refuses a value that would end early in the header and go on as attributes. */
export function assertPlainValue(cookie: SessionCookie): void {
  const isUnsafe = [...cookie.value].some((char) => char === ';' || char < ' ' || char === '\x7f');
  if (isUnsafe) throw new Error('webview session cookie value holds a separator');
}

/**
 * A missing readback has no name to match, so it gives false.
 */
export const readbackMatches = (
  readback: { name: string; value: string } | null | undefined,
  cookie: SessionCookie,
): boolean => readback?.name === cookie.name && readback.value === cookie.value;
