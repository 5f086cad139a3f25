/*
 * French notices for tapping a language whose translation is not ready yet.
 */
import type { Texts } from '../texts';

/**
 * Both templates need {lang} for the language tapped and {current} for the one kept: Italiano and
 * Français give "La traduction « Italiano » est encore en cours". The factual variant says the
 * language cannot be chosen and, unlike the first, does not mention a fallback to English.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    'La traduction « {lang} » est encore en cours : pour l’instant, tout s’afficherait en anglais. Vous pourrez choisir cette langue dès qu’elle sera prête ; d’ici là, l’interface garde la langue « {current} ».',
  'set.lang.soon.tapped.factual':
    'La traduction « {lang} » est encore en cours et ne peut pas être choisie. Elle sera disponible automatiquement dès qu’elle sera prête ; d’ici là, l’interface garde la langue « {current} ».',
};
