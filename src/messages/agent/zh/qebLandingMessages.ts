/*
 * Simplified Chinese texts for a landing page and its feature tiles.
 */
import type { Texts } from '../texts';

/**
 * brand.name, m1.h1 and m1.sub contain HTML tags, which would appear as plain characters if shown
 * as text.
 */
export const qebLandingMessages: Texts = {
  'brand.name': 'AI <em>Nolvane</em>',
  'brand.sub': 'Nolvane',
  'm1.h1': '来认识你的<br><span class="grad">AI Nolvane</span>',
  'm1.sub': '健康、日常、预算、采购，统统<br>交给 QEB。你只管撸毛孩子。',
  'm1.cta': '给毛孩子雇个管家',
  'feat.health': '健康盯梢',
  'feat.health.desc': '有问题早发现',
  'feat.budget': '宠物预算',
  'feat.budget.desc': '每月一份账单',
  'feat.shop': '采购帮手',
  'feat.shop.desc': '专挑好东西',
  'feat.album': '宠物相册',
  'feat.album.desc': '收好每张美照',
  'feat.compare': '比价',
  'feat.compare.desc': '下单前先比一比',
  'feat.translate': '疫苗提醒',
  'feat.translate.desc': '到点就提醒你',
};
