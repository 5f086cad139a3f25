/*
 * Explains in Japanese why a chat turn failed and what the user can do next. The key groups
 * separate exhausted quota, an unavailable model, a busy model with a retry countdown, an unknown
 * failure, and an unavailable saver price. Titles and bodies pair with the action labels, while
 * the catalog entries cover a model list that is empty or has just been refreshed.
 */
import type { Texts } from '../texts';

/**
 * Reset texts depend on how the time is known: `{mmss}` for a countdown, `{time}` for today or
 * tomorrow, `{date}` plus `{time}` for later, and no placeholder when unknown. `retryAfter.ready`
 * quotes the label of `action.retry`, so the two must change together. The saver bodies all state
 * that nothing was processed or charged; `terminal` suggests upgrading, while the other two
 * suggest trying later. Both $9.99 prices are fixed text.
 */
export const turnErrorMessages: Texts = {
  'turnError.usageLimit.title.free': '今日の無料利用枠を使い切りました',
  'turnError.usageLimit.title.freeWeekly': '7日間の無料利用枠を使い切りました',
  'turnError.usageLimit.title.generic': '利用枠を使い切りました',
  'turnError.usageLimit.title.member': '現在の期間の利用枠を使い切りました',
  'turnError.usageLimit.body.free':
    '続けるにはアップグレードするかクレジットを購入するか、利用枠のリセットをお待ちください',
  'turnError.usageLimit.body.member':
    'ご購読ありがとうございます。クレジットパックを購入すると、すぐに続けられます。',
  'turnError.usageLimit.body.credits': 'クレジットが残っているので、そのままチャットを続けられます',
  'turnError.usageLimit.creditsBalance': 'クレジット残高：{n}',
  'turnError.usageLimit.resetCountdown': '{mmss}後に無料でリセット',
  'turnError.usageLimit.resetAtToday': '今日の{time}にリセット',
  'turnError.usageLimit.resetAtTomorrow': '明日の{time}にリセット',
  'turnError.usageLimit.resetAtDate': '{date} {time}にリセット',
  'turnError.usageLimit.resetUnknown': '利用枠はまもなく自動でリセットされます',
  'turnError.usageLimit.restored.title': '利用枠が回復しました。チャットを続けられます。',
  'turnError.usageLimit.cta.upgrade': 'アップグレード · $9.99/月',
  'turnError.usageLimit.cta.buyCredits': '100 クレジットを購入 · $9.99',
  'turnError.usageLimit.cta.continue': 'チャットを続ける',
  'turnError.usageLimit.cta.retry': '後でもう一度試す',
  'turnError.usageLimit.cta.viewPricing': 'プランと料金を見る',
  'turnError.usageLimit.body.pricing': '続けるには、プランと料金をご確認ください。',
  'turnError.usageLimit.cta.viewUsage': '使用量とプランを見る',
  'turnError.usageLimit.cta.viewUsageOnly': '使用量を見る',
  'turnError.usageLimit.techDetails': '技術的な詳細',
  'turnError.modelUnavailable.title': '現在、このモデルは利用できません',
  'turnError.modelUnavailable.desc':
    '現在「{model}」は提供されていないため、このメッセージは処理されませんでした。続けるには、別のモデルに切り替えてください。',
  'turnError.modelBusy.title': 'モデルが混み合っています',
  'turnError.retryAfter.countdown':
    'モデルが混み合っています。{s}秒後に再試行できます。このメッセージはまだ処理されていません。',
  'turnError.retryAfter.readyTitle': '再試行できます',
  'turnError.retryAfter.ready':
    'モデルが空きました。このメッセージはまだ処理されていません。「再試行」をタップすると再送信します。',
  'turnError.unknown.title': 'この返信は完了しませんでした',
  'turnError.unknown.desc':
    '問題が発生し、このターンは完了しませんでした。もう一度試し、失敗が続く場合は別のモデルをお試しください。',
  'turnError.action.retry': '再試行',
  'turnError.action.retryCountdown': '再試行（{s}秒）',
  'turnError.action.switchModel': 'モデルを切り替え',
  'turnError.catalog.empty':
    '現在、モデルの一覧を表示できません。少し待ってからもう一度お試しください。',
  'turnError.catalog.reload': '再読み込み',
  'turnError.catalog.refreshed':
    'モデルの一覧を更新しました。選択していたモデルは提供が終了したため、利用できるモデルを選択しました。',
  'turnError.receipt.failed': '失敗 · 未処理',
  'turnError.saverUnavailable.title': '節約料金は利用できません',
  'turnError.saverUnavailable.body.terminal':
    '現在、このモデルは低価格での利用に対応していません。このメッセージは処理されておらず、請求も発生していません。続けるには別のモデルに切り替えるか、プランをアップグレードしてこのモデルを使ってください。',
  'turnError.saverUnavailable.body.retryable':
    '現在、節約モードが混み合っています。このメッセージは処理されておらず、請求も発生していません。続けるには別のモデルに切り替えるか、しばらくしてからもう一度お試しください。',
  'turnError.saverUnavailable.body.unknown':
    '現在、節約料金は利用できません。このメッセージは処理されておらず、請求も発生していません。続けるには別のモデルに切り替えるか、しばらくしてからもう一度お試しください。',
  'turnError.saverUnavailable.cta.switchModel': 'モデルを切り替え',
  'turnError.saverUnavailable.cta.retry': '後で再試行',
  'turnError.saverUnavailable.cta.viewPlans': 'プランを見てアップグレード',
  'turnError.saverUnavailable.eta': '約{sec}秒後に再試行',
  'turnError.saverUnavailable.etaNow': '再試行できます',
};
