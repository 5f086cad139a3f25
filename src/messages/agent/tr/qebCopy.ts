/*
 * Supplies the Turkish wording for sign-in, the camera permission prompt, the first conversation,
 * the target picker and the model picker of a pet-care assistant. It is a flat table of fixed
 * strings with no placeholders, so each value is shown as a whole sentence or label.
 */
import type { Texts } from '../texts';

/**
 * Keys under several prefixes sit together here, so merging this table with another one that
 * defines the same key lets the later spread win. The two wake messages ask for different things:
 * the timeout text says to wait briefly and resend, the stuck text says to come back later. The
 * masked labels name a tier instead of a concrete model, and an unknown model gets the same words
 * as the free tier, so change those two together.
 */
export const qebCopy: Texts = {
  'login.title': 'Tek bir SMS yeter, kâhyanız hazır',
  'auth.inAppPill': 'Evcil hayvanların dilinden anlayan yapay zekâ dostu',
  'auth.headline': 'Nolvane cebinizde',
  'auth.copy':
    'Bir fotoğraf, bir sesli not ya da bir soru yeter. Nolvane sağlık endişelerini değerlendirir, beslenme ve davranış sorularını yanıtlar, kayıtları otomatik tutar.',
  'dispatch.shotDeniedSub':
    'Kamera izni kapalı. Ayarlar › Nolvane › Kamera yolunu açıp izin verin ve geri dönün.',
  'level.emptyNewUserBody': "Nolvane'ye bir görev verin, nasıl ilerlediğini buradan canlı izleyin",
  'dovexMobile.newConv.greetTitle': 'Evcil hayvanın için ne yapabilirim?',
  'dovexMobile.newConv.greetSub1': 'Başlamak için tek cümle yeter',
  'dovexMobile.newConv.greetSub2': 'Gerisini kâhyan halleder',
  'dovexMobile.newConv.chip1': 'Evcil hayvanımdaki bir belirtiye bak',
  'dovexMobile.newConv.chip2': 'Evcil hayvanımın seslerini çevir',
  'dovexMobile.newConv.chip3': 'Bizi veterinere hazırla',
  'dovexMobile.newConv.hqName': 'Bulut kâhyası',
  'dovexMobile.newConv.hint': 'Sohbet ilk mesajınla başlar',
  'dovexMobile.newConv.cloudDegradeNotice': 'Kâhyan bulutta çalışıyor',
  'dovexMobile.sendWakeTimeout': 'Kâhyan hâlâ hazırlanıyor — biraz bekleyip yeniden gönder',
  'dovexMobile.sendWakeStuck':
    'Kâhyan bağlanamadı, geçici olarak kullanılamıyor olabilir. Lütfen daha sonra yeniden dene.',
  'dovexMobile.targetPicker.title': 'Kâhya seç',
  'dovexMobile.targetPicker.firstrunSub': 'Bulut kâhyası her zaman hazır',
  'dovexMobile.targetPicker.hqFirstrunDesc':
    'Saniyeler içinde başlar · Kurulum yok · Bulutta çalışır',
  'conv.newThreadPlaceholder': 'Kâhyana bir şey söyle…',
  'conv.inputPlaceholder': 'Kâhyana bir şey söyle…',
  'dovexMobile.modelPicker.masked.best': 'En iyi model',
  'dovexMobile.modelPicker.masked.value': 'Akıllı ve hesaplı',
  'dovexMobile.modelPicker.masked.free': 'Ücretsiz model',
  'dovexMobile.modelPicker.locked': 'Açmak için yükselt',
  'dovexMobile.modelPicker.desc.value': 'Akıllı yanıtlar, kullanım hakkını az harcar',
  'dovexMobile.modelPicker.desc.free': 'Ücretsiz, gündelik sorular için',
  'dovexMobile.conv.modelUnknown': 'Ücretsiz model',
};
