// Nothing calls this yet: the agent screens that publish a game will.
import type { en } from '@/messages/publish/publishMessages';

import { fillPlaceholders, type PlaceholderValues } from './fillPlaceholders';
import { findMessage, type MessageCatalog } from './messageCatalog';

let localeSource: () => string = () => 'zh';

/** Handed in by the locale module, which imports this one. */
export function __setInstructionLocaleSource(source: () => string): void {
  localeSource = source;
}

/** A piece of the message that asks the agent to publish a game. */
export function publishInstruction(key: keyof typeof en, values?: PlaceholderValues): string {
  const catalog: MessageCatalog = require('@/messages/publish/publishMessages').PUBLISH_MESSAGES;
  return fillPlaceholders(findMessage(catalog, localeSource(), key) ?? key, values);
}
