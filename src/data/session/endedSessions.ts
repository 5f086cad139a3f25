import { parseJson, textOf } from '@/data/http/jsonFields';
import { secureStore } from '@/platform/secureStore';

import { storedToken } from './sessionPersistence';
import { clearStoredToken } from './tokenStorage';

/**
 * Sessions that their users have ended, until the gateway has heard of it. Their tokens still open the account, so they
 * are written to the secure store only; without one they are remembered for this run.
 */
const ENDED_SESSIONS_KEY = 'nupa.session.ended.v1';

let ended: Promise<Set<string>> | undefined;

async function readEnded(): Promise<Set<string>> {
  const stored = parseJson((await secureStore?.getItemAsync(ENDED_SESSIONS_KEY)) ?? '');
  const tokens = Array.isArray(stored) ? stored : [];
  return new Set(tokens.flatMap((token) => storedToken(textOf(token)) ?? []));
}

export const endedSessions = (): Promise<Set<string>> =>
  (ended ??= readEnded().catch(() => new Set()));

async function change(edit: (tokens: Set<string>) => void): Promise<void> {
  const tokens = await endedSessions();
  edit(tokens);
  const step = tokens.size
    ? secureStore?.setItemAsync(ENDED_SESSIONS_KEY, JSON.stringify([...tokens]))
    : secureStore?.deleteItemAsync(ENDED_SESSIONS_KEY);
  await step?.catch(() => undefined);
}

/** From here on no start of the app takes the session up again, whatever comes in between. */
export async function noteSessionEnded(token: string): Promise<void> {
  await change((tokens) => tokens.add(token));
  await clearStoredToken().catch(() => undefined);
}

export const forgetEndedSession = (token: string): Promise<void> =>
  change((tokens) => tokens.delete(token));
