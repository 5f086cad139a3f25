/*
 * Traditional Chinese wording for a pet-care assistant, from sign-in and the camera permission
 * hint to the first conversation and the choice of a helper.
 */
import type { Texts } from '../texts';

/**
 * The two wake texts describe different stages: sendWakeTimeout asks the user to wait briefly and
 * send again, while sendWakeStuck admits that the helper may be unavailable for now.
 */
export const qebCopy: Texts = {
  'login.title': '一則簡訊，管家就位',
  'auth.inAppPill': '懂毛小孩的 AI 夥伴',
  'auth.headline': '把 Nolvane 放進口袋',
  'auth.copy':
    '一張照片、一段語音或一個問題就夠了。Nolvane 幫你判斷健康狀況、解答飲食和行為問題，還會自動做好記錄。',
  'dispatch.shotDeniedSub': '相機權限未開啟。請前往「設定 › Nolvane › 相機」允許後再回來。',
  'level.emptyNewUserBody': '交代 Nolvane 一件任務，就能在這裡即時看到進度',
  'dovexMobile.newConv.greetTitle': '要幫你的毛小孩做什麼？',
  'dovexMobile.newConv.greetSub1': '說一句話就能開始',
  'dovexMobile.newConv.greetSub2': '剩下的交給管家',
  'dovexMobile.newConv.chip1': '幫我看看毛小孩的症狀',
  'dovexMobile.newConv.chip2': '翻譯毛小孩的叫聲',
  'dovexMobile.newConv.chip3': '幫我準備看獸醫要用的資料',
  'dovexMobile.newConv.hqName': '雲端管家',
  'dovexMobile.newConv.hint': '傳出第一則訊息，對話就開始',
  'dovexMobile.newConv.cloudDegradeNotice': '你的管家在雲端工作',
  'dovexMobile.sendWakeTimeout': '管家還在準備，稍等一下再傳一次',
  'dovexMobile.sendWakeStuck': '管家還沒上線，可能暫時無法使用。請稍後再試。',
  'dovexMobile.targetPicker.title': '選擇管家',
  'dovexMobile.targetPicker.firstrunSub': '雲端管家隨時待命',
  'dovexMobile.targetPicker.hqFirstrunDesc': '幾秒就能開始 · 免設定 · 在雲端執行',
  'conv.newThreadPlaceholder': '跟管家說點什麼…',
  'conv.inputPlaceholder': '跟管家說點什麼…',
};
