/*
 * Opens the web build in a browser and checks its start from two sides: what the page shows and
 * what the gateway logged. Every test runs against its own `world`, so logs, faults and stored
 * sessions don't mix. A reload stands for a restart, since the browser's storage outlives it.
 * Requests, events and pixels may arrive after the screen does, so they are polled before anything
 * is concluded from them.
 */
import { agreeToTerms, homeCard, openArcade, readStored, store } from './app.ts';
import { expect, test, valueOf } from './world.ts';

const FEED = '/gamehub/feed.json';
const TELEMETRY = '/rt/zelk/remote/control/telemetry';

test('a new player becomes a guest once, and is the same one after a restart', async ({
  page,
  world,
}) => {
  await openArcade(page);
  const token = await readStored(page, 'nupa.session');
  // The whole list is compared, so a third feed request would fail too. The first goes out without
  // `who`, the second with it.
  await expect
    .poll(async () => (await world.requests(FEED)).map(({ query }) => query))
    .toEqual([{ stage: 'beta' }, { stage: 'beta', who: 'me' }]);
  // Distinct values over all pixels: one entry means that they agree. An empty log gives an empty
  // list, so the poll goes on until a pixel has come.
  const installs = async () => [
    ...new Set((await world.pixels()).map((pixel) => valueOf(pixel, 'uuid'))),
  ];
  await expect.poll(installs).toEqual([expect.stringMatching(/^[\w-]{36}$/)]);
  const install = await installs();

  // Empties the gateway's log but not the browser's storage, so what is counted below belongs to
  // the second start.
  await world.clearLog();
  await page.reload();
  await expect.poll(() => world.requests(FEED)).toHaveLength(1);
  expect((await world.requests(FEED))[0]?.query).toEqual({ stage: 'beta', who: 'me' });
  expect(await world.requests('/dovex/auth/guest')).toEqual([]);
  expect(await readStored(page, 'nupa.session')).toBe(token);

  await expect.poll(installs).toEqual(install);
});

test('the terms are shown at the second start, and never again', async ({ page }) => {
  const terms = page.getByTestId('vzk-terms-sheet');
  await openArcade(page);
  await expect(page.getByTestId('arcade-home-hero')).toBeVisible();
  // An empty page would pass this as well, hence the wait for the hero before it.
  await expect(terms).toHaveCount(0);
  await page.reload();
  await page.getByTestId('vzk-terms-agree').click();
  await expect(terms).toHaveCount(0);
  await page.reload();
  await expect(page.getByTestId('arcade-home-hero')).toBeVisible();
  await expect(terms).toHaveCount(0);
});

test('the texts of agents and lawyers stay out of the start', async ({ page }) => {
  // What comes a second after the first screen is no longer the start.
  await page.addInitScript(() => {
    const wait = window.setTimeout;
    // Timers of 1000 ms or more never run and give 0 as their id; one of 999 ms runs as usual.
    window.setTimeout = ((work: () => void, ms = 0) =>
      ms < 1000 ? wait(work, ms) : 0) as typeof setTimeout;
  });
  const scripts: Promise<string>[] = [];
  // Listens before the page opens, or the first scripts would be missed.
  page.on('response', (answer) => {
    if (answer.request().resourceType() === 'script') scripts.push(answer.text());
  });
  await openArcade(page);
  const code = (await Promise.all(scripts)).join();
  // Proves that the scripts were caught: with an empty string, the checks below would pass for
  // nothing.
  expect(code).toContain('arcade.home.chipNew');
  for (const key of [
    'dm.sess.recovering',
    'autherr.smsRate',
    'auth.googlePrimary',
    'Larkspur Road',
  ]) {
    expect(code.includes(key), key).toBe(false);
  }
});

test.describe('on a Chinese phone', () => {
  test.use({ locale: 'zh-CN' });

  test('the arcade is Chinese, until the player picks another language', async ({ page }) => {
    await openArcade(page);
    await agreeToTerms(page);
    await expect(homeCard(page, 'kings-escape')).toContainText('国王大逃亡');
    await store(page, 'nupa.dovexMobile.localePick.v1', 'de');
    await page.reload();
    await expect(page.getByTestId('arcade-home-chip-duo')).toHaveText('Zu zweit');
    // This game's title is in English under the German pick, while the chip above is German.
    await expect(homeCard(page, 'kings-escape')).toContainText("King's Escape");
  });
});

