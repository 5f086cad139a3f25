/*
 * Checks how a signed-in user's identity line is masked, chosen and loaded. The masking table
 * calls `maskPhone` directly, while the other tests run `loadArcadeIdentityLine` against a fake
 * gateway installed afresh in each run. The gateway's answer has to be set before the load starts.
 */
import { installFakeGateway, type FakeAnswer } from '@/data/http/fakeGateway';

import {
  IDENTITY_LINE_TIMEOUT_MS,
  identityLineText,
  loadArcadeIdentityLine,
  maskPhone,
} from './identityLine';

const SETTINGS = '/dovex/settings';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// "+1 555 010" has seven digits, so taking off the country code would leave six; the code is
// dropped and the last four, 5010, remain. Six digits, as in the last row, come back trimmed but
// unmasked.
test.each([
  ['+8612345678901', '+86 *** **** 8901'],
  ['8612345678901', '+86 *** **** 8901'],
  ['123 4567 8901', '*** **** 8901'],
  ['+1 555 010 1234', '+1 *** **** 1234'],
  ['+1 555 010', '*** **** 5010'],
  ['+85212345678', '+85 *** **** 5678'],
  [' 12-34-56 ', '12-34-56'],
])('the phone %s shows as %s', (phone, shown) => expect(maskPhone(phone)).toBe(shown));

const phone = '+1 555 010 1234';

// A blank chosen name gives way to the account's own, and a phone that is not a string gives way
// to the email.
test.each<[FakeAnswer, string, string | null]>([
  [{ body: { prefs: { displayName: ' ' }, identity: { displayName: ' Ann ' } } }, 'name', 'Ann'],
  [{ body: { prefs: { displayName: 'Bo' }, identity: { phone } } }, 'name', 'Bo'],
  [{ body: { identity: { phone, email: 'a@b.c' } } }, 'phone', '+1 *** **** 1234'],
  [{ body: { identity: { phone: 5, email: 'a@b.c' } } }, 'email', 'a@b.c'],
  [{ body: {} }, 'unknown', null],
  [{ status: 401 }, 'signed_out', null],
  [{ status: 500 }, 'failed', null],
  ['no network', 'failed', null],
])('the settings %j', async (answer, kind, text) => {
  const gateway = installFakeGateway();
  gateway.answer(SETTINGS, answer);
  const line = await loadArcadeIdentityLine('t');
  expect(line.kind).toBe(kind);
  expect(identityLineText(line)).toBe(text);
  expect(gateway.requestsTo(SETTINGS)[0]?.headers.authorization).toBe('Bearer t');
});

test('nobody is asked about without a token, and no answer is waited for longer than its time', async () => {
  jest.useFakeTimers();
  const gateway = installFakeGateway();
  await expect(loadArcadeIdentityLine('')).resolves.toEqual({ kind: 'signed_out' });
  expect(gateway.requestsTo(SETTINGS)).toHaveLength(0);
  gateway.answer(SETTINGS, 'no answer');
  // Not awaited here, because the promise settles only once the fake clock below has moved.
  const line = loadArcadeIdentityLine('t');
  await jest.advanceTimersByTimeAsync(IDENTITY_LINE_TIMEOUT_MS);
  await expect(line).resolves.toEqual({ kind: 'failed' });
});
