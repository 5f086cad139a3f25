import type { Members } from './nativeModules.ts';
import type { AppHost, Phone } from './phone.ts';

/** Stand-ins that do what the phone does, by the names of their modules. */
export function standInsOn(phone: Phone, host: AppHost): Record<string, Members> {
  return {
    ArcadeHost: { forgetLaunchLink: () => void (phone.link = null) },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => phone.secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) =>
        void phone.secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void phone.secrets.delete(key),
    },
    IntentAndroid: { getInitialURL: async () => phone.link },
  };
}
