/*
 * Spanish text for a diary of pet voice clips, with its empty state, replay status, feedback
 * choices and privacy note. It also holds the qeb.overview lines that quote or summarise the diary
 * elsewhere.
 */
import type { Texts } from '../texts';

/**
 * Counts sit after a colon or in brackets, so "Clips: 1" and "Clips: 8" need no plural forms. The
 * lastVoice template already puts quotation marks around {quote}, so pass the text without them.
 * The moodsFromShort text starts in lower case, unlike moodsFromNote, and suits a place inside a
 * longer line.
 */
export const qebVoiceMessages: Texts = {
  'qeb.voice.title': 'Diario de voz',
  'qeb.voice.count': 'Clips: {n}',
  'qeb.voice.add': '+ Grabar uno',
  'qeb.voice.empty.title': 'Todavía no hay clips de voz',
  'qeb.voice.empty.sub':
    'Envía un ladrido o un maullido en el chat y tu mayordomo lo traduce y lo guarda aquí. Con el tiempo, será el álbum de voz de tu mascota.',
  'qeb.voice.empty.cta': 'Grabar o enviar un clip',
  'qeb.voice.launchMsg':
    'Quiero enviarte un clip de la voz de {name}: ayúdame a entender qué dice.',
  'qeb.voice.listening': 'Escuchando…',
  'qeb.voice.replay.preparing': 'Preparando el audio…',
  'qeb.voice.replay.gone': 'Este clip no se pudo conservar',
  'qeb.voice.fb.like': 'Suena bien',
  'qeb.voice.fb.neutral': 'Más o menos',
  'qeb.voice.fb.dislike': 'No tanto',
  'qeb.voice.fb.none': 'Sin valorar',
  'qeb.voice.viewAll': 'Ver todo el diario de voz ({n})',
  'qeb.voice.viewLess': 'Mostrar menos',
  'qeb.voice.privacyFoot':
    'Solo tú puedes ver el perfil y el diario de voz, y puedes eliminarlos cuando quieras',
  'qeb.overview.lastVoice': 'Diario de voz · “{quote}”',
  'qeb.overview.moodsFromNote': 'Según los últimos clips de su diario de voz ({n})',
  'qeb.overview.moodsFromShort': 'según los últimos clips ({n})',
};
