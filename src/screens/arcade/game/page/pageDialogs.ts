/** A page's alerts cover the whole app, so one that opens them without end could never be left. */
const DIALOG_BURST = 5;
const DIALOG_PAUSE_MS = 3000;

/** After a few dialogs without a pause, the next ones are declined unseen. */
export const DIALOG_LIMIT_JS = `(function(){try{
if(window.__vzkDialogs)return;
window.__vzkDialogs=true;
var shown=0,closedAt=0,declined={confirm:false,prompt:null};
['alert','confirm','prompt'].forEach(function(name){
  var open=window[name];
  window[name]=function(){
    if(Math.abs(Date.now()-closedAt)>=${DIALOG_PAUSE_MS})shown=0;
    if(shown>=${DIALOG_BURST})return declined[name];
    shown+=1;
    try{return open.apply(window,arguments);}finally{closedAt=Date.now();}
  };
});
}catch(e){}})();`;
