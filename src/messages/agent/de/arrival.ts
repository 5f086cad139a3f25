/*
 * German texts for the screen that tells a user what will happen to the change they asked for:
 * their wish, the three steps that follow and what signing in brings.
 */
import type { Texts } from '../texts';

/**
 * Keys are looked up by their exact name, so reword the values and leave the keys alone. The
 * numbered steps and reasons are separate entries that read in order, and step3Note qualifies
 * step3 only. The waiting time appears in both step3Note and waitNote, so change the two together.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': 'Du änderst gleich',
  'misc.dovexMobile.arrival.wishLabel': 'Dein Wunsch',
  'misc.dovexMobile.arrival.nextTitle': 'Was als Nächstes passiert',
  'misc.dovexMobile.arrival.step1': 'Deinen Satz verstehen',
  'misc.dovexMobile.arrival.step2': 'Den Code wirklich ändern',
  'misc.dovexMobile.arrival.step3': 'Dir einen neuen spielbaren Link geben',
  'misc.dovexMobile.arrival.step3Note': 'meist ein paar Minuten',
  'misc.dovexMobile.arrival.whyTitle': 'Nach dem Anmelden',
  'misc.dovexMobile.arrival.why1': 'Wir sagen dir Bescheid, wenn es fertig ist',
  'misc.dovexMobile.arrival.why2': 'Was entsteht, gehört dir',
  'misc.dovexMobile.arrival.why3': 'Du bekommst einen Link für Freunde',
  'misc.dovexMobile.arrival.waitNote':
    'Deine Änderung wird umgesetzt – meist ein paar Minuten, dann kannst du sie spielen.',
};
