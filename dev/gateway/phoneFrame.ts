/**
 * The app is made for phones. In a wide window this script, first in the app's page, shows the same
 * address in a phone-sized frame, smaller where the window is low; in a narrow window, on a phone
 * held sideways, and inside that frame, it does nothing.
 * The closing "plaintext" turns the rest of the page into hidden text, so that the app starts once.
 */
const PHONE_FRAME = `<script>
(function () {
  if (window.top !== window || Math.min(innerWidth, screen.width, screen.height) <= 600) return;
  document.write('<style>' +
    'html,body{height:100%;margin:0}' +
    'body{display:grid;grid-template:100%/100%;place-items:center;overflow:hidden;background:' +
    'radial-gradient(46vw 60vh at 28% 22%,#3b2f7a99,#0000),' +
    'radial-gradient(42vw 56vh at 74% 80%,#0f5d6e80,#0000),#0a0b14}' +
    'main{padding:11px;border-radius:54px;background:linear-gradient(145deg,#3c4058,#14161f 38%,#232636);' +
    'box-shadow:0 0 0 1px #5a5f7d66,0 40px 90px #000b,0 0 140px #6a5cff2e}' +
    'iframe{display:block;width:412px;height:clamp(740px,100vh - 54px,892px);border:0;border-radius:43px;background:#0b0d16}' +
    '</style><body><main><iframe title="The app on a phone" allow="autoplay; clipboard-write; fullscreen"></iframe></main>');
  var frame = document.querySelector('iframe');
  (onresize = function () {
    document.querySelector('main').style.scale = Math.min(1, innerHeight / 794);
  })();
  frame.onload = function () {
    document.title = frame.contentDocument.title;
    frame.contentWindow.focus();
  };
  frame.src = location.href;
  document.write('<plaintext hidden>');
})();
</script>`;

/** Until the app has drawn, the page would be white. */
const DARK_GROUND = '<style>html{background:#0a0d0c}</style>';

export function withPhoneFrame(page: string): string {
  return page.replace(/<head\b[^>]*>/i, (tag) => tag + DARK_GROUND + PHONE_FRAME);
}
