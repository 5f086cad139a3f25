/*
 * Runs the gem store's requests against a fake gateway that is installed anew before each test. A
 * test sets the answer for a path, calls the real function, then compares both the result and the
 * request the gateway recorded. Most results are matched in part, so fields that are not listed
 * may be there as well. The catalog and product id tests need no gateway: they check parsing and
 * lookup, and one of them depends on product kinds remembered halfway through it.
 */
import { installFakeGateway, type FakeAnswer } from '@/data/http/fakeGateway';

import { verifyStorePurchase } from './verifyStorePurchase';
import { gemsStoreAvailable, gemsStoreProductIdsFor } from './gemsStore';
import { fetchGemsStorePacks } from './packs';
import { fetchGemsPurchaseHistoryPage } from './purchaseHistory';
import { createPurchaseIntent } from './purchaseIntent';
import { parseDovexIapCatalog, productSaleKind, rememberProductKinds } from './saleKinds';
import { verifyGemsStorePurchase } from './verifyPurchase';

let gateway: ReturnType<typeof installFakeGateway>;
beforeEach(() => {
  gateway = installFakeGateway();
});
// The time limit test switches to fake timers and the intent tests replace `console.warn`; neither
// undoes it. Without this, later tests would run on a stopped clock or count earlier warnings.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const UUID = '0b4c1d2e-3f40-4a5b-8c6d-7e8f90a1b2c3';
/**
 * The spaces are deliberate: the requests below must carry `Bearer tok` and `p`, so both values
 * have to be trimmed on the way.
 */
const purchase = { token: ' tok ', platform: 'android', productId: ' p ', purchaseToken: 'paid' };

test('each brand has products of its own, and one region has no store', () => {
  expect(gemsStoreProductIdsFor('vzk')).toEqual(['vzk_gems_100', 'vzk_gems_500', 'vzk_gems_1000']);
  expect(gemsStoreProductIdsFor('qeb')[0]).toBe('talvo_gems_100');
  // A region that is not known, null, counts as one with a store.
  expect([null, 'us', 'cn'].map(gemsStoreAvailable)).toEqual([true, true, false]);
});

const pack = { productId: ' a ', gems: 100 };
// One bad entry refuses the whole list, rather than being dropped from it. In the third row the
// ids are `' a '` and `'a'`, which are the same only once trimmed.
test.each<[FakeAnswer, object]>([
  [{ body: { packs: [pack] } }, { kind: 'ok', packs: [{ productId: 'a', gems: 100 }] }],
  [{ body: { packs: [] } }, { reason: 'invalid_response' }],
  [{ body: { packs: [pack, { productId: 'a', gems: 5 }] } }, { reason: 'invalid_response' }],
  [{ body: { packs: [pack, { productId: 'b', gems: 0 }] } }, { reason: 'invalid_response' }],
  [{ body: { packs: [pack, { productId: ' ', gems: 5 }] } }, { reason: 'invalid_response' }],
  [{ body: { packs: [pack, null] } }, { reason: 'invalid_response' }],
  [
    { status: 503, body: { packs: [pack] } },
    { reason: 'http', status: 503 },
  ],
  ['no network', { reason: 'network' }],
])('packs answered with %j', async (answer, result) => {
  gateway.answer('/dovex/gems/store/packs', answer);
  expect(await fetchGemsStorePacks()).toMatchObject(result);
  // `toEqual` allows no further header, so this also shows that packs are asked for without an
  // authorization header.
  expect(gateway.requestsTo('/')[0]?.headers).toEqual({ 'x-talvo-shell-origin': 'vzk' });
});

