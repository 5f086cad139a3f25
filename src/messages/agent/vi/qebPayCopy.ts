/*
 * Holds the Vietnamese texts of the subscription and credit-pack screen, with {price} and {n} left
 * open for live values.
 */
import type { Texts } from '../texts';

/**
 * The month is already part of the buy label, so {price} must be the amount alone: $5 gives "Nâng
 * cấp lên Premium · $5 / tháng". The last pack line lists alternatives joined by "hoặc" (or), not
 * a bundle: 100 translations, 16 analyses or 12 reports.
 */
export const qebPayCopy: Texts = {
  'pay.title': 'Gói đăng ký',
  'pay.pageSub':
    'Chăm sóc miễn phí là đủ cho hầu hết các ngày. Premium chăm sóc thú cưng của bạn kỹ hơn.',
  'pay.freeStatus': 'Hiện dùng Free · chăm sóc cơ bản là đủ',
  'pay.plus.name': 'Nâng cấp lên Premium để chăm sóc thông minh hơn',
  'pay.plus.buy': 'Nâng cấp lên Premium · {price} / tháng',
  'pay.plus.f1': 'Mô hình cao cấp thông minh hơn, phân tích sắc bén hơn',
  'pay.plus.f2': 'Quản lý tất cả thú cưng cùng một chỗ',
  'pay.plus.f3': 'Hạn mức theo ngày / tháng / phút rộng rãi hơn',
  'pay.topup.buy': 'Mua gói credit',
  'pay.credits.balance': 'Số dư hiện tại: {n} credit',
  'pay.pack.name': 'Gói credit',
  'pay.pack.per': '/ 100 credit',
  'pay.pack.desc': 'Mua khi cần, dùng bao nhiêu trả bấy nhiêu',
  'pay.pack.f1': 'Credit không bao giờ hết hạn',
  'pay.pack.f2': 'Chỉ trừ tiền sau khi bạn xác nhận',
  'pay.pack.f3': '≈ 100 lượt dịch · hoặc 16 phân tích chuyên sâu · hoặc 12 báo cáo tháng',
};
