import { answerWithin } from '@/data/answerWithin';

/** Asks a push service for this device's address; it answers through listeners. */
export type RegistrationDriver = {
  onRegistration(listener: (token: string) => void): Promise<Handle>;
  onRegistrationError(listener: (message: string) => void): Promise<Handle>;
  register(): Promise<void>;
};

type Handle = { remove(): unknown };

export const PUSH_REGISTRATION_TIMEOUT_MS = 15_000;
const MAX_REMOVAL_MS = 1000;

/** Gives the address, or rejects. The listeners are gone by then, unless they refuse to go. */
export async function awaitPushRegistrationToken(
  driver: RegistrationDriver,
  timeoutMs = PUSH_REGISTRATION_TIMEOUT_MS,
): Promise<string> {
  const handles: Handle[] = [];
  let isOver = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const remove = (handle: Handle) =>
    answerWithin(
      Math.min(Math.max(timeoutMs, 1), MAX_REMOVAL_MS),
      undefined,
      (async () => handle.remove())().catch(() => {}),
    );

  /** False when the wait was over before the listener stood. */
  async function keep(subscribing: Promise<Handle>): Promise<boolean> {
    const handle = await subscribing;
    if (isOver) void remove(handle);
    else handles.push(handle);
    return !isOver;
  }

  const answer = new Promise<string>((resolve, reject) => {
    const fail = (message: string) => reject(new Error(message));
    timer = setTimeout(fail, timeoutMs, 'push registration timeout');

    async function ask(): Promise<void> {
      const hearsToken = driver.onRegistration((token) =>
        token ? resolve(token) : fail('push registration returned an empty token'),
      );
      if (!(await keep(hearsToken))) return;
      const hearsError = driver.onRegistrationError((message) =>
        fail(message || 'push registration error'),
      );
      if (await keep(hearsError)) await driver.register();
    }
    ask().catch(reject);
  });

  try {
    return await answer;
  } finally {
    isOver = true;
    clearTimeout(timer);
    await Promise.all(handles.map(remove));
  }
}
