/*
 * Asks through the browser's own confirm box, which blocks the page until it is answered.
 */
import type { Question } from './dialogs';

export function askQuestion(question: Question, onYes: () => void, onNo?: () => void): void {
  if (window.confirm(`${question.title}\n\n${question.message}`)) onYes();
  else onNo?.();
}
