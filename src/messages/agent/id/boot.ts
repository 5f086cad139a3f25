/*
 * Covers application start-up in Indonesian: progress, a crash, and a failed connection.
 */
import type { Texts } from '../texts';

/**
 * The network body says that reconnecting continues automatically, so show it just while such
 * retries run; the crash body asks the user to retry instead.
 */
export const boot: Texts = {
  'misc.boot.starting': 'Memulai aplikasi…',
  'misc.boot.loading': 'Memuat sumber daya…',
  'misc.boot.crash.title': 'Terjadi kesalahan',
  'misc.boot.crash.body': 'Terjadi kesalahan saat memulai aplikasi. Silakan coba lagi.',
  'misc.boot.crash.retry': 'Coba lagi',
  'misc.boot.net.loading': 'Memuat…',
  'misc.boot.net.title': 'Kesalahan jaringan',
  'misc.boot.net.body': 'Tidak dapat terhubung saat ini. Kami akan terus mencoba secara otomatis.',
  'misc.boot.net.retry': 'Coba lagi',
};
