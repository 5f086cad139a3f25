import { Linking } from 'react-native';

/** The address that opened the app, if one did. In a browser it is the page's own address. */
export const launchAddress = async (): Promise<string | null> =>
  (await Linking.getInitialURL()) ?? null;

export function subscribeLinks(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

export const openInSystemBrowser = (url: string): Promise<unknown> => Linking.openURL(url);
/** Rejects in a browser, which has no such page. */
export const openAppSettings = async (): Promise<void> => Linking.openSettings();
