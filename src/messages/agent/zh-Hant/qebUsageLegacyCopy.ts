/*
 * Traditional Chinese labels that pair usage with the plan.
 */
import type { Texts } from '../texts';

/**
 * The three titles share one wording.
 */
export const qebUsageLegacyCopy: Texts = {
  'profile.page.usage': '用量與方案',
  'profile.usage.title': '用量與方案',
  'profile.menu.usage': '用量與方案',
  'conv.genQuota.cta': '查看用量與方案',
};
