/*
 * Supplies Indonesian wording for sign-in, camera refusal, an empty task list, starting a
 * conversation, and choosing an assistant or model. The values are complete sentences without
 * placeholders, so a lookup result is ready to display. Keys match those of the French map of the
 * same name, which lets one screen serve both languages.
 */
import type { Texts } from '../texts';

/**
 * These texts use the formal 'Anda', unlike the arrival and mySlugs groups, which use 'kamu'; keep
 * the tone consistent within the group. The camera text spells out a path through the device
 * settings, so its menu names need to match what an Indonesian device shows. The model picker
 * describes tiers (best, value, free) instead of naming models, and modelUnknown repeats the
 * free-tier label. Both conv placeholders share one wording and should change together.
 */
export const qebCopy: Texts = {
  'login.title': 'Satu SMS, dan butler Anda siap',
  'auth.inAppPill': 'Teman AI yang memahami hewan peliharaan',
  'auth.headline': 'Nolvane di saku Anda',
  'auth.copy':
    'Cukup satu foto, pesan suara, atau pertanyaan. Nolvane memilah kekhawatiran soal kesehatan, menjawab pertanyaan seputar makanan dan perilaku, serta menyimpan catatan secara otomatis.',
  'dispatch.shotDeniedSub':
    'Kamera belum diizinkan. Buka Pengaturan › Nolvane › Kamera, izinkan, lalu kembali ke sini.',
  'level.emptyNewUserBody': 'Kirim tugas ke Nolvane dan ikuti progresnya langsung di sini',
  'dovexMobile.newConv.greetTitle': 'Apa yang bisa saya bantu untuk hewan peliharaan Anda?',
  'dovexMobile.newConv.greetSub1': 'Cukup satu kalimat untuk memulai',
  'dovexMobile.newConv.greetSub2': 'Butler Anda mengurus selebihnya',
  'dovexMobile.newConv.chip1': 'Periksa gejala hewan peliharaan saya',
  'dovexMobile.newConv.chip2': 'Terjemahkan suara hewan peliharaan saya',
  'dovexMobile.newConv.chip3': 'Siapkan kunjungan ke dokter hewan',
  'dovexMobile.newConv.hqName': 'Butler cloud',
  'dovexMobile.newConv.hint': 'Chat dimulai dengan pesan pertama Anda',
  'dovexMobile.newConv.cloudDegradeNotice': 'Butler Anda berjalan di cloud',
  'dovexMobile.sendWakeTimeout': 'Butler Anda masih bersiap — tunggu sebentar, lalu kirim lagi',
  'dovexMobile.sendWakeStuck':
    'Butler Anda belum juga online dan mungkin tidak tersedia untuk sementara. Coba lagi nanti.',
  'dovexMobile.targetPicker.title': 'Pilih butler',
  'dovexMobile.targetPicker.firstrunSub': 'Butler cloud selalu siap',
  'dovexMobile.targetPicker.hqFirstrunDesc':
    'Siap dalam hitungan detik · Tanpa penyiapan · Berjalan di cloud',
  'conv.newThreadPlaceholder': 'Tulis sesuatu untuk butler Anda…',
  'conv.inputPlaceholder': 'Tulis sesuatu untuk butler Anda…',
  'dovexMobile.modelPicker.masked.best': 'Model terbaik',
  'dovexMobile.modelPicker.masked.value': 'Model cerdas hemat',
  'dovexMobile.modelPicker.masked.free': 'Model gratis',
  'dovexMobile.modelPicker.locked': 'Upgrade untuk membuka',
  'dovexMobile.modelPicker.desc.value': 'Jawaban cerdas yang hemat kuota',
  'dovexMobile.modelPicker.desc.free': 'Gratis, untuk pertanyaan sehari-hari',
  'dovexMobile.conv.modelUnknown': 'Model gratis',
};
