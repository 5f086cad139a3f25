/*
 * Simplified Chinese notices for tapping a language whose translation is unfinished.
 */
import type { Texts } from '../texts';

/**
 * Both texts need {lang} and {current}.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    '{lang} 还在翻译中，现在切换的话，界面会全部显示英文。翻译好后就能选了，在那之前界面仍是 {current}。',
  'set.lang.soon.tapped.factual':
    '{lang} 还在翻译中，暂时不能选。翻译好后会自动开放，在那之前界面仍是 {current}。',
};
