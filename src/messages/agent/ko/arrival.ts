/*
 * Tells a Korean-speaking visitor what follows their change request: three steps leading to a
 * playable link, then what logging in brings.
 */
import type { Texts } from '../texts';

/**
 * `step3Note` is a short time estimate that qualifies `step3`, while `waitNote` stands alone once
 * work is under way.
 */
export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': '이걸 바꿉니다',
  'misc.dovexMobile.arrival.wishLabel': '당신이 적은 것',
  'misc.dovexMobile.arrival.nextTitle': '다음에 일어날 일',
  'misc.dovexMobile.arrival.step1': '적은 문장을 이해합니다',
  'misc.dovexMobile.arrival.step2': '실제로 코드를 고칩니다',
  'misc.dovexMobile.arrival.step3': '바로 플레이할 수 있는 새 링크를 드립니다',
  'misc.dovexMobile.arrival.step3Note': '보통 몇 분',
  'misc.dovexMobile.arrival.whyTitle': '로그인하면',
  'misc.dovexMobile.arrival.why1': '다 되면 알려드립니다',
  'misc.dovexMobile.arrival.why2': '만들어진 결과는 당신 것입니다',
  'misc.dovexMobile.arrival.why3': '친구에게 보낼 링크가 생깁니다',
  'misc.dovexMobile.arrival.waitNote':
    '말씀하신 대로 수정 중입니다. 보통 몇 분이면 바로 플레이할 수 있어요.',
};
