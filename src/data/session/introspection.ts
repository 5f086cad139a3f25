import { answerWithin } from '@/data/answerWithin';
import { requestGateway } from '@/data/http/gatewayRequest';
import { filledText } from '@/data/http/jsonFields';

import { noteSameUser } from './sameUser';
import { rejectSession, resetSessionRejected } from './sessionRejected';
import { currentSession, readSessionToken, recordSessionIdentity } from './sessionStore';

/** What the gateway says about a session token. */
export type TokenIntrospection =
  | { kind: 'identity'; userId: string; accountUserId?: string; isNew?: boolean }
  /** The gateway does not accept the token, or there was none. */
  | { kind: 'invalid' }
  /** No usable answer. */
  | { kind: 'unreachable' };

/** "stale" is an answer that no longer belongs to the current session: ignore it. */
export type SessionIntrospection = TokenIntrospection | { kind: 'stale' };

const INTROSPECT_TIMEOUT_MS = 8000;
const BRIEF_MS = 3000;

const isText = (value: unknown): value is string => typeof value === 'string';

type Answer = TokenIntrospection | { kind: 'offline' };

const pending = new Map<string, Promise<Answer>>();

/** Whoever asks about the same token meanwhile shares the answer, except for one who needs it to be of now. */
export async function introspectSession(
  token: string,
  { afresh = false } = {},
): Promise<TokenIntrospection> {
  const answer = await ask(token, afresh);
  return answer.kind === 'offline' ? { kind: 'unreachable' } : answer;
}

/**
 * For those who can do without the answer, and would keep somebody waiting. "offline" is no answer from anywhere, where
 * "unreachable" says that the rest of the gateway may be well.
 */
export const introspectBriefly = (token: string): Promise<Answer> =>
  answerWithin<Answer>(BRIEF_MS, { kind: 'unreachable' }, ask(token));

async function ask(token: string, afresh = false): Promise<Answer> {
  if (!token.trim()) return { kind: 'invalid' };
  const running = pending.get(token);
  if (running && !afresh) return running;
  const request = askGateway(token)
    .then((answer) => {
      if (token === readSessionToken()) note(answer);
      return answer;
    })
    .finally(() => {
      if (pending.get(token) === request) pending.delete(token);
    });
  pending.set(token, request);
  return request;
}

/** What is said of the session in force is known to all from then on. */
function note(answer: Answer): void {
  if (answer.kind === 'invalid') rejectSession();
  if (answer.kind !== 'identity') return;
  resetSessionRejected();
  if (answer.userId !== currentSession().userId) recordSessionIdentity(answer.userId, answer.isNew);
}

async function askGateway(token: string): Promise<Answer> {
  const answer = await requestGateway('/dovex/auth/introspect', {
    bearer: token,
    timeoutMs: INTROSPECT_TIMEOUT_MS,
  });
  if (answer.kind === 'network') return { kind: 'offline' };
  if (answer.kind === 'timeout') return { kind: 'unreachable' };
  if (answer.status === 401 || answer.status === 403) return { kind: 'invalid' };
  if (!answer.ok) return { kind: 'unreachable' };

  const { user_id, userId: otherId, account_user_id, is_new } = answer.body;
  // An empty `user_id` says "nobody", whatever the other field holds.
  const userId = [user_id, otherId].find(isText);
  if (!userId) return { kind: 'invalid' };
  const accountUserId = filledText(account_user_id);
  if (accountUserId) noteSameUser(userId, `account:${accountUserId}`);
  return {
    kind: 'identity',
    userId,
    ...(accountUserId ? { accountUserId } : null),
    ...(typeof is_new === 'boolean' ? { isNew: is_new } : null),
  };
}
