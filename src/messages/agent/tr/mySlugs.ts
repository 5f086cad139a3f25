import type { Texts } from '../texts';

export const mySlugs: Texts = {
  'mySlugs.loading': 'Adreslerin yükleniyor…',
  'mySlugs.empty.title': 'Henüz yayınlanmış oyunun yok',
  'mySlugs.empty': 'Bir oyun yayınla, adresi burada görünsün ve hep senin kalsın',
  'mySlugs.unavailable': 'Adreslerin yüklenemedi. Hiçbiri kaybolmadı; yeniden dene.',
  'mySlugs.retry': 'Yeniden dene',
  'mySlugs.unauthenticated': 'Oturumunun süresi doldu. Adreslerini görmek için yeniden giriş yap.',
  'mySlugs.signIn': 'Yeniden giriş yap',
  'mySlugs.hint': 'Aldığın adres hep senin kalır ve başka kimseye verilmez',
  'mySlugs.hint.slot':
    'Yayından alınan adres hâlâ kota yeri kullanır. Yeri boşaltmak için adresi geri çek; adres senin kalır.',
  'mySlugs.stat.serving': ' yayında',
  'mySlugs.stat.frozen': ' yayından alındı, hâlâ kota yeri kullanıyor',
  'mySlugs.stat.retired': ' geri çekildi, kota yeri kullanmıyor',
  'mySlugs.stat.total': 'toplam {n} adres',
  'mySlugs.stat.quota': '{quota} kota yerinin {used} tanesi kullanımda',
  'mySlugs.stat.neverPublished': ' hiç yayınlanmadı, hâlâ kota yeri kullanıyor',
  'mySlugs.stat.unknown': ' durumu bilinmiyor',
  'mySlugs.stat.size': ' toplam kullanım',
  'mySlugs.stat.sizePartial': ' toplam kullanım (henüz sayılmayan: {n})',
  'mySlugs.tag.showcase': 'Vitrinde',
  'mySlugs.tag.template': 'Remikslenebilir',
  'mySlugs.tag.template.tipWhat':
    'Bu oyun şablon olarak yayınlandı, bu yüzden kaynağı şablon kitaplığında. Başkaları şablon vitrininden kendi sürümünü yapabilir.',
  'mySlugs.tag.template.tipHow':
    'Bir oyunun remikslenip remikslenemeyeceği yayınlanırken belirlenir. Bunu kapatmak için onu yeniden, oyun olarak yayınlayın.',
  'mySlugs.tag.showcase.tip':
    'Herkese açık şablon vitrininde listeleniyor, başkaları onu orada bulup açabilir. Vitrinden kaldırmak yalnızca kartı siler; adres çalışmaya devam eder.',
  'mySlugs.tag.frozen': 'Yayından alındı',
  'mySlugs.tag.retired': 'Geri çekildi',
  'mySlugs.retire': 'Geri çek',
  'mySlugs.confirm.title': 'Bu oyun adresi geri çekilsin mi?',
  'mySlugs.confirm.body':
    'Adres oyunu sunmayı bırakır ve ziyaretçiler oyunu yapanın onu geri çektiğini görür. Kota yerin geri gelir, kayıtlar ve sıralamalar korunur, adres de senin kalır. İstediğin zaman geri getirebilirsin.',
  'mySlugs.confirm.cancel': 'Kalsın',
  'mySlugs.confirm.ok': 'Geri çek',
  'mySlugs.confirm.working': 'Geri çekiliyor…',
  'mySlugs.retiredSection': 'Geri çekilen adresler',
  'mySlugs.retiredNote':
    'Bu adresler yayında değil ama verileri saklanıyor. Geri getirmek için aynı adreste yayınla.',
  'mySlugs.retireFailed.unavailable':
    'Adres geri çekilemedi. Hiçbir şey değişmedi; yeniden deneyebilirsin.',
  'mySlugs.retireFailed.notOwned': 'Bu adres hesabında değil veya artık yok. Hiçbir şey değişmedi.',
  'mySlugs.restore': 'Geri getir',
  'mySlugs.restoring': 'Geri getiriliyor…',
  'mySlugs.restoreFailed.unavailable':
    'Adres geri getirilemedi. Hiçbir şey değişmedi; yeniden deneyebilirsin.',
  'mySlugs.restoreFailed.quotaFull':
    'Bu adresi geri getirmek kotanı aşar. Önce başka bir adresi geri çek.',
  'mySlugs.claimedAt': 'Alındı: ',
  'mySlugs.live.serving': 'Yayında',
  'mySlugs.live.neverPublished': 'Hiç yayınlanmadı',
  'mySlugs.live.unknown': 'Durum alınamadı',
  'mySlugs.size.unknown': 'Boyut alınamadı',
  'mySlugs.size.capped': 'tamamı sayılmadı',
  'mySlugs.lastDeployed': 'Son yayın: ',
  'mySlugs.sort.label': 'Sırala',
  'mySlugs.sort.lastPublish': 'Son yayın',
  'mySlugs.sort.claimed': 'Alınma tarihi',
  'mySlugs.sort.name': 'Ad',
  'mySlugs.copy': 'Kopyala',
  'mySlugs.copied': 'Kopyalandı',
  'mySlugs.copyFailed': 'Adres kopyalanamadı. Adres zaten seçili, Ctrl+C tuşlarına bas.',
  'mySlugs.copyAria': '{slug} adresini kopyala',
  'mySlugs.urlAria': 'Oyun adresi',
  'mySlugs.openAria': '{slug} adresini yeni sekmede aç',
  'mySlugs.rel.show': 'Sürüm geçmişi',
  'mySlugs.rel.hide': 'Sürümleri gizle',
  'mySlugs.rel.loading': 'Sürümler yükleniyor…',
  'mySlugs.rel.unavailable':
    'Sürüm geçmişi yüklenemedi. Yayınlanan hiçbir sürüm kaybolmadı; birazdan yeniden deneyin.',
  'mySlugs.rel.retry': 'Yeniden dene',
  'mySlugs.rel.unauthenticated':
    'Oturumunuzun süresi doldu. Sürümleri görmek için yeniden giriş yapın.',
  'mySlugs.rel.notOwned': 'Bu adres sizin değil, bu yüzden sürümlerini göremezsiniz',
  'mySlugs.rel.empty': 'Bu adreste henüz bir şey yayınlanmadı',
  'mySlugs.rel.recentNote': 'Yalnızca son sürümler listelenir, en fazla {n} tane',
  'mySlugs.rel.current': 'Şu an yayında',
  'mySlugs.rel.deployedUnknown': 'Yayın zamanı alınamadı',
  'mySlugs.rel.rollback': 'Bu sürüme dön',
  'mySlugs.rel.pos.latest': 'En son',
  'mySlugs.rel.pos.previous': 'Önceki',
  'mySlugs.rel.pos.older': 'Daha eski',
  'mySlugs.rel.copyId': 'Sürümün tam kimliğini kopyala',
  'mySlugs.rel.copyFallback':
    'Sürüm kimliği kopyalanamadı. Tamamı zaten seçili, Ctrl+C tuşlarına basın.',
  'mySlugs.rel.confirm.title': 'Bu sürüme dönülsün mü?',
  'mySlugs.rel.confirm.body':
    'Ziyaretçiler hemen bu sürümü görür; oyuncu kayıtları ve sıralamalar etkilenmez. Şimdiki sürüme dönmek için istediğiniz zaman aynı işlemi yapabilirsiniz.',
  'mySlugs.rel.confirm.cancel': 'Mevcut sürüm kalsın',
  'mySlugs.rel.confirm.ok': 'Bu sürüme dön',
  'mySlugs.rel.confirm.working': 'Sürüme dönülüyor…',
  'mySlugs.rel.done': 'Geri dönüldü — bu sürüm artık yayında',
  'mySlugs.rel.doneIdempotent': 'Bu sürüm zaten yayındaydı, hiçbir şey değişmedi',
  'mySlugs.rel.failed.unavailable':
    'Sürüme dönülemedi. Yayındaki sürüm değişmedi; yeniden deneyebilirsiniz.',
  'mySlugs.rel.failed.busy':
    'Bu adreste yayın veya sürüme dönüş işlemi sürüyor. Bitince yeniden deneyin.',
  'mySlugs.rel.failed.gone':
    'Eski sürümler otomatik olarak silindiği için bu sürüm artık yok. Liste yenilendi; başka bir sürüm seçin.',
  'mySlugs.rel.failed.notOwned': 'Bu adres sizin değil, bu yüzden sürümünü değiştiremezsiniz',
  'mySlugs.rel.failed.unauthenticated':
    'Oturumunuzun süresi doldu. Sürüme dönmeden önce yeniden giriş yapın.',
};
