/*
 * Simplified Chinese labels for navigation: new chat, search, sections and conversation groups.
 */
import type { Texts } from '../texts';

/**
 * These texts take no placeholders.
 */
export const navMessages: Texts = {
  'nav.newChat': '新对话',
  'nav.search': '搜索',
  'nav.matters': '事项',
  'nav.market': '员工市场',
  'nav.colleagues': '认识 TA 的同事',
  'nav.automations': '自动化',
  'nav.conversations': '会话',
  'nav.recent': '最近',
  'nav.startedByYou': '你发起的',
};
