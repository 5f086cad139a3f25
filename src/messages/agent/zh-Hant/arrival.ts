/*
 * Words the Traditional Chinese sign-in screen for a requested game change, from the visitor's own
 * sentence to the playable link.
 */
import type { Texts } from '../texts';

/**
 * The step keys are numbered in the order the work happens: understand, edit, hand over the link.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': '你要改的是',
  'misc.dovexMobile.arrival.wishLabel': '你寫下的',
  'misc.dovexMobile.arrival.nextTitle': '接下來會發生什麼',
  'misc.dovexMobile.arrival.step1': '讀懂你寫的這句話',
  'misc.dovexMobile.arrival.step2': '動手改程式碼',
  'misc.dovexMobile.arrival.step3': '給你一個能玩的新連結',
  'misc.dovexMobile.arrival.step3Note': '通常幾分鐘',
  'misc.dovexMobile.arrival.whyTitle': '登入之後',
  'misc.dovexMobile.arrival.why1': '改好了通知你',
  'misc.dovexMobile.arrival.why2': '做出來的歸你',
  'misc.dovexMobile.arrival.why3': '連結能傳給朋友',
  'misc.dovexMobile.arrival.waitNote': '正在照你說的改，通常幾分鐘；改好了直接能玩。',
};
