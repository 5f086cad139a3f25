/*
 * Carries the Japanese wording for a requested game change, from the user's wish through three
 * steps to the benefits of signing in.
 */
import type { Texts } from '../texts';

/**
 * Steps 1 to 3 form one sequence that ends in a playable link, so keep their numbering in reading
 * order.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': '変更するゲーム',
  'misc.dovexMobile.arrival.wishLabel': 'あなたの要望',
  'misc.dovexMobile.arrival.nextTitle': 'これからの流れ',
  'misc.dovexMobile.arrival.step1': '要望の内容を理解します',
  'misc.dovexMobile.arrival.step2': '実際にコードを変更します',
  'misc.dovexMobile.arrival.step3': '遊べる新しいリンクをお渡しします',
  'misc.dovexMobile.arrival.step3Note': '通常は数分で終わります',
  'misc.dovexMobile.arrival.whyTitle': 'ログインすると',
  'misc.dovexMobile.arrival.why1': '完成したらお知らせします',
  'misc.dovexMobile.arrival.why2': 'できたものはあなたのものです',
  'misc.dovexMobile.arrival.why3': '友だちに送れるリンクがもらえます',
  'misc.dovexMobile.arrival.waitNote': '変更を進めています。通常は数分で遊べるようになります。',
};
