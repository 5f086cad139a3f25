// Nothing calls this yet: the agent screens that publish a game will.
import type { en } from '@/messages/publish/publishMessages';

import { fillPlaceholders, type PlaceholderValues } from './fillPlaceholders';
import { currentLocale } from './locale';
import { findMessage, type MessageCatalog } from './messageCatalog';

/** A piece of the message that asks the agent to publish a game. */
export function publishInstruction(key: keyof typeof en, values?: PlaceholderValues): string {
  const catalog: MessageCatalog = require('@/messages/publish/publishMessages').PUBLISH_MESSAGES;
  return fillPlaceholders(findMessage(catalog, currentLocale(), key) ?? key, values);
}
