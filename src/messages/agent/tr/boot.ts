import type { Texts } from '../texts';

export const boot: Texts = {
  'misc.boot.starting': 'Uygulama başlatılıyor…',
  'misc.boot.loading': 'Kaynaklar yükleniyor…',
  'misc.boot.crash.title': 'Bir şeyler ters gitti',
  'misc.boot.crash.body': 'Uygulama başlatılırken bir hata oluştu. Lütfen yeniden deneyin.',
  'misc.boot.crash.retry': 'Yeniden dene',
  'misc.boot.net.loading': 'Yükleniyor…',
  'misc.boot.net.title': 'Ağ hatası',
  'misc.boot.net.body': 'Şu anda bağlanılamıyor. Otomatik olarak denemeye devam edeceğiz.',
  'misc.boot.net.retry': 'Yeniden dene',
};
