/*
 * Gives the Indonesian labels that lead to usage and plan details.
 */
import type { Texts } from '../texts';

/**
 * The three profile keys must stay worded alike.
 */
export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': 'Pemakaian & paket',
  'profile.usage.title': 'Pemakaian & paket',
  'profile.menu.usage': 'Pemakaian & paket',
  'conv.genQuota.cta': 'Lihat pemakaian & paket',
};
