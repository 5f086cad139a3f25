/*
 * Simplified Chinese texts that repeat a user's wish for a change, then explain what happens next
 * and what signing in brings.
 */
import type { Texts } from '../texts';

/**
 * step3Note and waitNote both promise a few minutes, so change them together.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': '你要改的是',
  'misc.dovexMobile.arrival.wishLabel': '你写的是',
  'misc.dovexMobile.arrival.nextTitle': '接下来会这样',
  'misc.dovexMobile.arrival.step1': '读懂你写的这句话',
  'misc.dovexMobile.arrival.step2': '真的动手改代码',
  'misc.dovexMobile.arrival.step3': '给你一个能玩的新链接',
  'misc.dovexMobile.arrival.step3Note': '通常几分钟就好',
  'misc.dovexMobile.arrival.whyTitle': '登录之后',
  'misc.dovexMobile.arrival.why1': '改好了会通知你',
  'misc.dovexMobile.arrival.why2': '做出来的东西归你',
  'misc.dovexMobile.arrival.why3': '有链接可以发给朋友',
  'misc.dovexMobile.arrival.waitNote': '正在按你说的改，通常几分钟后就能玩。',
};
