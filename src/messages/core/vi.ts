/*
 * Holds the Vietnamese wording for sign-in errors, region names and relative times, as one flat
 * map from dotted keys to text. The code that reads it picks an entry by its key, so the keys must
 * stay as they are and only the texts are translated.
 */
import type { CoreMessages } from './en';

/**
 * `satisfies` checks the map against CoreMessages but keeps its own inferred type. The check
 * doesn't look inside the texts: a lost `{n}` in a relative time still compiles.
 */
export const vi = {
  'autherr.smsRate': 'Bạn đã yêu cầu mã quá nhiều lần. Vui lòng thử lại sau',
  'autherr.smsFail': 'Không gửi được mã. Vui lòng thử lại sau',
  'autherr.otpRate': 'Bạn đã thử quá nhiều lần. Vui lòng thử lại sau',
  'autherr.otpExpired': 'Mã đã hết hạn. Vui lòng lấy mã mới',
  'autherr.otpInvalid': 'Mã không đúng. Vui lòng thử lại',
  'autherr.otpMaxed': 'Mã này không còn hiệu lực. Vui lòng lấy mã mới',
  'autherr.deviceExpired':
    'Phiên đăng nhập từ terminal đã hết hạn. Hãy quay lại terminal và bắt đầu lại',
  'autherr.invalidPhone':
    'Số điện thoại có vẻ không đúng. Hãy kiểm tra xem mã quốc gia có bị lặp và số có đủ chữ số không',
  'autherr.invalidRequest': 'Yêu cầu bị thiếu thông tin. Vui lòng thử lại',
  'autherr.codeIncorrect': 'Mã không đúng. Vui lòng thử lại',
  'login.networkError': 'Có vẻ mạng đã bị ngắt. Hãy kiểm tra kết nối rồi thử lại.',
  'login.resendPost': '',
  'region.CN': 'Trung Quốc',
  'region.US': 'Hoa Kỳ',
  'region.HK': 'Hồng Kông',
  'region.TW': 'Đài Loan',
  'region.GB': 'Vương quốc Anh',
  'region.JP': 'Nhật Bản',
  'region.SG': 'Singapore',
  'region.AU': 'Úc',
  'time.rel.min': '{n} phút trước',
  'time.rel.hour': '{n} giờ trước',
  'time.rel.day': '{n} ngày trước',
} satisfies CoreMessages;
