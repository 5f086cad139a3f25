/*
 * Holds the Indonesian texts for an app update, from the first notice to the restart that puts the
 * new version to use.
 */
import type { UpdateMessages } from './en';

/**
 * Here `id` is the language code, not an identifier of something. The type asks for the full set
 * of English keys and no others.
 */
export const id: UpdateMessages = {
  'list.update.btn': 'Pembaruan aplikasi',
  'list.update.sheetTitle': 'Versi baru tersedia',
  'list.update.downloading': 'Mengunduh pembaruan…',
  'list.update.metaSize': 'Ukuran pembaruan',
  'list.update.failed': 'Unduhan gagal. Nanti dicoba lagi otomatis.',
  'list.update.retry': 'Coba lagi sekarang',
  'list.update.metaRuntime': 'Versi runtime',
  'list.update.metaCreatedAt': 'Tanggal rilis',
  'list.update.metaId': 'ID pembaruan',
  'list.update.close': 'Tutup',
  'list.update.reloadTitle': 'Pembaruan siap',
  'list.update.reloadMsg': 'Mulai ulang aplikasi sekarang untuk memakai versi baru?',
  'list.update.reloadYes': 'Mulai ulang',
  'list.update.reloadNo': 'Nanti',
};
