/*
 * Gives settings pages their Japanese subtitles and status pills.
 */
import type { Texts } from '../texts';

/**
 * The `one` pills have the 1 written in, while `many` takes `{count}`: 3 gives '3件接続中'.
 */
export const qebSetHeadMessages: Texts = {
  'qeb.sethead.pets.sub': 'うちの子のプロフィール、健康記録、レポートをこのページで見られます',
  'qeb.sethead.pets.pill.one': '🐾 ペット1匹',
  'qeb.sethead.pets.pill.many': '🐾 ペット{count}匹',
  'qeb.sethead.terms.sub': '執事との約束ごとを、ここにまとめました',
  'qeb.sethead.privacy.sub': 'データの保存、利用、削除について、ここで説明しています',
  'qeb.sethead.apps.pill.one': '1件接続中',
  'qeb.sethead.apps.pill.many': '{count}件接続中',
  'qeb.sethead.apps.pill.none': '未接続',
  'qeb.sethead.appearance.pill.auto': 'システムに合わせる · {mode}',
};
