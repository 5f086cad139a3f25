/*
 * Supplies English subtitles and small status labels for the headers of settings pages.
 */
import type { Texts } from '../texts';

/**
 * Singular and plural have separate keys, and the caller picks. A count of 3 needs `pill.many` for
 * "🐾 3 pets"; `pill.one` has the 1 written in.
 */
export const qebSetHeadMessages: Texts = {
  'qeb.sethead.pets.sub': 'Their profile, health records and reports — all on this page',
  'qeb.sethead.pets.pill.one': '🐾 1 pet',
  'qeb.sethead.pets.pill.many': '🐾 {count} pets',
  'qeb.sethead.terms.sub': 'The ground rules between you and your butler, all in one place',
  'qeb.sethead.privacy.sub': 'How your data is stored, used and deleted — spelled out here',
  'qeb.sethead.apps.pill.one': '1 connected',
  'qeb.sethead.apps.pill.many': '{count} connected',
  'qeb.sethead.apps.pill.none': 'None connected',
  'qeb.sethead.appearance.pill.auto': 'Match system · {mode}',
};
