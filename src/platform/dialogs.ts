/*
 * Turns a yes-or-no question into the system's alert, each button calling back into the caller's
 * code; without onNo, refusing merely closes it.
 */
import { Alert } from 'react-native';

export type Question = {
  title: string;
  message: string;
  no: string;
  yes: string;
};

/** Asks a yes-or-no question over everything else. */
export function askQuestion(question: Question, onYes: () => void, onNo?: () => void): void {
  Alert.alert(question.title, question.message, [
    { text: question.no, style: 'cancel', onPress: onNo },
    { text: question.yes, onPress: onYes },
  ]);
}
