/*
 * Holds the Traditional Chinese texts for an app update, from notice to restart.
 */
import type { UpdateMessages } from './en';

/**
 * Exported in camel case because `zh-Hant` is no valid identifier. The type holds it to the same
 * keys as the English map.
 */
export const zhHant: UpdateMessages = {
  'list.update.btn': 'App 更新',
  'list.update.sheetTitle': '有新版本了',
  'list.update.downloading': '正在下載新版本…',
  'list.update.metaSize': '更新大小',
  'list.update.failed': '下載失敗，會自動再試',
  'list.update.retry': '立即重試',
  'list.update.metaRuntime': '執行環境版本',
  'list.update.metaCreatedAt': '發布時間',
  'list.update.metaId': '更新 ID',
  'list.update.close': '關閉',
  'list.update.reloadTitle': '新版本準備好了',
  'list.update.reloadMsg': '要現在重新啟動 App，換成新版本嗎？',
  'list.update.reloadYes': '重新啟動',
  'list.update.reloadNo': '稍後',
};
