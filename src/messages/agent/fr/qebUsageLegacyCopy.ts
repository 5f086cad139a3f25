/*
 * Gives the French labels that lead to the usage and plan page.
 */
import type { Texts } from '../texts';

/**
 * Three keys share one title, so change them together.
 */
export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': 'Utilisation et forfait',
  'profile.usage.title': 'Utilisation et forfait',
  'profile.menu.usage': 'Utilisation et forfait',
  'conv.genQuota.cta': 'Voir utilisation et forfait',
};
