/*
 * Supplies the English wording that tells someone what follows a request to change a game: their
 * own text, three steps, and what they get after sign-in.
 */
import type { Texts } from '../texts';

/**
 * The keys match the Spanish `arrival` map, so adding or renaming one means editing both.
 * `step3Note` and `waitNote` both promise a few minutes; change the estimate in both together.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': "You're changing",
  'misc.dovexMobile.arrival.wishLabel': 'What you wrote',
  'misc.dovexMobile.arrival.nextTitle': 'What happens next',
  'misc.dovexMobile.arrival.step1': 'We read what you wrote',
  'misc.dovexMobile.arrival.step2': "We change the game's code",
  'misc.dovexMobile.arrival.step3': 'You get a new link to play',
  'misc.dovexMobile.arrival.step3Note': 'Usually takes a few minutes',
  'misc.dovexMobile.arrival.whyTitle': 'After you sign in',
  'misc.dovexMobile.arrival.why1': "We'll tell you when it's done",
  'misc.dovexMobile.arrival.why2': 'The result is yours',
  'misc.dovexMobile.arrival.why3': 'You get a link to send to friends',
  'misc.dovexMobile.arrival.waitNote':
    'Your change is being made. You can usually play it in a few minutes.',
};
