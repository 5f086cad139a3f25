/*
 * Gives three usage-page labels one shared Vietnamese wording, plus a quota link that leads there.
 */
import type { Texts } from '../texts';

export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': 'Mức sử dụng & gói',
  'profile.usage.title': 'Mức sử dụng & gói',
  'profile.menu.usage': 'Mức sử dụng & gói',
  'conv.genQuota.cta': 'Xem mức sử dụng & gói',
};
