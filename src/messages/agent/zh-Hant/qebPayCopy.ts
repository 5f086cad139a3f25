/*
 * Traditional Chinese texts for the subscription and for credit packs.
 */
import type { Texts } from '../texts';

/**
 * The amounts in pay.pack.f3 are typed in, not computed: 100 credits for 16 deep analyses means
 * about 6 each.
 */
export const qebPayCopy: Texts = {
  'pay.title': '訂閱',
  'pay.pageSub': '平常用免費照護就夠了。Premium 更貼心照顧你的毛小孩。',
  'pay.freeStatus': '目前為 Free · 基本照護已夠用',
  'pay.plus.name': '升級 Premium，照護更聰明',
  'pay.plus.buy': '升級 Premium · {price} / 月',
  'pay.plus.f1': '更聰明的進階模型，分析更精準',
  'pay.plus.f2': '所有毛小孩一起管理',
  'pay.plus.f3': '每日 / 每月 / 每分鐘額度更寬裕',
  'pay.topup.buy': '購買額度包',
  'pay.credits.balance': '目前餘額：{n} 額度',
  'pay.pack.name': '額度包',
  'pay.pack.per': '/ 100 額度',
  'pay.pack.desc': '隨買隨用，用多少付多少',
  'pay.pack.f1': '額度永不過期',
  'pay.pack.f2': '經你確認才扣款',
  'pay.pack.f3': '≈ 100 次翻譯 · 或 16 次深度分析 · 或 12 份月報',
};