test.describe('in a wide window', () => {
  const size = { width: 1280, height: 900 };
  // Overrides the phone that the Playwright config sets for all tests.
  test.use({ isMobile: false, viewport: size, screen: size });

  test('the arcade stands in the frame of a phone', async ({ page }) => {
    await page.goto('/');
    const phone = page.locator('main iframe');
    await expect(phone.contentFrame().getByTestId('arcade-home')).toBeVisible();
    expect((await phone.boundingBox())?.width).toBe(412);
  });
});

test('a refused batch of events is sent again, whole and in order', async ({ page, world }) => {
  // Set before the app opens, so that the first batch meets it.
  await world.addFault({ path: TELEMETRY, status: 500 });
  await openArcade(page);
  await expect.poll(() => world.requests(TELEMETRY)).toHaveLength(1);
  // A refused batch is logged as a request, but its events don't count as received.
  expect(await world.events()).toEqual([]);

  // Whatever is recorded next takes along what was left behind.
  await homeCard(page, 'sky-stack').click();
  await expect.poll(() => world.events()).not.toEqual([]);
  const events = await world.events();
  // Events with a phase are listed by it, the others by name. The slice leaves out what the tap
  // added after the first seven.
  expect(events.slice(0, 7).map(({ name, props }) => props.phase ?? name)).toEqual([
    'js_bootstrap',
    'cold_start_native_to_js_dropped',
    'cold_start_js_ready_dropped',
    'client_info',
    'app_open',
    'screen_view',
    'silent_session_mint',
  ]);
  // An event that was taken twice would make the set smaller than the list.
  expect(new Set(events.map(({ event_id }) => event_id)).size).toBe(events.length);
});

/** The parameters that every pixel may carry, in the order that both sides have agreed on. */
const PIXEL_PARAMETERS = `project server_id os channel region surface emitter release_channel osName
osVer eventId eventTs version uuid adjustADID gps_adid idfa idfv adjustTrackerToken
adjustTrackerName adjustLabel network_name campaign_name adgroup_name creative_name deviceModel
language buildNumber deviceBrand isTablet nativeBuild otaUpdateId otaRuntimeVersion automation
user_id account_id_hash identity_key login_method gamecenter_id eventType eventSubType eventAction
subId`.split(/\s+/);

test('pixels tell of the start, each with its parameters in the agreed order', async ({
  page,
  world,
}) => {
  await openArcade(page);
  const kinds = async () =>
    (await world.pixels()).map((pixel) =>
      ['eventSubType', 'subId'].map((name) => valueOf(pixel, name)).join(' '),
    );
  // Each kind is awaited by itself, so their order of arrival doesn't matter.
  for (const kind of ['StartupPhase js_bootstrap', 'Remix session_start', 'OpenApp cold']) {
    await expect.poll(kinds).toContain(kind);
  }
  // A first start has no earlier run whose end it could report.
  expect(await kinds()).not.toContain('CloseApp killed');

  for (const pixel of await world.pixels()) {
    const names = pixel.map(([name]) => name);
    // Filtering the agreed list keeps its order and drops what this pixel lacks. A pixel with
    // project, os, close_reason is held to project, os; close_reason may follow, but not stand
    // before them.
    const expected = PIXEL_PARAMETERS.filter((name) => names.includes(name));
    expect(names.slice(0, expected.length)).toEqual(expected);
  }
});

test('an app that was ended says so at its next start', async ({ page, world }) => {
  const closings = async () =>
    (await world.pixels()).filter((pixel) => valueOf(pixel, 'eventSubType') === 'CloseApp');
  const openings = async () =>
    (await world.pixels()).filter((pixel) => valueOf(pixel, 'eventSubType') === 'OpenApp');

  await openArcade(page);
  // The first run must have reported its opening before the reload ends it.
  await expect.poll(openings).toHaveLength(1);
  await page.reload();
  await expect.poll(closings).toHaveLength(1);
  expect(valueOf((await closings())[0] ?? [], 'close_reason')).toBe('killed');
});
