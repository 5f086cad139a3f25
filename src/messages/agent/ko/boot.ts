/*
 * Words Korean startup progress and two failures: a crash asks the user to retry, whereas a
 * network error promises automatic retries.
 */
import type { Texts } from '../texts';

export const boot: Texts = {
  'misc.boot.starting': '앱을 시작하는 중…',
  'misc.boot.loading': '리소스를 불러오는 중…',
  'misc.boot.crash.title': '문제가 발생했습니다',
  'misc.boot.crash.body': '앱을 시작하는 중 오류가 발생했습니다. 다시 시도해 주세요.',
  'misc.boot.crash.retry': '다시 시도',
  'misc.boot.net.loading': '불러오는 중…',
  'misc.boot.net.title': '네트워크 오류',
  'misc.boot.net.body': '지금은 연결할 수 없습니다. 자동으로 계속 다시 시도합니다.',
  'misc.boot.net.retry': '다시 시도',
};
