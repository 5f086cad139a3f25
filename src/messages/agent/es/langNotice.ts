/*
 * Explains in Spanish why a language cannot be chosen yet.
 */
import type { Texts } from '../texts';

/**
 * Keep `{lang}` and `{current}` untranslated. The opening "El idioma" lets any language name
 * follow without needing its own article.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    'El idioma {lang} todavía se está traduciendo: si cambiaras ahora, verías todo en inglés. Podrás elegirlo cuando esté listo; hasta entonces, la interfaz sigue en {current}.',
  'set.lang.soon.tapped.factual':
    'El idioma {lang} todavía se está traduciendo y no se puede elegir. Se habilitará automáticamente cuando esté listo; hasta entonces, la interfaz sigue en {current}.',
};
