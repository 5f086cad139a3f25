import type { Notifications } from '../notifications';

/** A phone's notifications: allowed when the user is asked, unless a test says otherwise. */
export function makeFakeNotifications(permission = 'undetermined') {
  const listeners = new Set<(token: unknown) => void>();
  const user = { permission, answer: 'granted', token: 'push-token' as unknown };
  return {
    /** The permission as it stands, what the user answers when asked, and the address. */
    user,
    listeners,
    renewToken(token: unknown): void {
      user.token = token;
      for (const listener of [...listeners]) listener(token);
    },
    service: {
      requestPermission: jest.fn(async () => (user.permission = user.answer)),
      readPermission: jest.fn(async () => user.permission),
      readToken: jest.fn(async () => user.token),
      onToken(listener: (token: unknown) => void) {
        listeners.add(listener);
        return () => void listeners.delete(listener);
      },
    } satisfies Notifications,
  };
}

/** Absent until a test puts one in. */
export const fakeNotifications: { service: Notifications | null } = { service: null };

export const loadNotifications = (): Notifications | null => fakeNotifications.service;
