/*
 * Simplified Chinese texts for care reminders, from due to done.
 */
import type { Texts } from '../texts';

/**
 * An overdue reminder shows {date}, while one due today or tomorrow shows {time}.
 */
export const qebCareMessages: Texts = {
  'qeb.care.title': '照护提醒',
  'qeb.care.add': '交代管家',
  'qeb.care.empty': '还没有提醒。跟管家提一句疫苗、驱虫或洗澡，它就会记着。',
  'qeb.care.due.overdue': '已逾期 · {date}',
  'qeb.care.due.today': '今天 {time}',
  'qeb.care.due.tomorrow': '明天 {time}',
  'qeb.care.done.head': '已完成 {n} 项',
  'qeb.care.done.at': '已完成 · {date}',
  'qeb.care.markDone': '标为完成',
  'qeb.care.err': '没能标为完成，请重试',
  'qeb.care.loadErr': '照护提醒暂时加载不出来，网络恢复后就能看到。',
  'qeb.care.launchMsg': '帮我给 {name} 设个照护提醒',
};
