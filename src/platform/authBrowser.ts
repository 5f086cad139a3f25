import { dismissAuthSession, openAuthSessionAsync } from 'expo-web-browser';

export type AuthBrowser = {
  /**
   * Shows a sign-in page. Settles when the page has come to the return address or the user has closed
   * it; rejects when it can't be shown.
   */
  open(url: string, returnUrl: string): Promise<void>;
  /** Does nothing where no page is shown, or where the platform leaves closing it to the user. */
  dismiss(): void;
};

export const authBrowser: AuthBrowser = {
  async open(url, returnUrl) {
    await openAuthSessionAsync(url, returnUrl);
  },
  dismiss() {
    try {
      dismissAuthSession();
    } catch {
      // Android has no way to close it.
    }
  },
};
