import type { Texts } from '../texts';

export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': 'Şunu değiştireceksin',
  'misc.dovexMobile.arrival.wishLabel': 'Yazdığın şey',
  'misc.dovexMobile.arrival.nextTitle': 'Bundan sonra ne olacak',
  'misc.dovexMobile.arrival.step1': 'Yazdığın cümleyi anlıyoruz',
  'misc.dovexMobile.arrival.step2': 'Kodu gerçekten değiştiriyoruz',
  'misc.dovexMobile.arrival.step3': 'Sana oynanabilir yeni bir bağlantı veriyoruz',
  'misc.dovexMobile.arrival.step3Note': 'genellikle birkaç dakika',
  'misc.dovexMobile.arrival.whyTitle': 'Giriş yaptıktan sonra',
  'misc.dovexMobile.arrival.why1': 'Bittiğinde sana haber veririz',
  'misc.dovexMobile.arrival.why2': 'Ortaya çıkan şey senin olur',
  'misc.dovexMobile.arrival.why3': 'Arkadaşlarına gönderebileceğin bir bağlantı alırsın',
  'misc.dovexMobile.arrival.waitNote':
    'Değişikliğin yapılıyor — genellikle birkaç dakika, sonra hemen oynayabilirsin.',
};
