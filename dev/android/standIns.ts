/*
 * Maps names of native modules to objects whose methods read and change one phone record, so a
 * later run that is given the same phone finds what an earlier one left.
 */
import type { Members } from './nativeModules.ts';
import type { AppHost, Phone } from './phone.ts';
import { adModules } from './standIns/ads.ts';
import { storeModule } from './standIns/store.ts';

/** Stand-ins that do what the phone does, by the names of their modules. */
export function standInsOn(phone: Phone, host: AppHost): Record<string, Members> {
  return {
    ...adModules(phone, host),
    ArcadeHost: { forgetLaunchLink: () => void (phone.link = null) },
    ExpoIap: storeModule(phone, host),
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => phone.secrets.get(key) ?? null,
      // The value comes before the key here, unlike in the map.
      setValueWithKeyAsync: async (value: string, key: string) =>
        void phone.secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void phone.secrets.delete(key),
    },
    ExpoWebBrowser: {
      // Only the first address is kept, since a settled promise ignores further calls of
      // `resolve`. The app then stays in the background until someone calls `comeBack`.
      async openBrowserAsync(address: string) {
        phone.browser.resolve(new URL(address));
        host.leave();
        return { type: 'opened' };
      },
    },
    IntentAndroid: { getInitialURL: async () => phone.link },
  };
}
