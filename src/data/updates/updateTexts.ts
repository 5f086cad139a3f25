import { fillPlaceholders, type PlaceholderValues } from '@/data/locale/fillPlaceholders';
import { currentLocale, t } from '@/data/locale/locale';
import { findMessage } from '@/data/locale/messageCatalog';
import { HOT_UPDATE_MESSAGES } from '@/messages/updates/hotUpdateMessages';

/** A text about updates. The brand and the core table may word it; else this catalog does. */
export function hu(key: string, values?: PlaceholderValues): string {
  const shared = t(key, values);
  if (shared !== key) return shared;
  return fillPlaceholders(findMessage(HOT_UPDATE_MESSAGES, currentLocale(), key) ?? key, values);
}
