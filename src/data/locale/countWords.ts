import { countedWords } from '@/messages/arcade/countedWords';

import type { PlaceholderValues } from './fillPlaceholders';

/** "{days} days" becomes "{days} day" where the value is one. The texts are written for larger numbers. */
export const countWords = (locale: string, text: string, values: PlaceholderValues): string =>
  text.replace(/\{(\w+)\} ([^\s.,;:!?)]+)/g, (counted, name: string, word: string) => {
    const words = countedWords[locale];
    const forms = words && Object.hasOwn(words, word) ? words[word] : undefined;
    // Large numbers come with their separators.
    const count = Number(String(values[name] ?? '').replaceAll(',', ''));
    const form = forms?.[formAfter(count, forms.length > 1)];
    return form === undefined ? counted : `{${name}} ${form}`;
  });

/** One is 0, a few is 1. Where there are few, the last digits decide: 21 counts like 1, but 11 does not. */
function formAfter(count: number, hasFew: boolean): number {
  if (!hasFew) return count === 1 ? 0 : -1;
  const last = Math.floor((count % 100) / 10) === 1 ? 0 : count % 10;
  if (last === 1) return 0;
  return last >= 2 && last <= 4 ? 1 : -1;
}
