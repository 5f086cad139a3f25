/*
 * Puts the session cookie into the web views' cookie store, reads it back and expires it. Writes
 * travel as Set-Cookie text rendered in sessionCookie, and each accepted change is followed by a
 * flush before the caller gets its result. Clearing goes by name first and falls back to a header
 * that has already expired.
 */
import { clock } from '@/data/clock';
import { loadWebViewCookies } from '@/platform/webViewCookies';
import {
  assertHeaderHostOnly,
  renderClearCookieHeader,
  renderClearLegacyDomainCookieHeader,
  renderSetCookieHeader,
  type SessionCookie,
} from './sessionCookie';

export type SessionCookieAdapter = {
  setCookie(cookie: SessionCookie): Promise<unknown>;
  clearLegacyDomainCookie(cookie: SessionCookie): Promise<unknown>;
  getCookie(url: string, name: string): Promise<{ name: string; value: string } | null>;
  clearCookie(url: string, name: string): Promise<void>;
};

/** The session cookie in the web views' own store; null where there is none. */
export function nativeCookieAdapter(): SessionCookieAdapter | null {
  const cookies = loadWebViewCookies();
  if (!cookies) return null;

  // A failed flush is swallowed, so it neither hides the result of the write before it nor sends
  // clearCookie into its fallback.
  const flush = () => cookies.flush().catch(() => undefined);

  const setHeader = async (url: string, header: string): Promise<unknown> => {
    const result = await cookies.setFromResponse(url, header);
    await flush();
    return result;
  };

  return {
    async setCookie(cookie) {
      const header = renderSetCookieHeader(cookie, clock.now());
      assertHeaderHostOnly(header);
      return setHeader(cookie.url, header);
    },

    // Skips the host-only check: this header has to name the Domain, or it would not match the old
    // cookie.
    clearLegacyDomainCookie: (cookie) =>
      setHeader(cookie.url, renderClearLegacyDomainCookieHeader(cookie)),

    async getCookie(url, name) {
      const found = (await cookies.get(url))[name];
      return found ? { name: found.name, value: found.value } : null;
    },

    async clearCookie(url, name) {
      try {
        await cookies.clearByName(url, name);
        await flush();
      } catch {
        // Old web views can't clear by name, but every one drops a cookie that has expired.
        const accepted = await setHeader(url, renderClearCookieHeader(name));
        // Only an explicit false counts as a refusal; other results pass.
        if (accepted === false) throw new Error('the web view refused to drop the session cookie');
      }
    },
  };
}
