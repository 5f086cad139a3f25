/*
 * Rewords login, new-chat, composer and model-picker text in Japanese for a pet-care audience,
 * presenting the assistant as a butler. The keys use general prefixes such as `login.`, `conv.`
 * and `dovexMobile.`, so spreading this table over another one that has the same keys replaces
 * those texts.
 */
import type { Texts } from '../texts';

/**
 * The masked model entries describe a tier instead of naming a model. `conv.modelUnknown` has the
 * same text as `masked.free`, so an unidentified model is presented as the free one; change the
 * two together.
 */
export const qebCopy: Texts = {
  'login.title': 'SMS1通で、執事の準備ができます',
  'auth.inAppPill': 'ペットを理解するAIパートナー',
  'auth.headline': 'Nolvaneをポケットに',
  'auth.copy':
    '写真、音声、質問を送るだけ。Nolvaneが健康の心配ごとを整理し、食事や行動の質問に答え、記録も自動で残します。',
  'dispatch.shotDeniedSub':
    'カメラが許可されていません。「設定 › Nolvane › カメラ」で許可してから、戻ってきてください。',
  'level.emptyNewUserBody': 'Nolvaneにタスクを送ると、進み具合をここでリアルタイムに見られます',
  'dovexMobile.newConv.greetTitle': 'うちの子のために、何をしましょうか？',
  'dovexMobile.newConv.greetSub1': 'ひとことで始められます',
  'dovexMobile.newConv.greetSub2': 'あとは執事におまかせください',
  'dovexMobile.newConv.chip1': 'うちの子の症状を見てください',
  'dovexMobile.newConv.chip2': 'うちの子の声を翻訳してください',
  'dovexMobile.newConv.chip3': '受診の準備を手伝ってください',
  'dovexMobile.newConv.hqName': 'クラウド執事',
  'dovexMobile.newConv.hint': '最初のメッセージを送るとチャットが始まります',
  'dovexMobile.newConv.cloudDegradeNotice': '執事はクラウドで働いています',
  'dovexMobile.sendWakeTimeout': '執事はまだ準備中です。少し待ってから、もう一度送信してください。',
  'dovexMobile.sendWakeStuck':
    '執事がオンラインになっていません。一時的に利用できない可能性があります。しばらくしてからもう一度お試しください。',
  'dovexMobile.targetPicker.title': '執事を選択',
  'dovexMobile.targetPicker.firstrunSub': 'クラウド執事はいつでも準備万端です',
  'dovexMobile.targetPicker.hqFirstrunDesc': '数秒で開始 · 設定不要 · クラウドで実行',
  'conv.newThreadPlaceholder': '執事に話しかける…',
  'conv.inputPlaceholder': '執事に話しかける…',
  'dovexMobile.modelPicker.masked.best': 'トップモデル',
  'dovexMobile.modelPicker.masked.value': '賢くお得',
  'dovexMobile.modelPicker.masked.free': '無料モデル',
  'dovexMobile.modelPicker.locked': 'アップグレードで解放',
  'dovexMobile.modelPicker.desc.value': '賢く答えて、利用枠にもやさしい',
  'dovexMobile.modelPicker.desc.free': '無料、普段の質問向け',
  'dovexMobile.conv.modelUnknown': '無料モデル',
};
