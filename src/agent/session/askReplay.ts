import type { AskEvent, OpenAsks } from './openAsks';

const REPLAY_TIMEOUT_MS = 8000;

export type ReplayOutcome = { ok: boolean };

/**
 * Goes through the open asks, and those that still arrive, until `answer` takes one: it tells whether the
 * answer was sent, or undefined to wait for another ask.
 */
export function answerReplayed(
  port: Pick<OpenAsks, 'onAskEvent'>,
  replay: () => void,
  timeoutMs = REPLAY_TIMEOUT_MS,
  answer: (event: AskEvent) => boolean | undefined,
): Promise<ReplayOutcome> {
  return new Promise((resolve) => {
    let isSettled = false;
    const settle = (ok: boolean) => {
      isSettled = true;
      clearTimeout(timeout);
      unsubscribe();
      resolve({ ok });
    };
    const timeout = setTimeout(() => settle(false), timeoutMs);
    const unsubscribe = port.onAskEvent((event) => {
      // The replay that is under way still tells the asks behind the answered one.
      if (isSettled) return;
      const ok = answer(event);
      if (ok !== undefined) settle(ok);
    });
    replay();
  });
}
