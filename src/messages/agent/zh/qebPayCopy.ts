/*
 * Simplified Chinese texts for the subscription and for credit packs.
 */
import type { Texts } from '../texts';

/**
 * The amounts in pay.pack.f3 are typed in, not computed: 100 credits for 12 monthly reports means
 * about 8 each.
 */
export const qebPayCopy: Texts = {
  'pay.title': '订阅',
  'pay.pageSub': '免费照护平时够用，Premium 照顾得更周到。',
  'pay.freeStatus': '当前为免费版 · 基础照护够用',
  'pay.plus.name': '升级到 Premium，照护更聪明',
  'pay.plus.buy': '升级到 Premium · {price}/月',
  'pay.plus.f1': '更聪明的高级模型，分析更准',
  'pay.plus.f2': '所有宠物一起管理',
  'pay.plus.f3': '每日 / 每月 / 每分钟额度更宽裕',
  'pay.topup.buy': '购买积分包',
  'pay.credits.balance': '当前余额:{n} credits',
  'pay.pack.name': '积分包',
  'pay.pack.per': '/ 100 credits',
  'pay.pack.desc': '随用随买，用多少付多少',
  'pay.pack.f1': '积分永不过期',
  'pay.pack.f2': '扣款前由你确认',
  'pay.pack.f3': '≈ 100 次翻译 · 或 16 次深度分析 · 或 12 份月报',
};
