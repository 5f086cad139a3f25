import { PUBLISH_MESSAGES } from '@/messages/publish/publishMessages';

import { fillPlaceholders, type PlaceholderValues } from './fillPlaceholders';
import { findMessage } from './messageCatalog';

/** The wording in which the agent is asked to publish a game. */
let localeSource: () => string = () => 'zh';

/** Handed in by the locale module, which imports this one. */
export function __setInstructionLocaleSource(source: () => string): void {
  localeSource = source;
}

export function pi(key: string, values?: PlaceholderValues): string {
  return fillPlaceholders(findMessage(PUBLISH_MESSAGES, localeSource(), key) ?? key, values);
}
