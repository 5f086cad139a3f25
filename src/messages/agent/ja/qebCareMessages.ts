/*
 * Labels Japanese care reminders by due state and completion. Overdue items take a `{date}`,
 * whereas today and tomorrow name the day themselves and need only `{time}`.
 */
import type { Texts } from '../texts';

export const qebCareMessages: Texts = {
  'qeb.care.title': 'ケアのリマインダー',
  'qeb.care.add': '執事に頼む',
  'qeb.care.empty':
    'リマインダーはまだありません。ワクチン、駆虫、シャンプーのことを執事に話すだけで、忘れずに管理します。',
  'qeb.care.due.overdue': '期限切れ · {date}',
  'qeb.care.due.today': '今日 {time}',
  'qeb.care.due.tomorrow': '明日 {time}',
  'qeb.care.done.head': '完了 {n}',
  'qeb.care.done.at': '完了 · {date}',
  'qeb.care.markDone': '完了にする',
  'qeb.care.err': '完了にできませんでした。もう一度お試しください。',
  'qeb.care.loadErr': '現在、ケアのリマインダーを読み込めません。接続が回復すると表示されます。',
  'qeb.care.launchMsg': '{name}のケアのリマインダーを設定してください',
};
