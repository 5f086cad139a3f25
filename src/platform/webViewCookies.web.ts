/*
 * The web has no such store to load, so null comes straight back.
 */
import type { WebViewCookies } from './webViewCookies';

export const loadWebViewCookies = (): WebViewCookies | null => null;
