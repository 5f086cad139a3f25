/*
 * Supplies French wording for sign-in, the camera-permission refusal, the empty task list, the
 * new-conversation screen and the picker of assistants and models. It is one flat map from dotted
 * key to finished sentence. None of these strings has a placeholder, so they can be shown as they
 * stand, with no substitution step. The Indonesian map of the same name carries the same keys, so
 * a key renamed here has to be renamed there and wherever it is looked up.
 */
import type { Texts } from '../texts';

/**
 * Apostrophes inside the values are the typographic ’, which lets the literals stay single-quoted;
 * a straight ' would end the string early. The two sendWake texts are steps of one wait: the
 * timeout text asks the user to pause and resend, while the stuck text says the assistant may be
 * unavailable and to try later. The two conv placeholders hold identical wording, so edit them
 * together. An unknown model gets the same label as the masked free tier, 'Modèle gratuit'.
 */
export const qebCopy: Texts = {
  'login.title': 'Un SMS, et votre majordome est prêt',
  'auth.inAppPill': 'Le compagnon IA qui comprend les animaux',
  'auth.headline': 'Nolvane dans votre poche',
  'auth.copy':
    'Il suffit d’une photo, d’un message vocal ou d’une question. Nolvane vous éclaire sur les soucis de santé, répond à vos questions sur l’alimentation et le comportement, et tient le carnet de votre animal à jour automatiquement.',
  'dispatch.shotDeniedSub':
    'L’appareil photo n’est pas autorisé. Ouvrez Réglages › Nolvane › Appareil photo, autorisez l’accès, puis revenez.',
  'level.emptyNewUserBody': 'Confiez une tâche à Nolvane et suivez son avancée ici, en direct',
  'dovexMobile.newConv.greetTitle': 'Que puis-je faire pour votre animal ?',
  'dovexMobile.newConv.greetSub1': 'Une phrase suffit pour commencer',
  'dovexMobile.newConv.greetSub2': 'Votre majordome s’occupe du reste',
  'dovexMobile.newConv.chip1': 'Vérifie un symptôme de mon animal',
  'dovexMobile.newConv.chip2': 'Traduis les sons de mon animal',
  'dovexMobile.newConv.chip3': 'Prépare une visite chez le vétérinaire',
  'dovexMobile.newConv.hqName': 'Majordome cloud',
  'dovexMobile.newConv.hint': 'La conversation commence avec votre premier message',
  'dovexMobile.newConv.cloudDegradeNotice': 'Votre majordome travaille dans le cloud',
  'dovexMobile.sendWakeTimeout':
    'Votre majordome se prépare encore — patientez un instant, puis renvoyez votre message',
  'dovexMobile.sendWakeStuck':
    'Votre majordome n’est pas encore en ligne et peut être momentanément indisponible. Réessayez plus tard.',
  'dovexMobile.targetPicker.title': 'Choisir un majordome',
  'dovexMobile.targetPicker.firstrunSub': 'Le majordome cloud est toujours prêt',
  'dovexMobile.targetPicker.hqFirstrunDesc':
    'Prêt en quelques secondes · Rien à configurer · Dans le cloud',
  'conv.newThreadPlaceholder': 'Dites quelque chose à votre majordome…',
  'conv.inputPlaceholder': 'Dites quelque chose à votre majordome…',
  'dovexMobile.modelPicker.masked.best': 'Meilleur modèle',
  'dovexMobile.modelPicker.masked.value': 'Malin et économique',
  'dovexMobile.modelPicker.masked.free': 'Modèle gratuit',
  'dovexMobile.modelPicker.locked': 'Forfait supérieur requis',
  'dovexMobile.modelPicker.desc.value': 'Des réponses intelligentes qui ménagent votre quota',
  'dovexMobile.modelPicker.desc.free': 'Gratuit, pour les questions du quotidien',
  'dovexMobile.conv.modelUnknown': 'Modèle gratuit',
};
