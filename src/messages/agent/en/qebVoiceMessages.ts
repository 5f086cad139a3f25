/*
 * Supplies the English wording for a diary of pet voice clips: recording, replaying, rating how a
 * translation sounds, and expanding the list. Two texts for an overview draw on the same clips.
 */
import type { Texts } from '../texts';

/**
 * `moodsFromNote` stands alone as a caption, while `moodsFromShort` starts in lower case to
 * continue a sentence. `lastVoice` already has the quotation marks, so pass `{quote}` without its
 * own or they double.
 */
export const qebVoiceMessages: Texts = {
  'qeb.voice.title': 'Voice diary',
  'qeb.voice.count': '{n} clips',
  'qeb.voice.add': '+ Record one',
  'qeb.voice.empty.title': 'No voice clips yet',
  'qeb.voice.empty.sub':
    "Send a bark or a meow in the chat, and your butler translates it and keeps it here. Over time, it becomes your pet's voice album.",
  'qeb.voice.empty.cta': 'Record or send a clip',
  'qeb.voice.launchMsg':
    "I'd like to send a clip of {name}'s voice — help me hear what they're saying.",
  'qeb.voice.listening': 'Listening…',
  'qeb.voice.replay.preparing': 'Getting the audio ready…',
  'qeb.voice.replay.gone': "This clip couldn't be kept",
  'qeb.voice.fb.like': 'Sounds right',
  'qeb.voice.fb.neutral': 'So-so',
  'qeb.voice.fb.dislike': 'Not quite',
  'qeb.voice.fb.none': 'Not rated yet',
  'qeb.voice.viewAll': 'View all {n} voice entries',
  'qeb.voice.viewLess': 'Show fewer',
  'qeb.voice.privacyFoot':
    'The profile and the voice diary are visible only to you, and you can delete them anytime',
  'qeb.overview.lastVoice': 'Voice diary · “{quote}”',
  'qeb.overview.moodsFromNote': 'From their last {n} voice diary clips',
  'qeb.overview.moodsFromShort': 'from the last {n} clips',
};
