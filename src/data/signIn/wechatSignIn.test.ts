import type { FakeAnswer } from '@/data/http/fakeGateway';
import type { WeChat } from '@/platform/weChat';

import { fakeAccountLaunch } from './fakeAccountLaunch';

const EXCHANGE = '/dovex/auth/wechat/exchange';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/** A build with its settings, on a phone with WeChat. */
function launch(appId = 'wx1', stored?: Parameters<typeof fakeAccountLaunch>[0]) {
  const { gateway } = fakeAccountLaunch(stored);
  const { BUILD_VALUES } = jest.requireActual<typeof import('@/data/build/buildRecord')>(
    '@/data/build/buildRecord',
  );
  Object.assign(BUILD_VALUES, { wechatAppId: appId, wechatUniversalLink: 'https://a.test/' });
  const { fakeWeChat } =
    jest.requireActual<typeof import('@/platform/fakes/weChat')>('@/platform/fakes/weChat');
  const listeners = new Set<(result: unknown) => void>();
  const weChat = {
    register: jest.fn(async (): Promise<unknown> => false),
    isInstalled: jest.fn(async (): Promise<unknown> => true),
    requestAuth: jest.fn(async (_scope: string, _state: string): Promise<unknown> => true),
    onAuthResult(listener: (result: unknown) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  } satisfies WeChat;
  fakeWeChat.module = weChat;
  const signIn = jest.requireActual<typeof import('./wechatSignIn')>('./wechatSignIn');
  const report = jest.fn();
  const state = () => weChat.requestAuth.mock.lastCall?.[1];
  return {
    ...signIn,
    gateway,
    weChat,
    fakeWeChat,
    listeners,
    report,
    state,
    start: () => signIn.startWechatSsoLogin(report),
    decide: (result: object) =>
      [...listeners].forEach((listener) => listener({ state: state(), ...result })),
  };
}

test('the code of its own request is traded for a session, once', async () => {
  const app = launch();
  app.gateway.answer(EXCHANGE, { body: { status: 'approved', token: ' new ' } });
  app.start();
  await pass(0);
  expect(app.weChat.requestAuth).toHaveBeenCalledWith('snsapi_userinfo', app.state());
  expect(app.state()).toMatch(/^wx-[0-9a-z]+-[0-9a-z]{8}-[0-9a-z]{8}$/);
  app.decide({ state: 'wx-other', errCode: 0, code: 'forged' });
  for (let times = 0; times < 2; times += 1) app.decide({ errCode: 0, code: 'c' });
  await pass(300_000);
  expect(app.gateway.requestsTo(EXCHANGE).map(({ body }) => body)).toEqual([
    { code: 'c', state: app.state(), appid: 'wx1' },
  ]);
  expect(app.report.mock.calls).toEqual([[{ ok: true, token: 'new' }]]);
  expect(app.listeners.size).toBe(0);

  const [before] = app.weChat.requestAuth.mock.calls;
  app.start();
  await pass(0);
  expect(app.state()).not.toBe(before?.[1]);
  expect(app.weChat.register).toHaveBeenCalledTimes(1);
});

test('a guest shows a live session, to take along what is theirs', async () => {
  const app = launch(undefined, { identity: 'guest:1', token: 'dead' });
  app.gateway.answer('/dovex/auth/introspect', { status: 401 });
  app.gateway.answer('/dovex/auth/guest', { body: { token: 'live', identity: 'guest:1' } });
  app.gateway.answer(EXCHANGE, { body: { status: 'approved', token: 'new' } });
  app.start();
  await pass(0);
  app.decide({ errCode: 0, code: 'c' });
  await pass(0);
  const proof = { guestDeviceId: expect.any(String), guestToken: 'live' };
  expect(app.gateway.requestsTo(EXCHANGE)).toMatchObject([{ body: { code: 'c', ...proof } }]);
  expect(app.report.mock.calls).toEqual([[{ ok: true, token: 'new' }]]);

  app.gateway.answer('/dovex/auth/guest', 'no answer');
  const late = app.start();
  await pass(0);
  app.decide({ errCode: 0, code: 'd' });
  late.cancel();
  await pass(10_000);
  expect(app.gateway.requestsTo(EXCHANGE)).toHaveLength(1);
});

test.each<[string, (app: ReturnType<typeof launch>) => void, object]>([
  [
    'a phone without it',
    ({ weChat }) => weChat.isInstalled.mockResolvedValue(false),
    { reason: 'not-installed', detail: 'wx-absent' },
  ],
  [
    'an app without its library',
    ({ fakeWeChat }) => (fakeWeChat.module = null),
    { reason: 'not-installed', detail: 'wx-absent' },
  ],
  [
    'a failing registration',
    ({ weChat }) => weChat.register.mockRejectedValue(new Error('no')),
    { reason: 'unreachable', detail: 'register-failed' },
  ],
  [
    'a request that is not sent',
    ({ weChat }) => weChat.requestAuth.mockResolvedValue(false),
    { reason: 'unreachable', detail: 'send-req-failed' },
  ],
  ['a user who never comes back', () => {}, { reason: 'expired', detail: 'no-callback' }],
])('%s', async (_name, prepare, outcome) => {
  const app = launch();
  prepare(app);
  app.start();
  await pass(299_999);
  if (!('reason' in outcome && outcome.reason === 'expired')) {
    expect(app.report).toHaveBeenCalledTimes(1);
  }
  await pass(1);
  expect(app.report.mock.calls).toEqual([[{ ok: false, ...outcome }]]);
  expect(app.listeners.size).toBe(0);
});

test('an answer that comes after five minutes, or after a cancel, is not told', async () => {
  const app = launch();
  app.gateway.answer(EXCHANGE, 'no answer');
  app.start();
  await pass(0);
  app.decide({ errCode: 0, code: 'c' });
  await pass(300_000);
  expect(app.report.mock.calls).toEqual([
    [{ ok: false, reason: 'expired', detail: 'no-callback' }],
  ]);

  app.report.mockClear();
  app.start().cancel();
  const late = app.start();
  await pass(0);
  late.cancel();
  app.decide({ errCode: -4 });
  await pass(300_000);
  expect(app.report).not.toHaveBeenCalled();
});

test('a build without an app id has no WeChat, and a failed registration is tried again', async () => {
  const without = launch('');
  await expect(without.isWechatInstalled()).resolves.toBe(false);
  expect(without.weChat.isInstalled).not.toHaveBeenCalled();

  const app = launch();
  app.weChat.register.mockRejectedValueOnce(new Error('not now'));
  await expect(app.isWechatInstalled()).resolves.toBe(false);
  await expect(app.isWechatInstalled()).resolves.toBe(true);
});

test.each<[object, string, string]>([
  [{ errCode: 0 }, 'unreachable', 'wx-ok-no-code'],
  [{ errCode: -2, code: 'c' }, 'cancelled', 'wx-2'],
  [{ errCode: -4 }, 'denied', 'wx-4'],
  [{ errCode: -3 }, 'unreachable', 'wx-3'],
  [{}, 'unreachable', 'wx-none'],
])('WeChat answers %j', async (result, reason, detail) => {
  const app = launch();
  app.start();
  await pass(0);
  app.decide(result);
  expect(app.report.mock.calls).toEqual([[{ ok: false, reason, detail }]]);
});

test.each<[FakeAnswer, string, string]>([
  ['no network', 'unreachable', 'net'],
  [{ status: 201, body: { status: 'approved', token: 't' } }, 'unreachable', 'http201'],
  [
    { status: 502, body: { code: ' Upstream Error ', errcode: 40029 } },
    'unreachable',
    'http502-upstream-error-40029',
  ],
  [{ body: { status: 'denied', reason: 'User Blocked!' } }, 'denied', 'gw-user-blocked'],
  [{ body: { status: 'denied' } }, 'denied', 'gw-denied'],
  [{ body: { status: 'approved', token: ' ' } }, 'unreachable', 'gw-unexpected-body'],
])('the gateway answers %j', async (answer, reason, detail) => {
  const app = launch();
  app.gateway.answer(EXCHANGE, answer);
  app.start();
  await pass(0);
  app.decide({ errCode: 0, code: 'c' });
  await pass(0);
  expect(app.report.mock.calls).toEqual([[{ ok: false, reason, detail }]]);
});
