/*
 * Traditional Chinese notices for tapping a language whose translation is unfinished.
 */
import type { Texts } from '../texts';

/**
 * Both texts need {lang} and {current}.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    '{lang} 還在翻譯中，現在切過去整站會是英文。譯完就能選，介面語言暫時保持{current}。',
  'set.lang.soon.tapped.factual':
    '{lang} 還在翻譯中，現在還不能選；譯完會自動開放。介面語言保持{current}。',
};
