/*
 * Adapts the system's notifications service to the small interface that the push code asks for.
 * The service is looked up once and shared by the provider and the refresh listener. A
 * registration driver passes on both tokens the service announces and the one that register reads,
 * through the listeners subscribed before it.
 */
import { loadNotifications, type Notifications } from '@/platform/notifications';

import type { RegistrationDriver } from './awaitPushRegistrationToken';

/** What the app needs of a push service. This one stands on the system's notifications. */
export type PushProvider = {
  requestPermission(): Promise<'granted' | 'denied'>;
  /** The same without asking the user. */
  checkPermission?(): Promise<'granted' | 'denied'>;
  registrationDriver(): RegistrationDriver;
  hasGooglePlayServices?(): boolean;
  jpushAvailable?(): boolean;
};

/**
 * Undefined means not looked up yet; null means looked up and not there, which is remembered too,
 * so the warning comes once.
 */
let notifications: Notifications | null | undefined;

/** Looked up once in a run of the app. */
export function loadNotificationsModule(): Notifications | null {
  if (notifications !== undefined) return notifications;
  try {
    notifications = loadNotifications();
    if (!notifications) console.warn('[push] no notifications service: push stays unsupported');
  } catch (error) {
    notifications = null;
    console.warn('[push] the notifications service failed: push stays unsupported', error);
  }
  return notifications;
}

/**
 * What is not text becomes an empty string, which the waiting side rejects as an empty token.
 */
const asText = (token: unknown): string => (typeof token === 'string' ? token : '');
/**
 * There are only two answers, so a status such as 'undetermined' counts as 'denied'.
 */
const asAnswer = (status: string) => (status === 'granted' ? 'granted' : 'denied');

export function createPushProvider(): PushProvider | null {
  const service = loadNotificationsModule();
  if (!service) return null;
  return {
    requestPermission: async () => asAnswer(await service.requestPermission()),
    checkPermission: async () => asAnswer(await service.readPermission()),
    registrationDriver() {
      // These do nothing until a listener subscribes, so a token from register would be lost if it
      // were called before onRegistration.
      let tellToken = (_token: string): void => {};
      let tellError = (_message: string): void => {};
      return {
        async onRegistration(listener) {
          tellToken = listener;
          return { remove: service.onToken((token) => listener(asText(token))) };
        },
        async onRegistrationError(listener) {
          tellError = listener;
          // Errors come only from register below, so there is no subscription at the service to
          // end.
          return { remove() {} };
        },
        async register() {
          try {
            tellToken(asText(await service.readToken()));
          } catch (error) {
            // The failure goes to the error listener and register itself still resolves; the
            // waiting promise is rejected through that listener.
            tellError(error instanceof Error ? error.message : String(error));
          }
        },
      };
    },
  };
}

/** Hears of each new address of this device. */
export function addPushTokenRefreshListener(listener: (token: string) => void): () => void {
  const service = loadNotificationsModule();
  if (!service) return () => {};
  return service.onToken((token) => {
    // An empty or non-text token is dropped, so listeners hear only of usable ones.
    if (asText(token)) listener(asText(token));
  });
}
