/*
 * Presents the Japanese subscription page: free status, the paid plan, and credit packs.
 */
import type { Texts } from '../texts';

/**
 * `{price}` is followed by '/月', so it must not carry its own period. The usage estimates in
 * `pay.pack.f3` are fixed text.
 */
export const qebPayCopy: Texts = {
  'pay.title': 'サブスクリプション',
  'pay.pageSub': '普段のケアは無料で十分。Premiumなら、うちの子をもっとていねいに見守ります。',
  'pay.freeStatus': '現在はFree · 基本のケアに十分です',
  'pay.plus.name': 'Premiumにして、もっと賢くケア',
  'pay.plus.buy': 'Premiumにする · {price}/月',
  'pay.plus.f1': 'より賢い高性能モデルで、正確な分析',
  'pay.plus.f2': 'うちの子みんなをまとめて管理',
  'pay.plus.f3': '1日・1か月・1分あたりの利用枠にゆとり',
  'pay.topup.buy': 'クレジットパックを購入',
  'pay.credits.balance': '現在の残高：{n}クレジット',
  'pay.pack.name': 'クレジットパック',
  'pay.pack.per': '/100クレジット',
  'pay.pack.desc': '必要なときに購入、使った分だけ',
  'pay.pack.f1': 'クレジットの有効期限なし',
  'pay.pack.f2': '請求前に必ず確認',
  'pay.pack.f3': '翻訳約100回 · または詳しい分析16回 · または月報12回',
};
