/*
 * Simplified Chinese texts for a pet's spending records, with their categories.
 */
import type { Texts } from '../texts';

/**
 * launchMsg is worded as the user's own request to the assistant and needs {name}.
 */
export const qebBillMessages: Texts = {
  'qeb.bill.title': '花费记录',
  'qeb.bill.add': '记一笔',
  'qeb.bill.empty': '还没有账单。跟管家说「猫粮花了 200 块」，这里就会算出每月花费。',
  'qeb.bill.hero.month': '本月',
  'qeb.bill.cat.food': '食物',
  'qeb.bill.cat.medical': '医疗',
  'qeb.bill.cat.grooming': '美容',
  'qeb.bill.cat.supplies': '用品',
  'qeb.bill.cat.insurance': '保险',
  'qeb.bill.cat.other': '其他',
  'qeb.bill.loadErr': '花费记录暂时加载不出来，网络恢复后就能看到。',
  'qeb.bill.launchMsg': '帮我给 {name} 记一笔花费',
};
