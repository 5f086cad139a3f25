import { useCallback, useEffect, useState } from 'react';

import { RequestFailure } from '@/data/history/requestFailure';
import { readSessionToken } from '@/data/session/sessionStore';
import { useSession } from '@/data/session/useSession';

/** How a screen stands with what only a session can read. */
export type SessionRead<Ready> =
  { kind: 'loading' } | { kind: 'no-session' } | { kind: 'error' } | ({ kind: 'ready' } & Ready);

const LOADING = { kind: 'loading' } as const;
const NO_SESSION = { kind: 'no-session' } as const;

/** Such a session needs another sign-in, whatever else may still be read with it. */
const isTurnedAway = (error: unknown): boolean =>
  error instanceof RequestFailure && error.status === 401;

/**
 * Reads when the screen opens, when the session changes and on request. Only the answer to the last
 * question counts. `read` keeps its identity for as long as the screen stands.
 */
export function useSessionRead<Ready extends object>(read: (token: string) => Promise<Ready>) {
  const token = useSession(readSessionToken);
  const [attempt, setAttempt] = useState(0);
  const question = `${attempt} ${token}`;
  const [answer, setAnswer] = useState<{ question: string; state: SessionRead<Ready> }>();

  useEffect(() => {
    if (!token) return;
    let isLast = true;
    const keep = (state: SessionRead<Ready>) => {
      if (isLast) setAnswer({ question, state });
    };
    read(token).then(
      (ready) => keep({ kind: 'ready', ...ready }),
      (error: unknown) => keep(isTurnedAway(error) ? NO_SESSION : { kind: 'error' }),
    );
    return () => {
      isLast = false;
    };
  }, [question, read, token]);

  /** Puts another state in the place of this one, unless it has been replaced already. */
  const replace = useCallback((state: SessionRead<Ready>, next: SessionRead<Ready>) => {
    setAnswer((current) => (current?.state === state ? { ...current, state: next } : current));
  }, []);

  const current = answer?.question === question ? answer.state : undefined;
  return {
    state: token ? (current ?? LOADING) : NO_SESSION,
    replace,
    load: () => setAttempt((count) => count + 1),
  };
}
