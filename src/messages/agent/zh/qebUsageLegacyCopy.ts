/*
 * Simplified Chinese labels that pair usage with the subscription.
 */
import type { Texts } from '../texts';

/**
 * The three titles share one wording.
 */
export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': '用量与订阅',
  'profile.usage.title': '用量与订阅',
  'profile.menu.usage': '用量与订阅',
  'conv.genQuota.cta': '查看用量与订阅',
};
