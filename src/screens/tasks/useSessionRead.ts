import { useCallback, useEffect, useState } from 'react';

import { isSessionLive, readSessionToken } from '@/data/session/sessionStore';
import { useSession } from '@/data/session/useSession';

/** How a screen stands with what only a session can read. */
export type SessionRead<Ready> =
  { kind: 'loading' } | { kind: 'no-session' } | { kind: 'error' } | ({ kind: 'ready' } & Ready);

const LOADING = { kind: 'loading' } as const;
const NO_SESSION = { kind: 'no-session' } as const;

/**
 * Reads when the screen opens, when the session changes and on request. Only the answer to the last
 * question counts. `read` keeps its identity for as long as the screen stands.
 */
export function useSessionRead<Ready extends object>(read: (token: string) => Promise<Ready>) {
  const token = useSession(readSessionToken);
  const isLive = useSession(isSessionLive);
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

  const current = answer?.question === question ? answer.state : undefined;
  // What fails with a session that the gateway turns away needs another one.
  const needsSignIn = !token || (current?.kind === 'error' && !isLive);
  return {
    state: needsSignIn ? NO_SESSION : (current ?? LOADING),
    replace,
    load: () => setAttempt((count) => count + 1),
  };
}
