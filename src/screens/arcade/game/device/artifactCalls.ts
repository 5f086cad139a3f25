/*
 * Reads the calls a page makes for device functions and plays the haptic ones. A message passes
 * through parseArtifactCall, which gives a typed call or null, and the haptic handler then applies
 * the brand switch, the still flag and the rate limit before it plays anything. The vibration shim
 * is the page's side of the same path: it posts haptic calls under the tag that the parser looks
 * for.
 */
import { brandFeatures } from '@/data/build/brands';
import { isRecord } from '@/data/http/jsonFields';
import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import { HAPTIC_STYLES, type HapticTier } from './haptics';
import { firstPartyGameHaptic } from './nativeCaps';
import { makeRateLimit } from './rateBucket';

/** Calls by which a page asks for something that only the device can do. Only haptics are served. */
export const ARTIFACT_BRIDGE_TAG = 'talvo.artifact.v1';
/** @uncalled */
export const ARTIFACT_CAPS = ['haptic', 'keepAwake', 'fullscreen', 'share'] as const;
/**
 * Counted in UTF-16 units after trimming; a longer field is dropped, not cut.
 */
export const SHARE_FIELD_MAX = 1024;

/**
 * As parsed, it has at least one field, and each field present is trimmed and not empty.
 */
export type ShareIntent = { title?: string; text?: string; url?: string };

export type ArtifactCall =
  | { cap: 'haptic'; arg: HapticTier }
  | { cap: 'keepAwake' | 'fullscreen'; arg: boolean }
  | { cap: 'share'; arg: ShareIntent };

export function parseArtifactCall(message: PageMessage): ArtifactCall | null {
  const call = ownFields(message, ARTIFACT_BRIDGE_TAG);
  if (!call) return null;
  const { cap, arg } = call;
  switch (cap) {
    case 'haptic': {
      // Only an absent argument falls back to light; null or an unknown style refuses the call.
      const style = HAPTIC_STYLES.find((known) => known === (arg === undefined ? 'light' : arg));
      return style ? { cap, arg: style } : null;
    }
    case 'share': {
      const intent = parseShareIntent(arg);
      return intent && { cap, arg: intent };
    }
    case 'keepAwake':
    case 'fullscreen':
      // Nothing is converted: 1 or the string true gives null.
      return typeof arg === 'boolean' ? { cap, arg } : null;
    default:
      return null;
  }
}

/**
 * A bad field costs only itself. The result is null when none is left, so { title: ' ' } makes the
 * whole share call null.
 */
export function parseShareIntent(value: unknown): ShareIntent | null {
  if (!isRecord(value)) return null;
  const intent: ShareIntent = {};
  for (const name of ['title', 'text', 'url'] as const) {
    const field = value[name];
    const text = typeof field === 'string' ? field.trim() : '';
    if (text && text.length <= SHARE_FIELD_MAX) intent[name] = text;
  }
  return Object.keys(intent).length > 0 ? intent : null;
}

// --- haptics

export const HAPTIC_BURST = 6;
export const HAPTIC_PER_SEC = 8;

/** Plays the haptics of one page, unless it is still. The result tells whether a message was such a call. */
export function makeHapticHandler() {
  // Made once and kept by the returned function, so a page needs to keep one handler; a new
  // handler for each message would start with a new limiter each time.
  const takeHaptic = makeRateLimit(HAPTIC_BURST, HAPTIC_PER_SEC);
  return (message: PageMessage, still: boolean, trace?: (line: string) => void): boolean => {
    // With the brand switch off, haptic calls too are answered with false, as if they were not
    // calls of this kind.
    const call = brandFeatures.arcadeGameVibrate ? parseArtifactCall(message) : null;
    if (call?.cap !== 'haptic') return false;
    // Still is tested first, so a silenced call does not draw on the rate limit. Both cases return
    // true because the message was a haptic call, though nothing is played.
    if (still || !takeHaptic()) return true;
    const result = firstPartyGameHaptic(call.arg, true);
    if (!result.done) trace?.(`game haptic style=${call.arg} SKIPPED reason=${result.reason}`);
    return true;
  };
}

/**
 * Caps the pulses of one pattern inside the shim. Later spans are still walked through but play
 * nothing: of fifteen spans of 10 ms, the pulses at 0 to 100 are played and those at 120 and 140
 * are not.
 */
export const GAME_VIBRATE_MAX_PULSES = 6;

/** Gives a page without vibration one that the app plays as haptics. */
export const GAME_VIBRATE_SHIM_JS = `(function(){try{
if(typeof navigator==='undefined'||typeof navigator.vibrate==='function')return;
function vibrateTierOf(ms){return ms>=45?'heavy':ms>=22?'medium':'light';}
function play(tier){try{
  var channel=window.ReactNativeWebView;
  if(channel)channel.postMessage(JSON.stringify({tag:'${ARTIFACT_BRIDGE_TAG}',cap:'haptic',arg:tier}));
}catch(e){}}
var talvo=window.talvo=window.talvo||{};
if(typeof talvo.haptic!=='function')talvo.haptic=function(style){
  play(style==='medium'||style==='heavy'?style:'light');
};
var pending=[];
function vibrate(pattern){
  if(document.hidden)return false;
  var spans;
  if(typeof pattern==='number')spans=[pattern];
  else if(pattern&&typeof pattern.length==='number')spans=Array.prototype.slice.call(pattern);
  else return false;
  pending.forEach(function(timer){clearTimeout(timer);});
  pending=[];
  var start=0,pulses=0;
  spans.forEach(function(span,index){
    if(typeof span!=='number'||!(span>0))return;
    if(index%2===0&&pulses<${GAME_VIBRATE_MAX_PULSES}){
      pulses+=1;
      if(start===0)play(vibrateTierOf(span));
      else pending.push(setTimeout(play,start,vibrateTierOf(span)));
    }
    start+=span;
  });
  return true;
}
try{Object.defineProperty(navigator,'vibrate',{configurable:true,writable:true,value:vibrate});}
catch(e){navigator.vibrate=vibrate;}
}catch(e){}})();`;
