/*
 * Runs the generated install and answer scripts for real, to check that an interface is installed
 * once, that values survive as literals, and that the page's listener hears of an answer even when
 * the interface is absent or throws.
 */
import { runInNewContext } from 'node:vm';

import { answerScript, installScript } from './pageScript';

/**
 * Quotes, a backslash, a line break and U+2028 would each end or distort a literal that was not
 * escaped.
 */
const AWKWARD = `"double" 'single' \`tick\` \\ line\nbreak\u2028 </script><!-- \${x}`;

function newPage(extra: object = {}) {
  const posted: unknown[] = [];
  const window: Record<string, unknown> = {
    ReactNativeWebView: { postMessage: (text: string) => posted.push(JSON.parse(text)) },
    ...extra,
  };
  // Each run has a fresh global scope, but `window` is the same object, so what one script
  // installs is there for the next.
  const run = (script: string): unknown => runInNewContext(script, { window, console });
  return { window, posted, run };
}

test('an interface is installed once, and an answer reaches it and the page', () => {
  const { window, posted, run } = newPage();
  const install = (name: string) =>
    installScript(
      'window.__SHOP__',
      '[SHOP] ',
      `var callbacks=[function(){throw 1;},function(r){post({from:'${name}',r:r});}];
       window.__SHOP__={_deliver:function(r){callEach(callbacks,r);}};`,
    );
  // The second install finds the interface and returns, so the post comes from 'first'. It also
  // shows that the throwing callback does not stop the one after it.
  run(install('first') + install('second'));
  const acknowledged = jest.fn();
  window.__talvoHostAck = acknowledged;
  run(answerScript('window.__SHOP__', '_deliver', [{ title: AWKWARD }], { op: 'deliver' }));
  expect(posted).toEqual([{ from: 'first', r: { title: AWKWARD } }]);
  expect(acknowledged).toHaveBeenCalledWith({ op: 'deliver' });
});

test('a page without the interface, or with a broken one, is still told by its own listener', () => {
  const { run, window } = newPage({ __talvoHostAck: jest.fn() });
  const answer = answerScript('window.__SHOP__', '_deliver', [undefined], { op: 'deliver' });
  run(answer);
  window.__SHOP__ = {
    _deliver: () => {
      throw new Error('broken');
    },
  };
  run(answer);
  expect(window.__talvoHostAck).toHaveBeenCalledTimes(2);
});
