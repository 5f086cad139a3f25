/*
 * Words the Vietnamese screen shown around sign-in when a visitor has asked for a change to a
 * game: their request, the three steps that follow, and what signing in brings.
 */
import type { Texts } from '../texts';

/**
 * The usual duration of a few minutes appears both in the note on step 3 and in the waiting text,
 * so adjust both if that estimate changes.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': 'Bạn sắp sửa đổi',
  'misc.dovexMobile.arrival.wishLabel': 'Điều bạn đã viết',
  'misc.dovexMobile.arrival.nextTitle': 'Điều sẽ xảy ra tiếp theo',
  'misc.dovexMobile.arrival.step1': 'Hiểu câu bạn viết',
  'misc.dovexMobile.arrival.step2': 'Sửa mã thật sự',
  'misc.dovexMobile.arrival.step3': 'Đưa bạn một liên kết mới chơi được',
  'misc.dovexMobile.arrival.step3Note': 'thường vài phút',
  'misc.dovexMobile.arrival.whyTitle': 'Sau khi đăng nhập',
  'misc.dovexMobile.arrival.why1': 'Chúng tôi báo bạn khi xong',
  'misc.dovexMobile.arrival.why2': 'Thành quả là của bạn',
  'misc.dovexMobile.arrival.why3': 'Bạn có liên kết để gửi cho bạn bè',
  'misc.dovexMobile.arrival.waitNote':
    'Đang sửa theo yêu cầu của bạn — thường vài phút, xong là chơi được ngay.',
};
