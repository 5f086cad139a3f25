/*
 * Supplies the English labels for the navigation entries, from starting a chat to listing recent
 * conversations.
 */
import type { Texts } from '../texts';

/**
 * Callers look labels up by key, so rewording a label is harmless but renaming a key is not.
 */
export const navMessages: Texts = {
  'nav.newChat': 'New chat',
  'nav.search': 'Search',
  'nav.matters': 'Matters',
  'nav.market': 'Employee market',
  'nav.colleagues': 'Meet the colleagues',
  'nav.automations': 'Automations',
  'nav.conversations': 'Conversations',
  'nav.recent': 'Recent',
  'nav.startedByYou': 'Started by you',
};
