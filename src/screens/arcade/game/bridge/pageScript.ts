/** How all bridges write the scripts that install an interface in a page or answer one of its calls. */

/** A value as a script literal: the only way by which values enter a script. */
export const scriptValue = (value: unknown): string => JSON.stringify(value) ?? 'null';

/** Several calls on every frame pass; a loop without end does not reach the app. */
const TELL_BURST = 200;
const TELLS_PER_MS = 0.3;

/**
 * Functions for the body of an installed interface:
 * `post(message)` sends an object to the app, `tell(message)` does so unless there are too many (for calls that
 * wait for no answer), `fire(name, detail)` dispatches a document event, and `callEach(callbacks, value)` calls
 * the page's callbacks in order. None of them ever throws.
 */
const pageHelpersJs = (consolePrefix: string): string => `
function post(message){try{
  var text=JSON.stringify(message),channel=window.ReactNativeWebView;
  if(channel&&typeof channel.postMessage==='function')channel.postMessage(text);
  else console.log(${scriptValue(consolePrefix)}+text);
}catch(e){}}
var told=0,toldAt=0;
function tell(message){
  var now=Date.now();
  told=Math.max(0,told-Math.max(0,now-toldAt)*${TELLS_PER_MS});
  toldAt=now;
  if(told>=${TELL_BURST})return;
  told+=1;
  post(message);
}
${FIRE_EVENT_JS}
function callEach(callbacks,value){callbacks.slice().forEach(function(callback){
  try{callback(value);}catch(e){}
});}`;

/** Declares `fire(name, detail)`, for scripts that bring their own frame. */
export const FIRE_EVENT_JS = `function fire(name,detail){try{
  var event;
  try{event=new CustomEvent(name,{detail:detail});}
  catch(e){event=document.createEvent('CustomEvent');event.initCustomEvent(name,false,false,detail);}
  document.dispatchEvent(event);
}catch(e){}}`;

/**
 * The script that installs one interface. `existing` is an expression that is true when the page
 * has it already, such as "window.__ADS__"; `body` may use the helpers above.
 */
export const installScript = (existing: string, consolePrefix: string, body: string): string =>
  `(function(){if(${existing})return;${pageHelpersJs(consolePrefix)}
${body}
})();true;`;

/**
 * The script that hands an answer to an interface and then tells the page's own listener.
 * `owner` is an expression for the interface, such as "window.__ADS__".
 */
export function answerScript(
  owner: string,
  member: string,
  args: readonly unknown[],
  acknowledgement: Readonly<Record<string, unknown>>,
): string {
  return `(function(){
try{var owner=${owner};if(owner&&owner.${member})owner.${member}(${args.map(scriptValue).join(',')});}catch(e){}
try{if(typeof window.__talvoHostAck==='function')window.__talvoHostAck(${scriptValue(acknowledgement)});}catch(e){}
})();true;`;
}
