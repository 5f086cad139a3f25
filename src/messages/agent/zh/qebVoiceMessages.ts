/*
 * Simplified Chinese texts for a diary of pet sounds: recording, replay, the user's verdict on a
 * translation, and the lines an overview quotes from it.
 */
import type { Texts } from '../texts';

/**
 * fb.none stands for a missing verdict and differs from fb.neutral, which is a verdict of its own.
 */
export const qebVoiceMessages: Texts = {
  'qeb.voice.title': '声音日记',
  'qeb.voice.count': '{n} 段',
  'qeb.voice.add': '＋ 录一段',
  'qeb.voice.empty.title': '还没有声音片段',
  'qeb.voice.empty.sub':
    '在对话里发一段汪汪或喵喵，管家会翻译出来存在这里。日子久了，就是毛孩子的声音相册。',
  'qeb.voice.empty.cta': '录一段或发一段',
  'qeb.voice.launchMsg': '我想发一段 {name} 的声音，帮我听听它在说什么。',
  'qeb.voice.listening': '正在听…',
  'qeb.voice.replay.preparing': '正在准备音频…',
  'qeb.voice.replay.gone': '这段声音没能保留下来',
  'qeb.voice.fb.like': '挺像',
  'qeb.voice.fb.neutral': '一般',
  'qeb.voice.fb.dislike': '不太像',
  'qeb.voice.fb.none': '还没评价',
  'qeb.voice.viewAll': '查看全部 {n} 条声音日记',
  'qeb.voice.viewLess': '收起',
  'qeb.voice.privacyFoot': '档案和声音日记只有你能看到，随时可以删除',
  'qeb.overview.lastVoice': '声音日记 · 「{quote}」',
  'qeb.overview.moodsFromNote': '来自最近 {n} 段声音日记',
  'qeb.overview.moodsFromShort': '来自最近 {n} 段',
};
