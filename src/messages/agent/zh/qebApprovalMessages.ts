/*
 * Simplified Chinese texts for asking the user before a pet record is deleted, with the answers
 * and the closing line for either choice.
 */
import type { Texts } from '../texts';

/**
 * Each title belongs to one deletion tool, named at the end of its key. Only the profile title
 * takes {pet}.
 */
export const qebApprovalMessages: Texts = {
  'brand.qeb.approval.ask': '有件事先跟你确认',
  'brand.qeb.approval.title.tool.pet_profile_clear': '删除 {pet} 的档案内容',
  'brand.qeb.approval.title.tool.pet_voice_diary_clear': '删除一条声音日记',
  'brand.qeb.approval.title.tool.pet_care_reminder_clear': '删除一条照护提醒',
  'brand.qeb.approval.title.tool.pet_bill_record_clear': '删除一条账单记录',
  'brand.qeb.approval.title.tool.pet_photo_clear': '删除一张宠物照片',
  'brand.qeb.approval.param.name': '宠物',
  'brand.qeb.approval.param.pet': '宠物',
  'brand.qeb.approval.param.key': '要删除的项目',
  'brand.qeb.approval.consequence.danger': '删除后无法恢复。',
  'brand.qeb.approval.no': '暂不',
  'brand.qeb.approval.edit': '换个办法',
  'brand.qeb.approval.confirm.danger': '确认删除',
  'brand.qeb.approval.done.accepted': '已按你说的办好',
  'brand.qeb.approval.done.declined': '好的，这次先不做',
};
