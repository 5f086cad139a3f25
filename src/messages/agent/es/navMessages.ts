/*
 * Spanish labels for navigation entries, kept as a flat key-to-string table with no placeholders.
 */
import type { Texts } from '../texts';

/**
 * The strings are complete labels, so a caller can show them as they are; renaming a key breaks
 * lookups that use the old one.
 */
export const navMessages: Texts = {
  'nav.newChat': 'Nuevo chat',
  'nav.search': 'Buscar',
  'nav.matters': 'Asuntos',
  'nav.market': 'Mercado de talento',
  'nav.colleagues': 'Conoce a sus colegas',
  'nav.automations': 'Automatizaciones',
  'nav.conversations': 'Conversaciones',
  'nav.recent': 'Recientes',
  'nav.startedByYou': 'Iniciados por ti',
};
