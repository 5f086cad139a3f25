import { brandFeatures } from '@/data/build/brands';
import { mintUuidV4 } from '@/data/build/deviceId';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';
import { scriptValue } from './pageScript';

import { ARTIFACT_BRIDGE_TAG } from './artifactCalls';

/** What the app puts into every game page ahead of the page's own scripts. */

/** The whole script: who plays, the terms, the given parts in their order, and a closing value. */
export function composeBeforeContentInject(...parts: readonly unknown[]): string {
  const texts = parts.filter((part) => typeof part === 'string');
  const terms = brandFeatures.arcadeTermsOnce ? 'window.__vzkTermsHandled=true;' : '';
  return `${hostPlayerIdInjection(hostPlayerId())}${terms}${texts.join('')}true;`;
}

// --- the player, anonymous and the same for the life of the installation

export const HOST_PLAYER_ID_RE = /^[A-Za-z0-9_-]{6,64}$/;

type PlayerIdStore = {
  get(): string | undefined;
  set(id: string): void;
  uuid(): string;
};

export function resolveHostPlayerId(store: PlayerIdStore): string {
  const stored = store.get();
  if (stored !== undefined && HOST_PLAYER_ID_RE.test(stored)) return stored;
  const minted = `h-${store.uuid().replaceAll('-', '')}`.slice(0, 64);
  store.set(minted);
  return minted;
}

export const hostPlayerId = (): string =>
  resolveHostPlayerId({
    get: () => kvGet(KV_KEYS.hostPlayerId),
    set: (id) => kvSet(KV_KEYS.hostPlayerId, id),
    uuid: mintUuidV4,
  });

export const hostPlayerIdInjection = (id: string): string =>
  HOST_PLAYER_ID_RE.test(id) ? `window.__talvoHid=${scriptValue(id)};` : '';

// --- vibration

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

// --- the pages' own invitations to remix, which the arcade does not offer

export const REMIX_CTA_STYLE_ID = '__talvoNoRemix';

export const REMIX_CTA_SELECTORS = [
  '#ctaOut',
  '.cta-out',
  '.ctaRemix',
  '#talvo-remix-cta',
  '[data-talvo-remix-cta]',
  '#remixBtn',
  '#remixbtn',
  '#btn-remix',
  '#btnRemixWin',
  '#btnRemixLose',
  '#btnRemixYes',
  '#btnRemixNo',
  '#btnRemixDead',
  '#remixHint',
  '#remix-badge',
  '#hubRemixChip',
  '#tabRemix',
  '.stab[data-tab="remix"]',
  '#coldLandingCta',
  '.rk-bar',
  '.rk-toast',
];

const HIDDEN = 'display:none!important;visibility:hidden!important;pointer-events:none!important';

export const REMIX_CTA_SUPPRESS_JS = `(function(){try{
var rule=${scriptValue(`${REMIX_CTA_SELECTORS.join(',')}{${HIDDEN}}`)};
function add(){try{
  if(document.getElementById('${REMIX_CTA_STYLE_ID}'))return;
  var style=document.createElement('style');
  style.id='${REMIX_CTA_STYLE_ID}';
  style.textContent=rule;
  (document.head||document.documentElement).appendChild(style);
}catch(e){}}
if(document.head||document.documentElement)add();
document.addEventListener('DOMContentLoaded',add);
}catch(e){}})();`;
