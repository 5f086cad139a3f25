/*
 * Holds the Simplified Chinese texts for an app update, from notice to restart.
 */
import type { UpdateMessages } from './en';

/**
 * Must carry exactly the English keys to compile. Its wording is separate from the Traditional
 * map, so a change belongs in both.
 */
export const zh: UpdateMessages = {
  'list.update.btn': '应用更新',
  'list.update.sheetTitle': '发现新版本',
  'list.update.downloading': '正在下载新版本…',
  'list.update.metaSize': '更新包大小',
  'list.update.failed': '下载失败，将自动重试',
  'list.update.retry': '立即重试',
  'list.update.metaRuntime': '运行时版本',
  'list.update.metaCreatedAt': '发布时间',
  'list.update.metaId': '更新 ID',
  'list.update.close': '关闭',
  'list.update.reloadTitle': '新版本已就绪',
  'list.update.reloadMsg': '立即重启应用以启用新版本？',
  'list.update.reloadYes': '立即重启',
  'list.update.reloadNo': '稍后',
};
