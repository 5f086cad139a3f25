import type { UpdateMessages } from './en';

export const id: UpdateMessages = {
  'list.update.btn': 'Pembaruan aplikasi',
  'list.update.sheetTitle': 'Versi baru tersedia',
  'list.update.downloading': 'Mengunduh pembaruan…',
  'list.update.metaSize': 'Ukuran pembaruan',
  'list.update.failed': 'Unduhan gagal. Akan dicoba lagi secara otomatis',
  'list.update.retry': 'Coba lagi sekarang',
  'list.update.metaRuntime': 'Versi runtime',
  'list.update.metaCreatedAt': 'Diterbitkan pada',
  'list.update.metaId': 'ID pembaruan',
  'list.update.close': 'Tutup',
  'list.update.reloadTitle': 'Pembaruan siap',
  'list.update.reloadMsg': 'Mulai ulang aplikasi sekarang untuk menerapkan versi baru?',
  'list.update.reloadYes': 'Mulai ulang',
  'list.update.reloadNo': 'Nanti',
};
