import { Linking } from 'react-native';

import { arcadeHost } from './host';

/** The address that opened the app, if one did. In a browser it is the page's own address. */
export const launchAddress = async (): Promise<string | null> =>
  (await Linking.getInitialURL()) ?? null;

/** The app has taken the last address. Else a restart, as after an update, would find it again. */
export const forgetLaunchAddress = (): void => arcadeHost()?.forgetLaunchLink();

export function subscribeLinks(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

export const openInSystemBrowser = (url: string): Promise<unknown> => Linking.openURL(url);
/** Rejects in a browser, which has no such page. */
export const openAppSettings = async (): Promise<void> => Linking.openSettings();
