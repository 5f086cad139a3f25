/*
 * Drives the push wiring through a faked launch and compares the requests that reach the gateway
 * with the expected list. A test stores entries, installs the wiring, changes the session, the
 * address or the switch, and lets pending work run before it reads told(), where an entry names
 * the method, the session and, for a registration, the address. Time is faked, so retries and
 * timeouts pass without waiting. Order matters: what happens before the install or between two
 * settles decides which requests are due.
 */
import type { FakeAnswer } from '@/data/http/fakeGateway';
import { fakePushLaunch } from './fakePushLaunch';

/**
 * Stored entries of a device with notifications on. The fixed id lets request bodies be compared
 * exactly.
 */
const on = { 'nupa.push.enabled': '1', 'nupa.push.deviceId': 'device' };

beforeEach(() => jest.useFakeTimers({ now: 1_700_000_000_000 }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * Advancing by 0 ms lets promise chains and due timers run while later retries and timeouts stay
 * pending.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

test('the list follows the session, from the stored one on', async () => {
  const { push, session, gateway, told, now } = fakePushLaunch({ stored: on });
  const uninstall = push.installPushWiring();
  // A second install hands back the first uninstall and ignores its own wiring. Had the null
  // provider been taken over, no registration below would go out.
  expect(push.installPushWiring({ provider: null })).toBe(uninstall);
  await settle();
  expect([told(), now()]).toEqual([[], [undefined, '']]);

  // A stored session is announced after the start; a sign-in replaces it.
  void session.persistSessionToken('first');
  await settle();
  void session.persistSessionToken('second');
  await settle();
  void session.clearSessionToken();
  // The first clearing already emptied the remembered session, so the second finds nobody to take
  // off and only one DELETE is sent.
  void session.clearSessionToken();
  await settle();
  expect(told()).toEqual(['POST first push-token', 'POST second push-token', 'DELETE second']);
  expect(gateway.requestsTo('/dovex/push').map(({ body }) => body)).toEqual([
    expect.objectContaining({
      platform: 'fcm',
      token: 'push-token',
      deviceId: 'device',
      brand: 'vzk',
      tzOffsetMin: expect.any(Number),
    }),
    expect.objectContaining({ deviceId: 'device' }),
    { deviceId: 'device' },
  ]);

  uninstall();
  void session.persistSessionToken('third');
  await settle();
  expect(told()).toHaveLength(3);
});

test.each([
  ['notifications are off', {}, 'granted'],
  ['the permission is gone', on, 'denied'],
])('when %s, only the end of a session is told', async (_, stored, permission) => {
  const { push, session, phone, told } = fakePushLaunch({ stored, permission });
  push.installPushWiring();
  void session.persistSessionToken('mine');
  await settle();
  // Registering in the background only checks the permission; it must not bring up a prompt by
  // itself.
  expect(phone.service.requestPermission).not.toHaveBeenCalled();
  void session.clearSessionToken();
  expect(told()).toEqual(['DELETE mine']);
});

test('a new address replaces the old one, as soon as notifications are on', async () => {
  const { push, phone, told } = fakePushLaunch({ token: 'mine' });
  push.installPushWiring();
  // While notifications are off, nobody listens for renewals. Switching on reads the address
  // afresh, hence one POST with "unheard" and not two.
  phone.renewToken('unheard');
  await push.enablePush();
  phone.renewToken('');
  phone.renewToken('newer');
  await settle();
  expect(told()).toEqual(['POST mine unheard', 'POST mine newer']);

  push.disablePush();
  // The refresh listener stays after switching off, but it looks at the stored switch first and
  // sends nothing.
  phone.renewToken('newest');
  await settle();
  expect(told().slice(2)).toEqual(['DELETE mine']);
});

test('who switches off without a network is taken off the list when it is back, after a restart too', async () => {
  const first = fakePushLaunch({ token: 'mine', stored: on });
  first.push.installPushWiring();
  await settle();
  first.gateway.answer('/dovex/push/register', 'no network');
  first.push.disablePush();
  await jest.advanceTimersByTimeAsync(2000);
  expect(first.told().slice(1).length).toBeGreaterThan(1);

  // Drops the first launch's retry timers, so that the requests below can only come from the
  // second launch and the entries it inherits.
  jest.clearAllTimers();
  const next = fakePushLaunch({ token: 'mine', stored: Object.fromEntries(first.stored) });
  next.gateway.answer('/dovex/push/register', { status: 503 });
  next.push.installPushWiring();
  await settle();
  // The 503 kept the removal pending, while a 404 ends it: a whole hour later there are still just
  // two DELETEs.
  next.gateway.answer('/dovex/push/register', { status: 404 });
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(next.told()).toEqual(['DELETE mine', 'DELETE mine']);
});

test('a request without an answer holds up no later one', async () => {
  const { push, session, gateway, told } = fakePushLaunch({ token: 'mine', stored: on });
  gateway.answer('/dovex/push/register', 'no answer');
  push.installPushWiring();
  await settle();
  // The first registration is still pending, so this one returns at once. When the first gives up,
  // its finally block sees that the session changed from "mine" to "next" and registers again.
  void session.persistSessionToken('next');
  await jest.advanceTimersByTimeAsync(60_000);
  push.disablePush();
  await settle();
  gateway.answer('/dovex/push/register', {});
  await jest.advanceTimersByTimeAsync(60_000);
  expect(told()).toEqual([
    'POST mine push-token',
    'POST next push-token',
    'DELETE next',
    'DELETE next',
  ]);
});

test('who switches off while the address is awaited is not put on the list', async () => {
  const { push, phone, told } = fakePushLaunch({ token: 'mine', stored: on });
  // Switches off in the middle of the registration, after the first check of the switch. The
  // second check, made once the address is there, keeps "late" from being posted.
  phone.service.readToken.mockImplementation(async () => {
    push.disablePush();
    return 'late';
  });
  push.installPushWiring();
  await settle();
  expect(told()).toEqual(['DELETE mine']);
});

test('who signs in while the gateway is still told of the last session is put on the list too', async () => {
  const { push, session, gateway, told } = fakePushLaunch({ token: 'guest', stored: on });
  const answerLate = () =>
    new Promise<FakeAnswer>((resolve) => setTimeout(resolve, 1000, { body: {} }));
  gateway.answer('/dovex/push/register', answerLate);
  push.installPushWiring();
  await settle();
  // Only one registration runs at a time, so "account" has to wait out the 1000 ms that the answer
  // for "guest" takes.
  void session.persistSessionToken('account');
  await settle();
  expect(told()).toEqual(['POST guest push-token']);
  await jest.advanceTimersByTimeAsync(1000);
  expect(told()).toEqual(['POST guest push-token', 'POST account push-token']);
});

test('signing out takes the device off the list once, while the session still counts', async () => {
  const { push, session, told } = fakePushLaunch({ token: 'mine', stored: on });
  push.installPushWiring();
  await settle();
  // A successful removal also empties the remembered session, so the clearing that follows sends
  // no second DELETE.
  await push.unregisterPushBeforeSignOut(3000);
  void session.clearSessionToken();
  await settle();
  expect(told()).toEqual(['POST mine push-token', 'DELETE mine']);
});

test('a refused registration is tried again with the next session', async () => {
  const { push, session, gateway, told } = fakePushLaunch({ token: 'mine', stored: on });
  // This answer stays for both sessions. Background refusals are swallowed, so the fail count is
  // still 0 after two of them.
  gateway.answer('/dovex/push/register', { status: 500 });
  push.installPushWiring();
  await settle();
  void session.persistSessionToken('next');
  await settle();
  expect(told()).toEqual(['POST mine push-token', 'POST next push-token']);
  expect(push.readPushLocalState().registerFailCount).toBe(0);
});

test('preferences are sent by the names that the gateway has for them', async () => {
  const { push, gateway } = fakePushLaunch({ token: 'mine', stored: on });
  gateway.answer('/dovex/push/preferences', { body: {} });
  // With no known name left there is nothing to send: the result is false and no request is made.
  // The next call drops "unknown" and sends the rest.
  await expect(push.postPushPreferences({ unknown: true })).resolves.toBe(false);
  await expect(push.postPushPreferences({ unknown: true, taskDone: false })).resolves.toBe(true);
  expect(gateway.requestsTo('/dovex/push/preferences').map(({ body }) => body)).toEqual([
    { deviceId: 'device', preferences: { task_done: false } },
  ]);
});
