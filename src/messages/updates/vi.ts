import type { UpdateMessages } from './en';

export const vi: UpdateMessages = {
  'list.update.btn': 'Cập nhật ứng dụng',
  'list.update.sheetTitle': 'Đã có phiên bản mới',
  'list.update.downloading': 'Đang tải bản cập nhật…',
  'list.update.metaSize': 'Dung lượng bản cập nhật',
  'list.update.failed': 'Tải xuống thất bại. Ứng dụng sẽ tự động thử lại',
  'list.update.retry': 'Thử lại ngay',
  'list.update.metaRuntime': 'Phiên bản runtime',
  'list.update.metaCreatedAt': 'Thời điểm phát hành',
  'list.update.metaId': 'ID bản cập nhật',
  'list.update.close': 'Đóng',
  'list.update.reloadTitle': 'Bản cập nhật đã sẵn sàng',
  'list.update.reloadMsg': 'Khởi động lại ứng dụng ngay để dùng phiên bản mới?',
  'list.update.reloadYes': 'Khởi động lại',
  'list.update.reloadNo': 'Để sau',
};
