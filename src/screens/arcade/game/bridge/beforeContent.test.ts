/*
 * Runs the composed script in a fake page and checks which values it leaves on the window.
 */
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

import { composeBeforeContentInject } from './beforeContent';
import { openFakePage } from './fakePage';

function runInPage(script: string) {
  const { run, window } = openFakePage();
  run(script);
  return window;
}

test('the script names the player, the same every time, and leaves out missing parts', () => {
  const script = composeBeforeContentInject(undefined, false, 'window.a=1;', null, 'window.b=2;');
  const window = runInPage(script);
  expect(window).toMatchObject({ __vzkTermsHandled: true, a: 1, b: 2 });
  expect(window.__talvoHid).toMatch(/^h-[0-9a-f]{32}$/);
  // One joined part must give the same script as the separate ones, which also shows that the
  // player's id was kept between calls.
  expect(composeBeforeContentInject('window.a=1;window.b=2;')).toBe(script);

  // A stored id that could break out of a string literal is replaced, in the store as well.
  kvSet(KV_KEYS.hostPlayerId, '";alert(1)//');
  const next = runInPage(composeBeforeContentInject());
  expect(next.__talvoHid).toMatch(/^h-[0-9a-f]{32}$/);
  expect(kvGet(KV_KEYS.hostPlayerId)).toBe(next.__talvoHid);
});
