/*
 * Plays whole app starts against fake storage and a fake network, and checks which pixels come
 * out, in which order and with which durations. The local helper loads the modules anew, installs
 * telemetry before the lifecycle listeners and lets the launch settle. Handing one launch's result
 * to the next passes on its stored entries, which is how a process that ended and its successor
 * are played. The clock is faked in each test, so the spans in the expected texts are exact.
 */
import { fakeLaunch } from './fakeLaunch';

const START_MS = 1_700_000_000_000;
const BACKGROUND = 'telemetry.session.lastBackgroundMs';
const SESSION_START = 'telemetry.session.startMs';

beforeEach(() => void jest.useFakeTimers({ now: START_MS }));
afterEach(() => void jest.useRealTimers());

/** The app as the root starts it, until the launch has been reported. */
async function launch(before?: Parameters<typeof fakeLaunch>[0]) {
  const app = fakeLaunch(before);
  const uninstall = app.telemetry.installTelemetry();
  app.lifecycle.installAppLifecycle();
  // Lets the promises behind the app_open event settle while the clock stands still, so that later
  // spans still count from the moment of installing.
  await jest.advanceTimersByTimeAsync(0);
  /** The pixels since the last call, by action and sub-id, with some of their properties. */
  const reported = () =>
    app.pixels.splice(0).map((pixel) => {
      const { eventAction, subId, ...props } = pixel;
      const shown = ['session_duration_ms', 'away_ms', 'foreground_ms', 'drop_reason'];
      const values = [eventAction, subId, ...shown.map((name) => props[name])];
      // Missing values drop out, but a duration of zero stays, because the query carries it as the
      // text '0'.
      return values.filter(Boolean).join(' ');
    });
  return { ...app, uninstall, reported };
}

const ZERO = 'zero_unavailable';
const COLD_LAUNCH = [
  'Done js_bootstrap',
  `Done cold_start_native_to_js_dropped ${ZERO}`,
  `Done cold_start_js_ready_dropped ${ZERO}`,
  'Bootstrap',
];

test('the first launch is reported in order, a second mount as a warm one', async () => {
  const { pixels, reported, telemetry, uninstall, entries } = await launch();
  expect(pixels.find(({ eventAction }) => eventAction === 'Bootstrap')).toMatchObject({
    device_model: 'Pixel 7',
    device_brand: 'google',
    os_ver: '35',
  });
  expect(reported()).toEqual([...COLD_LAUNCH, 'Start session_start', 'Open cold']);
  expect(entries.get('telemetry.install.firstSeenMs')).toBe(String(START_MS));

  uninstall();
  telemetry.installTelemetry();
  await jest.advanceTimersByTimeAsync(0);
  expect(reported()).toEqual([
    'Done cold_start_native_to_js_dropped reported_in_process',
    'Done cold_start_js_ready_dropped reported_in_process',
    'Start session_start',
    'Open warm',
  ]);
});

test('a process that ended after it was left is reported as killed by the next one', async () => {
  const first = await launch();
  first.reported();
  await first.session.persistSessionToken('tok');
  await jest.advanceTimersByTimeAsync(4000);
  first.appState.setFakeAppState('background');
  expect(first.reported()).toEqual(['Background 4000']);
  // The waiting events leave at once, not with a timer.
  expect(first.uploads).toHaveLength(1);
  expect(first.epoch.backgroundEpoch()).toBe(1);

  // This minute must not show in the result: the killed session is counted up to the moment it was
  // left, 4000 ms, and not up to the next launch.
  jest.setSystemTime(START_MS + 60_000);
  const next = await launch(first);
  expect(next.reported()).toEqual([
    ...COLD_LAUNCH,
    'Close killed 4000',
    'Start session_start',
    'Open cold',
  ]);
  expect([next.entries.get(BACKGROUND), next.entries.get(SESSION_START)]).toEqual(['', '']);
});

// A start of 0 and one that is no number both fail the check for a positive start. The pair 2000
// and 1000 passes it but gives -1000, which closeSession turns into 0.
test.each([
  ['0', '1000'],
  ['2000', '1000'],
  ['what', '1000'],
])('with a session start of %s and an end at %s no duration is known', async (start, end) => {
  const before = {
    entries: new Map([
      [SESSION_START, start],
      [BACKGROUND, end],
    ]),
    secure: new Map(),
  };
  expect((await launch(before)).reported()).toContain('Close killed 0');
});

test('half an hour away ends the session, and no later launch reports it again', async () => {
  const app = await launch();
  const away = async (ms: number) => {
    app.appState.setFakeAppState('background');
    jest.setSystemTime(Date.now() + ms);
    app.reported();
    app.appState.setFakeAppState('active');
    return app.reported();
  };
  await jest.advanceTimersByTimeAsync(7000);
  expect(await away(1_799_999)).toEqual(['Resume 1799999']);
  // The clock was set back while away, so the span is held at 0 and the event carries no away_ms.
  expect(await away(-5000)).toEqual(['Resume']);
  // Counted from the launch, the app was left at 7000, came back at 1806999, and had its clock set
  // back to 1801999, where it was left again. The session ends at that last leaving, so the half
  // hour away is not part of it.
  expect(await away(1_800_000)).toEqual([
    'Close idle_timeout 1801999',
    'Start session_start',
    'Resume 1800000',
  ]);
  const next = await launch(app);
  expect(next.reported()).toEqual([...COLD_LAUNCH, 'Start session_start', 'Open cold']);
});

test('an attribution that comes late is reported once per install', async () => {
  // Not started through the helper above, because the fake SDK has to be in place before
  // installTelemetry asks for the attribution.
  const app = fakeLaunch();
  const fake = app.attribution.makeFakeAttributionSdk();
  app.attribution.fakeAttribution.sdk = fake.sdk;
  app.telemetry.installTelemetry();
  const opens = () => app.pixels.filter(({ eventAction }) => eventAction === 'Open');
  await jest.advanceTimersByTimeAsync(2999);
  expect(opens()).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  fake.report({ network: 'late' });
  // The first report has set the stored backfill flag, so this one adds no event.
  fake.report({ network: 'later' });
  expect(opens().map(({ launch, network_name }) => [launch, network_name])).toEqual([
    ['cold', undefined],
    ['attr_backfill', 'late'],
  ]);
  const next = await launch(app);
  expect(next.reported().filter((name) => name.startsWith('Open'))).toEqual(['Open cold']);
});
