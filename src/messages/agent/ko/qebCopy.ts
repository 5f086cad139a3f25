/*
 * Rewords login, new-chat, composer and model-picker text in Korean for pet owners, in a softer
 * polite style and with the assistant cast as a butler. Its keys have general prefixes such as
 * `auth.`, `conv.` and `dovexMobile.`, so it acts as an override when spread after a table with
 * the same keys; spread before it, these texts would lose.
 */
import type { Texts } from '../texts';

/**
 * The three `chip` texts are phrased as the user's own words to the butler, hence their casual
 * tone beside the polite interface text. `masked.free` and `conv.modelUnknown` match, so an
 * unidentified model reads as the free one.
 */
export const qebCopy: Texts = {
  'login.title': '문자 한 통이면 집사가 준비돼요',
  'auth.inAppPill': '반려동물을 이해하는 AI 친구',
  'auth.headline': '주머니 속 Nolvane',
  'auth.copy':
    '사진 한 장, 음성 메시지나 질문 하나면 충분해요. Nolvane이 건강 걱정을 살펴보고, 먹이와 행동에 관한 질문에 답하고, 기록까지 자동으로 남겨 드려요.',
  'dispatch.shotDeniedSub':
    '카메라가 허용되어 있지 않아요. 설정 › Nolvane › 카메라에서 허용한 뒤 돌아와 주세요.',
  'level.emptyNewUserBody': 'Nolvane에게 작업을 맡기고 진행 상황을 여기서 실시간으로 확인해 보세요',
  'dovexMobile.newConv.greetTitle': '반려동물을 위해 무엇을 도와드릴까요?',
  'dovexMobile.newConv.greetSub1': '한마디면 시작할 수 있어요',
  'dovexMobile.newConv.greetSub2': '나머지는 집사가 알아서 해요',
  'dovexMobile.newConv.chip1': '우리 아이 증상 좀 확인해줘',
  'dovexMobile.newConv.chip2': '우리 아이 소리 좀 번역해줘',
  'dovexMobile.newConv.chip3': '동물병원 갈 준비 도와줘',
  'dovexMobile.newConv.hqName': '클라우드 집사',
  'dovexMobile.newConv.hint': '첫 메시지를 보내면 채팅이 시작돼요',
  'dovexMobile.newConv.cloudDegradeNotice': '집사는 클라우드에서 일해요',
  'dovexMobile.sendWakeTimeout': '집사가 아직 준비 중이에요 — 잠시 후 다시 보내 주세요',
  'dovexMobile.sendWakeStuck':
    '집사가 온라인 상태가 되지 않았어요. 일시적으로 이용할 수 없는 상태일 수 있으니 나중에 다시 시도해 주세요.',
  'dovexMobile.targetPicker.title': '집사 선택',
  'dovexMobile.targetPicker.firstrunSub': '클라우드 집사는 언제나 준비되어 있어요',
  'dovexMobile.targetPicker.hqFirstrunDesc': '몇 초 만에 시작 · 설정 불필요 · 클라우드에서 실행',
  'conv.newThreadPlaceholder': '집사에게 말을 걸어 보세요…',
  'conv.inputPlaceholder': '집사에게 말을 걸어 보세요…',
  'dovexMobile.modelPicker.masked.best': '최고급 모델',
  'dovexMobile.modelPicker.masked.value': '알뜰 스마트 모델',
  'dovexMobile.modelPicker.masked.free': '무료 모델',
  'dovexMobile.modelPicker.locked': '업그레이드하면 사용 가능',
  'dovexMobile.modelPicker.desc.value': '똑똑하게 답하면서 사용량은 적게 써요',
  'dovexMobile.modelPicker.desc.free': '무료로 쓰는 일상 질문용 모델',
  'dovexMobile.conv.modelUnknown': '무료 모델',
};
