import { de } from '@/messages/core/de';
import { en } from '@/messages/core/en';
import { es } from '@/messages/core/es';
import { fr } from '@/messages/core/fr';
import { id } from '@/messages/core/id';
import { ja } from '@/messages/core/ja';
import { ko } from '@/messages/core/ko';
import { ptBR } from '@/messages/core/pt-BR';
import { ru } from '@/messages/core/ru';
import { tr } from '@/messages/core/tr';
import { vi } from '@/messages/core/vi';
import { zhHant } from '@/messages/core/zh-Hant';
import { zh } from '@/messages/core/zh';

import type { MessageCatalog } from './messageCatalog';

/** The texts that all brands share. */
export const CORE_MESSAGES: MessageCatalog = {
  en,
  zh,
  'zh-Hant': zhHant,
  ja,
  ko,
  es,
  'pt-BR': ptBR,
  fr,
  de,
  ru,
  id,
  tr,
  vi,
};
