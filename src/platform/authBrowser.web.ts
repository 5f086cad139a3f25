import type { AuthBrowser } from './authBrowser';

/** The browser can't follow an app's own scheme, so the page has to close itself. */
const LOOK_EVERY_MS = 300;

let popup: Window | null = null;

export const authBrowser: AuthBrowser = {
  open(url) {
    const opened = window.open(url, 'sign-in', 'popup,width=420,height=640');
    if (!opened) return Promise.reject(new Error('The browser has blocked the sign-in page.'));
    popup = opened;
    return new Promise((resolve) => {
      const timer = setInterval(() => {
        if (!opened.closed) return;
        clearInterval(timer);
        resolve();
      }, LOOK_EVERY_MS);
    });
  },
  dismiss() {
    popup?.close();
    popup = null;
  },
};
