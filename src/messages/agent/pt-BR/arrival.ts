/*
 * Tells a Brazilian Portuguese visitor what happens to the change they asked for: three steps
 * ending in a playable link, then the benefits of logging in.
 */
import type { Texts } from '../texts';

/**
 * `step3Note` starts in lower case because it reads as an aside to `step3`. `waitNote` repeats the
 * same estimate of a few minutes, so edit both together.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': 'Você vai mudar',
  'misc.dovexMobile.arrival.wishLabel': 'O que você pediu',
  'misc.dovexMobile.arrival.nextTitle': 'O que acontece agora',
  'misc.dovexMobile.arrival.step1': 'Entender o que você escreveu',
  'misc.dovexMobile.arrival.step2': 'Mudar o código de verdade',
  'misc.dovexMobile.arrival.step3': 'Te dar um novo link para jogar',
  'misc.dovexMobile.arrival.step3Note': 'geralmente alguns minutos',
  'misc.dovexMobile.arrival.whyTitle': 'Depois de entrar',
  'misc.dovexMobile.arrival.why1': 'Avisamos quando ficar pronto',
  'misc.dovexMobile.arrival.why2': 'O que for criado é seu',
  'misc.dovexMobile.arrival.why3': 'Você ganha um link para mandar aos amigos',
  'misc.dovexMobile.arrival.waitNote':
    'Sua mudança está sendo feita — geralmente alguns minutos e já dá para jogar.',
};
