/** @jest-environment node */
import { RATE_WINDOW_MS, SMS_CODE_LIFETIME_MS } from './sms.ts';
import { startTestWorld } from './testWorld.ts';
import type { TestWorld } from './testWorld.ts';

const PHONE = '+15550100001';

/**
 * A fresh world for each test, so accounts, waiting codes and rate counts never carry over.
 */
let world: TestWorld;
beforeEach(async () => {
  world = await startTestWorld();
});
afterEach(async () => {
  // Puts the real clock back after a test that used later().
  jest.restoreAllMocks();
  await world.close();
});

/**
 * The phone is typed as unknown so that a test can also send null or a bare number.
 */
const send = (phone: unknown = PHONE) => world.post('/dovex/auth/sms/send', { phone });

/** Asks for a code and reads it where a developer does. */
async function requestCode(phone = PHONE): Promise<string> {
  expect((await send(phone)).status).toBe(200);
  // Relies on the printed line ending in the number, a colon, a space and the code; a change of
  // that text in the send route breaks this helper.
  const code = world.lines.at(-1)?.split(`${phone}: `)[1] ?? '';
  expect(code).toMatch(/^\d{6}$/);
  return code;
}

/**
 * A well-formed code that is sure to differ from the given one.
 */
const wrong = (code: string) => (code === '000000' ? '000001' : '000000');

async function verify(code: string, more: object = {}) {
  // The extra fields come last and so override the defaults. One set to undefined vanishes from
  // the JSON, which is how a test leaves out the origin.
  const body = { phone: PHONE, code, shell_origin: 'vzk', ...more };
  const answer = await world.post('/dovex/auth/sms/verify', body);
  return { status: answer.status, code: answer.body.code, token: String(answer.body.token) };
}

const introspect = async (token: string) =>
  (await world.call('/dovex/auth/introspect', { token })).body;
const walletOf = async (token: string) => (await world.call('/dovex/gems/wallet', { token })).body;
/**
 * Freezes the clock at the shifted time instead of letting it run on. A second call adds to the
 * frozen time.
 */
const later = (ms: number) => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ms);

test('a code signs in once, and the number keeps its account and its one gift', async () => {
  const code = await requestCode();
  const first = await verify(code);
  // The first success used the code up, so the right digits now find nothing waiting.
  expect((await verify(code)).code).toBe('otp_expired_or_missing');
  const again = await verify(await requestCode());

  const user = await introspect(first.token);
  expect(user).toMatchObject({ is_new: true, account_user_id: expect.any(String) });
  expect(user.user_id).toMatch(/^phone:/);
  expect(await introspect(again.token)).toEqual({ ...user, is_new: false });
  expect(await walletOf(first.token)).toEqual({ balance: 200, welcome_granted: 200 });
  expect(await walletOf(again.token)).toEqual({ balance: 200 });

  // Neither the code nor the session token may show up in the request log.
  const log = JSON.stringify((await world.control('GET', 'log')).body);
  for (const secret of [code, first.token]) expect(log).not.toContain(secret);
});

test('a guest brings belongings along with a session, not with a device id', async () => {
  const guest = await world.signInGuest();
  await world.control('PATCH', `users/${guest.id}`, { gems: 30 });
  // Each row signs in with the same number. The device id alone and an invented token leave the
  // 200 of the welcome gift; the real guest token adds its 30 gems, and using it again adds
  // nothing.
  const claims = [
    [{ guestDeviceId: 'device-1' }, 200],
    [{ guestDeviceId: 'device-1', guestToken: 'vzs_made-up' }, 200],
    [{ guestDeviceId: 'device-1', guestToken: guest.token }, 230],
    [{ guestDeviceId: 'device-1', guestToken: guest.token }, 230],
  ] as const;
  for (const [claim, balance] of claims) {
    const { token } = await verify(await requestCode(), claim);
    expect((await walletOf(token)).balance).toBe(balance);
  }
});

test('a code ends by its age, by a newer one and by too many attempts', async () => {
  const old = await requestCode();
  const code = await requestCode();
  // Two random codes can turn out equal, and then the old one would be right.
  if (old !== code) expect((await verify(old)).code).toBe('otp_invalid');
  later(SMS_CODE_LIFETIME_MS);
  expect((await verify(code)).code).toBe('otp_expired_or_missing');

  const tried = await requestCode();
  // Five wrong tries use up the code, so even the right one is refused on the sixth.
  for (let attempt = 0; attempt < 5; attempt += 1) {
    expect((await verify(wrong(tried))).code).toBe('otp_invalid');
  }
  expect((await verify(tried)).code).toBe('otp_max_attempts_exceeded');
});

test('sends and attempts are limited for each number, for a while', async () => {
  for (let sent = 0; sent < 5; sent += 1) await requestCode();
  const refused = await send();
  expect([refused.status, refused.body.code]).toEqual([429, 'sms_send_rate_limited']);
  await requestCode('+15550100002');

  // Tries count for the number whatever their outcome: the first five use up the waiting code, the
  // next ten find it used up, and the sixteenth meets the limit of the number.
  for (let attempt = 0; attempt < 15; attempt += 1) await verify('12');
  expect(await verify('12')).toMatchObject({ status: 429, code: 'otp_verify_rate_limited' });

  // After a full window the earlier sends and tries have all dropped out.
  later(RATE_WINDOW_MS);
  expect((await verify(await requestCode())).status).toBe(200);
});

test('what is no phone number, or incomplete, is refused by name', async () => {
  // In turn: no text, a number instead of text, no plus sign, a zero after the plus, spaces, and a
  // trailing line break.
  for (const phone of [
    null,
    15550100001,
    '5550100',
    '+0123456789',
    '+1555 010 0001',
    `${PHONE}\n`,
  ]) {
    expect((await send(phone)).body.code).toBe('invalid_phone');
  }
  expect((await verify('')).code).toBe('invalid_request');
  expect((await verify('123456', { shell_origin: undefined })).code).toBe('invalid_request');
});
