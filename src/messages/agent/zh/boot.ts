/*
 * Startup texts in Simplified Chinese, covering progress, a crash and a lost connection.
 */
import type { Texts } from '../texts';

/**
 * net.retry offers a manual retry beside the automatic ones that net.body promises.
 */
export const boot: Texts = {
  'misc.boot.starting': '正在启动应用…',
  'misc.boot.loading': '正在加载资源…',
  'misc.boot.crash.title': '出错了',
  'misc.boot.crash.body': '应用启动时发生错误，请重试。',
  'misc.boot.crash.retry': '重试',
  'misc.boot.net.loading': '加载中…',
  'misc.boot.net.title': '网络异常',
  'misc.boot.net.body': '网络暂时不通，我们会自动持续重试。',
  'misc.boot.net.retry': '重试',
};
