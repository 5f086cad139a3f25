/*
 * Provides the Turkish messages for a chat turn that could not finish: quota used up, model
 * unavailable or busy, Saver Mode refused, or an unknown failure. Each situation pairs a title or
 * body with action labels, and the variants differ in which way out they offer. Several texts
 * promise that the message was not processed, and the Saver Mode bodies add that it was not
 * charged, so they fit only a turn rejected before any work began. The unknown-failure text makes
 * no such promise and just says the turn did not complete.
 */
import type { Texts } from '../texts';

/**
 * Reset texts go from precise to vague: {mmss} for a countdown, {time} for today or tomorrow,
 * {date} with {time} for later days, and no placeholder when the moment is unknown. The upgrade
 * and credit buttons carry $9.99 as literal text, so a price change needs an edit here. The ready
 * text quotes the label of the retry action, so rename both together. The terminal Saver Mode body
 * offers switching or upgrading but no retry, unlike the other two. Its wait text uses {sec},
 * while the busy-model texts use {s}.
 */
export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': 'Bugünkü ücretsiz kullanım hakkınız doldu',
  'turnError.usageLimit.title.freeWeekly': '7 günlük ücretsiz kullanım hakkınız doldu',
  'turnError.usageLimit.title.generic': 'Kotanız tükendi',
  'turnError.usageLimit.title.member': 'Bu dönemki kullanım hakkınız doldu',
  'turnError.usageLimit.body.free':
    'Devam etmek için planınızı yükseltin, kredi alın veya kullanım hakkınızın sıfırlanmasını bekleyin',
  'turnError.usageLimit.body.member':
    'Abone olduğunuz için teşekkürler. Hemen devam etmek için bir kredi paketi alın',
  'turnError.usageLimit.body.credits': 'Hâlâ krediniz var — sohbete devam edin',
  'turnError.usageLimit.creditsBalance': 'Kredi bakiyesi: {n}',
  'turnError.usageLimit.resetCountdown': '{mmss} sonra ücretsiz sıfırlanır',
  'turnError.usageLimit.resetAtToday': 'Sıfırlanma: bugün {time}',
  'turnError.usageLimit.resetAtTomorrow': 'Sıfırlanma: yarın {time}',
  'turnError.usageLimit.resetAtDate': 'Sıfırlanma: {date}, {time}',
  'turnError.usageLimit.resetUnknown': 'Kullanım hakkınız yakında otomatik olarak sıfırlanacak',
  'turnError.usageLimit.restored.title': 'Kullanım hakkınız yenilendi — sohbete devam edin',
  'turnError.usageLimit.cta.upgrade': 'Yükselt · $9.99/ay',
  'turnError.usageLimit.cta.buyCredits': '100 kredi al · $9.99',
  'turnError.usageLimit.cta.continue': 'Sohbete devam et',
  'turnError.usageLimit.cta.retry': 'Daha sonra dene',
  'turnError.usageLimit.cta.viewPricing': 'Planları ve fiyatları gör',
  'turnError.usageLimit.body.pricing': 'Devam etmek için planlara ve fiyatlara bakın.',
  'turnError.usageLimit.cta.viewUsage': 'Kullanımı ve planları gör',
  'turnError.usageLimit.cta.viewUsageOnly': 'Kullanımı gör',
  'turnError.usageLimit.techDetails': 'Teknik ayrıntılar',
  'turnError.modelUnavailable.title': 'Bu model şu anda kullanılamıyor',
  'turnError.modelUnavailable.desc':
    '“{model}” şu anda hizmet vermiyor, bu yüzden mesajınız hiç işleme alınmadı. Devam etmek için başka bir modele geçin.',
  'turnError.modelBusy.title': 'Model meşgul',
  'turnError.retryAfter.countdown':
    'Model meşgul — {s} sn sonra yeniden deneyebilirsiniz. Bu mesaj henüz işlenmedi.',
  'turnError.retryAfter.readyTitle': 'Şimdi yeniden deneyebilirsiniz',
  'turnError.retryAfter.ready':
    "Model yeniden müsait; bu mesaj henüz işlenmedi — tekrar göndermek için Yeniden dene'ye dokunun.",
  'turnError.unknown.title': 'Bu yanıt tamamlanmadı',
  'turnError.unknown.desc':
    'Bir şeyler ters gitti ve bu tur tamamlanmadı. Yeniden deneyebilirsiniz; sorun sürerse başka bir model deneyin.',
  'turnError.action.retry': 'Yeniden dene',
  'turnError.action.retryCountdown': 'Yeniden dene ({s} sn)',
  'turnError.action.switchModel': 'Modeli değiştir',
  'turnError.catalog.empty': 'Model kataloğu şu anda kullanılamıyor — birazdan yeniden deneyin',
  'turnError.catalog.reload': 'Yeniden yükle',
  'turnError.catalog.refreshed':
    'Model listesi yenilendi — seçtiğiniz model artık sunulmuyor, yerine kullanılabilir bir model seçildi.',
  'turnError.receipt.failed': 'Gönderilemedi · işlenmedi',
  'turnError.saverUnavailable.title': 'Tasarruf Modu kullanılamıyor',
  'turnError.saverUnavailable.body.terminal':
    "Bu model şu anda Tasarruf Modu'nda kullanılamıyor; bu mesaj işlenmedi ve ücretlendirilmedi. Devam etmek için başka bir modele geçin veya bu modeli kullanmak için planınızı yükseltin.",
  'turnError.saverUnavailable.body.retryable':
    'Tasarruf Modu şu anda yoğun; bu mesaj işlenmedi ve ücretlendirilmedi. Devam etmek için başka bir modele geçin veya daha sonra yeniden deneyin.',
  'turnError.saverUnavailable.body.unknown':
    'Tasarruf Modu geçici olarak kullanılamıyor; bu mesaj işlenmedi ve ücretlendirilmedi. Devam etmek için başka bir modele geçin veya daha sonra yeniden deneyin.',
  'turnError.saverUnavailable.cta.switchModel': 'Modeli değiştir',
  'turnError.saverUnavailable.cta.retry': 'Daha sonra dene',
  'turnError.saverUnavailable.cta.viewPlans': 'Planlara bak ve yükselt',
  'turnError.saverUnavailable.eta': 'Yaklaşık {sec} sn sonra yeniden deneyin',
  'turnError.saverUnavailable.etaNow': 'Şimdi yeniden deneyebilirsiniz',
};
