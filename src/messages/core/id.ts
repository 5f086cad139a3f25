/*
 * Indonesian texts for sign-in errors, region names and short relative times. The compiler rejects
 * keys that the English base does not have.
 */
import type { CoreMessages } from './en';

/**
 * The tone is informal, as the ending of "koneksimu" shows. Nouns do not change after a number, so
 * 'hari' can be written out: 1 gives '1 hari lalu' and 5 gives '5 hari lalu'. otpInvalid and
 * codeIncorrect share one text, so edit them together.
 */
export const id = {
  'autherr.smsRate': 'Terlalu banyak permintaan kode. Coba lagi nanti',
  'autherr.smsFail': 'Kode gagal dikirim. Coba lagi nanti',
  'autherr.otpRate': 'Terlalu banyak percobaan. Coba lagi nanti',
  'autherr.otpExpired': 'Kode sudah kedaluwarsa. Minta kode baru',
  'autherr.otpInvalid': 'Kodenya salah. Coba lagi',
  'autherr.otpMaxed': 'Kode ini sudah tidak berlaku. Minta kode baru',
  'autherr.deviceExpired':
    'Sesi masuk dari terminal sudah kedaluwarsa. Kembali ke terminal dan mulai lagi',
  'autherr.invalidPhone':
    'Nomor telepon sepertinya salah. Pastikan kode negara tidak tertulis dua kali dan angkanya lengkap',
  'autherr.invalidRequest': 'Ada data yang kurang dalam permintaan. Coba lagi',
  'autherr.codeIncorrect': 'Kodenya salah. Coba lagi',
  'login.networkError': 'Sepertinya jaringan terputus. Periksa koneksimu, lalu coba lagi.',
  'login.resendPost': '',
  'region.CN': 'Tiongkok',
  'region.US': 'Amerika Serikat',
  'region.HK': 'Hong Kong',
  'region.TW': 'Taiwan',
  'region.GB': 'Inggris Raya',
  'region.JP': 'Jepang',
  'region.SG': 'Singapura',
  'region.AU': 'Australia',
  'time.rel.min': '{n} mnt lalu',
  'time.rel.hour': '{n} jam lalu',
  'time.rel.day': '{n} hari lalu',
} satisfies CoreMessages;
