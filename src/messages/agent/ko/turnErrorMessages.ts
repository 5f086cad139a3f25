/*
 * Explains failed chat turns in Korean and offers a way forward. Quota messages differ by free,
 * weekly, member and generic limits, and lead to upgrading, buying credits or waiting for a reset.
 * Model messages separate one that is not offered from one that is busy, where a countdown gives
 * way to a ready state. Saver messages distinguish a lasting refusal from a passing one.
 */
import type { Texts } from '../texts';

/**
 * `{model}` is followed by the noun '모델', which carries the particle, so a model name with any
 * ending fits. The countdown texts add the unit themselves: `{s}` of 5 gives '다시 시도 (5초)', so pass
 * a bare number. `retryAfter.ready` quotes the `action.retry` label and must follow any change to
 * it. Several bodies state that the message was not processed, and the saver ones add that nothing
 * was charged, so use them only where that holds. The $9.99 prices are fixed text.
 */
export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': '오늘의 무료 한도를 모두 사용했습니다',
  'turnError.usageLimit.title.freeWeekly': '7일 무료 한도를 모두 사용했습니다',
  'turnError.usageLimit.title.generic': '한도를 모두 사용했습니다',
  'turnError.usageLimit.title.member': '이번 기간의 한도를 모두 사용했습니다',
  'turnError.usageLimit.body.free':
    '계속하려면 업그레이드하거나 크레딧을 구매하세요. 한도가 초기화될 때까지 기다려도 됩니다.',
  'turnError.usageLimit.body.member':
    '구독해 주셔서 감사합니다. 크레딧 팩을 구매하면 바로 계속할 수 있습니다.',
  'turnError.usageLimit.body.credits': '크레딧이 남아 있습니다 — 그대로 채팅을 계속하세요',
  'turnError.usageLimit.creditsBalance': '크레딧 잔액: {n}',
  'turnError.usageLimit.resetCountdown': '{mmss} 후 무료로 초기화',
  'turnError.usageLimit.resetAtToday': '오늘 {time}에 초기화',
  'turnError.usageLimit.resetAtTomorrow': '내일 {time}에 초기화',
  'turnError.usageLimit.resetAtDate': '{date} {time}에 초기화',
  'turnError.usageLimit.resetUnknown': '한도가 곧 자동으로 초기화됩니다',
  'turnError.usageLimit.restored.title': '한도가 초기화되었습니다 — 채팅을 계속하세요',
  'turnError.usageLimit.cta.upgrade': '업그레이드 · 월 $9.99',
  'turnError.usageLimit.cta.buyCredits': '크레딧 100개 구매 · $9.99',
  'turnError.usageLimit.cta.continue': '채팅 계속하기',
  'turnError.usageLimit.cta.retry': '나중에 다시 시도',
  'turnError.usageLimit.cta.viewPricing': '요금제 및 가격 보기',
  'turnError.usageLimit.body.pricing': '계속하려면 요금제와 가격을 확인하세요.',
  'turnError.usageLimit.cta.viewUsage': '사용량 및 요금제 보기',
  'turnError.usageLimit.cta.viewUsageOnly': '사용량 보기',
  'turnError.usageLimit.techDetails': '기술 세부 정보',
  'turnError.modelUnavailable.title': '지금은 이 모델을 사용할 수 없습니다',
  'turnError.modelUnavailable.desc':
    '지금은 「{model}」 모델이 제공되지 않아 이 메시지의 처리가 시작되지 않았습니다. 계속하려면 다른 모델로 전환하세요.',
  'turnError.modelBusy.title': '모델에 요청이 몰려 있습니다',
  'turnError.retryAfter.countdown':
    '모델에 요청이 몰려 있습니다 — {s}초 후 다시 시도할 수 있습니다. 이 메시지는 아직 처리되지 않았습니다.',
  'turnError.retryAfter.readyTitle': '이제 다시 시도할 수 있습니다',
  'turnError.retryAfter.ready':
    '모델을 다시 사용할 수 있습니다. 이 메시지는 아직 처리되지 않았습니다 — ‘다시 시도’를 눌러 다시 보내세요.',
  'turnError.unknown.title': '답변이 완료되지 않았습니다',
  'turnError.unknown.desc':
    '문제가 발생해 이번 턴이 완료되지 않았습니다. 다시 시도해 보고, 계속 실패하면 다른 모델을 사용해 보세요.',
  'turnError.action.retry': '다시 시도',
  'turnError.action.retryCountdown': '다시 시도 ({s}초)',
  'turnError.action.switchModel': '모델 전환',
  'turnError.catalog.empty': '지금은 모델 목록을 불러올 수 없습니다 — 잠시 후 다시 시도하세요',
  'turnError.catalog.reload': '다시 불러오기',
  'turnError.catalog.refreshed':
    '모델 목록을 새로 고쳤습니다 — 선택했던 모델이 더 이상 제공되지 않아 지금 사용할 수 있는 모델을 선택했습니다.',
  'turnError.receipt.failed': '실패 · 처리되지 않음',
  'turnError.saverUnavailable.title': '절약 모드를 사용할 수 없습니다',
  'turnError.saverUnavailable.body.terminal':
    '지금은 이 모델이 절약 모드를 지원하지 않습니다. 이 메시지는 처리되지 않았고 요금도 청구되지 않았습니다. 다른 모델로 전환해 계속하거나, 요금제를 업그레이드해 이 모델을 사용하세요.',
  'turnError.saverUnavailable.body.retryable':
    '지금은 절약 모드에 요청이 몰려 있습니다. 이 메시지는 처리되지 않았고 요금도 청구되지 않았습니다. 다른 모델로 전환해 계속하거나 나중에 다시 시도하세요.',
  'turnError.saverUnavailable.body.unknown':
    '절약 모드를 일시적으로 사용할 수 없습니다. 이 메시지는 처리되지 않았고 요금도 청구되지 않았습니다. 다른 모델로 전환해 계속하거나 나중에 다시 시도하세요.',
  'turnError.saverUnavailable.cta.switchModel': '모델 전환',
  'turnError.saverUnavailable.cta.retry': '나중에 다시 시도',
  'turnError.saverUnavailable.cta.viewPlans': '요금제 보기 및 업그레이드',
  'turnError.saverUnavailable.eta': '약 {sec}초 후 다시 시도',
  'turnError.saverUnavailable.etaNow': '이제 다시 시도할 수 있습니다',
};
