/*
 * Covers start-up progress, crash and connection failure in Japanese.
 */
import type { Texts } from '../texts';

/**
 * Both retry labels read '再試行' but have separate keys, so either can be reworded alone.
 */
export const boot: Texts = {
  'misc.boot.starting': 'アプリを起動中…',
  'misc.boot.loading': 'データを読み込み中…',
  'misc.boot.crash.title': '問題が発生しました',
  'misc.boot.crash.body': 'アプリを起動できませんでした。もう一度お試しください。',
  'misc.boot.crash.retry': '再試行',
  'misc.boot.net.loading': '読み込み中…',
  'misc.boot.net.title': 'ネットワークエラー',
  'misc.boot.net.body': '現在接続できません。自動で再接続を続けます。',
  'misc.boot.net.retry': '再試行',
};
