/*
 * Spanish labels that point to the usage and plan page.
 */
import type { Texts } from '../texts';

/**
 * Three keys share one label, so change them together.
 */
export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': 'Uso y plan',
  'profile.usage.title': 'Uso y plan',
  'profile.menu.usage': 'Uso y plan',
  'conv.genQuota.cta': 'Ver uso y plan',
};
