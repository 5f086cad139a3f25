/*
 * Labels the Japanese spending record and its categories. `launchMsg` is phrased as the user's own
 * request to the butler, with the pet's name in `{name}`.
 */
import type { Texts } from '../texts';

export const qebBillMessages: Texts = {
  'qeb.bill.title': '支出の記録',
  'qeb.bill.add': '執事に頼む',
  'qeb.bill.empty':
    '支出の記録はまだありません。執事に「キャットフード200を記録して」と話しかけると、毎月の支出がここで集計されます。',
  'qeb.bill.hero.month': '今月',
  'qeb.bill.cat.food': 'フード',
  'qeb.bill.cat.medical': '医療',
  'qeb.bill.cat.grooming': 'お手入れ',
  'qeb.bill.cat.supplies': '用品',
  'qeb.bill.cat.insurance': '保険',
  'qeb.bill.cat.other': 'その他',
  'qeb.bill.loadErr': '現在、支出を読み込めません。接続が回復すると表示されます。',
  'qeb.bill.launchMsg': '{name}の支出を記録してください',
};
