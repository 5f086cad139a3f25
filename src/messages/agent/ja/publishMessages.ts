/*
 * Carries the Japanese text of the game publishing flow, grouped by step. `s1` offers to create a
 * public link, `s2` lists the checks and asks for confirmation, `s3` shows the live link with its
 * controls, and `s5` lists versions to restore. The unnumbered keys cover loading and failed
 * actions.
 */
import type { Texts } from '../texts';

/**
 * `s3.live` already contains the 'v', so a bare number is expected: 4 gives 'v4'. The `s2` bodies
 * promise a secret scan that stops publishing and a separate play domain, so a change to either
 * behaviour needs new wording here.
 */
export const publishMessages: Texts = {
  'publish.loading': '読み込み中…',
  'publish.error': '読み込めませんでした。ネットワークを確認して、もう一度お試しください。',
  'publish.retry': '再試行',
  'publish.actionFailed': '操作を完了できませんでした。もう一度お試しください。',
  'publish.s1.title': 'このゲームを公開',
  'publish.s1.badge': '未公開 · 自分だけに表示',
  'publish.s1.point1':
    '公開されるのは読み取り専用のコピーです。プレイヤーができるのは遊ぶことだけで、シークレット、保存履歴、コードの変更が見えることはありません。',
  'publish.s1.point2': 'ログインもインストールもせずに、誰でもブラウザーですぐ遊べます',
  'publish.s1.point3':
    'いつでも前のバージョンに戻したり、公開を停止したりできます。リンクは変わりません。',
  'publish.s1.cta': '公開リンクを作成',
  'publish.s2.title': '公開前の安全確認',
  'publish.s2.check1.head': 'コードにシークレットの記載なし',
  'publish.s2.check1.body':
    '公開前にコードを検査します。シークレットがそのまま書かれている疑いがあれば公開を中止し、シークレットの保管庫にご案内します。',
  'publish.s2.check2.head': '読み取り専用の静的コピー',
  'publish.s2.check2.body':
    '公開されるのは、現在のチェックポイントの読み取り専用コピーです。書き込み用のエンドポイントやプロジェクト管理機能は含みません。',
  'publish.s2.check3.head': '独立したプレイ用ドメイン',
  'publish.s2.check3.body':
    '公開リンクは別のドメインにあり、ログイン情報から完全に切り離されています。アカウント情報がプレイヤーに渡ることはありません。',
  'publish.s2.confirm': '確認して公開',
  'publish.s2.cancel': 'キャンセル',
  'publish.s2.publishing': '公開処理中…',
  'publish.s3.title': '公開しました',
  'publish.s3.badge': '公開中 · 誰でも遊べます',
  'publish.s3.live': '公開中のバージョン v{n}',
  'publish.s3.copy': 'リンクをコピー',
  'publish.s3.copied': 'コピーしました ✓',
  'publish.s3.note': 'リンクは長期間有効で、どのブラウザーでも開けます',
  'publish.s3.manage': 'バージョンの管理と復元',
  'publish.s3.unpublish': '公開を停止',
  'publish.s3.unpublishing': '停止中…',
  'publish.s5.title': 'バージョン',
  'publish.s5.urlNote': '同じリンク：{url}',
  'publish.s5.liveBadge': '現在公開中',
  'publish.s5.restore': 'このバージョンに戻す',
  'publish.s5.restoring': '切り替え中…',
  'publish.s5.empty': 'チェックポイントはまだありません',
  'publish.s5.back': '戻る',
};
