/*
 * Drives guest sign-in against a fake gateway: minting a session, what is sent along for a merge,
 * and declaring a project. Calls that run at once share one pending request, and the tests count
 * requests to prove it. A minted session takes force only if the token in force is still the one
 * from before the request. What the gateway refuses for good is remembered for the run, other
 * failures are not.
 */
import { fakeAccountLaunch } from './fakeAccountLaunch';

const GUEST = '/dovex/auth/guest';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('two callers at once get the same guest from one request', async () => {
  const { gateway, guest, now } = fakeAccountLaunch();
  gateway.answer(GUEST, { body: { token: 't', identity: 'guest:1' } });
  const results = await Promise.all([guest.mintGuestSession(), guest.mintGuestSession()]);
  const minted = { token: 't', identity: 'guest:1' };
  expect(results).toEqual([minted, minted]);
  // The list has one entry, as the second caller gets the promise that the first left in
  // `pendingGuest`.
  expect(gateway.requestsTo(GUEST)).toMatchObject([
    { method: 'POST', body: { deviceId: guest.readGuestDeviceId() } },
  ]);
  expect(gateway.requestsTo(GUEST)[0]?.headers.authorization).toBeUndefined();
  expect(now()).toEqual(['guest:1', 't']);
});

test('with full storage a guest who comes again is the same one', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { gateway, guest, stored } = fakeAccountLaunch();
  // No write succeeds, so the second request can carry the same device id only if it is kept for
  // the run. The calls follow one another, because at once they would share a request and prove
  // nothing.
  jest.spyOn(stored, 'set').mockImplementation(() => {
    throw new Error('disk full');
  });
  gateway.answer(GUEST, { body: { token: 't', identity: 'guest:1' } });
  await guest.mintGuestSession();
  await guest.mintGuestSession();
  const [first, second] = gateway.requestsTo(GUEST).map(({ body }) => body);
  expect(second).toEqual(first);
});

// One character outside Latin-1, one line break, and one value that is far too long.
test.each(['vzs_a\u2603', 'vzs_a\nb', 'x'.repeat(20_000)])(
  'a guest whose stored session and device are damaged comes in again: %.9j',
  async (damaged) => {
    const { gateway, guest, session, stored, now } = fakeAccountLaunch({ identity: 'guest:1' });
    stored.set('nupa.session', damaged);
    stored.set('nupa.dovex.guestDeviceId', damaged);
    await session.bootstrapSessionToken();
    // The unusable token is dropped but the identity stays, so the next mint still counts as a
    // guest who returns.
    expect(now()).toEqual(['guest:1', '']);
    gateway.answer(GUEST, { body: { token: 't', identity: 'guest:1' } });
    await guest.mintGuestSession();
    // The damaged id must not be sent again: a new one of 36 word characters or hyphens takes its
    // place.
    const body = { deviceId: expect.stringMatching(/^[\w-]{36}$/) };
    expect(gateway.requestsTo(GUEST)).toMatchObject([{ body }]);
    expect(now()).toEqual(['guest:1', 't']);
  },
);

test('a gateway that takes no guests is asked once, any other failure is tried again', async () => {
  const { gateway, guest, now } = fakeAccountLaunch();
  // Only status 403 together with the code `guest_auth_disabled` ends the asking, so the second
  // and third entries, with half of that each, don't. The fifth does, and the sixth, which would
  // have succeeded, is never requested: six calls, five requests.
  const refusals = [
    'no network',
    { status: 500, body: { code: 'guest_auth_disabled' } },
    { status: 403, body: { code: 'other' } },
    { body: { token: '', identity: 'guest:1' } },
    { status: 403, body: { code: 'guest_auth_disabled' } },
    { body: { token: 't' } },
  ] as const;
  for (const refusal of refusals) {
    gateway.answer(GUEST, refusal);
    await expect(guest.mintGuestSession()).resolves.toBeUndefined();
  }
  expect(gateway.requestsTo(GUEST)).toHaveLength(5);
  expect(guest.isGuestAuthUnavailable()).toBe(true);
  expect(now()).toEqual([undefined, '']);
});

test('a guest who comes second changes nothing', async () => {
  const { gateway, guest, session, now } = fakeAccountLaunch({ identity: 'pgs:1' });
  // The token changes from empty to "other" while the request is on its way, so the guest's answer
  // is thrown away although it is a good one.
  gateway.answer(GUEST, async () => {
    await session.persistSessionToken('other');
    return { body: { token: 't' } };
  });
  await expect(guest.mintGuestSession()).resolves.toBeUndefined();
  expect(now()).toEqual(['pgs:1', 'other']);
});

test.each([
  // identity, token: device id sent, proof sent, tier
  ['', '', false, undefined, 'none'],
  ['', 't', false, undefined, 'signed'],
  ['guest:1', '', true, undefined, 'guest'],
  ['guest:1', 't', true, 't', 'guest'],
  ['pgs:1', '', true, undefined, 'platform'],
  ['pgs:1', 't', true, undefined, 'platform'],
  ['other', 't', true, undefined, 'signed'],
])('identity "%s" with token "%s"', (identity, token, sendsDevice, proof, tier) => {
  const { guest, stored } = fakeAccountLaunch({ identity, token });
  // This call comes before the look into the storage, since reading the device id is what creates
  // it. Without an identity nothing may be created.
  expect(guest.guestMergeDeviceId() !== undefined).toBe(sendsDevice);
  expect(stored.has('nupa.dovex.guestDeviceId')).toBe(sendsDevice);
  expect(guest.guestMergeProofToken()).toBe(proof);
  expect(guest.readIdentityTier()).toBe(tier);
});

test('project references are declared one after another, each once', async () => {
  const { gateway, guest, session } = fakeAccountLaunch({ identity: 'guest:1' });
  // The gateway echoes the project, as what gets stored is the reference it confirms and not the
  // one asked for.
  gateway.answer(GUEST, ({ body }) => ({ body: { project_ref: Object(body).projectRef } }));
  // The second "a" joins the first one's request. "b" waits for it, sees that it was for another
  // project and goes round the loop to send its own.
  const declared = ['a', 'a', 'b'].map((project) => guest.declareGuestProjectRef(project));
  await expect(Promise.all(declared)).resolves.toEqual([true, true, true]);
  await expect(guest.declareGuestProjectRef('b')).resolves.toBe(true);
  expect(gateway.requestsTo(GUEST).map(({ body }) => Object(body).projectRef)).toEqual(['a', 'b']);

  gateway.answer(GUEST, { status: 500 });
  await expect(guest.declareGuestProjectRef('c')).resolves.toBe(false);
  // From here on the session is no guest's, so even "b", declared before, gives false, and without
  // a fourth request.
  session.correctIdentity();
  await expect(guest.declareGuestProjectRef('b')).resolves.toBe(false);
  expect(gateway.requestsTo(GUEST)).toHaveLength(3);
});
