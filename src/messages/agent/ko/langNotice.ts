/*
 * Words two Korean replies for an untranslated language.
 */
import type { Texts } from '../texts';

/**
 * Particles follow fixed words, not `{lang}` or `{current}`, so any language name fits.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    '{lang} 번역을 아직 준비하고 있어서 지금 바꾸면 모든 내용이 영어로 표시됩니다. 준비가 끝나면 선택할 수 있으며, 그때까지 화면 언어는 {current} 그대로입니다.',
  'set.lang.soon.tapped.factual':
    '{lang} 번역을 아직 준비하고 있어 선택할 수 없습니다. 준비가 끝나면 바로 선택할 수 있으며, 그때까지 화면 언어는 {current} 그대로입니다.',
};
