/*
 * Covers the Japanese voice diary: recording, replay, feedback on a translation, and expanding the
 * list. It also holds the `qeb.overview.` lines that summarise recent entries elsewhere.
 */
import type { Texts } from '../texts';

/**
 * `lastVoice` adds the quotation brackets itself, so `{quote}` should arrive without them.
 */
export const qebVoiceMessages: Texts = {
  'qeb.voice.title': '声の日記',
  'qeb.voice.count': '{n}件',
  'qeb.voice.add': '＋ 録音する',
  'qeb.voice.empty.title': '声の記録はまだありません',
  'qeb.voice.empty.sub':
    '鳴き声をチャットで送ると、執事が翻訳してここに残します。続けるうちに、うちの子の声のアルバムになります。',
  'qeb.voice.empty.cta': '録音または送信する',
  'qeb.voice.launchMsg': '{name}の声を送ります。何を言っているのか教えてください。',
  'qeb.voice.listening': '聞いています…',
  'qeb.voice.replay.preparing': '音声を準備中…',
  'qeb.voice.replay.gone': 'この音声は保存できませんでした',
  'qeb.voice.fb.like': '合っていそう',
  'qeb.voice.fb.neutral': 'まあまあ',
  'qeb.voice.fb.dislike': '少し違う',
  'qeb.voice.fb.none': '未評価',
  'qeb.voice.viewAll': '声の記録{n}件をすべて見る',
  'qeb.voice.viewLess': '表示を減らす',
  'qeb.voice.privacyFoot': 'プロフィールと声の日記はあなただけに表示され、いつでも削除できます',
  'qeb.overview.lastVoice': '声の日記 · 「{quote}」',
  'qeb.overview.moodsFromNote': '最近の声の日記{n}件から',
  'qeb.overview.moodsFromShort': '最近の{n}件から',
};
