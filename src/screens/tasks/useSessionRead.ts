import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';

import { readSessionToken, subscribeSessionToken } from '@/data/session/sessionStore';

/** How a screen stands with what only a session can read. */
export type SessionRead<Ready> =
  { kind: 'loading' } | { kind: 'no-session' } | { kind: 'error' } | ({ kind: 'ready' } & Ready);

/**
 * Reads when the screen opens, when the session changes and on request. Only the answer to the last
 * question counts. `read` keeps its identity for as long as the screen stands.
 */
export function useSessionRead<Ready extends object>(read: (token: string) => Promise<Ready>) {
  const token = useSyncExternalStore(subscribeSessionToken, readSessionToken);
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
      () => keep({ kind: 'error' }),
    );
    return () => {
      isLast = false;
    };
  }, [question, read, token]);

  /** Puts another state in the place of this one, unless it has been replaced already. */
  const replace = useCallback((state: SessionRead<Ready>, next: SessionRead<Ready>) => {
    setAnswer((current) => (current?.state === state ? { ...current, state: next } : current));
  }, []);

  const waiting: SessionRead<Ready> = { kind: token ? 'loading' : 'no-session' };
  return {
    state: answer?.question === question && token ? answer.state : waiting,
    replace,
    load: () => setAttempt((count) => count + 1),
  };
}
