/*
 * Supplies the Vietnamese wording for sign-in, the camera permission prompt, the first
 * conversation, the target picker and the model picker of a pet-care assistant. The strings are
 * complete as they stand, with no placeholders to fill.
 */
import type { Texts } from '../texts';

/**
 * The camera text spells out a path through the system settings, so its middle part has to match
 * the app name shown there. Both input placeholders, for a new thread and for an open one, share
 * one wording but keep separate keys. An unknown model is labelled like the free tier, so a reader
 * cannot tell the two apart from the label alone. The cloud notice only says where the assistant
 * runs and does not mention a failure or a fallback.
 */
export const qebCopy: Texts = {
  'login.title': 'Chỉ một tin nhắn SMS, quản gia của bạn sẵn sàng',
  'auth.inAppPill': 'Người bạn AI hiểu thú cưng',
  'auth.headline': 'Nolvane trong túi bạn',
  'auth.copy':
    'Chỉ cần một bức ảnh, một đoạn ghi âm hoặc một câu hỏi. Nolvane giúp phân loại vấn đề sức khỏe, trả lời câu hỏi về ăn uống và hành vi, và tự động lưu hồ sơ.',
  'dispatch.shotDeniedSub':
    'Chưa có quyền dùng camera. Hãy mở Cài đặt › Nolvane › Camera, cho phép rồi quay lại.',
  'level.emptyNewUserBody': 'Gửi cho Nolvane một tác vụ và theo dõi tiến độ trực tiếp tại đây',
  'dovexMobile.newConv.greetTitle': 'Tôi có thể làm gì cho thú cưng của bạn?',
  'dovexMobile.newConv.greetSub1': 'Chỉ cần một câu để bắt đầu',
  'dovexMobile.newConv.greetSub2': 'Phần còn lại để quản gia lo',
  'dovexMobile.newConv.chip1': 'Kiểm tra một triệu chứng của thú cưng',
  'dovexMobile.newConv.chip2': 'Dịch tiếng kêu của thú cưng',
  'dovexMobile.newConv.chip3': 'Chuẩn bị đi khám bác sĩ thú y',
  'dovexMobile.newConv.hqName': 'Quản gia trên cloud',
  'dovexMobile.newConv.hint': 'Cuộc trò chuyện bắt đầu từ tin nhắn đầu tiên của bạn',
  'dovexMobile.newConv.cloudDegradeNotice': 'Quản gia của bạn chạy trên cloud',
  'dovexMobile.sendWakeTimeout': 'Quản gia của bạn vẫn đang chuẩn bị — hãy đợi một lát rồi gửi lại',
  'dovexMobile.sendWakeStuck':
    'Quản gia của bạn chưa trực tuyến và có thể tạm thời không khả dụng. Vui lòng thử lại sau.',
  'dovexMobile.targetPicker.title': 'Chọn quản gia',
  'dovexMobile.targetPicker.firstrunSub': 'Quản gia trên cloud luôn sẵn sàng',
  'dovexMobile.targetPicker.hqFirstrunDesc':
    'Khởi động trong vài giây · Không cần cài đặt · Chạy trên cloud',
  'conv.newThreadPlaceholder': 'Nói gì đó với quản gia…',
  'conv.inputPlaceholder': 'Nói gì đó với quản gia…',
  'dovexMobile.modelPicker.masked.best': 'Mô hình cao cấp nhất',
  'dovexMobile.modelPicker.masked.value': 'Thông minh tiết kiệm',
  'dovexMobile.modelPicker.masked.free': 'Mô hình miễn phí',
  'dovexMobile.modelPicker.locked': 'Nâng cấp để mở khóa',
  'dovexMobile.modelPicker.desc.value': 'Trả lời thông minh mà ít tốn hạn mức',
  'dovexMobile.modelPicker.desc.free': 'Miễn phí, cho những câu hỏi hằng ngày',
  'dovexMobile.conv.modelUnknown': 'Mô hình miễn phí',
};
