/*
 * Words the Indonesian screen where users manage the addresses of their published games: list,
 * totals, withdrawal, revival and version history. The texts encode a quota rule that the caller
 * has to respect. A disabled or never-published address still occupies a slot, while a withdrawn
 * one frees its slot yet stays with its owner. Reviving therefore needs a free slot again, which
 * is why restoring has its own quotaFull failure. Keys under mySlugs.rel follow one version switch
 * from list through confirmation to result, with a separate message for each failure cause.
 */
import type { Texts } from '../texts';

/**
 * Several fragments are meant to be joined to a value, and their edge spaces matter: '3' plus '
 * aktif' reads '3 aktif', and 'Diambil pada ' expects a date after it. Trimming them would glue
 * the words together. Others use placeholders, so used 4 and quota 5 give '4 dari 5 slot kuota
 * terpakai'. The copy-failure texts say the value is already selected, so select it before showing
 * them. Likewise, rel.failed.gone says the list was refreshed, and the unavailable failures state
 * that nothing changed. doneIdempotent is for choosing the version that is already live.
 */
export const mySlugs: Texts = {
  'mySlugs.loading': 'Memuat alamatmu…',
  'mySlugs.empty.title': 'Belum ada game yang dipublikasikan',
  'mySlugs.empty': 'Publikasikan game dan alamatnya muncul di sini, jadi milikmu selamanya',
  'mySlugs.unavailable': 'Alamatmu gagal dimuat. Tidak ada yang hilang — coba lagi.',
  'mySlugs.retry': 'Coba lagi',
  'mySlugs.unauthenticated': 'Sesi masukmu sudah berakhir. Masuk lagi untuk melihat alamatmu.',
  'mySlugs.signIn': 'Masuk lagi',
  'mySlugs.hint':
    'Alamat yang sudah kamu ambil jadi milikmu selamanya dan tidak akan diberikan ke orang lain',
  'mySlugs.hint.slot':
    'Alamat yang dinonaktifkan tetap memakai kuota. Tarik alamatnya untuk mengosongkan kuota — alamatnya tetap milikmu.',
  'mySlugs.stat.serving': ' aktif',
  'mySlugs.stat.frozen': ' dinonaktifkan, masih memakai kuota',
  'mySlugs.stat.retired': ' ditarik, tidak memakai kuota',
  'mySlugs.stat.total': 'total {n} alamat',
  'mySlugs.stat.quota': '{used} dari {quota} slot kuota terpakai',
  'mySlugs.stat.neverPublished': ' belum pernah dipublikasikan, masih memakai kuota',
  'mySlugs.stat.unknown': ' statusnya tidak diketahui',
  'mySlugs.stat.size': ' total terpakai',
  'mySlugs.stat.sizePartial': ' total terpakai ({n} belum dihitung)',
  'mySlugs.tag.showcase': 'Di etalase',
  'mySlugs.tag.template': 'Bisa diremix',
  'mySlugs.tag.template.tipWhat':
    'Game ini dipublikasikan sebagai templat, jadi kode sumbernya ada di pustaka templat. Orang lain bisa membuat versi mereka sendiri dari etalase templat.',
  'mySlugs.tag.template.tipHow':
    'Kamu menentukan apakah sebuah game bisa diremix saat memublikasikannya. Untuk mematikannya, publikasikan lagi sebagai game.',
  'mySlugs.tag.showcase.tip':
    'Tercantum di etalase templat publik, tempat orang lain bisa menemukan dan membukanya. Jika dikeluarkan dari etalase, hanya kartunya yang hilang — alamatnya tetap berfungsi.',
  'mySlugs.tag.frozen': 'Dinonaktifkan',
  'mySlugs.tag.retired': 'Ditarik',
  'mySlugs.retire': 'Tarik',
  'mySlugs.confirm.title': 'Tarik alamat game ini?',
  'mySlugs.confirm.body':
    'Alamat ini berhenti menayangkan game, dan pengunjung melihat bahwa pembuatnya menarik game ini. Kuotanya kembali kepadamu, data simpanan dan papan peringkat tetap ada, dan alamatnya tetap milikmu. Kamu bisa menghidupkannya kembali kapan saja.',
  'mySlugs.confirm.cancel': 'Biarkan',
  'mySlugs.confirm.ok': 'Tarik',
  'mySlugs.confirm.working': 'Menarik…',
  'mySlugs.retiredSection': 'Alamat yang ditarik',
  'mySlugs.retiredNote':
    'Alamat ini offline, tetapi datanya tetap disimpan. Publikasikan ke alamat yang sama untuk menghidupkannya kembali.',
  'mySlugs.retireFailed.unavailable':
    'Alamat gagal ditarik. Tidak ada yang berubah — kamu bisa mencoba lagi.',
  'mySlugs.retireFailed.notOwned':
    'Alamat ini tidak ada di akunmu atau sudah tidak ada. Tidak ada yang berubah.',
  'mySlugs.restore': 'Hidupkan kembali',
  'mySlugs.restoring': 'Menghidupkan kembali…',
  'mySlugs.restoreFailed.unavailable':
    'Alamat gagal dihidupkan kembali. Tidak ada yang berubah — kamu bisa mencoba lagi.',
  'mySlugs.restoreFailed.quotaFull':
    'Menghidupkan kembali alamat ini akan melampaui kuotamu. Tarik alamat lain dulu.',
  'mySlugs.claimedAt': 'Diambil pada ',
  'mySlugs.live.serving': 'Aktif',
  'mySlugs.live.neverPublished': 'Belum pernah dipublikasikan',
  'mySlugs.live.unknown': 'Status tidak tersedia',
  'mySlugs.size.unknown': 'Ukuran tidak tersedia',
  'mySlugs.size.capped': 'belum terhitung penuh',
  'mySlugs.lastDeployed': 'Terakhir dipublikasikan ',
  'mySlugs.sort.label': 'Urutkan',
  'mySlugs.sort.lastPublish': 'Terakhir dipublikasikan',
  'mySlugs.sort.claimed': 'Tanggal diambil',
  'mySlugs.sort.name': 'Nama',
  'mySlugs.copy': 'Salin',
  'mySlugs.copied': 'Tersalin',
  'mySlugs.copyFailed': 'Alamat gagal disalin. Alamatnya sudah dipilih untukmu, jadi tekan Ctrl+C.',
  'mySlugs.copyAria': 'Salin alamat {slug}',
  'mySlugs.urlAria': 'Alamat game',
  'mySlugs.openAria': 'Buka {slug} di tab baru',
  'mySlugs.rel.show': 'Riwayat versi',
  'mySlugs.rel.hide': 'Sembunyikan versi',
  'mySlugs.rel.loading': 'Memuat versi…',
  'mySlugs.rel.unavailable':
    'Riwayat versi gagal dimuat. Versi yang sudah dipublikasikan tidak ada yang hilang — coba beberapa saat lagi.',
  'mySlugs.rel.retry': 'Coba lagi',
  'mySlugs.rel.unauthenticated': 'Sesi masukmu sudah berakhir. Masuk lagi untuk melihat versinya.',
  'mySlugs.rel.notOwned': 'Alamat ini bukan milikmu, jadi kamu tidak bisa melihat versinya',
  'mySlugs.rel.empty': 'Belum ada yang dipublikasikan di alamat ini',
  'mySlugs.rel.recentNote': 'Hanya versi terbaru yang ditampilkan, maksimal {n}',
  'mySlugs.rel.current': 'Aktif sekarang',
  'mySlugs.rel.deployedUnknown': 'Waktu publikasi tidak tersedia',
  'mySlugs.rel.rollback': 'Kembali ke versi ini',
  'mySlugs.rel.pos.latest': 'Terbaru',
  'mySlugs.rel.pos.previous': 'Sebelumnya',
  'mySlugs.rel.pos.older': 'Lebih lama',
  'mySlugs.rel.copyId': 'Salin ID versi lengkap',
  'mySlugs.rel.copyFallback':
    'ID versi gagal disalin. ID lengkapnya sudah dipilih untukmu, jadi tekan Ctrl+C.',
  'mySlugs.rel.confirm.title': 'Kembali ke versi ini?',
  'mySlugs.rel.confirm.body':
    'Pengunjung langsung mendapat versi ini; data simpanan pemain dan papan peringkat tidak terpengaruh. Untuk kembali ke versi saat ini, kamu bisa mengganti versinya lagi kapan saja.',
  'mySlugs.rel.confirm.cancel': 'Pertahankan versi sekarang',
  'mySlugs.rel.confirm.ok': 'Ganti versi',
  'mySlugs.rel.confirm.working': 'Mengganti versi…',
  'mySlugs.rel.done': 'Versi diganti — versi ini sekarang aktif',
  'mySlugs.rel.doneIdempotent': 'Versi ini memang sudah aktif, jadi tidak ada yang berubah',
  'mySlugs.rel.failed.unavailable':
    'Versi gagal diganti. Versi yang aktif tidak berubah — kamu bisa mencoba lagi.',
  'mySlugs.rel.failed.busy':
    'Alamat ini sedang dipublikasikan atau diganti versinya. Coba lagi setelah selesai.',
  'mySlugs.rel.failed.gone':
    'Versi ini sudah tidak ada karena versi lama dihapus otomatis. Daftar sudah diperbarui — pilih versi lain.',
  'mySlugs.rel.failed.notOwned':
    'Alamat ini bukan milikmu, jadi kamu tidak bisa mengganti versinya',
  'mySlugs.rel.failed.unauthenticated':
    'Sesi masukmu sudah berakhir. Masuk lagi sebelum mengganti versi.',
};
