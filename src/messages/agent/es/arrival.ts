/*
 * Supplies the Spanish wording for the steps and promises shown after someone asks for a change to
 * a game.
 */
import type { Texts } from '../texts';

/**
 * Keys are the same as in the English `arrival` map, and only the values are translated.
 * `step3Note` and `waitNote` both speak of some minutes, so keep their estimates in agreement.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': 'Vas a cambiar este juego',
  'misc.dovexMobile.arrival.wishLabel': 'Lo que escribiste',
  'misc.dovexMobile.arrival.nextTitle': 'Qué sigue ahora',
  'misc.dovexMobile.arrival.step1': 'Leemos lo que escribiste',
  'misc.dovexMobile.arrival.step2': 'Cambiamos el código del juego',
  'misc.dovexMobile.arrival.step3': 'Recibes un enlace nuevo para jugar',
  'misc.dovexMobile.arrival.step3Note': 'Suele tardar unos minutos',
  'misc.dovexMobile.arrival.whyTitle': 'Después de iniciar sesión',
  'misc.dovexMobile.arrival.why1': 'Te avisamos cuando esté listo',
  'misc.dovexMobile.arrival.why2': 'Lo que se crea es tuyo',
  'misc.dovexMobile.arrival.why3': 'Recibes un enlace para enviar a tus amigos',
  'misc.dovexMobile.arrival.waitNote':
    'Tu cambio está en marcha. Normalmente podrás jugarlo en unos minutos.',
};
