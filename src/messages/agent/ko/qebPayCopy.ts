/*
 * Presents the Korean subscription page, from free status to the paid plan and credit packs.
 */
import type { Texts } from '../texts';

/**
 * Korean puts the period first, '월 {price}', so the price must come without a suffix.
 * `pay.pack.per` starts with a slash and reads on from a price.
 */
export const qebPayCopy: Texts = {
  'pay.title': '구독',
  'pay.pageSub': '평소에는 무료 케어로 충분해요. Premium은 반려동물을 더 꼼꼼히 돌봐 드려요.',
  'pay.freeStatus': '현재 무료 · 기본 케어로 충분해요',
  'pay.plus.name': 'Premium으로 업그레이드하고 더 똑똑하게 돌보세요',
  'pay.plus.buy': 'Premium으로 업그레이드 · 월 {price}',
  'pay.plus.f1': '더 똑똑한 고급 모델, 더 정확한 분석',
  'pay.plus.f2': '모든 반려동물을 한곳에서 관리',
  'pay.plus.f3': '더 넉넉한 일간 / 월간 / 분당 한도',
  'pay.topup.buy': '크레딧 팩 구매',
  'pay.credits.balance': '현재 잔액: {n} 크레딧',
  'pay.pack.name': '크레딧 팩',
  'pay.pack.per': '/ 100 크레딧',
  'pay.pack.desc': '필요할 때 사고, 쓴 만큼만 내세요',
  'pay.pack.f1': '크레딧은 만료되지 않아요',
  'pay.pack.f2': '결제 전에 꼭 확인을 받아요',
  'pay.pack.f3': '번역 약 100회 · 또는 심층 분석 16회 · 또는 월간 보고서 12회',
};
