/*
 * Words two replies to tapping an untranslated language: one warns of English text, the other
 * refuses the choice.
 */
import type { Texts } from '../texts';

export const langNotice: Texts = {
  'set.lang.soon.tapped':
    '「{lang}」は翻訳中のため、今切り替えるとすべて英語で表示されます。翻訳が終わると選べるようになります。それまでは「{current}」のまま表示します。',
  'set.lang.soon.tapped.factual':
    '「{lang}」は翻訳中のため、まだ選べません。翻訳が終わると自動で選べるようになります。それまでは「{current}」のまま表示します。',
};
