// Nothing calls this yet: the composer of the agent screens will.
import { lazyTables } from '@/data/lazyTables';
import type { Texts } from '@/messages/agent/texts';

import { findMessage } from './messageCatalog';

const REMIX_TEXTS: Readonly<Record<'zh' | 'en' | 'es' | 'ja', Texts>> = lazyTables({
  zh: () => require('@/messages/agent/zh/remixMessages').remixMessages,
  en: () => require('@/messages/agent/en/remixMessages').remixMessages,
  es: () => require('@/messages/agent/es/remixMessages').remixMessages,
  ja: () => require('@/messages/agent/ja/remixMessages').remixMessages,
});

/** The texts of remixing a game in one language, placeholders left for the caller to fill. */
export function remixT(locale: unknown): (key: string) => string {
  const tag = typeof locale === 'string' ? locale.trim() : '';
  const [primary = ''] = tag.split(/[-_]/);
  const table = Object.hasOwn(REMIX_TEXTS, tag) ? tag : primary;
  return (key) => findMessage(REMIX_TEXTS, table, key) ?? key;
}
