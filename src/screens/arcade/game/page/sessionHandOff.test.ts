/*
 * Drives the hand-off hook with a real session store, a cookie jar made of a map and a mocked
 * `fetch`, through which the telemetry is read back. A change of the token starts a new run of the
 * hook, so each test changes the session, lets the promises settle, then looks at the jar, the
 * events and the calls for a move. The failure count belongs to the module and outlives a test, so
 * a test that causes failures has to end with a success.
 */
import { act, renderHook } from '@testing-library/react-native';

import { GENERATED_ENV } from '@/data/build/env';
import { clearSessionToken, enterSession, persistSessionToken } from '@/data/session/sessionStore';
import { fakeWebViewCookies } from '@/platform/fakes/webViewCookies';

import { arcadePlaySlugOf, playAuthorizeUrlFor, useArcadeSessionHandoff } from './sessionHandOff';

const COOKIE = '__Host-nupa_session';
const PAGE = 'https://play-abc.gw.test/?a=1#top';

const request = jest.spyOn(globalThis, 'fetch');
const jar = new Map<string, string>();
/**
 * While this is pending, a sync stays between its write and its read-back.
 */
let holdReadBack: Promise<void> | undefined;
let isBroken = false;

beforeEach(async () => {
  // `settle` needs a real `setImmediate`; with a fake one it would wait forever.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  Object.assign(GENERATED_ENV, {
    gatewayOrigin: 'https://gw.test',
    playHost: 'play.gw.test',
    pixelEndpoint: 'https://gw.test/pixel.jpg',
  });
  fakeWebViewCookies.current = {
    async setFromResponse(_url, header) {
      if (isBroken) throw new Error('no store');
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(header) ?? [];
      if (header.includes('Max-Age=0')) jar.delete(name);
      else jar.set(name, value);
    },
    async get() {
      await holdReadBack;
      return Object.fromEntries([...jar].map(([name, value]) => [name, { name, value }]));
    },
    clearByName: async (_url, name) => jar.delete(name),
    flush: async () => {},
  };
  holdReadBack = undefined;
  isBroken = false;
  // Comes before the mock is reset, so that requests caused by the clearing are not counted.
  await clearSessionToken();
  request.mockReset();
  request.mockImplementation(async () => new Response());
});

afterEach(() => jest.useRealTimers());

/**
 * The fields are read from the query of the address, which is why the tests compare them as text:
 * 'true', '0'.
 */
const events = () =>
  request.mock.calls
    .map(([address]) => Object.fromEntries(new URL(String(address)).searchParams))
    .filter(({ eventSubType }) => eventSubType === 'WebViewSessionHandoff');

const settle = () => act(async () => void (await new Promise(setImmediate)));

async function showPage(playUrl = PAGE) {
  const onLateLogin = jest.fn();
  const lines: string[] = [];
  const hook = await renderHook(
    ({ visible }: { visible: boolean }) =>
      // New functions at every render, as a careless owner has them.
      useArcadeSessionHandoff({
        playUrl,
        visible,
        trace: (line) => lines.push(line),
        onLateLogin: (address) => onLateLogin(address),
      }),
    { initialProps: { visible: true } },
  );
  await settle();
  return { ...hook, onLateLogin, lines };
}

test('a page that is shown with a session gets its cookie, once', async () => {
  await persistSessionToken('tok');
  const { rerender, onLateLogin } = await showPage();
  expect(jar.get(COOKIE)).toBe('tok');
  expect(events()).toEqual([
    expect.objectContaining({
      ok: 'true',
      reason: 'ok',
      consecutive_failures: '0',
      alarm: 'false',
    }),
  ]);
  // The callbacks are new but the address and visibility are not, so the effect does not run
  // again.
  await rerender({ visible: true });
  await settle();
  expect(events()).toHaveLength(1);

  await act(() => persistSessionToken('renewed'));
  await settle();
  expect(jar.get(COOKIE)).toBe('renewed');
  expect(events()).toHaveLength(2);
  expect(onLateLogin).not.toHaveBeenCalled();
});

