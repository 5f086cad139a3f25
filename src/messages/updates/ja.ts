/*
 * Holds the Japanese texts for an app update, through download, failure and restart.
 */
import type { UpdateMessages } from './en';

/**
 * A key missing here fails the type check, so no English text steps in for it at this point.
 */
export const ja: UpdateMessages = {
  'list.update.btn': 'アプリの更新',
  'list.update.sheetTitle': '新しいバージョンがあります',
  'list.update.downloading': '更新をダウンロード中…',
  'list.update.metaSize': '更新のサイズ',
  'list.update.failed': 'ダウンロードできませんでした。自動で再試行します。',
  'list.update.retry': '今すぐ再試行',
  'list.update.metaRuntime': 'ランタイムバージョン',
  'list.update.metaCreatedAt': '公開日時',
  'list.update.metaId': '更新ID',
  'list.update.close': '閉じる',
  'list.update.reloadTitle': '更新の準備ができました',
  'list.update.reloadMsg': 'アプリを再起動して、新しいバージョンを適用しますか？',
  'list.update.reloadYes': '再起動',
  'list.update.reloadNo': 'あとで',
};
