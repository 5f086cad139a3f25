/*
 * Labels the Japanese navigation: starting a chat, search, the main sections and the conversation
 * groupings.
 */
import type { Texts } from '../texts';

export const navMessages: Texts = {
  'nav.newChat': '新しいチャット',
  'nav.search': '検索',
  'nav.matters': '案件',
  'nav.market': '人材マーケット',
  'nav.colleagues': '仲間に会う',
  'nav.automations': '自動化',
  'nav.conversations': '会話',
  'nav.recent': '最近',
  'nav.startedByYou': '自分が開始',
};
