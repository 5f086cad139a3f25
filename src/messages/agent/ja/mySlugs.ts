/*
 * Holds the Japanese text for a page where users manage the addresses of their published games. It
 * covers the load, empty and expired-login states, the totals line, sorting and copying, then two
 * flows that each ask for confirmation: retiring an address and rolling back to an earlier
 * version. The wording rests on one quota rule: suspended and never-published addresses still take
 * a slot, while a retired one frees its slot yet stays with its owner. The `rel.` keys serve the
 * version list of a single address and repeat the load, retry and login states for it.
 */
import type { Texts } from '../texts';

/**
 * Most `stat.` entries have a leading space and no placeholder, so they read as suffixes to a
 * figure: 3 followed by ' 件公開中' gives '3 件公開中'. `stat.total` and `stat.quota` place their own
 * numbers, so used 3 and quota 5 read '3 / 5'. `claimedAt` and `lastDeployed` end in a space so
 * that a date can follow; trimming would join the two. Both copy-failure texts tell the user that
 * the text is already selected, which holds only if the caller selects it first. `rel.failed.gone`
 * likewise says the list has been refreshed, so it belongs after a reload.
 */
export const mySlugs: Texts = {
  'mySlugs.loading': 'アドレスを読み込み中…',
  'mySlugs.empty.title': '公開したゲームはまだありません',
  'mySlugs.empty':
    'ゲームを公開すると、ここにアドレスが表示されます。アドレスはずっとあなたのものです。',
  'mySlugs.unavailable':
    'アドレスを読み込めませんでした。アドレスは失われていません。もう一度お試しください。',
  'mySlugs.retry': '再試行',
  'mySlugs.unauthenticated':
    'ログインの有効期限が切れました。アドレスを見るには、もう一度ログインしてください。',
  'mySlugs.signIn': '再ログイン',
  'mySlugs.hint': '一度取得したアドレスはずっとあなたのもので、ほかの人が使うことはありません',
  'mySlugs.hint.slot':
    '停止中のアドレスも利用枠を使います。取り下げると利用枠が戻り、アドレスはあなたのものとして残ります。',
  'mySlugs.stat.serving': ' 件公開中',
  'mySlugs.stat.frozen': ' 件停止中、利用枠を使用',
  'mySlugs.stat.retired': ' 件取り下げ済み、利用枠は不使用',
  'mySlugs.stat.total': 'アドレス{n}件',
  'mySlugs.stat.quota': '利用枠の使用：{used} / {quota}',
  'mySlugs.stat.neverPublished': ' 件未公開、利用枠を使用',
  'mySlugs.stat.unknown': ' 件状態不明',
  'mySlugs.stat.size': ' 使用中（合計）',
  'mySlugs.stat.sizePartial': ' 使用中（合計、未集計{n}件）',
  'mySlugs.tag.showcase': 'ショーケース掲載中',
  'mySlugs.tag.template': 'リミックス可',
  'mySlugs.tag.template.tipWhat':
    'このゲームはテンプレートとして公開されたため、ソースがテンプレートライブラリにあります。ほかの人もテンプレートのショーケースから、自分のバージョンを作れます。',
  'mySlugs.tag.template.tipHow':
    'リミックスの可否は公開時に決めます。オフにするには、ゲームとして公開し直してください。',
  'mySlugs.tag.showcase.tip':
    '公開テンプレートのショーケースに掲載中で、誰でも見つけて開けます。掲載をやめてもカードが消えるだけで、アドレスはそのまま使えます。',
  'mySlugs.tag.frozen': '停止中',
  'mySlugs.tag.retired': '取り下げ済み',
  'mySlugs.retire': '取り下げ',
  'mySlugs.confirm.title': 'このゲームのアドレスを取り下げますか？',
  'mySlugs.confirm.body':
    'このアドレスではゲームを開けなくなり、訪問者には作者が取り下げたことが表示されます。利用枠は戻り、セーブデータとランキングは残ります。アドレスもあなたのもののままです。いつでも復元できます。',
  'mySlugs.confirm.cancel': '残す',
  'mySlugs.confirm.ok': '取り下げ',
  'mySlugs.confirm.working': '取り下げ中…',
  'mySlugs.retiredSection': '取り下げ済みのアドレス',
  'mySlugs.retiredNote':
    'これらのアドレスは公開を終了していますが、データは残っています。同じアドレスに公開すると復元できます。',
  'mySlugs.retireFailed.unavailable':
    'アドレスを取り下げられませんでした。変更はありません。もう一度お試しください。',
  'mySlugs.retireFailed.notOwned':
    'このアドレスはあなたのアカウントにないか、すでに存在しません。変更はありません。',
  'mySlugs.restore': '復元',
  'mySlugs.restoring': '復元中…',
  'mySlugs.restoreFailed.unavailable':
    'アドレスを復元できませんでした。変更はありません。もう一度お試しください。',
  'mySlugs.restoreFailed.quotaFull':
    'このアドレスを復元すると利用枠を超えます。先に別のアドレスを取り下げてください。',
  'mySlugs.claimedAt': '取得日： ',
  'mySlugs.live.serving': '公開中',
  'mySlugs.live.neverPublished': '未公開',
  'mySlugs.live.unknown': '状態を取得できません',
  'mySlugs.size.unknown': 'サイズを取得できません',
  'mySlugs.size.capped': '集計中の分あり',
  'mySlugs.lastDeployed': '最終公開： ',
  'mySlugs.sort.label': '並べ替え',
  'mySlugs.sort.lastPublish': '最終公開日',
  'mySlugs.sort.claimed': '取得日',
  'mySlugs.sort.name': '名前',
  'mySlugs.copy': 'コピー',
  'mySlugs.copied': 'コピーしました',
  'mySlugs.copyFailed':
    'アドレスをコピーできませんでした。選択してあるので、Ctrl+Cを押してください。',
  'mySlugs.copyAria': '「{slug}」のアドレスをコピー',
  'mySlugs.urlAria': 'ゲームのアドレス',
  'mySlugs.openAria': '「{slug}」を新しいタブで開く',
  'mySlugs.rel.show': 'バージョン履歴',
  'mySlugs.rel.hide': 'バージョンを隠す',
  'mySlugs.rel.loading': 'バージョンを読み込み中…',
  'mySlugs.rel.unavailable':
    'バージョン履歴を読み込めませんでした。公開したバージョンは失われていません。少し待ってからもう一度お試しください。',
  'mySlugs.rel.retry': '再試行',
  'mySlugs.rel.unauthenticated':
    'ログインの有効期限が切れました。バージョンを見るには、もう一度ログインしてください。',
  'mySlugs.rel.notOwned': 'このアドレスはあなたのものではないため、バージョンを見られません',
  'mySlugs.rel.empty': 'このアドレスにはまだ何も公開されていません',
  'mySlugs.rel.recentNote': '表示するのは最新の{n}件までです',
  'mySlugs.rel.current': '現在公開中',
  'mySlugs.rel.deployedUnknown': '公開日時を取得できません',
  'mySlugs.rel.rollback': 'このバージョンに戻す',
  'mySlugs.rel.pos.latest': '最新',
  'mySlugs.rel.pos.previous': '1つ前',
  'mySlugs.rel.pos.older': 'それ以前',
  'mySlugs.rel.copyId': 'バージョンIDをすべてコピー',
  'mySlugs.rel.copyFallback':
    'バージョンIDをコピーできませんでした。全体を選択してあるので、Ctrl+Cを押してください。',
  'mySlugs.rel.confirm.title': 'このバージョンに戻しますか？',
  'mySlugs.rel.confirm.body':
    '訪問者にはすぐにこのバージョンが表示されます。プレイヤーのセーブデータとランキングに影響はありません。今のバージョンにも、同じ操作でいつでも戻せます。',
  'mySlugs.rel.confirm.cancel': '今のバージョンのまま',
  'mySlugs.rel.confirm.ok': '戻す',
  'mySlugs.rel.confirm.working': '戻しています…',
  'mySlugs.rel.done': 'バージョンを戻しました。このバージョンが公開中です。',
  'mySlugs.rel.doneIdempotent': 'このバージョンはすでに公開中のため、変更はありません',
  'mySlugs.rel.failed.unavailable':
    'バージョンを戻せませんでした。公開中のバージョンに変更はありません。もう一度お試しください。',
  'mySlugs.rel.failed.busy':
    'このアドレスは公開またはバージョン切り替えの処理中です。終わってからもう一度お試しください。',
  'mySlugs.rel.failed.gone':
    '古いバージョンは自動で削除されるため、このバージョンは残っていません。一覧を更新したので、別のバージョンを選んでください。',
  'mySlugs.rel.failed.notOwned': 'このアドレスはあなたのものではないため、バージョンを戻せません',
  'mySlugs.rel.failed.unauthenticated':
    'ログインの有効期限が切れました。バージョンを戻すには、もう一度ログインしてください。',
};
