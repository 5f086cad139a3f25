/*
 * Shows nothing: each question goes into a list, where a test finds it and answers in the user's
 * place.
 */
import type { Question } from '../dialogs';

export type AskedQuestion = Question & { answer(yes: boolean): void };

export const askedQuestions: AskedQuestion[] = [];

export function askQuestion(question: Question, onYes: () => void, onNo?: () => void): void {
  askedQuestions.push({ ...question, answer: (yes) => (yes ? onYes() : onNo?.()) });
}
