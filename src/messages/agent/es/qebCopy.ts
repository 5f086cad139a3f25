/*
 * Spanish wording that presents the assistant as a pet butler across sign-in, new chat, sending,
 * machine choice and model choice. Its keys belong to several general prefixes, such as login,
 * auth, conv and dovexMobile, rather than one of its own. A search by prefix therefore leads here
 * as well as to other tables. All values are finished sentences or labels without placeholders.
 */
import type { Texts } from '../texts';

/**
 * If this table is spread into an object that already holds one of these keys, the later spread
 * wins, so merge order decides which wording users see. Some texts are repeated on purpose of
 * their keys: the two conv placeholders match, and modelUnknown reads the same as masked.free, so
 * an unknown model is labelled as the free one. Edit such pairs together if they should stay
 * alike. The greetSub1 and greetSub2 lines read as one thought in two parts.
 */
export const qebCopy: Texts = {
  'login.title': 'Un mensaje de texto y tu mayordomo está listo',
  'auth.inAppPill': 'El compañero de IA que entiende a las mascotas',
  'auth.headline': 'Nolvane en tu bolsillo',
  'auth.copy':
    'Basta una foto, una nota de voz o una pregunta. Nolvane aclara las dudas de salud, responde sobre alimentación y comportamiento, y lleva los registros automáticamente.',
  'dispatch.shotDeniedSub':
    'La cámara no está permitida. Abre Configuración › Nolvane › Cámara, permítela y vuelve.',
  'level.emptyNewUserBody': 'Envíale una tarea a Nolvane y sigue su progreso aquí en vivo',
  'dovexMobile.newConv.greetTitle': '¿Qué puedo hacer por tu mascota?',
  'dovexMobile.newConv.greetSub1': 'Basta una frase para empezar',
  'dovexMobile.newConv.greetSub2': 'Tu mayordomo hace el resto',
  'dovexMobile.newConv.chip1': 'Revisa un síntoma de mi mascota',
  'dovexMobile.newConv.chip2': 'Traduce los sonidos de mi mascota',
  'dovexMobile.newConv.chip3': 'Prepara una visita al veterinario',
  'dovexMobile.newConv.hqName': 'Mayordomo en la nube',
  'dovexMobile.newConv.hint': 'El chat empieza con tu primer mensaje',
  'dovexMobile.newConv.cloudDegradeNotice': 'Tu mayordomo trabaja en la nube',
  'dovexMobile.sendWakeTimeout':
    'Tu mayordomo todavía se está preparando: espera un momento y envía de nuevo',
  'dovexMobile.sendWakeStuck':
    'Tu mayordomo todavía no se conecta y quizás no esté disponible por el momento. Inténtalo más tarde.',
  'dovexMobile.targetPicker.title': 'Elige un mayordomo',
  'dovexMobile.targetPicker.firstrunSub': 'El mayordomo en la nube siempre está listo',
  'dovexMobile.targetPicker.hqFirstrunDesc':
    'Empieza en segundos · Sin configurar nada · En la nube',
  'conv.newThreadPlaceholder': 'Dile algo a tu mayordomo…',
  'conv.inputPlaceholder': 'Dile algo a tu mayordomo…',
  'dovexMobile.modelPicker.masked.best': 'Modelo superior',
  'dovexMobile.modelPicker.masked.value': 'Inteligente y económico',
  'dovexMobile.modelPicker.masked.free': 'Modelo gratis',
  'dovexMobile.modelPicker.locked': 'Mejorar para desbloquear',
  'dovexMobile.modelPicker.desc.value': 'Respuestas inteligentes que gastan poca cuota',
  'dovexMobile.modelPicker.desc.free': 'Gratis, para las preguntas de todos los días',
  'dovexMobile.conv.modelUnknown': 'Modelo gratis',
};
