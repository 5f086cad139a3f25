import type { Texts } from '../texts';

export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': 'Uso e plano',
  'profile.usage.title': 'Uso e plano',
  'profile.menu.usage': 'Uso e plano',
  'conv.genQuota.cta': 'Ver uso e plano',
};
