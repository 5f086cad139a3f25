/*
 * Checks how loosely typed gateway answers become account settings, and how each way a request can
 * end becomes a result kind. The mapping is tested directly on plain objects, while the request
 * tests install a fake gateway first and then go through the exported calls.
 */
import { installFakeGateway, type FakeAnswer } from '@/data/http/fakeGateway';

import {
  fetchSettingsResult,
  isFreeModelOnlyBilling,
  mapSettings,
  saveSettingsPrefs,
} from './accountSettings';

const SETTINGS = '/dovex/settings';

afterEach(() => jest.restoreAllMocks());

test('only fields of the right kind are taken over', () => {
  // Wrong values sit next to good ones: a numeric phone, an unknown approval mode, a blank bypass
  // and three unusable windows must each vanish without taking their neighbours along.
  const settings = mapSettings({
    identity: { phone: 5, email: 'a@b.c' },
    prefs: { approvalMode: 'always', companyName: 'Acme' },
    usage: {
      windows: [
        { name: 'day', used: 3, limit: 'none', unlimited: 1 },
        { name: 'week', used: 4, limit: 10, remaining_percent: 60, resets_at: 'soon' },
        { name: '', used: 1 },
        { name: 'month', used: '1' },
        null,
      ],
      enforcement_bypass: ' ',
      billing_model_version: 'v3_free_model_only',
    },
    subscription: {
      channel: 'google',
      product_id: 'pro',
      status: 'gone',
      renewal: { next_date_iso: '2027-01-01', autoRenew: 'yes', auto_renew: false },
    },
  });
  // toEqual treats a key holding undefined like a missing one, so dropped fields are simply left
  // out here. The text "yes" is no flag, so autoRenew comes from auto_renew, which is false.
  expect(settings).toEqual({
    identity: { email: 'a@b.c' },
    prefs: { companyName: 'Acme' },
    usage: {
      windows: [
        { name: 'day', limit: null, used: 3, remainingPercent: 100, unlimited: false },
        {
          name: 'week',
          limit: 10,
          used: 4,
          remainingPercent: 60,
          resetsAt: 'soon',
          unlimited: false,
        },
      ],
      billingModelVersion: 'v3_free_model_only',
    },
    subscription: {
      channel: 'google',
      productId: 'pro',
      renewal: { nextDateIso: '2027-01-01', autoRenew: false },
    },
  });
  expect([settings, undefined].map(isFreeModelOnlyBilling)).toEqual([true, false]);
  // An unknown channel discards the whole subscription, not just that field.
  expect(mapSettings({ subscription: { channel: 'cash' } }).subscription).toBeUndefined();
});

// A body of "null" parses but holds no settings, so it fails like HTML does, whereas an empty
// array counts as an answer with everything at its default.
test.each<[FakeAnswer, object]>([
  [{ status: 401 }, { kind: 'signed_out', reason: 'unauthorized', status: 401 }],
  [{ status: 503 }, { kind: 'failed', reason: 'http', status: 503 }],
  [{ body: '<html>' }, { kind: 'failed', reason: 'invalid_response', status: 200 }],
  [{ body: 'null' }, { kind: 'failed', reason: 'invalid_response', status: 200 }],
  [{ body: '[]' }, { kind: 'ok', settings: mapSettings({}) }],
  ['no network', { kind: 'failed', reason: 'network' }],
])('the answer %j', async (answer, result) => {
  installFakeGateway().answer(SETTINGS, answer);
  await expect(fetchSettingsResult('t')).resolves.toEqual(result);
});

test('preferences are written, and a caller may give up', async () => {
  const gateway = installFakeGateway();
  await saveSettingsPrefs('t', { displayName: 'Bo' });
  expect(gateway.requestsTo(SETTINGS)).toMatchObject([
    { method: 'PUT', body: { prefs: { displayName: 'Bo' } } },
  ]);
  // The signal is aborted before the call starts, so the result doesn't depend on timing.
  const signal = AbortSignal.abort();
  await expect(fetchSettingsResult('t', { signal })).resolves.toEqual({
    kind: 'failed',
    reason: 'aborted',
  });
});
