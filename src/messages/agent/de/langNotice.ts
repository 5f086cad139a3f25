/*
 * German notices for tapping a language whose translation isn't finished yet.
 */
import type { Texts } from '../texts';

/**
 * {lang} is the language tapped and {current} the one that stays in use; both names must survive a
 * rewording. The first text warns that switching now would show everything in English, while the
 * factual one says only that the language can't be chosen yet and will be unlocked automatically.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    '{lang} wird noch übersetzt; beim Umschalten wäre jetzt alles auf Englisch. Du kannst die Sprache wählen, sobald sie fertig ist; bis dahin bleibt es bei {current}.',
  'set.lang.soon.tapped.factual':
    '{lang} wird noch übersetzt und lässt sich noch nicht wählen. Sobald die Sprache fertig ist, wird sie automatisch freigeschaltet; bis dahin bleibt es bei {current}.',
};
