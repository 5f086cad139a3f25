import type { Notifications } from './notifications';

const TOKEN_KEY = 'dev.notifications.token';

function readToken(): string {
  const token = localStorage.getItem(TOKEN_KEY) ?? `dev.${globalThis.crypto.randomUUID()}`;
  localStorage.setItem(TOKEN_KEY, token);
  return token;
}

/** The permission is the browser's own. The address is made up, and nothing is ever sent to it. */
export function loadNotifications(): Notifications | null {
  if (!('Notification' in globalThis)) return null;
  return {
    requestPermission: () => Notification.requestPermission(),
    readPermission: async () => Notification.permission,
    readToken: async () => readToken(),
    onToken: () => () => {},
  };
}
