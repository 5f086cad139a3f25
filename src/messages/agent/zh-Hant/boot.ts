/*
 * Startup texts in Traditional Chinese, covering progress, a crash and a lost connection.
 */
import type { Texts } from '../texts';

/**
 * net.body promises automatic retries, while crash.body asks the user to retry.
 */
export const boot: Texts = {
  'misc.boot.starting': '正在啟動應用程式…',
  'misc.boot.loading': '正在載入資源…',
  'misc.boot.crash.title': '出錯了',
  'misc.boot.crash.body': '啟動應用程式時發生錯誤，請重試。',
  'misc.boot.crash.retry': '重試',
  'misc.boot.net.loading': '載入中…',
  'misc.boot.net.title': '網路異常',
  'misc.boot.net.body': '目前無法連線，我們會自動持續重試。',
  'misc.boot.net.retry': '重試',
};
