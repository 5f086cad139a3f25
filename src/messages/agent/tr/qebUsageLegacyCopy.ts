/*
 * Gives three usage-page labels one shared Turkish wording, plus a quota link that leads there.
 */
import type { Texts } from '../texts';

export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': 'Kullanım ve plan',
  'profile.usage.title': 'Kullanım ve plan',
  'profile.menu.usage': 'Kullanım ve plan',
  'conv.genQuota.cta': 'Kullanımı ve planı gör',
};
