/*
 * Checks both directions of the gem sales between a page and the app. Messages are parsed and
 * handed to a stub host, which shows what is refused, what is trimmed and who receives the rest.
 * The later tests run the injected script in a fake page, then the scripts that answer it, and
 * compare what the page posted, what its callbacks heard and which events it saw.
 */
import { emptyWallet } from '@/data/session/walletRecord';
import { messageOf, openFakePage } from '@/screens/arcade/game/bridge/fakePage';

import {
  buildSpendInject,
  SPEND_TAG,
  deliveryJs,
  deliveryOf,
  walletJs,
  handleSpendMessage,
  parseSpendCall,
  walletPayload,
} from './spendBridge';

/**
 * The given fields come last, so a row can also replace the tag, the op or the sku.
 */
const call = (fields: object) =>
  messageOf({ tag: SPEND_TAG, op: 'purchase', sku: 'crown', ...fields });
const crown = { op: 'purchase', sku: 'crown' };
const item = { icon: 'coin', qty: 1 };

// Null means that the whole call is refused; a result without a field means that only this field
// was dropped. A price of 49.5 becomes 50 before the struck price is compared, so a struck 50 is
// no longer higher. The rows with a longer tag and a long text have a valid op and sku, so it is
// ownFields that turns them away.
test.each<[string, object, object | null]>([
  ['no price', {}, crown],
  ['half a gem', { price: 49.5, title: 'Crown' }, { ...crown, price: 50, title: 'Crown' }],
  ['a price too high', { price: 100001 }, crown],
  ['a negative price', { price: -1 }, crown],
  ['a blank title', { title: ' ' }, crown],
  ['a long title', { title: 'x'.repeat(65) }, crown],
  ['a struck price', { price: 50, orig_price: 60 }, { ...crown, price: 50, origPrice: 60 }],
  ['a struck price no higher', { price: 50, orig_price: 50 }, null],
  ['a struck price no higher than the rounded one', { price: 49.5, orig_price: 50 }, null],
  ['a struck price alone', { orig_price: 60 }, null],
  ['a struck price of null', { price: 50, orig_price: null }, null],
  ['three items', { items: [item, item, item] }, { ...crown, items: [item, item, item] }],
  ['four items', { items: [item, item, item, item] }, null],
  ['no items', { items: [] }, null],
  ['an item of null', { items: [null] }, null],
  ['a bad icon', { items: [{ icon: '1up', qty: 1 }] }, null],
  ['none of an item', { items: [{ icon: 'coin', qty: 0 }] }, null],
  ['a sku of 32 characters', { sku: 'a'.repeat(32) }, { ...crown, sku: 'a'.repeat(32) }],
  ['a sku of 33 characters', { sku: 'a'.repeat(33) }, null],
  ['a sku in capitals', { sku: 'Crown' }, null],
  ['a wallet call with any sku', { op: 'wallet', sku: 'NO!' }, { op: 'wallet', sku: '' }],
  ['a store call', { op: 'openstore' }, { op: 'openstore', sku: '' }],
  ['an unknown op', { op: 'refund' }, null],
  ['a longer tag', { tag: `${SPEND_TAG}1` }, null],
  ['a long text', { pad: '-'.repeat(4096) }, null],
])('%s', (_, fields, expected) => {
  expect(parseSpendCall(call(fields))).toEqual(expected);
});

test('valid calls reach the desk, and one for the store opens it', () => {
  const host = { spends: { receive: jest.fn() }, answer: jest.fn(), openStore: jest.fn() };
  // The sku "!" is not valid, so the second call reaches neither the desk nor the store.
  for (const fields of [{}, { sku: '!' }, { op: 'openstore' }]) {
    handleSpendMessage(call(fields), host);
  }
  expect(host.spends.receive.mock.calls).toEqual([[{ ...crown, answer: host.answer }]]);
  expect(host.openStore).toHaveBeenCalledTimes(1);
});

test('a page asks through its interface', () => {
  const { run, posted } = openFakePage();
  run(`${buildSpendInject()}
    __IAP__.offer('crown',{price:25,title:'Crown',items:[]});__IAP__.purchase('continue',{price:'5'});
    __IAP__.purchase();__IAP__.wallet();__IAP__.openStore();`);
  // The page's script drops the price '5' because it is text, and does not pass on the items. A
  // purchase without a sku is still posted, with an empty one, which parseSpendCall would refuse.
  expect(posted).toEqual([
    { tag: SPEND_TAG, op: 'offer', sku: 'crown', price: 25, title: 'Crown' },
    { tag: SPEND_TAG, op: 'purchase', sku: 'continue' },
    { tag: SPEND_TAG, op: 'purchase', sku: '' },
    { tag: SPEND_TAG, op: 'wallet', sku: '' },
    { tag: SPEND_TAG, op: 'openstore', sku: '' },
  ]);
});

test('a page hears of the wallet, also when it begins to listen late', () => {
  // The 120 gems are told as 0 because the wallet is not synced, while the crowns are told all the
  // same. Bombs, of which there are 0, are left out.
  const unsynced = walletPayload({ ...emptyWallet(), gems: 120, inv: { crown: 2, bomb: 0 } });
  expect(unsynced).toEqual({ gems: 0, inv: { crown: 2 }, synced: false });
  const synced = walletPayload({ gems: 120, synced: true });
  expect(synced).toEqual({ gems: 120, inv: {}, synced: true });

  const { run, heard, events } = openFakePage();
  // No wallet callback is registered yet, so the one thing heard is the tagged answer that goes to
  // __talvoHostAck.
  run(`${buildSpendInject()}window.__talvoHostAck=hear;${walletJs(synced)}`);
  expect(events).toEqual([['talvo:iap:wallet', synced]]);
  expect(heard).toEqual([{ tag: SPEND_TAG, op: 'wallet', ...synced }]);
  // Registering is enough to be called at once with the last wallet, this time without tag and op.
  run('__IAP__.onWallet(hear)');
  expect(heard[1]).toEqual(synced);
});

test('a page hears how its purchase ended', () => {
  const wallet = emptyWallet();
  const failure = { ok: false, balance: 20, owned: 0, wallet } as const;
  // The later ok: true overrides the one from failure. The price, the owned count and the wallet
  // are part of the result but do not reach the delivery.
  const sold = deliveryOf('crown', {
    ...failure,
    ok: true,
    priceGems: 25,
    entitlement: { virtual_sku: 'crown' },
  });
  const failed = deliveryOf('crown', { ...failure, reason: 'service' });
  expect(failed).toEqual({ sku: 'crown', ok: false, balance: 20, reason: 'service' });

  const { run, heard, events } = openFakePage();
  // The same function listens in two places, as a callback and as the kit's method, so one
  // delivery is heard twice.
  run(`${buildSpendInject()}__IAP__.onDeliver(hear);window.TalvoMetaKit={onIapDeliver:hear};`);
  run(deliveryJs(sold));
  const delivery = { sku: 'crown', ok: true, balance: 20, entitlement: { virtual_sku: 'crown' } };
  expect(heard).toEqual([delivery, delivery]);
  expect(events).toEqual([['talvo:iap:deliver', delivery]]);
});
