import type { AskEvent, OpenAsks } from './openAsks';
import type { UserInputAnswers, UserInputQuestion } from './userInputs';

const REPLAY_TIMEOUT_MS = 8000;

export type ReplayOutcome = { ok: boolean };

/**
 * Goes through the open asks, and those that still arrive, until `answer` takes one: it tells whether the
 * answer was sent, or undefined to wait for another ask.
 */
function answerReplayed(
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

type ApprovalReplayPort = Pick<OpenAsks, 'onAskEvent' | 'replayOpenApprovals' | 'answerApproval'>;

/** Answers an approval that the agent asked for again under a new id. */
export async function answerApprovalViaReplay(
  port: ApprovalReplayPort,
  held: { itemId: string },
  decision: unknown,
  timeoutMs?: number,
): Promise<ReplayOutcome> {
  if (!held.itemId) return { ok: false };
  return answerReplayed(port, port.replayOpenApprovals, timeoutMs, (event) =>
    event.type === 'approval' && event.itemId === held.itemId
      ? port.answerApproval(event, decision)
      : undefined,
  );
}

type UserInputReplayPort = Pick<
  OpenAsks,
  'onAskEvent' | 'replayOpenUserInputs' | 'answerUserInput'
>;

/** A question as a screen holds it. */
export type HeldUserInput = {
  itemId: string;
  questions: readonly Pick<UserInputQuestion, 'id' | 'question'>[];
};

function isSameAsk(held: HeldUserInput, asked: HeldUserInput): boolean {
  if (held.itemId) return held.itemId === asked.itemId;
  return (
    held.questions.length === asked.questions.length &&
    held.questions.every(({ question }, index) => question === asked.questions[index]?.question)
  );
}

/**
 * Answers what the agent asked again under new ids. `answers` is by the ids of the question as held; the
 * order of the questions is what both have in common.
 */
export function answerAskViaReplay(
  port: UserInputReplayPort,
  held: HeldUserInput,
  answers: UserInputAnswers,
  timeoutMs?: number,
): Promise<ReplayOutcome> {
  const byHeldId = new Map(Object.entries(answers));
  return answerReplayed(port, port.replayOpenUserInputs, timeoutMs, (event) => {
    if (event.type !== 'user-input' || !isSameAsk(held, event)) return undefined;
    const reply = event.questions.flatMap(({ id }, index) => {
      const answer = byHeldId.get(held.questions[index]?.id ?? '');
      return answer === undefined ? [] : [[id, answer] as const];
    });
    return reply.length > 0 && port.answerUserInput(event, Object.fromEntries(reply));
  });
}
