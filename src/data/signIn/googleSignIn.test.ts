/*
 * Runs the whole Google sign-in against a fake gateway and a fake browser page, with time moved by
 * hand. Each test starts a flow through `begin`, changes what the gateway says next or closes the
 * page, lets some milliseconds pass, and then looks at the polls sent and the outcomes reported.
 * The exact moments matter, since polling pace, request timeout and lifetime are all part of what
 * is checked.
 */
import type { FakeAnswer } from '@/data/http/fakeGateway';

import { fakeAccountLaunch } from './fakeAccountLaunch';

const START = '/dovex/auth/device/start';
const POLL = '/dovex/auth/device/poll';
const codes = { device_code: 'device', user_code: 'AB 12', interval_secs: 3 };

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

async function begin(
  started: FakeAnswer = { body: codes },
  stored?: Parameters<typeof fakeAccountLaunch>[0],
) {
  // The launch resets the module registry, so the sign-in and the fake pages are loaded after it.
  // Imported at the top of the file, they would belong to another set of modules than this
  // gateway.
  const app = fakeAccountLaunch(stored);
  app.gateway.answer(START, started);
  app.gateway.answer(POLL, { body: { status: 'pending' } });
  const { startGoogleSsoLogin } =
    jest.requireActual<typeof import('./googleSignIn')>('./googleSignIn');
  const { fakeAuthPages: pages } = jest.requireActual<
    typeof import('@/platform/fakes/authBrowser')
  >('@/platform/fakes/authBrowser');
  const report = jest.fn();
  const flow = startGoogleSsoLogin(report);
  return { ...app, pages, report, flow, polls: () => app.gateway.requestsTo(POLL) };
}

test('the page is shown, the gateway asked at its pace, and the page closed on approval', async () => {
  const { gateway, pages, report, polls } = await begin();
  await pass(0);
  expect(pages).toMatchObject([
    {
      url:
        'https://gateway.test/dovex/auth/oauth/google?user_code=AB%2012&surface=web' +
        '&return_to=com.ferrowindinc.lumbradonow%3A%2F%2Flogin-auth-complete',
      returnUrl: 'com.ferrowindinc.lumbradonow://login-auth-complete',
    },
  ]);
  // The first poll waits a full interval of 3 s, even though the page is already open.
  await pass(2999);
  expect(polls()).toHaveLength(0);
  await pass(1);
  expect(polls()).toMatchObject([{ body: { device_code: 'device' } }]);

  // Neither an approval without its session nor a lost answer is an end.
  gateway.answer(POLL, { body: { status: 'approved' } });
  await pass(3000);
  gateway.answer(POLL, 'no network');
  await pass(3000);
  // A poll is judged by its body, so the approval counts despite the status 500.
  gateway.answer(POLL, { status: 500, body: { status: 'approved', token: 'new' } });
  await pass(3000);
  expect(report.mock.calls).toEqual([[{ ok: true, token: 'new' }]]);
  expect(pages[0]?.isOpen).toBe(false);
  await pass(60_000);
  // The four are the pending one, the approval without a token, the lost answer and the approval;
  // after the report a further minute brings no more.
  expect(polls()).toHaveLength(4);
});

// Intervals are raised to at least 2 s, so 0 and 1 both ask after 2000 ms; a missing one counts as
// 5 s.
test.each([
  [0, 2000],
  [1, 2000],
  [undefined, 5000],
])('an interval of %s s asks after %d ms', async (interval_secs, ms) => {
  const { polls } = await begin({ body: { ...codes, interval_secs } });
  await pass(ms - 1);
  expect(polls()).toHaveLength(0);
  await pass(1);
  expect(polls()).toHaveLength(1);
});

