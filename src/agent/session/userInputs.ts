import { fieldsOf, filledText } from '@/data/http/jsonFields';

import { askText } from './askText';
import { answerReplayed, type ReplayOutcome } from './askReplay';
import type { OpenAsks } from './openAsks';

/** Questions that the agent stops to ask while a turn runs, and the user's answers to them. */

export const USER_INPUT_METHOD = 'item/tool/requestUserInput';

export type UserInputOption = { label: string; description: string; preview?: string };
export type UserInputQuestion = {
  id: string;
  header: string;
  question: string;
  options?: UserInputOption[];
};

/** By question id. The values go to the agent as they are. */
export type UserInputAnswers = Readonly<Record<string, unknown>>;

function decodeOption(value: unknown): UserInputOption {
  const { label, description, preview } = fieldsOf(value);
  return {
    label: askText(label),
    description: askText(description),
    ...(filledText(preview) ? { preview: askText(preview) } : null),
  };
}

/** Null when there is nothing to ask. */
export function decodeUserInputQuestions(
  params: Record<string, unknown>,
): UserInputQuestion[] | null {
  const { questions } = params;
  if (!Array.isArray(questions) || questions.length === 0) return null;
  return questions.map((value: unknown, index) => {
    const { id, header, question, options } = fieldsOf(value);
    return {
      id: id === undefined || id === null ? `q${index + 1}` : askText(id),
      header: askText(header),
      question: askText(question),
      ...(Array.isArray(options) ? { options: options.map(decodeOption) } : null),
    };
  });
}

export const encodeUserInputReply = (answers: UserInputAnswers) => ({
  answers: Object.fromEntries(
    Object.entries(answers).map(([question, value]) => [question, { answers: value }]),
  ),
});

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
    return reply.length > 0 && port.answerUserInput(event.id, Object.fromEntries(reply));
  });
}
