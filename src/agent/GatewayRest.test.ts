import { readModelCatalog } from './modelCatalog';

const PHONES = ['+8613900000001', '+8613900000002', '+8613900000003', '+8613900000004'];

afterEach(() => {
  delete process.env.EXPO_PUBLIC_AGENT_TEST_PHONES;
  delete process.env.EXPO_PUBLIC_AGENT_TEST_OTP;
});

/** The client of a build with these settings. */
function buildWith(phones: string, code: string) {
  process.env.EXPO_PUBLIC_AGENT_TEST_PHONES = phones;
  process.env.EXPO_PUBLIC_AGENT_TEST_OTP = code;
  jest.resetModules();
  const fetch = jest.fn();
  const { DovexClient } = jest.requireActual<typeof import('./DovexClient')>('./DovexClient');
  const { pickTestPhone } = jest.requireActual<typeof import('./testLogin')>('./testLogin');
  return { client: new DovexClient({ gatewayOrigin: 'https://g', fetch }), fetch, pickTestPhone };
}

test.each([
  [
    'a number of somebody',
    PHONES.join(),
    '1',
    '+15550100001',
    'refusing non-test phone +15550100001',
  ],
  ['a build without numbers', '', '1', undefined, 'no test numbers'],
  ['a build without a code', PHONES.join(), '', undefined, 'no code'],
])('no test login with %s, and no request', async (_name, phones, code, phone, message) => {
  const { client, fetch } = buildWith(phones, code);
  await expect(client.login(phone)).rejects.toThrow(message);
  expect(fetch).not.toHaveBeenCalled();
  await expect(client.fetchModelCatalog()).rejects.toThrow('not signed in');
  const question = { itemId: 'i', questions: [] };
  await expect(client.answerAskViaResume('t', question, {})).resolves.toEqual({ ok: false });
});

test('the test numbers take turns of 12 minutes', () => {
  const { pickTestPhone } = buildWith(PHONES.join(' , '), '1');
  const picked = [0, 12, 24, 36, 48].map((minutes) => pickTestPhone(minutes * 60_000));
  expect(picked).toEqual([...PHONES, PHONES[0]]);
  expect(pickTestPhone(12 * 60_000 - 1)).toBe(PHONES[0]);
});

test('the catalog keeps the models that it can use', () => {
  const prices = {
    currency: 'USD',
    input_micros_per_million: 1,
    cached_input_micros_per_million: 0,
    output_micros_per_million: 2,
  };
  const model = { id: 'm', required_tier: 1 };
  const catalog = readModelCatalog({
    user_tier_num: '1',
    fx_rates: [],
    models: [
      { ...model, required_tier: '1' },
      null,
      { ...model, display_name: ' Name ', cost: 'mid', pricing: prices, other: 1 },
      { ...model, display_name: ' ', cost: 'medium', pricing: { ...prices, currency: 'EUR' } },
      { ...model, pricing: { ...prices, output_micros_per_million: -1 } },
    ],
  });
  expect(catalog).toEqual({
    user_tier_num: null,
    default_model: null,
    models: [{ ...model, display_name: ' Name ', cost: 'mid', pricing: prices }, model, model],
  });
  expect(() => readModelCatalog({ models: {} })).toThrow('models response missing models');
});
