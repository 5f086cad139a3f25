/*
 * Supplies the English wording for asking a user to approve a deletion: the question, a title per
 * tool, the parameter labels, the warning, and the answers.
 */
import type { Texts } from '../texts';

/**
 * The last part of each title key is a tool name, such as `pet_photo_clear`, and must match it
 * exactly. Only the profile title takes `{pet}`: with Luna it reads "Delete what's in Luna's
 * profile".
 */
export const qebApprovalMessages: Texts = {
  'brand.qeb.approval.ask': 'One thing to check with you',
  'brand.qeb.approval.title.tool.pet_profile_clear': "Delete what's in {pet}'s profile",
  'brand.qeb.approval.title.tool.pet_voice_diary_clear': 'Delete one voice diary entry',
  'brand.qeb.approval.title.tool.pet_care_reminder_clear': 'Delete one care reminder',
  'brand.qeb.approval.title.tool.pet_bill_record_clear': 'Delete one bill record',
  'brand.qeb.approval.title.tool.pet_photo_clear': 'Delete one pet photo',
  'brand.qeb.approval.param.name': 'Pet',
  'brand.qeb.approval.param.pet': 'Pet',
  'brand.qeb.approval.param.key': 'Field to delete',
  'brand.qeb.approval.consequence.danger': "Once deleted, it can't be recovered.",
  'brand.qeb.approval.no': 'Not now',
  'brand.qeb.approval.edit': 'Try another way',
  'brand.qeb.approval.confirm.danger': 'Delete it',
  'brand.qeb.approval.done.accepted': 'Done, as you said',
  'brand.qeb.approval.done.declined': 'Okay, skipping it this time',
};
