/** A page's alerts cover the whole app, so one that opens them without end could never be left. */
const DIALOG_BURST = 5;
const DIALOG_PAUSE_MS = 3000;

/**
 * After a few dialogs without a pause, the next ones are declined unseen, and so are those of a silenced page: they
 * would lie over what the player went on to. The frames that a page makes have
 * dialogs of their own and count too: an empty one tells of its load while it is put in, and one with content is
 * reached before that runs.
 */
export const DIALOG_LIMIT_JS = `(function(){try{
if(window.__vzkDialogs)return;
var shown=0,closedAt=0,declined={confirm:false,prompt:null};
function limit(owner){try{
  if(owner.__vzkDialogs)return;
  owner.__vzkDialogs=true;
  ['alert','confirm','prompt'].forEach(function(name){
    var open=owner[name];
    owner[name]=function(){
      if(Math.abs(Date.now()-closedAt)>=${DIALOG_PAUSE_MS})shown=0;
      if(window.__vzkIsSilent||shown>=${DIALOG_BURST})return declined[name];
      shown+=1;
      try{return open.apply(owner,arguments);}finally{closedAt=Date.now();}
    };
  });
  function reachFrames(){for(var i=0;i<owner.length;i++)limit(owner[i]);}
  owner.document.addEventListener('load',reachFrames,true);
  new MutationObserver(reachFrames).observe(owner.document,{childList:true,subtree:true});
  var members=owner.HTMLIFrameElement.prototype;
  var content=Object.getOwnPropertyDescriptor(members,'contentWindow').get;
  Object.defineProperty(members,'contentWindow',{configurable:true,enumerable:true,get:function(){
    var inner=content.call(this);
    if(inner)limit(inner);
    return inner;
  }});
}catch(e){}}
limit(window);
}catch(e){}})();`;
