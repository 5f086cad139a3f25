import type { Texts } from '../texts';

export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': 'Использование и план',
  'profile.usage.title': 'Использование и план',
  'profile.menu.usage': 'Использование и план',
  'conv.genQuota.cta': 'Использование и план',
};
