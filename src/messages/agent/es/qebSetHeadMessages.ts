/*
 * Spanish subtitles and small status pills for settings page headers.
 */
import type { Texts } from '../texts';

/**
 * The caller picks the plural form: one has the 1 written in, while many takes {count}, so 3 gives
 * "🐾 3 mascotas". Apps also have a none text for zero; pets have no such key.
 */
export const qebSetHeadMessages: Texts = {
  'qeb.sethead.pets.sub': 'Su perfil, historial de salud e informes, todo en esta página',
  'qeb.sethead.pets.pill.one': '🐾 1 mascota',
  'qeb.sethead.pets.pill.many': '🐾 {count} mascotas',
  'qeb.sethead.terms.sub': 'Las reglas básicas entre tú y tu mayordomo, todas en un solo lugar',
  'qeb.sethead.privacy.sub': 'Cómo se guardan, usan y eliminan tus datos, explicado aquí',
  'qeb.sethead.apps.pill.one': '1 conectada',
  'qeb.sethead.apps.pill.many': '{count} conectadas',
  'qeb.sethead.apps.pill.none': 'Ninguna conectada',
  'qeb.sethead.appearance.pill.auto': 'Igual que el sistema · {mode}',
};
