import { readSessionToken, subscribeSessionToken } from '@/data/session/sessionStore';
import { kvDelete, kvGet, kvSet } from '@/data/storage/kv';

import { setPushReporter, type PushReporter } from './enablePush';
import {
  acquirePushToken,
  checkPushPermission,
  currentPushChannel,
  setPushProvider,
} from './pushCapability';
import { addPushTokenRefreshListener, createPushProvider, type PushProvider } from './pushProvider';
import { installPushRemoval } from './pushRemoval';
import { postPushPreferences, registerPushDevice, unregisterPushDevice } from './pushRegistration';
import {
  readPushLocalState,
  setPushStateStore,
  subscribePushState,
  type PushStateStore,
} from './pushState';

/** Keeps the gateway's list of devices in step with the session, as long as notifications are on. */
export type PushWiring = {
  provider: PushProvider | null;
  reporter: PushReporter;
  store: PushStateStore;
  readToken(): string;
  subscribeToken(listener: (token: string | null) => void): () => void;
  unregisterDevice(bearer: string, timeoutMs?: number): Promise<boolean>;
  addTokenRefreshListener(listener: (token: string) => void): () => void;
};

export const gatewayPushReporter = (): PushReporter => ({
  register: ({ channel, token }) => registerPushDevice({ platform: channel, token }),
  preferences: postPushPreferences,
});

const defaultWiring = (provider = createPushProvider()): PushWiring => ({
  provider,
  reporter: gatewayPushReporter(),
  store: {
    get: kvGet,
    set: (key, value) => (value === undefined ? kvDelete(key) : kvSet(key, value)),
  },
  readToken: readSessionToken,
  subscribeToken: subscribeSessionToken,
  unregisterDevice: unregisterPushDevice,
  addTokenRefreshListener: addPushTokenRefreshListener,
});

let uninstall: (() => void) | undefined;

/** The session whose list this device may be on. */
let listedToken = '';
let register: () => Promise<void> = async () => {};

export function installPushWiring(wiring: Partial<PushWiring> = {}): () => void {
  return (uninstall ??= install({ ...defaultWiring(wiring.provider), ...wiring }));
}

function install(wiring: PushWiring): () => void {
  const { provider, reporter } = wiring;
  setPushStateStore(wiring.store);
  setPushProvider(provider);
  setPushReporter(reporter);
  listedToken = wiring.readToken();

  let isRegistering = false;
  register = registerSilently;
  async function registerSilently(): Promise<void> {
    if (isRegistering || !provider || !readPushLocalState().enabled) return;
    isRegistering = true;
    let session = listedToken;
    try {
      if ((await checkPushPermission()) !== 'granted') return;
      const channel = currentPushChannel();
      if (!channel) return;
      const token = await acquirePushToken();
      // It may have been switched off meanwhile.
      if (!readPushLocalState().enabled) return;
      session = listedToken;
      await reporter.register({ channel, token });
    } catch {
      // The next session or address tries again.
    } finally {
      isRegistering = false;
      // Somebody else may have signed in while the gateway was told of the last one.
      if (listedToken && listedToken !== session) void registerSilently();
    }
  }

  function follow(token: string | null): void {
    const before = listedToken;
    listedToken = token ?? '';
    if (token) void registerSilently();
    else if (before) void wiring.unregisterDevice(before);
  }

  function registerAgain(token: string): void {
    const channel = currentPushChannel();
    if (!channel || !wiring.readToken() || !readPushLocalState().enabled) return;
    reporter.register({ channel, token }).catch(() => {});
  }

  // Listening loads the notifications library, which most starts do without.
  let stopRefreshes: (() => void) | undefined;
  function listenOnceEnabled(): void {
    if (readPushLocalState().enabled) {
      stopRefreshes ??= wiring.addTokenRefreshListener(registerAgain);
    }
  }

  const stopRemoval = installPushRemoval();
  const stopFollowing = wiring.subscribeToken(follow);
  const stopWatching = subscribePushState(listenOnceEnabled);
  listenOnceEnabled();
  if (listedToken) void registerSilently();

  return () => {
    stopRemoval();
    stopFollowing();
    stopWatching();
    stopRefreshes?.();
    setPushReporter(null);
    setPushProvider(null);
    setPushStateStore(null);
    uninstall = undefined;
  };
}

/**
 * Call it before the gateway ends the session, which can't change the list afterwards. Takes no longer
 * than given.
 */
export async function unregisterPushBeforeSignOut(timeoutMs: number): Promise<void> {
  const token = readSessionToken();
  if (!token || !readPushLocalState().enabled) return;
  const isOff = await unregisterPushDevice(token, timeoutMs);
  if (isOff && listedToken === token) listedToken = '';
}

/** The session goes on after all. */
export function registerPushAgain(): void {
  listedToken = readSessionToken();
  if (listedToken) void register();
}
