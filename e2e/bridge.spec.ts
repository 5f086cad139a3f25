/*
 * Tests what a game's page and the app say to each other: ads, reward hooks, purchases,
 * experiments, reports and vibration. Most tests open a lab page from the arcade, press a button
 * in it, answer the sheet that the app may show and compare what the page heard. The world sets
 * balances and planned ads beforehand, plants faults and lists the spend requests, so a purchase
 * can be checked from both ends. The last two tests do without the app and run its page scripts on
 * bare pages.
 */
import { CONTENT_DRAWN_JS } from '../src/screens/arcade/game/page/firstFrame.ts';
import { DIALOG_LIMIT_JS } from '../src/screens/arcade/game/page/pageDialogs.ts';
import { openArcade, runInGame, store } from './app.ts';
import { labOn, layersToLeave, openLab } from './lab.ts';
import { expect, test } from './world.ts';

const SPEND = '/dovex/gems/spend';

test('the page finds everything in place before its own content', async ({ page }) => {
  await openArcade(page);
  const lab = await openLab(page);
  await expect(lab.state('player')).toHaveText(/^[\w-]{6,64}$/);
  await expect(lab.state('terms-handled')).toHaveText('true');
  await expect(lab.state('remix-button')).toHaveText('hidden');
});

test('a page that asks for an ad hears how it ended', async ({ page, world }) => {
  await openArcade(page);
  await world.planAds('consent_denied', 'earned', 'dismissed', 'error_after_reward', 'no_fill');
  const lab = await openLab(page);
  // The nth answer belongs to the nth planned ad. An error after the reward still earns the 10,
  // just as a plain success does. The closing brace in the earned answers makes sure that no
  // reason follows the amount.
  const answers = [
    '"earned":false,"amount":0,"reason":"consent_denied"',
    '"earned":true,"amount":10}',
    '"earned":false,"amount":0,"reason":"dismissed"',
    '"earned":true,"amount":10}',
    '"earned":false,"amount":0,"reason":"no_fill"',
  ];
  for (const answer of answers) {
    await lab.press('ads-revive');
    // Answers of earlier rounds stay in the log, hence last(). No two neighbouring answers are
    // alike, so the one from the round before can't pass for the new one.
    await expect(lab.heard('ads-revive').last()).toContainText(answer);
  }
  await lab.press('ads-interstitial-id');
  await expect(lab.heard('ads-interstitial-id')).toContainText(
    '{"reqId":"lab_request","shown":false,"reason":"brand_off"}',
  );
});

test('a reward hook is answered on the first day too', async ({ page }) => {
  await openArcade(page);
  const lab = await openLab(page);
  // On the first day of an install nothing is offered yet.
  await lab.press('hooks-revive');
  await expect(lab.heard('onGrant')).toContainText(
    '{"hook":"revive","granted":false,"amount":0,"contentId":"lab-1"}',
  );
  await expect(lab.heard('rvmomentgrant', 'event')).toContainText('"moment":"fail"');
  await lab.press('hooks-unlock');
  await expect(lab.heard('onGrant')).toHaveCount(2);
  // Checked only after the second onGrant has arrived. The unlock gets its answer but no further
  // event, so the one from the revive stays alone.
  await expect(lab.heard('rvmomentgrant', 'event')).toHaveCount(1);
});

test('a purchase is confirmed, paid and delivered; another is cancelled', async ({
  page,
  world,
}) => {
  // openArcade returns the id that setGems needs, and only once a session exists.
  await world.setGems(await openArcade(page), 120);
  const lab = await openLab(page);
  await expect(lab.state('wallet')).toContainText('"gems":120');

  await lab.press('iap-continue');
  await expect(page.getByTestId('arcade-iap-sheet')).toContainText('Spend 50 Gems?');
  await page.getByTestId('arcade-iap-confirm').click();
  // The item costs 50, so 120 - 50 = 70 are left.
  await expect(lab.heard('onDeliver')).toContainText('"sku":"continue","ok":true,"balance":70');
  await expect(lab.state('wallet')).toHaveText('{"gems":70,"inv":{"continue":1},"synced":true}');

  // Empties the log, so that the next look at onDeliver finds the answer to the second purchase
  // alone.
  await lab.clear();
  await lab.press('iap-gold-pack');
  await expect(page.getByTestId('arcade-iap-item')).toHaveCount(3);
  await page.getByTestId('arcade-iap-cancel').click();
  await expect(lab.heard('onDeliver')).toContainText(
    '{"sku":"gold_pack","ok":false,"balance":70,"reason":"cancelled"}',
  );
  // The cancelled purchase must not have reached the gateway at all.
  expect(await world.requests(SPEND)).toHaveLength(1);
});

