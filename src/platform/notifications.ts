import { requireOptionalNativeModule } from 'expo';

/** The system's permission to notify, and the address by which this device is notified. */
export type Notifications = {
  /** Asks the user, as often as the system lets an app ask. "granted" is the only yes. */
  requestPermission(): Promise<string>;
  readPermission(): Promise<string>;
  /** The address, a text; rejects where the build has no push service. */
  readToken(): Promise<unknown>;
  /** Tells of each new address. */
  onToken(listener: (token: unknown) => void): () => void;
};

/** The library is large and few starts need it: it is loaded by the first call. */
const library = (): typeof import('expo-notifications') => require('expo-notifications');

/** Null where its native half is missing. */
export function loadNotifications(): Notifications | null {
  if (!requireOptionalNativeModule('ExpoPushTokenManager')) return null;
  return {
    requestPermission: async () => (await library().requestPermissionsAsync()).status,
    readPermission: async () => (await library().getPermissionsAsync()).status,
    readToken: async () => (await library().getDevicePushTokenAsync()).data,
    onToken(listener) {
      const subscription = library().addPushTokenListener(({ data }) => listener(data));
      return () => subscription.remove();
    },
  };
}
