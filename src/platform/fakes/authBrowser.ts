import type { AuthBrowser } from '../authBrowser';

type Page = { url: string; returnUrl: string; isOpen: boolean; end: (error?: Error) => void };

/** The sign-in pages that were shown, each with the way to end it. */
export const fakeAuthPages: Page[] = [];

export const authBrowser: AuthBrowser = {
  open: (url, returnUrl) =>
    new Promise((resolve, reject) => {
      const page: Page = {
        url,
        returnUrl,
        isOpen: true,
        end(error) {
          page.isOpen = false;
          if (error) reject(error);
          else resolve();
        },
      };
      fakeAuthPages.push(page);
    }),
  dismiss: () => fakeAuthPages.forEach((page) => page.isOpen && page.end()),
};
