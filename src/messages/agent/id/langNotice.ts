/*
 * Explains in Indonesian that a language is still being translated.
 */
import type { Texts } from '../texts';

/**
 * {lang} is the language tapped and {current} the one in use. The first text warns that switching
 * shows English; the factual one says selection is locked.
 */
export const langNotice: Texts = {
  'set.lang.soon.tapped':
    '{lang} masih diterjemahkan. Jika beralih sekarang, semuanya akan tampil dalam bahasa Inggris. Anda bisa memilihnya setelah siap; sampai saat itu antarmuka tetap dalam {current}.',
  'set.lang.soon.tapped.factual':
    '{lang} masih diterjemahkan dan belum bisa dipilih. Pilihan ini terbuka otomatis setelah siap; sampai saat itu antarmuka tetap dalam {current}.',
};