test('a page that asks for gems just before each tap of its game gets none', async ({
  page,
  world,
}) => {
  await world.setGems(await openArcade(page), 500);
  await page.clock.install();
  const lab = await openLab(page);
  await lab.press('iap-continue');
  const confirm = page.getByTestId('arcade-iap-confirm');
  await expect(confirm).toBeEnabled();
  // Measured in a first sheet that is then cancelled, because the taps below go to this spot
  // whether or not a button lies there.
  const box = await confirm.boundingBox();
  await page.getByTestId('arcade-iap-cancel').click();
  await layersToLeave(page);

  // A minute ahead, since the clock can't be paused at a time already past. From here on time
  // passes only through runFor.
  await page.clock.pauseAt(Date.now() + 60_000);
  // In each round the page asks anew, 100 ms pass, and a tap meant for the game falls where the
  // confirm button would be. The price changes between 1 in odd rounds and 0 in even ones, so no
  // request equals the one before it.
  for (let tap = 1; tap <= 10; tap++) {
    await runInGame(page, 'bridge-lab', `__IAP__.purchase('continue', { price: ${tap % 2} })`);
    await page.clock.runFor(100);
    await page.mouse.click(box!.x + box!.width / 2, box!.y + box!.height / 2);
  }
  await expect(page.getByTestId('arcade-iap-sheet')).toContainText('Spend 1 Gem?');
  expect(await world.requests(SPEND)).toEqual([]);
  // After 700 ms more without a new request, a press on the same button counts as meant and has to
  // buy, once.
  await page.clock.runFor(700);
  await confirm.click();
  await expect.poll(() => world.requests(SPEND)).toHaveLength(1);
  // The page named a price of 1 for an item that costs 50, and the player has to be told of the
  // difference.
  await expect(page.getByTestId('arcade-iap-dearer')).toHaveText('This cost 50 Gems, not 1');
});

test('a player whose first request for a session failed buys within seconds', async ({
  page,
  world,
}) => {
  // Planted before the arcade opens, because the app asks for its guest session as it starts.
  await world.addFault({ path: '/dovex/auth/guest', status: 503 });
  await world.setGems(await openArcade(page), 120);
  const lab = await openLab(page);
  await lab.press('iap-continue');
  await page.getByTestId('arcade-iap-confirm').click();
  await expect(lab.heard('onDeliver')).toContainText('"sku":"continue","ok":true,"balance":70');
  // An empty pattern fits any request. So this demands exactly two, the first of them failed, and
  // leaves the status of the second open.
  expect(await world.requests('/dovex/auth/guest')).toMatchObject([{ status: 503 }, {}]);
});

test('a purchase whose answer was lost is charged once', async ({ page, world }) => {
  await world.setGems(await openArcade(page), 120);
  await world.addFault({ path: SPEND, lose: true });
  const lab = await openLab(page);

  await lab.press('iap-continue');
  await page.getByTestId('arcade-iap-confirm').click();
  await expect(page.getByTestId('arcade-iap-hint')).toContainText('You need to be online to buy');
  await page.getByTestId('arcade-iap-cancel').click();
  await expect(lab.heard('onDeliver')).toContainText('"ok":false,"balance":120,"reason":"offline"');

  await lab.clear();
  await lab.press('iap-continue');
  await page.getByTestId('arcade-iap-confirm').click();
  await expect(lab.heard('onDeliver')).toContainText('"ok":true,"balance":70');
  const [lost, repeated] = await world.requests(SPEND);
  // The repeat must be the same request to the last field, with nothing that marks it as a new
  // purchase. Had both been charged, 120 - 50 - 50 = 20 gems would be left instead of the 70 seen
  // above.
  expect(repeated?.body).toEqual(lost?.body);
});

test('a purchase under way goes on when its sheet is closed', async ({ page, world }) => {
  await world.setGems(await openArcade(page), 120);
  // The delay of a second keeps the request open while the sheet is closed.
  await world.addFault({ path: SPEND, delayMs: 1000 });
  const lab = await openLab(page);
  await lab.press('iap-continue');
  await page.getByTestId('arcade-iap-confirm').click();
  await page.getByTestId('arcade-iap-cancel').click();
  await expect(page.getByTestId('arcade-iap-sheet')).toHaveCount(0);
  // A list of one pattern demands exactly one delivery, so closing the sheet may not report a
  // cancelled purchase besides the one that succeeded.
  await expect(lab.heard('onDeliver')).toHaveText([/"ok":true,"balance":70/]);
});

