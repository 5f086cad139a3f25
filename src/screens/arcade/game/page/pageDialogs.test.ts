import { openFakePage } from '@/screens/arcade/game/bridge/fakePage';

import { DIALOG_LIMIT_JS } from './pageDialogs';
import { AUDIO_HOOK_JS, PARK_JS, UNPARK_JS } from './pageSound';

test('a page that asks until it gets an answer is told no after a few dialogs, and may ask again later', () => {
  let now = 1_000_000;
  const prompt = jest.fn(() => '');
  const page = openFakePage({
    prompt,
    alert: jest.fn(),
    confirm: () => true,
    Date: { now: () => now },
  });
  page.run(DIALOG_LIMIT_JS);
  expect(page.run(`var name='';while(name==='')name=prompt('Your name?');name`)).toBeNull();
  // The clock stands still, so five prompts open and return empty text; the sixth is declined with
  // null, which ends the loop.
  expect(prompt.mock.calls).toEqual(Array(5).fill(['Your name?']));
  expect(page.run('confirm()')).toBe(false);
  now += 3000;
  expect(page.run('confirm()')).toBe(true);
});

test('a silenced page gets no dialog over what the player went on to', () => {
  const alert = jest.fn();
  const document = { addEventListener() {}, querySelectorAll: () => [] };
  const page = openFakePage({ alert, confirm: () => true, prompt: () => 'Ada', document });
  page.run(DIALOG_LIMIT_JS + AUDIO_HOOK_JS + PARK_JS);
  // `join` writes undefined and null as empty text, so this is undefined, false and null.
  expect(page.run('[alert(),confirm(),prompt()].join()')).toBe(',false,');
  expect(alert).not.toHaveBeenCalled();
  page.run(UNPARK_JS);
  expect(page.run('prompt()')).toBe('Ada');
});
