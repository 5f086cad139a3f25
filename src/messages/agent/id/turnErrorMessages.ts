/*
 * Provides the Indonesian notices for a turn that failed or was refused, from exhausted quota to a
 * busy model, a stale model choice or Saver mode being unavailable. The caller picks a title, a
 * body, and action labels from the group that matches the failure, then fills in the placeholders.
 * The usage-limit group separates free, weekly free, generic and member cases, because the remedy
 * differs: free users may upgrade, buy credits or wait, while members are pointed to a credit
 * pack. If credits remain, the credits body tells the user to carry on chatting.
 */
import type { Texts } from '../texts';

/**
 * A busy model moves through two states: the countdown text with {s} seconds left, then the ready
 * texts once the wait is over. With 12 left, the button reads 'Coba lagi (12 dtk)'. Saver mode has
 * its own pair, eta with {sec} and etaNow without a number, so a zero wait need not be printed.
 * Prices are literal and use the Indonesian decimal comma, $9,99, where the French map writes
 * $9.99; update both by hand. Wording that says a message was not processed or billed must match
 * what really happened to it.
 */
export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': 'Kuota gratis Anda hari ini sudah habis',
  'turnError.usageLimit.title.freeWeekly': 'Kuota gratis 7 hari Anda sudah habis',
  'turnError.usageLimit.title.generic': 'Kuota Anda sudah habis',
  'turnError.usageLimit.title.member': 'Kuota Anda untuk periode ini sudah habis',
  'turnError.usageLimit.body.free':
    'Upgrade atau beli kredit untuk melanjutkan, atau tunggu kuota Anda direset',
  'turnError.usageLimit.body.member':
    'Terima kasih sudah berlangganan. Beli paket kredit untuk langsung melanjutkan',
  'turnError.usageLimit.body.credits': 'Anda masih punya kredit — lanjutkan saja chatnya',
  'turnError.usageLimit.creditsBalance': 'Saldo kredit: {n}',
  'turnError.usageLimit.resetCountdown': 'Direset gratis dalam {mmss}',
  'turnError.usageLimit.resetAtToday': 'Direset hari ini pukul {time}',
  'turnError.usageLimit.resetAtTomorrow': 'Direset besok pukul {time}',
  'turnError.usageLimit.resetAtDate': 'Direset pada {date} pukul {time}',
  'turnError.usageLimit.resetUnknown': 'Kuota Anda akan segera direset otomatis',
  'turnError.usageLimit.restored.title': 'Kuota sudah pulih — lanjutkan chatnya',
  'turnError.usageLimit.cta.upgrade': 'Upgrade · $9,99/bln',
  'turnError.usageLimit.cta.buyCredits': 'Beli 100 kredit · $9,99',
  'turnError.usageLimit.cta.continue': 'Lanjutkan chat',
  'turnError.usageLimit.cta.retry': 'Coba lagi nanti',
  'turnError.usageLimit.cta.viewPricing': 'Lihat paket & harga',
  'turnError.usageLimit.body.pricing': 'Lihat paket & harga untuk melanjutkan.',
  'turnError.usageLimit.cta.viewUsage': 'Lihat pemakaian & paket',
  'turnError.usageLimit.cta.viewUsageOnly': 'Lihat pemakaian',
  'turnError.usageLimit.techDetails': 'Detail teknis',
  'turnError.modelUnavailable.title': 'Model ini sedang tidak tersedia',
  'turnError.modelUnavailable.desc':
    '“{model}” tidak bisa dipakai saat ini, jadi pesan ini belum diproses. Ganti ke model lain untuk melanjutkan.',
  'turnError.modelBusy.title': 'Model sedang sibuk',
  'turnError.retryAfter.countdown':
    'Model sedang sibuk — Anda bisa mencoba lagi dalam {s} detik. Pesan ini belum diproses.',
  'turnError.retryAfter.readyTitle': 'Anda bisa mencoba lagi sekarang',
  'turnError.retryAfter.ready':
    'Model sudah tersedia lagi; pesan ini belum diproses — ketuk Coba lagi untuk mengirim ulang.',
  'turnError.unknown.title': 'Balasan ini tidak selesai',
  'turnError.unknown.desc':
    'Terjadi kesalahan dan giliran ini tidak selesai. Anda bisa mencoba lagi; jika terus gagal, coba model lain.',
  'turnError.action.retry': 'Coba lagi',
  'turnError.action.retryCountdown': 'Coba lagi ({s} dtk)',
  'turnError.action.switchModel': 'Ganti model',
  'turnError.catalog.empty': 'Katalog model sedang tidak tersedia — coba beberapa saat lagi',
  'turnError.catalog.reload': 'Muat ulang',
  'turnError.catalog.refreshed':
    'Daftar model diperbarui — model pilihan Anda sudah tidak tersedia, jadi kami menggantinya dengan model yang tersedia saat ini.',
  'turnError.receipt.failed': 'Gagal · belum diproses',
  'turnError.saverUnavailable.title': 'Mode Saver tidak tersedia',
  'turnError.saverUnavailable.body.terminal':
    'Model ini sedang tidak tersedia dalam Mode Saver; pesan ini belum diproses dan tidak ditagih. Ganti ke model lain untuk melanjutkan, atau upgrade paket Anda untuk memakai model ini.',
  'turnError.saverUnavailable.body.retryable':
    'Mode Saver sedang sibuk; pesan ini belum diproses dan tidak ditagih. Ganti ke model lain untuk melanjutkan, atau coba lagi nanti.',
  'turnError.saverUnavailable.body.unknown':
    'Mode Saver sementara tidak tersedia; pesan ini belum diproses dan tidak ditagih. Ganti ke model lain untuk melanjutkan, atau coba lagi nanti.',
  'turnError.saverUnavailable.cta.switchModel': 'Ganti model',
  'turnError.saverUnavailable.cta.retry': 'Coba lagi nanti',
  'turnError.saverUnavailable.cta.viewPlans': 'Lihat paket & upgrade',
  'turnError.saverUnavailable.eta': 'Coba lagi dalam sekitar {sec} detik',
  'turnError.saverUnavailable.etaNow': 'Anda bisa mencoba lagi sekarang',
};
