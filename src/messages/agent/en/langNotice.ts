/*
 * Explains in English why a language cannot be chosen yet.
 */
import type { Texts } from '../texts';

/**
 * Both variants need `{lang}` and `{current}`; only the first gives the reason, that switching now
 * would show English.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    "{lang} is still being translated, so switching now would show everything in English. You can choose it once it's ready; until then the interface stays in {current}.",
  'set.lang.soon.tapped.factual':
    "{lang} is still being translated and can't be chosen yet. It opens automatically once it's ready; until then the interface stays in {current}.",
};
