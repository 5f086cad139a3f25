import { fieldsOf, filledText } from '@/data/http/jsonFields';

import { askText } from './askText';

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
