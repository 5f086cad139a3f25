/*
 * French text for the screen shown when someone arrives to modify a creation: their request, three
 * numbered steps, reasons to sign in and a waiting note.
 */
import type { Texts } from '../texts';

/**
 * These strings address the reader as "tu", so keep that form within the table. Values with a
 * straight apostrophe, such as why1, use double quotes because the apostrophe would end a
 * single-quoted string.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': 'Tu vas modifier',
  'misc.dovexMobile.arrival.wishLabel': 'Ce que tu as demandé',
  'misc.dovexMobile.arrival.nextTitle': 'Ce qui va se passer',
  'misc.dovexMobile.arrival.step1': 'Comprendre ta phrase',
  'misc.dovexMobile.arrival.step2': 'Modifier vraiment le code',
  'misc.dovexMobile.arrival.step3': 'Te donner un nouveau lien jouable',
  'misc.dovexMobile.arrival.step3Note': 'quelques minutes en général',
  'misc.dovexMobile.arrival.whyTitle': 'Une fois connecté',
  'misc.dovexMobile.arrival.why1': "On te prévient quand c'est prêt",
  'misc.dovexMobile.arrival.why2': "Ce qui est créé t'appartient",
  'misc.dovexMobile.arrival.why3': 'Tu auras un lien à envoyer à tes amis',
  'misc.dovexMobile.arrival.waitNote':
    'Ta modification est en cours : quelques minutes en général, puis tu pourras y jouer.',
};
