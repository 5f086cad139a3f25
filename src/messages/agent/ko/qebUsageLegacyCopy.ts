/*
 * Uses one Korean usage-and-plan label across the profile and quota link.
 */
import type { Texts } from '../texts';

export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': '사용량 및 요금제',
  'profile.usage.title': '사용량 및 요금제',
  'profile.menu.usage': '사용량 및 요금제',
  'conv.genQuota.cta': '사용량 및 요금제 보기',
};
