/*
 * Words the Japanese approval card shown before a pet record is deleted, including the replies
 * after accepting or declining.
 */
import type { Texts } from '../texts';

/**
 * Title keys end in a tool identifier such as `pet_photo_clear`, so renaming a tool means renaming
 * its key. Only the profile title takes `{pet}`.
 */
export const qebApprovalMessages: Texts = {
  'brand.qeb.approval.ask': '1つ確認させてください',
  'brand.qeb.approval.title.tool.pet_profile_clear': '{pet}のプロフィール内容を削除',
  'brand.qeb.approval.title.tool.pet_voice_diary_clear': '声の日記を1件削除',
  'brand.qeb.approval.title.tool.pet_care_reminder_clear': 'ケアのリマインダーを1件削除',
  'brand.qeb.approval.title.tool.pet_bill_record_clear': '支出の記録を1件削除',
  'brand.qeb.approval.title.tool.pet_photo_clear': 'ペットの写真を1枚削除',
  'brand.qeb.approval.param.name': 'ペット',
  'brand.qeb.approval.param.pet': 'ペット',
  'brand.qeb.approval.param.key': '削除する項目',
  'brand.qeb.approval.consequence.danger': '削除すると元に戻せません。',
  'brand.qeb.approval.no': '今はしない',
  'brand.qeb.approval.edit': '別の方法にする',
  'brand.qeb.approval.confirm.danger': '削除する',
  'brand.qeb.approval.done.accepted': 'ご希望どおりに完了しました',
  'brand.qeb.approval.done.declined': 'わかりました。今回はやめておきますね。',
};
