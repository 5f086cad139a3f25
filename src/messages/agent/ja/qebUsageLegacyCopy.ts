/*
 * Uses one Japanese usage-and-plan label across the profile and quota link.
 */
import type { Texts } from '../texts';

export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': '使用量とプラン',
  'profile.usage.title': '使用量とプラン',
  'profile.menu.usage': '使用量とプラン',
  'conv.genQuota.cta': '使用量とプランを見る',
};
