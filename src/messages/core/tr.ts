/*
 * Turkish texts for sign-in errors, region names and short relative times. The satisfies check
 * refuses keys unknown to the English base but accepts a table that lacks some.
 */
import type { CoreMessages } from './en';

/**
 * Users are addressed in the polite form. A noun stays singular after a number, so 'gün' is
 * written out and fits them all: 1 gives '1 gün önce' and 5 gives '5 gün önce'. Minutes and hours
 * are abbreviated with a full stop, which belongs to the unit and does not end a sentence.
 */
export const tr = {
  'autherr.smsRate': 'Çok fazla kod istendi. Lütfen daha sonra tekrar deneyin',
  'autherr.smsFail': 'Kod gönderilemedi. Lütfen daha sonra tekrar deneyin',
  'autherr.otpRate': 'Çok fazla deneme yapıldı. Lütfen daha sonra tekrar deneyin',
  'autherr.otpExpired': 'Kodun süresi doldu. Lütfen yeni bir kod isteyin',
  'autherr.otpInvalid': 'Kod doğru değil. Lütfen tekrar deneyin',
  'autherr.otpMaxed': 'Bu kod artık geçerli değil. Yeni bir kod isteyin',
  'autherr.deviceExpired': 'Terminalden girişin süresi doldu. Terminale dönüp yeniden başlatın',
  'autherr.invalidPhone':
    'Telefon numarası hatalı görünüyor. Ülke kodunun iki kez yazılmadığını ve eksik rakam olmadığını kontrol edin',
  'autherr.invalidRequest': 'İstekte eksik bilgi vardı. Lütfen tekrar deneyin',
  'autherr.codeIncorrect': 'Kod doğru değil. Lütfen tekrar deneyin',
  'login.networkError':
    'Ağ bağlantısı kesilmiş görünüyor. Bağlantınızı kontrol edip tekrar deneyin.',
  'login.resendPost': '',
  'region.CN': 'Çin',
  'region.US': 'Amerika Birleşik Devletleri',
  'region.HK': 'Hong Kong',
  'region.TW': 'Tayvan',
  'region.GB': 'Birleşik Krallık',
  'region.JP': 'Japonya',
  'region.SG': 'Singapur',
  'region.AU': 'Avustralya',
  'time.rel.min': '{n} dk. önce',
  'time.rel.hour': '{n} sa. önce',
  'time.rel.day': '{n} gün önce',
} satisfies CoreMessages;