test('only the third failure in a row raises the alarm', async () => {
  isBroken = true;
  await persistSessionToken('t0');
  await showPage();
  // With `t0` these make four failures: the third raises the alarm, and the fourth stays quiet
  // because it is already raised.
  for (const token of ['t1', 't2', 't3']) {
    await act(() => persistSessionToken(token));
    await settle();
  }
  expect(events().map(({ alarm }) => alarm)).toEqual(['false', 'false', 'true', 'false']);
  expect(events()[0]).toMatchObject({ reason: 'write-threw', err_msg: 'no store' });
  isBroken = false;
  await act(() => persistSessionToken('t4'));
  await settle();
  expect(events().at(-1)).toMatchObject({ ok: 'true', consecutive_failures: '0' });
});

test('a page that was opened without a session is moved once, and only for an account', async () => {
  const { onLateLogin, lines } = await showPage();
  expect(lines).toEqual(['session-handoff SKIP no-token']);
  // The run before was skipped for want of a token, so this success moves the page. It also clears
  // the remembered skip, so the renewed token only rewrites the cookie.
  await act(() => persistSessionToken('tok'));
  await settle();
  await act(() => persistSessionToken('renewed'));
  await settle();
  expect(onLateLogin.mock.calls).toEqual([
    [
      'https://gw.test/dovex/play/authorize?slug=abc' +
        '&redirect_uri=https%3A%2F%2Fplay-abc.gw.test%2F%3Fa%3D1',
    ],
  ]);

  // Signing out makes the last skip `no-token` again, so only the guest check keeps the page from
  // a second move.
  await act(() => clearSessionToken());
  await act(() => enterSession({ token: 'guest', identity: 'guest:1' }));
  await settle();
  expect(onLateLogin).toHaveBeenCalledTimes(1);
  expect(jar.get(COOKIE)).toBe('guest');
});

test.each([
  ['a sign-out', clearSessionToken],
  ['a change of the session', () => persistSessionToken('other')],
])('%s during a sync leaves no cookie and no report, even without the page', async (_n, change) => {
  // The cookie is written, then the read-back is held up. The page goes away before the session
  // changes, so no new run can tidy up: the old sync has to remove its own cookie, and its
  // outdated result is not reported.
  await persistSessionToken('tok');
  let readBack = () => {};
  holdReadBack = new Promise((resolve) => (readBack = resolve));
  const { unmount } = await showPage();
  expect(jar.get(COOKIE)).toBe('tok');
  await unmount();
  void change();
  readBack();
  await settle();
  expect([...jar]).toEqual([]);
  expect(events()).toEqual([]);
});

// The host is compared in lower case and must end with the play domain. What remains between
// `play-` and that ending may hold no dot and may not begin with a hyphen, so `a.b` and `-abc` are
// refused. Text before an @ counts as part of the host, which then has the wrong ending.
test.each([
  [PAGE, 'abc'],
  ['https://PLAY-a-1.GW.test', 'a-1'],
  ['http://play-abc.gw.test/', null],
  ['https://play--abc.gw.test/', null],
  ['https://play-abc.gw.test.evil.test/', null],
  ['https://play-abc.gw.test@evil.test/', null],
  ['https://play-a.b.gw.test/', null],
  ['https://evil.test/play-abc.gw.test', null],
])('the game at %s is %s', (url, slug) => {
  expect(arcadePlaySlugOf(url, 'play.gw.test')).toBe(slug);
  // A play host that does not begin with `play.` gives no slug for any address.
  expect(arcadePlaySlugOf(url, 'gw.test')).toBeNull();
});

test('an address that cannot be read leads to no sign-in page', () => {
  // Without a scheme the pattern finds no host to send the player back to.
  expect(playAuthorizeUrlFor('abc', 'https://gw.test', 'abc')).toBeNull();
});
