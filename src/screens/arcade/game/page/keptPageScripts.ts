/** Lets the app silence a page that is kept out of sight: remembers every audio context it makes. */
export const AUDIO_HOOK_JS = `(function(){try{
if(window.__vzkAC)return;
var contexts=window.__vzkAC=[];
['AudioContext','webkitAudioContext'].forEach(function(name){
  var Original=window[name];
  if(!Original)return;
  function Context(){
    var context=Reflect.construct(Original,arguments,new.target||Context);
    contexts.push(context);
    return context;
  }
  Context.prototype=Original.prototype;
  try{Object.setPrototypeOf(Context,Original);}catch(e){}
  window[name]=Context;
});
}catch(e){}})();`;

const eachContextJs = (step: string): string => `(window.__vzkAC||[]).forEach(function(context){try{
${step}
}catch(e){}});`;

/** Silence. A context that the game has stopped by itself, as when muted, is left alone. */
export const PARK_JS = `(function(){
${eachContextJs(`if(context.state==='suspended'||context.state==='closed')return;
  context.__vzkParked=true;
  context.suspend().catch(function(){});`)}
try{document.querySelectorAll('audio,video').forEach(function(media){try{media.pause();}catch(e){}});}catch(e){}
})();true;`;

export const UNPARK_JS = `(function(){
${eachContextJs(`if(!context.__vzkParked)return;
  context.__vzkParked=false;
  context.resume().catch(function(){});`)}
})();true;`;
