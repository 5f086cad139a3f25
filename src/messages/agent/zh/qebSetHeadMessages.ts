/*
 * Simplified Chinese subtitles and status pills for the heads of settings pages.
 */
import type { Texts } from '../texts';

/**
 * The 'one' texts have the 1 written in; the 'many' texts need {count}.
 */
export const qebSetHeadMessages: Texts = {
  'qeb.sethead.pets.sub': '档案、健康记录和报告，都在这一页',
  'qeb.sethead.pets.pill.one': '🐾 1 只宠物',
  'qeb.sethead.pets.pill.many': '🐾 {count} 只宠物',
  'qeb.sethead.terms.sub': '你和管家之间的约定，都写在这里',
  'qeb.sethead.privacy.sub': '数据怎么存、怎么用、怎么删，这里说清楚',
  'qeb.sethead.apps.pill.one': '已连接 1 个',
  'qeb.sethead.apps.pill.many': '已连接 {count} 个',
  'qeb.sethead.apps.pill.none': '还没有连接',
  'qeb.sethead.appearance.pill.auto': '跟随系统 · {mode}',
};
