/*
 * Supplies one consistent English name, "Usage & plan", for the usage page wherever it is linked.
 */
import type { Texts } from '../texts';

export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': 'Usage & plan',
  'profile.usage.title': 'Usage & plan',
  'profile.menu.usage': 'Usage & plan',
  'conv.genQuota.cta': 'View usage & plan',
};