test('a purchase beyond the balance or refused by the shop is told, not made', async ({
  page,
  world,
}) => {
  await world.setGems(await openArcade(page), 40);
  const lab = await openLab(page);
  const sheet = page.getByTestId('arcade-iap-sheet');

  await lab.press('iap-continue');
  await expect(sheet).toContainText('You need 50, you have 40');
  await page.getByTestId('arcade-iap-cancel').click();

  for (const [status, hint] of [
    [403, 'This item is not available right now'],
    [503, 'Service unavailable, please try again later'],
  ] as const) {
    await world.addFault({ path: SPEND, status });
    await lab.press('iap-booster');
    await page.getByTestId('arcade-iap-confirm').click();
    await expect(sheet).toContainText(hint);
    await page.getByTestId('arcade-iap-cancel').click();
  }
  // The log is not cleared in between, so it holds one delivery per attempt, in order. Each sheet
  // was closed with the same cancel button, yet only the first attempt counts as cancelled: the
  // 403 gives rejected, the 503 gives service. The balance stays at 40 throughout.
  await expect(lab.heard('onDeliver')).toHaveText([
    /"continue","ok":false,"balance":40,"reason":"cancelled"/,
    /"booster","ok":false,"balance":40,"reason":"rejected"/,
    /"booster","ok":false,"balance":40,"reason":"service"/,
  ]);
});

test('a player keeps the arm of an experiment', async ({ page, world }) => {
  await openArcade(page);
  const configuration = await page.request.get(`${world.appOrigin}/app-config/experiments.json`, {
    headers: { host: new URL(world.gatewayOrigin).host },
  });
  let lab = await openLab(page);
  await lab.press('ab-refresh');
  await expect(lab.heard('talvo:ab:deliver', 'event')).toContainText('{"layers":{}}');

  // Up to here the app knew no layers, as the empty answer above shows. The configuration is
  // written into its storage by hand, and each openArcade in the loop starts the app with it.
  await store(page, 'nupa.exp.config.v1', await configuration.text());
  const arms: string[] = [];
  for (let start = 1; start <= 2; start++) {
    // The address itself starts the lab, so labOn takes the place of openLab.
    await openArcade(page, '/arcade?play=live-bridge-lab');
    lab = await labOn(page);
    // On a machine under load, a page that has just come may miss a tap.
    await expect(async () => {
      await lab.layer('level_pace');
      await lab.press('ab-variant');
      const asked = lab.heard('ab-variant', 'call').last();
      // A short limit of its own, so that a missed tap is soon repeated by toPass instead of using
      // up the whole wait.
      await expect(asked).toContainText('level_pace', { timeout: 1000 });
    }).toPass();
    const answer = await lab.heard('ab-variant', 'value').last().innerText();
    // The logged line ends with the answer after a blank. Its last word is kept with the quotation
    // marks, which the pattern below therefore contains.
    arms.push(answer.split(' ').at(-1) ?? '');
  }
  expect(arms[0]).toMatch(/^"(steady|swift)"$/);
  // Equality means something only because the first arm was found to be a real one.
  expect(arms[1]).toBe(arms[0]);
});

test('what a game reports arrives under its own name', async ({ page, world }) => {
  await openArcade(page);
  const lab = await openLab(page);
  await lab.press('game-level-start');
  await lab.press('game-level-lose');
  await lab.press('game-score');
  // Each pixel is a list of pairs of name and value. Those of the type Game are reduced to four
  // fields joined by blanks: live-bridge-lab, Level, Start and lab-level make the first line
  // expected below. The pixels are fetched anew at each poll, since they may arrive late.
  const reports = async () =>
    (await world.pixels())
      .map((pixel) => new Map(pixel))
      .filter((pixel) => pixel.get('eventType') === 'Game')
      .map((pixel) =>
        ['Source', 'eventSubType', 'eventAction', 'subId'].map((name) => pixel.get(name)).join(' '),
      );
  for (const report of [
    'live-bridge-lab Level Start lab-level',
    'live-bridge-lab Level Lose lab-level',
    'live-bridge-lab Score Report points',
  ]) {
    await expect.poll(reports).toContain(report);
  }
});

