/*
 * Carries the Indonesian wording shown around a requested game change: what the user wrote, the
 * three steps that follow, what signing in brings, and a note for the wait itself.
 */
import type { Texts } from '../texts';

/**
 * The text addresses the user with the informal 'kamu', so new lines should keep that tone.
 * step3Note qualifies step 3 with the expected duration, and waitNote repeats that estimate;
 * change both if it shifts.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': 'Kamu akan mengubah',
  'misc.dovexMobile.arrival.wishLabel': 'Yang kamu tulis',
  'misc.dovexMobile.arrival.nextTitle': 'Yang terjadi selanjutnya',
  'misc.dovexMobile.arrival.step1': 'Memahami kalimatmu',
  'misc.dovexMobile.arrival.step2': 'Benar-benar mengubah kodenya',
  'misc.dovexMobile.arrival.step3': 'Memberimu tautan baru yang bisa dimainkan',
  'misc.dovexMobile.arrival.step3Note': 'biasanya beberapa menit',
  'misc.dovexMobile.arrival.whyTitle': 'Setelah masuk',
  'misc.dovexMobile.arrival.why1': 'Kami kabari kalau sudah selesai',
  'misc.dovexMobile.arrival.why2': 'Hasilnya jadi milikmu',
  'misc.dovexMobile.arrival.why3': 'Kamu dapat tautan untuk dikirim ke teman',
  'misc.dovexMobile.arrival.waitNote':
    'Sedang mengerjakan perubahanmu — biasanya beberapa menit, lalu langsung bisa dimainkan.',
};
