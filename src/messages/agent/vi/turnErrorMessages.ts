/*
 * Provides the Vietnamese messages for a chat turn that ended early, from an exhausted quota to a
 * busy or unavailable model, a Saver Mode refusal or an unknown error. Titles say what happened,
 * bodies say how to go on, and the action labels match those ways out. Free users are offered an
 * upgrade, credits or waiting for the reset, while subscribers are pointed to a credit pack. A
 * user who still holds credits is told to keep chatting.
 */
import type { Texts } from '../texts';

/**
 * Prices are literal and use the Vietnamese decimal comma, $9,99, so they do not follow a price
 * set elsewhere. A busy model goes through two stages: with {s} as 12 the text asks for a
 * 12-second wait, then the ready pair takes over and quotes the "Thử lại" action label, which has
 * to stay the same in both places. Saver Mode has its own wait text with {sec} and a separate one
 * for when no wait is left. The catalog-refreshed text says a working model has already been
 * picked, so it is true only after that replacement.
 */
export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': 'Bạn đã dùng hết hạn mức miễn phí hôm nay',
  'turnError.usageLimit.title.freeWeekly': 'Bạn đã dùng hết hạn mức miễn phí 7 ngày',
  'turnError.usageLimit.title.generic': 'Bạn đã hết hạn mức',
  'turnError.usageLimit.title.member': 'Bạn đã dùng hết hạn mức của kỳ này',
  'turnError.usageLimit.body.free':
    'Nâng cấp hoặc mua credit để tiếp tục, hoặc đợi hạn mức được đặt lại',
  'turnError.usageLimit.body.member': 'Cảm ơn bạn đã đăng ký gói. Mua gói credit để tiếp tục ngay',
  'turnError.usageLimit.body.credits': 'Bạn vẫn còn credit — cứ trò chuyện tiếp nhé',
  'turnError.usageLimit.creditsBalance': 'Số credit còn lại: {n}',
  'turnError.usageLimit.resetCountdown': 'Đặt lại miễn phí sau {mmss}',
  'turnError.usageLimit.resetAtToday': 'Đặt lại hôm nay lúc {time}',
  'turnError.usageLimit.resetAtTomorrow': 'Đặt lại ngày mai lúc {time}',
  'turnError.usageLimit.resetAtDate': 'Đặt lại ngày {date} lúc {time}',
  'turnError.usageLimit.resetUnknown': 'Hạn mức của bạn sẽ sớm tự động được đặt lại',
  'turnError.usageLimit.restored.title': 'Đã có lại hạn mức — trò chuyện tiếp nhé',
  'turnError.usageLimit.cta.upgrade': 'Nâng cấp · $9,99/tháng',
  'turnError.usageLimit.cta.buyCredits': 'Mua 100 credit · $9,99',
  'turnError.usageLimit.cta.continue': 'Trò chuyện tiếp',
  'turnError.usageLimit.cta.retry': 'Thử lại sau',
  'turnError.usageLimit.cta.viewPricing': 'Xem gói & giá',
  'turnError.usageLimit.body.pricing': 'Xem gói & giá để tiếp tục.',
  'turnError.usageLimit.cta.viewUsage': 'Xem mức sử dụng & gói',
  'turnError.usageLimit.cta.viewUsageOnly': 'Xem mức sử dụng',
  'turnError.usageLimit.techDetails': 'Chi tiết kỹ thuật',
  'turnError.modelUnavailable.title': 'Mô hình này hiện không khả dụng',
  'turnError.modelUnavailable.desc':
    '“{model}” hiện không hoạt động nên tin nhắn này chưa được xử lý. Hãy đổi sang mô hình khác để tiếp tục.',
  'turnError.modelBusy.title': 'Mô hình đang bận',
  'turnError.retryAfter.countdown':
    'Mô hình đang bận — bạn có thể thử lại sau {s} giây. Tin nhắn này chưa được xử lý.',
  'turnError.retryAfter.readyTitle': 'Bạn có thể thử lại ngay',
  'turnError.retryAfter.ready':
    'Mô hình đã rảnh trở lại; tin nhắn này chưa được xử lý — nhấn Thử lại để gửi lại.',
  'turnError.unknown.title': 'Câu trả lời này chưa hoàn tất',
  'turnError.unknown.desc':
    'Đã xảy ra lỗi và lượt này chưa hoàn tất. Bạn có thể thử lại; nếu vẫn lỗi, hãy thử mô hình khác.',
  'turnError.action.retry': 'Thử lại',
  'turnError.action.retryCountdown': 'Thử lại ({s} giây)',
  'turnError.action.switchModel': 'Đổi mô hình',
  'turnError.catalog.empty': 'Danh mục mô hình hiện không khả dụng — hãy thử lại sau ít phút',
  'turnError.catalog.reload': 'Tải lại',
  'turnError.catalog.refreshed':
    'Đã làm mới danh sách mô hình — mô hình bạn chọn trước đó không còn được cung cấp, nên một mô hình đang hoạt động đã được chọn thay.',
  'turnError.receipt.failed': 'Thất bại · chưa xử lý',
  'turnError.saverUnavailable.title': 'Chế độ tiết kiệm không khả dụng',
  'turnError.saverUnavailable.body.terminal':
    'Mô hình này hiện không có trong Chế độ tiết kiệm; tin nhắn này chưa được xử lý và không bị tính phí. Hãy đổi sang mô hình khác để tiếp tục, hoặc nâng cấp gói để dùng mô hình này.',
  'turnError.saverUnavailable.body.retryable':
    'Chế độ tiết kiệm hiện đang quá tải; tin nhắn này chưa được xử lý và không bị tính phí. Hãy đổi sang mô hình khác để tiếp tục, hoặc thử lại sau.',
  'turnError.saverUnavailable.body.unknown':
    'Chế độ tiết kiệm tạm thời không khả dụng; tin nhắn này chưa được xử lý và không bị tính phí. Hãy đổi sang mô hình khác để tiếp tục, hoặc thử lại sau.',
  'turnError.saverUnavailable.cta.switchModel': 'Đổi mô hình',
  'turnError.saverUnavailable.cta.retry': 'Thử lại sau',
  'turnError.saverUnavailable.cta.viewPlans': 'Xem gói & nâng cấp',
  'turnError.saverUnavailable.eta': 'Thử lại sau khoảng {sec} giây',
  'turnError.saverUnavailable.etaNow': 'Bạn có thể thử lại ngay',
};
