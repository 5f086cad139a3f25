import type CookieManager from '@preeternal/react-native-cookie-manager';

export type WebViewCookies = {
  setFromResponse(url: string, setCookieHeader: string): Promise<unknown>;
  /** The cookies that a page at the address would send, by name. */
  get(url: string): Promise<Record<string, { name: string; value: string }>>;
  clearByName(url: string, name: string): Promise<unknown>;
  flush(): Promise<void>;
};

const webViewStore = { iosCookieStore: 'webKit' } as const;

/** The cookie store that all web views of the app share; null where there is none. */
export function loadWebViewCookies(): WebViewCookies | null {
  let manager: typeof CookieManager;
  try {
    // Throws on import when its native half is missing.
    manager = require('@preeternal/react-native-cookie-manager').default;
  } catch {
    return null;
  }
  return {
    setFromResponse: (url, header) => manager.setFromResponse(url, header),
    get: (url) => manager.get(url, webViewStore),
    clearByName: (url, name) => manager.clearByName(url, name, webViewStore),
    flush: () => manager.flush(),
  };
}