test.each([0, -1, undefined])('a lifetime of %s s is ten minutes', async (expires_in_secs) => {
  const { report, polls } = await begin({
    body: { ...codes, interval_secs: 60, expires_in_secs },
  });
  // The tenth poll falls exactly on the deadline and is still sent, because only a later moment
  // counts as expired. The next turn, at 660 s, reports the end without asking.
  await pass(600_000);
  expect(report).not.toHaveBeenCalled();
  await pass(60_000);
  expect(report.mock.calls).toEqual([[{ ok: false, reason: 'expired' }]]);
  expect(polls()).toHaveLength(10);
});

test('a closed page asks at once, and only once at a time', async () => {
  const { gateway, pages, report, polls } = await begin();
  await pass(0);
  gateway.answer(POLL, 'no answer');
  pages[0]?.end();
  // Closing the page sends one poll, which hangs. The regular timer fires at 3 s, finds a request
  // under way and does nothing.
  await pass(6000);
  expect(polls()).toHaveLength(1);
  gateway.answer(POLL, { body: { status: 'denied' } });
  // The hanging request is given up after 20 s and the next poll follows 3 s later, so the denial
  // arrives at 23 s of the 26 s passed in all.
  await pass(20_000);
  expect(report.mock.calls).toEqual([[{ ok: false, reason: 'denied' }]]);
});

// The refusal carries valid codes, which shows that the start, unlike a poll, also needs a
// successful status.
test.each<[string, FakeAnswer]>([
  ['no network', 'no network'],
  ['a refusal', { status: 500, body: codes }],
  ['no user code', { body: { device_code: 'device' } }],
])('%s at the start is "unreachable", and shows no page', async (_name, started) => {
  const { pages, report } = await begin(started);
  await pass(0);
  expect(report.mock.calls).toEqual([[{ ok: false, reason: 'unreachable' }]]);
  expect(pages).toHaveLength(0);
});

test('a page that cannot be shown is "unreachable"', async () => {
  const { pages, report } = await begin();
  await pass(0);
  pages[0]?.end(new Error('no browser'));
  await pass(0);
  expect(report.mock.calls).toEqual([[{ ok: false, reason: 'unreachable' }]]);
});

test('a cancelled flow shows no page and reports nothing', async () => {
  const early = await begin();
  // The start request is still under way here; its codes arrive later and must not open a page.
  early.flow.cancel();
  await pass(10_000);
  expect([early.pages.length, early.polls().length]).toEqual([0, 0]);

  const late = await begin();
  await pass(0);
  // An approval is ready at the gateway, but cancelling clears the timer that would have fetched
  // it.
  late.gateway.answer(POLL, { body: { status: 'approved', token: 'new' } });
  late.flow.cancel();
  await pass(10_000);
  expect(late.pages[0]?.isOpen).toBe(false);
  expect(late.report).not.toHaveBeenCalled();
});

test('a guest shows a live session, to take along what is theirs', async () => {
  const { gateway, report, polls } = await begin(undefined, { identity: 'guest:1', token: 'dead' });
  gateway.answer('/dovex/auth/introspect', { status: 401 });
  gateway.answer('/dovex/auth/guest', 'no network');
  // The stored token is refused and no new guest session can be had, so the turn ends without a
  // poll and another is scheduled.
  await pass(3000);
  expect(polls()).toHaveLength(0);
  gateway.answer('/dovex/auth/guest', { body: { token: 'live', identity: 'guest:1' } });
  // A gateway that takes no proof here still signs in.
  gateway.answer(POLL, ({ body }) =>
    'guestToken' in Object(body) ? { status: 422 } : { body: { status: 'approved', token: 'new' } },
  );
  // One turn covers it all: the guest gets a live token, the poll with the proof is answered 422,
  // and the approval comes without waiting for another interval.
  await pass(3000);
  const proof = { guestDeviceId: expect.any(String), guestToken: 'live' };
  expect(polls()[0]?.body).toEqual({ device_code: 'device', ...proof });
  expect(report.mock.calls).toEqual([[{ ok: true, token: 'new' }]]);
});