test('the page vibrates the phone through the app, and can close itself', async ({ page }) => {
  await page.addInitScript(() => {
    const pulses: unknown[] = [];
    Object.assign(window, { pulses });
    // Records the pulse instead of vibrating. push returns the new length, so the comparison gives
    // true, as vibrate does on success.
    navigator.vibrate = (pattern) => pulses.push(pattern) > 0;
  });
  await openArcade(page);
  const lab = await openLab(page);
  // Init scripts run in frames too, and each window gets its own list. This reads the list of the
  // app's window, so a pulse made by the game's frame itself would not count.
  const pulses = () => page.evaluate('pulses.length');
  await lab.press('host-haptic-heavy');
  await expect.poll(pulses).toBe(1);
  await lab.press('host-back');
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test('the dialogs of a page have an end, also those that come from frames of its making', async ({
  page,
  world,
}) => {
  let dialogs = 0;
  // Once there is a listener, Playwright no longer closes dialogs by itself; one left unanswered
  // would block the page.
  page.on('dialog', (dialog) => {
    dialogs += 1;
    void dialog.accept();
  });
  // In the first form the page calls alert on an empty frame it has made; in the second a script
  // inside the frame calls it.
  for (const frame of [
    '<iframe></iframe>',
    '<iframe srcdoc="<script>alert()</script>"></iframe>',
  ]) {
    // Loaded again for each form, so that the limit starts afresh. Its script has to run before
    // the first frame is added.
    await page.goto(world.pageOrigin('bridge-lab'));
    dialogs = 0;
    await page.evaluate(DIALOG_LIMIT_JS);
    await page.evaluate(async (html) => {
      for (let i = 0; i < 12; i++) {
        document.body.insertAdjacentHTML('beforeend', html);
        const added = document.body.lastElementChild;
        // The script in a srcdoc frame runs while the frame loads, so its load is awaited. An
        // empty frame can be used at once, and the last entry of window is the one just added.
        if (html.includes('srcdoc')) {
          await new Promise((loaded) => added?.addEventListener('load', loaded));
        } else window[window.length - 1]?.alert();
      }
    }, frame);
    // Twelve frames, one alert each, and five dialogs: the limit counts for the page as a whole,
    // not for each frame.
    expect(dialogs).toBe(5);
  }
});

/** A picture that only a worker draws. */
const WORKER_CANVAS = `<canvas id="board"></canvas><script>
  const board = document.getElementById('board').transferControlToOffscreen();
  const draw = "onmessage = ({ data }) => data.getContext('2d').fillRect(0, 0, 300, 150)";
  new Worker(URL.createObjectURL(new Blob([draw]))).postMessage(board, [board]);
</script>`;

test('a page tells that it shows something, whoever draws it, also when a file never comes', async ({
  page,
  world,
}) => {
  const origin = world.pageOrigin('bridge-lab');
  const answerWith = (path: string, body: string) =>
    page.route(path, (route) => route.fulfill({ contentType: 'text/html', body }));
  // A handler that does nothing leaves the request open for good, so a page with this picture
  // never finishes loading.
  await page.route('**/never', () => {});
  await answerWith('**/frame', 'Play<img src="/never">');
  // In turn: text, a frame of the same origin, a frame of another origin, a canvas drawn by a
  // worker, and coloured boxes without any text.
  for (const content of [
    'Play<img src="/never">',
    `<iframe src="${origin}/frame"></iframe>`,
    `<iframe src="${world.pageOrigin('sky-stack')}/frame"></iframe>`,
    `${WORKER_CANVAS}<img src="/never">`,
    '<main><i></i><i></i></main><img src="/never">',
  ]) {
    // The route added last is asked first, so each round's page replaces the one before.
    // ReactNativeWebView must exist before the script that reports to it; its postMessage keeps
    // the latest text in a global variable.
    await answerWith(
      `${origin}/page`,
      `<!doctype html><style>
        iframe, canvas, main { display: block; width: 100%; height: 90vh }
        i { display: block; width: 50px; height: 50px; background: red }
      </style>
      <script>
        ReactNativeWebView = { postMessage: (text) => (heard = text) };
        ${CONTENT_DRAWN_JS}
      </script>${content}`,
    );
    // Waits only until the answer begins to arrive. Waiting for the load event would never end
    // while the picture is outstanding.
    await page.goto(`${origin}/page`, { waitUntil: 'commit' });
    await expect.poll(() => page.evaluate('window.heard')).toContain('contentDrawn');
  }
});
