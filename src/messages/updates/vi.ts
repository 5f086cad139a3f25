/*
 * Holds the Vietnamese texts for an app update, from the notice and the download to the restart.
 */
import type { UpdateMessages } from './en';

/**
 * Every English key needs its text here, and an unknown key is refused. The failure text says that
 * the app retries by itself, apart from the button for retrying at once.
 */
export const vi: UpdateMessages = {
  'list.update.btn': 'Cập nhật ứng dụng',
  'list.update.sheetTitle': 'Có phiên bản mới',
  'list.update.downloading': 'Đang tải bản cập nhật…',
  'list.update.metaSize': 'Dung lượng bản cập nhật',
  'list.update.failed': 'Chưa tải được bản cập nhật. Ứng dụng sẽ tự thử lại.',
  'list.update.retry': 'Thử lại ngay',
  'list.update.metaRuntime': 'Phiên bản runtime',
  'list.update.metaCreatedAt': 'Phát hành lúc',
  'list.update.metaId': 'ID bản cập nhật',
  'list.update.close': 'Đóng',
  'list.update.reloadTitle': 'Bản cập nhật đã sẵn sàng',
  'list.update.reloadMsg': 'Khởi động lại ứng dụng để dùng phiên bản mới nhé?',
  'list.update.reloadYes': 'Khởi động lại',
  'list.update.reloadNo': 'Để sau',
};
