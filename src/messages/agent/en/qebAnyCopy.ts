/*
 * Supplies English sign-in labels and model picker wording that describes models by tier instead
 * of by model name.
 */
import type { Texts } from '../texts';

/**
 * `modelUnknown` has the same text as `masked.free`, so a user cannot tell the two cases apart.
 */
export const qebAnyCopy: Texts = {
  'auth.brand': 'Nolvane',
  'auth.googlePrimary': 'G  Google',
  'dovexMobile.modelPicker.masked.best': 'Top model',
  'dovexMobile.modelPicker.masked.value': 'Smart value',
  'dovexMobile.modelPicker.masked.free': 'Free model',
  'dovexMobile.modelPicker.locked': 'Upgrade to unlock',
  'dovexMobile.modelPicker.desc.value': 'Smart answers that are easy on your quota',
  'dovexMobile.modelPicker.desc.free': 'Free, for everyday questions',
  'dovexMobile.conv.modelUnknown': 'Free model',
};
