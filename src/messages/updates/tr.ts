/*
 * Holds the Turkish texts for an app update, telling of the new version, its download and the
 * restart it needs.
 */
import type { UpdateMessages } from './en';

/**
 * Renaming a key in the English map breaks this one at compile time until it follows. The failure
 * text promises an automatic retry, so it holds only while the app makes one.
 */
export const tr: UpdateMessages = {
  'list.update.btn': 'Uygulama güncellemesi',
  'list.update.sheetTitle': 'Yeni sürüm var',
  'list.update.downloading': 'Güncelleme indiriliyor…',
  'list.update.metaSize': 'Güncelleme boyutu',
  'list.update.failed': 'Güncelleme indirilemedi. Otomatik olarak yeniden denenecek.',
  'list.update.retry': 'Şimdi yeniden dene',
  'list.update.metaRuntime': 'Çalışma zamanı sürümü',
  'list.update.metaCreatedAt': 'Yayımlanma tarihi',
  'list.update.metaId': 'Güncelleme kimliği',
  'list.update.close': 'Kapat',
  'list.update.reloadTitle': 'Güncelleme hazır',
  'list.update.reloadMsg': 'Yeni sürüme geçmek için uygulama yeniden başlatılsın mı?',
  'list.update.reloadYes': 'Yeniden başlat',
  'list.update.reloadNo': 'Daha sonra',
};
