import type { WebViewCookies } from '../webViewCookies';

/** A test sets what the app finds here. */
export const fakeWebViewCookies: { current: WebViewCookies | null } = { current: null };

export const loadWebViewCookies = (): WebViewCookies | null => fakeWebViewCookies.current;
