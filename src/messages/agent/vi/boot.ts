/*
 * Covers application start in Vietnamese: progress, a crash and a network failure.
 */
import type { Texts } from '../texts';

/**
 * The network text promises an automatic retry, whereas the crash text leaves retrying to the
 * user.
 */
export const boot: Texts = {
  'misc.boot.starting': 'Đang khởi động ứng dụng…',
  'misc.boot.loading': 'Đang tải tài nguyên…',
  'misc.boot.crash.title': 'Đã xảy ra lỗi',
  'misc.boot.crash.body': 'Đã xảy ra lỗi khi khởi động ứng dụng. Vui lòng thử lại.',
  'misc.boot.crash.retry': 'Thử lại',
  'misc.boot.net.loading': 'Đang tải…',
  'misc.boot.net.title': 'Lỗi mạng',
  'misc.boot.net.body': 'Hiện không kết nối được. Chúng tôi sẽ tự động thử lại.',
  'misc.boot.net.retry': 'Thử lại',
};
