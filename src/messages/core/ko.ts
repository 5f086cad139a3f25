/*
 * Korean texts for sign-in errors, region names and short relative times, with keys limited to
 * those of the English base.
 */
import type { CoreMessages } from './en';

/**
 * Sentences use the polite "요" ending. The unit follows the number directly and a space comes
 * before "전", so 5 gives '5분 전'. otpInvalid and codeIncorrect share one text.
 */
export const ko = {
  'autherr.smsRate': '인증번호를 너무 자주 요청했어요. 잠시 후 다시 시도해 주세요',
  'autherr.smsFail': '인증번호를 보내지 못했어요. 잠시 후 다시 시도해 주세요',
  'autherr.otpRate': '시도 횟수가 너무 많아요. 잠시 후 다시 시도해 주세요',
  'autherr.otpExpired': '인증번호가 만료되었어요. 새 인증번호를 요청해 주세요',
  'autherr.otpInvalid': '인증번호가 맞지 않아요. 다시 시도해 주세요',
  'autherr.otpMaxed': '더 이상 사용할 수 없는 인증번호예요. 새 인증번호를 요청해 주세요',
  'autherr.deviceExpired':
    '터미널 로그인이 만료되었어요. 터미널로 돌아가 처음부터 다시 시작해 주세요',
  'autherr.invalidPhone':
    '전화번호가 잘못된 것 같아요. 국가 번호가 중복되지 않았는지, 빠진 숫자가 없는지 확인해 주세요',
  'autherr.invalidRequest': '요청에 빠진 정보가 있어요. 다시 시도해 주세요',
  'autherr.codeIncorrect': '인증번호가 맞지 않아요. 다시 시도해 주세요',
  'login.networkError': '네트워크 연결이 끊긴 것 같아요. 연결 상태를 확인하고 다시 시도해 주세요.',
  'login.resendPost': '',
  'region.CN': '중국',
  'region.US': '미국',
  'region.HK': '홍콩',
  'region.TW': '대만',
  'region.GB': '영국',
  'region.JP': '일본',
  'region.SG': '싱가포르',
  'region.AU': '호주',
  'time.rel.min': '{n}분 전',
  'time.rel.hour': '{n}시간 전',
  'time.rel.day': '{n}일 전',
} satisfies CoreMessages;
