/*
 * Takes enablePush through its outcomes on a fake phone with a fake store and gateway. Each test
 * starts its own launch, bends one answer of the phone or the gateway, and then compares the
 * outcome with the telemetry events and what was stored. The later tests check how stored values
 * are read back and how a channel is chosen.
 */
import { fakePushLaunch } from './fakePushLaunch';

// The fixed clock is why a refusal is stored as exactly '1700000000000', and it lets the
// registration timeout pass without a real wait.
beforeEach(() => jest.useFakeTimers({ now: 1_700_000_000_000 }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const DAY_MS = 86_400_000;

/**
 * The options are spread last, so a test can replace the token or the permission.
 */
function launch(options?: Parameters<typeof fakePushLaunch>[0]) {
  const app = fakePushLaunch({ token: 'mine', permission: 'undetermined', ...options });
  app.push.installPushWiring();
  return app;
}

test('the user allows notifications, and they are on from then on', async () => {
  // A refusal from earlier is in the store, so that the test can see success delete it.
  const { push, stored, events } = launch({ stored: { 'nupa.push.deniedAt': '5' } });
  const stages = jest.fn();
  await expect(push.enablePush(stages)).resolves.toBe('granted');
  expect(stages.mock.calls).toEqual([['requesting'], ['registering']]);
  expect(push.readPushLocalState()).toMatchObject({ enabled: true, deniedAt: null });
  expect([stored.get('nupa.push.enabled'), stored.has('nupa.push.deniedAt')]).toEqual(['1', false]);
  expect(events()).toEqual([
    ['notif_permission', { decision: 'granted', prompt_source: 'enable_push' }],
    ['notif_register', { status: 'ok' }],
  ]);
});

test('a refusal is remembered', async () => {
  const { push, phone, stored, told } = launch();
  phone.user.answer = 'denied';
  await expect(push.enablePush()).resolves.toBe('denied');
  expect(stored.get('nupa.push.deniedAt')).toBe('1700000000000');
  // A refusal returns before a token is asked for, so the gateway hears nothing.
  expect(told()).toEqual([]);
});

test('a system that fails to ask is a failure, not a refusal', async () => {
  const { push, phone, stored } = launch();
  // The rejection lands in the catch of enablePush, which counts a failed registration and never
  // reaches markDenied.
  phone.service.requestPermission.mockRejectedValueOnce(new Error('no activity'));
  await expect(push.enablePush()).resolves.toBe('error');
  expect(stored.has('nupa.push.deniedAt')).toBe(false);
});

test('without a push service nobody is asked', async () => {
  const app = fakePushLaunch({ token: 'mine' });
  app.push.installPushWiring({ provider: null });
  const stages = jest.fn();
  await expect(app.push.enablePush(stages)).resolves.toBe('unavailable');
  expect(stages).not.toHaveBeenCalled();
});

test('two failures within 30 days make a device that seems unable', async () => {
  const { push, phone, gateway, events } = launch();
  // This token never comes, so only the 15,000 ms timeout can end the first try. The second try
  // gets the phone's usual answer again.
  phone.service.readToken.mockReturnValueOnce(new Promise(() => {}));
  const first = push.enablePush();
  await jest.advanceTimersByTimeAsync(15_000);
  await expect(first).resolves.toBe('error');
  const failure = { status: 'error', err_code: 'unknown', err_name: 'Error' };
  // The slice skips the permission event. One failure is below the threshold of 2, so no
  // push_device_unsupported follows yet.
  expect(events().slice(1)).toEqual([
    ['notif_register', { ...failure, err_msg: 'push registration timeout' }],
  ]);

  // This time the token arrives and the gateway's 503 is the failure, which brings the count to 2.
  gateway.answer('/dovex/push/register', { status: 503 });
  await expect(push.enablePush()).resolves.toBe('error');
  expect(events().slice(-2)).toEqual([
    ['notif_register', { ...failure, err_msg: 'push register 503' }],
    ['push_device_unsupported', { fail_count: 2, err_code: 'unknown' }],
  ]);

  const state = push.readPushLocalState();
  // The last failure was at the present fake time. The age must be under 30 days, so day 29 still
  // counts and day 30 exactly does not.
  const later = (days: number) => Date.now() + days * DAY_MS;
  expect(push.deviceLikelyCannotRegister(state, later(29))).toBe(true);
  expect(push.deviceLikelyCannotRegister(state, later(30))).toBe(false);
  expect(push.deviceLikelyCannotRegister({ ...state, enabled: true })).toBe(false);
});

test('what is stored is checked', () => {
  const prefs = { taskDone: false, needsDecision: 'no', petReportReady: true };
  const { push } = launch({
    stored: {
      'nupa.push.registerFailCount': '-3',
      'nupa.push.promptDismissedAt': 'yesterday',
      'nupa.push.prefs.v1': JSON.stringify(prefs),
    },
  });
  // '-3' is raised to 0, and 'yesterday' is not a number, so it becomes null.
  expect(push.readPushLocalState()).toMatchObject({
    registerFailCount: 0,
    promptDismissedAt: null,
  });
  // 'no' is not a boolean, so needsDecision keeps its default of true. The stored true for
  // petReportReady is passed over, because this build leaves that id out.
  expect(push.readPushPrefs()).toEqual({
    taskDone: false,
    needsDecision: true,
    taskFailed: true,
    deliveryReview: true,
    petReportReady: false,
  });
});

test('the channel is the one that the device and the build have', () => {
  const { push } = fakePushLaunch();
  const channel = (
    hasGooglePlayServices: boolean,
    fcmConfigured: boolean,
    jpushAvailable = false,
  ) =>
    push.decidePushChannel({
      platform: 'android',
      hasGooglePlayServices,
      fcmConfigured,
      jpushAvailable,
    });
  expect([channel(true, true), channel(false, true), channel(true, false, true)]).toEqual([
    'fcm',
    null,
    'jpush',
  ]);
});
