/**
 * Plays both ways a link can reach the app, and notes what the app opens itself. The launch
 * address waits until it is asked for or forgotten, while openFakeLink reaches only those who are
 * subscribed at that moment.
 */
const listeners = new Set<(url: string) => void>();

export const fakeLinks: { launchAddress: string | null; opened: string[] } = {
  launchAddress: null,
  opened: [],
};

export const openFakeLink = (url: string): void => listeners.forEach((listener) => listener(url));

export const launchAddress = async (): Promise<string | null> => fakeLinks.launchAddress;

export const forgetLaunchAddress = (): void => void (fakeLinks.launchAddress = null);

export function subscribeLinks(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const openInSystemBrowser = async (url: string): Promise<unknown> =>
  fakeLinks.opened.push(url);
export const openAppSettings = async (): Promise<void> => void fakeLinks.opened.push('settings');