describe('a purchase is proved', () => {
  // A 200 is not enough: without `ok: true` the answer is invalid. For a 403 the error code
  // decides, since only `account_identity_required` of the two here asks for a sign-in.
  test.each<[FakeAnswer, object]>([
    [
      { body: { ok: true, gems: 500, idempotent_replay: true, consumed: false } },
      { kind: 'ok', credits: 500, duplicate: true, pendingConsume: true },
    ],
    [{ body: { gems: 500 } }, { reason: 'invalid_response' }],
    [{ status: 401, body: { error: 'unauthorized' } }, { reason: 'signin_required' }],
    [{ status: 403, body: { error: 'account_identity_required' } }, { reason: 'signin_required' }],
    [{ status: 403, body: { error: 'forbidden' } }, { reason: 'unknown' }],
    ['no network', { reason: 'network' }],
  ])('to the gems store, which answers %j', async (answer, outcome) => {
    gateway.answer('/dovex/gems/store/verify', answer);
    const verdict = await verifyGemsStorePurchase({
      ...purchase,
      purchaseFlowId: UUID.toUpperCase(),
    });
    expect(verdict).toMatchObject(outcome);
    expect(verdict).not.toHaveProperty('retryable');
    // The flow id went in as upper case and has to arrive in lower case.
    expect(gateway.requestsTo('/')[0]).toMatchObject({
      headers: { authorization: 'Bearer tok' },
      body: { channel: 'google', productId: 'p', purchaseToken: 'paid', purchase_flow_id: UUID },
    });
  });

  // The same answer can mean different things per platform: a 409 with `identity_conflict` is
  // still pending on android but a reason of its own on ios. A code can also outweigh the status:
  // on ios a bare 401 is pending, with `receipt_revoked` it is a rejection.
  test.each<[string, number, string | undefined, string]>([
    ['android', 403, undefined, 'verify_rejected'],
    ['android', 401, 'receipt_revoked', 'verify_rejected'],
    ['android', 409, 'identity_conflict', 'verify_pending'],
    ['ios', 409, 'identity_conflict', 'identity_conflict'],
    ['ios', 409, 'purchase_refunded', 'verify_rejected'],
    ['ios', 401, 'receipt_revoked', 'verify_rejected'],
    ['ios', 401, undefined, 'verify_pending'],
    ['ios', 403, undefined, 'unknown'],
    ['ios', 502, undefined, 'service'],
  ])('to the billing of %s, which answers %i "%s"', async (platform, status, code, reason) => {
    const path = `/dovex/billing/${platform === 'ios' ? 'apple' : 'google'}/verify`;
    gateway.answer(path, { status, body: { code } });
    const request = { ...purchase, platform, purchaseFlowId: 'no id' };
    expect(await verifyStorePurchase(request)).toEqual({ kind: 'failed', reason, status });
    // A flow id that is no UUID is left out, and the purchase is still sent for proof.
    expect(gateway.requestsTo(path)[0]?.body).not.toHaveProperty('purchase_flow_id');
  });

  test('only with all that it takes, and until the time is up or the caller leaves', async () => {
    const verify = verifyGemsStorePurchase;
    expect(await verify({ ...purchase, token: ' ' })).toMatchObject({ kind: 'signed_out' });
    expect(await verify({ ...purchase, purchaseToken: '' })).toMatchObject({ reason: 'unknown' });
    expect(gateway.requestsTo('/')).toEqual([]);

    gateway.answer('/dovex/gems/store/verify', 'no answer');
    const leaving = new AbortController();
    // Not awaited before the abort, as the gateway never answers and only leaving or the time
    // limit can end the call.
    const left = verify(purchase, { signal: leaving.signal });
    leaving.abort();
    expect(await left).toMatchObject({ reason: 'aborted' });
    // The fake clock has to be in place before the call, or its time limit would be set on the
    // real one.
    jest.useFakeTimers();
    const late = verify(purchase);
    await jest.advanceTimersByTimeAsync(15_000);
    expect(await late).toMatchObject({ reason: 'timeout' });
  });
});

describe('a purchase intent', () => {
  const path = '/dovex/billing/purchase-intents';
  const conflict = (active_intent_id: string): FakeAnswer => ({
    status: 409,
    body: { error: 'purchase_intent_active_conflict', active_intent_id },
  });
  const prepared = (id: string, more = {}): FakeAnswer => ({
    body: {
      ok: true,
      stage: 'purchase_requested',
      state: 'prepared',
      intent_id: id,
      provider_account_id: id,
      ...more,
    },
  });
  // The id this side proposes. It differs from `UUID`, so a result with `UUID` can only come from
  // the intent named in a conflict.
  const OWN = 'ffffffff-3f40-4a5b-8c6d-7e8f90a1b2c3';
  const intent = { intentId: UUID, purchaseAnchor: UUID };

  // The last number is how many requests may be made. In the first row the conflict names `UUID`
  // in upper case, the second request gets it back prepared, and that intent is returned. An id
  // such as `none` can't be taken over, so no second request follows.
  test.each<[string, FakeAnswer[], typeof intent | null, number]>([
    [
      'takes over one that was left open',
      [conflict(UUID.toUpperCase()), prepared(UUID)],
      intent,
      2,
    ],
    ['gives up at the second conflict', [conflict(UUID), conflict(UUID)], null, 2],
    ['gives up when told no id', [conflict('none')], null, 1],
    ['is not taken half-ready', [prepared(OWN, { state: 'pending' })], null, 1],
    ['is not taken for another', [prepared(OWN, { provider_account_id: UUID })], null, 1],
    ['does without a network', ['no network'], null, 1],
  ])('%s', async (_name, answers, result, requests) => {
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
    // Each request uses up one answer; any beyond the list finds no network.
    gateway.answer(path, () => answers.shift() ?? 'no network');
    const request = { token: 'tok', channel: 'google', productId: 'p', makeIntentId: () => OWN };
    expect(await createPurchaseIntent(request)).toEqual(result);
    expect(gateway.requestsTo(path)).toHaveLength(requests);
    // A failure warns once however many requests it took, and a success not at all.
    expect(warn).toHaveBeenCalledTimes(result ? 0 : 1);
  });
});

