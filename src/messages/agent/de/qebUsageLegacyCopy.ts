/*
 * Gives the German label for usage and plan under several separate keys.
 */
import type { Texts } from '../texts';

/**
 * The first three entries share one wording, so rename them together; the 'cta' entry adds a verb.
 */
export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': 'Nutzung & Plan',
  'profile.usage.title': 'Nutzung & Plan',
  'profile.menu.usage': 'Nutzung & Plan',
  'conv.genQuota.cta': 'Nutzung & Plan ansehen',
};
