import { lazyTables } from '@/data/lazyTables';
import type { Texts } from '@/messages/agent/texts';

/** The pet-care brand's wording by locale tag; "*" serves every language. */
export const PET_CARE_COPY: Readonly<Record<string, Texts>> = lazyTables({
  '*': () => require('@/messages/agent/en/qebAnyCopy').qebAnyCopy,
  zh: () => ({
    ...require('@/messages/agent/zh/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/zh/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/zh/qebCopy').qebCopy,
  }),
  en: () => ({
    ...require('@/messages/agent/en/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/en/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/en/qebCopy').qebCopy,
  }),
  ja: () => ({
    ...require('@/messages/agent/ja/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/ja/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/ja/qebCopy').qebCopy,
  }),
  es: () => ({
    ...require('@/messages/agent/es/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/es/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/es/qebCopy').qebCopy,
  }),
});