describe('the catalog of other products', () => {
  const ids = { appleProductId: 'a1', googleProductId: ' g1 ' };
  const credits = { project: 'vzk', kind: 'credit_pack', packKey: 'k', credits: 5, ...ids };
  const plan = {
    project: 'vzk',
    planKey: 'k',
    tier: 't',
    appleProductId: '',
    googleProductId: 'g2',
  };
  const both = new Set(['credit_pack', 'subscription']);

  // A bad product of the own brand empties the whole catalog, while another brand's is skipped
  // even if it is bad too: its 0 credits do no harm in the second row. Ids must be unique across
  // both kinds.
  test.each<[string, object[], string[]]>([
    ['both kinds', [credits, plan], ['g1', 'g2']],
    ['another brand', [{ ...credits, project: 'qeb', credits: 0 }, plan], ['g2']],
    ['an empty pack', [{ ...credits, credits: 0 }, plan], []],
    ['an id twice', [credits, { ...plan, googleProductId: 'g1' }], []],
    ['a plan without a tier', [credits, { ...plan, tier: ' ' }], []],
  ])('with %s', (_name, products, expected) => {
    const found = parseDovexIapCatalog({ products }, both);
    expect(found.map(({ googleProductId }) => googleProductId)).toEqual(expected);
  });

  test('tells the kind of a product that the brand alone leaves open', () => {
    expect(parseDovexIapCatalog({ products: [credits, plan] })).toHaveLength(1);
    // `constructor` is a name every plain object inherits, so a careless lookup would return a
    // function instead of a kind.
    expect(productSaleKind('constructor')).toBe('credit_pack');
    // Has to come before the kinds are remembered: the null shows that `g2` was unknown until
    // then.
    expect(productSaleKind('g2', both)).toBeNull();
    rememberProductKinds(parseDovexIapCatalog({ products: [plan] }, both));
    expect(productSaleKind('g2', both)).toBe('subscription');
  });
});

describe('the purchase history', () => {
  const item = { id: 'i1', gems: 5, channel: 'google', status: 'granted', grantedAt: 'now' };
  const page = (items: unknown[]) => ({ body: { items, nextCursor: 'next' } });

  // Unlike packs, entries with an unknown channel or status, an empty id or a bare number are
  // dropped and the rest is kept. A null entry still refuses the page.
  test.each<[FakeAnswer, object]>([
    [
      page([
        item,
        { ...item, channel: 'web' },
        { ...item, status: 'lost' },
        { ...item, id: '' },
        7,
      ]),
      { kind: 'ok', page: { items: [item], nextCursor: 'next' } },
    ],
    [page([item, null]), { kind: 'failed', reason: 'invalid_response' }],
    [{ body: 'oops' }, { kind: 'failed', reason: 'invalid_response' }],
    [{ status: 401 }, { kind: 'signed_out' }],
    [{ status: 500 }, { kind: 'failed', reason: 'http' }],
    ['no network', { kind: 'failed', reason: 'network' }],
  ])('answered with %j', async (answer, result) => {
    gateway.answer('/dovex/gems/store/purchases', answer);
    expect(await fetchGemsPurchaseHistoryPage('tok', 'a&b')).toMatchObject(result);
    // The `&` must be escaped, or the cursor would end at `a` and `b` would become a parameter of
    // its own.
    expect(gateway.requestsTo('/')[0]?.path).toBe('/dovex/gems/store/purchases?cursor=a%26b');
  });

  test('is not asked for without a session', async () => {
    expect(await fetchGemsPurchaseHistoryPage('')).toMatchObject({ kind: 'signed_out' });
    expect(gateway.requestsTo('/')).toEqual([]);
  });
});
