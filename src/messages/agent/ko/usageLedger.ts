/*
 * Labels Korean usage entries by what was debited, free quota or credits.
 */
import type { Texts } from '../texts';

/**
 * The minus sign is in the text, so `{n}` must be positive: 3 gives '크레딧 -3'.
 */
export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': '무료 한도 -{n}',
  'set.usage.freeQuotaDebitUnknown': '무료 한도',
  'set.usage.walletDebitSettled': '크레딧 -{n} · 정산됨',
  'set.usage.walletDebit': '크레딧 -{n}',
  'set.usage.freeLedgerNote': '무료 모델은 크레딧을 쓰지 않지만 무료 한도는 사용합니다',
};
