/*
 * Supplies the English landing page wording: brand line, headline, call to action, and feature
 * names paired with short descriptions.
 */
import type { Texts } from '../texts';

/**
 * `brand.name`, `m1.h1` and `m1.sub` contain HTML tags, so they must be rendered as markup; shown
 * as plain text, the tags would appear on screen. The `grad` class has to match a style name.
 */
export const qebLandingMessages: Texts = {
  'brand.name': 'AI <em>Nolvane</em>',
  'brand.sub': 'Nolvane',
  'm1.h1': 'Meet your<br><span class="grad">AI Nolvane</span>',
  'm1.sub':
    'Health, routines, budget, shopping — leave it all<br>to your QEB. You just enjoy the cuddles.',
  'm1.cta': 'Hire a butler for your pet',
  'feat.health': 'Health watch',
  'feat.health.desc': 'Catches problems early',
  'feat.budget': 'Pet budget',
  'feat.budget.desc': 'Shows monthly spending',
  'feat.shop': 'Shopping aid',
  'feat.shop.desc': 'Picks good products',
  'feat.album': 'Pet album',
  'feat.album.desc': 'Keeps the nice photos',
  'feat.compare': 'Price comparison',
  'feat.compare.desc': 'Compares before you buy',
  'feat.translate': 'Vaccine Reminder',
  'feat.translate.desc': 'Reminds you on time',
};
