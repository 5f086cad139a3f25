/*
 * Covers the install referrer from its text to the stored record and the reported properties, and
 * beside it the install targets and the search-ads payload. The parsers are fed tables of texts.
 * The reading tests run against a fake store and reader, and stand in for new launches by calling
 * again on the same entries, since no answer is held in memory once a read has ended.
 */
import { NS } from '@/data/storage/kv';
import { fakeInstallReferrer } from '@/platform/fakes/installReferrer';
import { fakeEntries } from '@/platform/fakes/keyValueStore';

import { asaAttributionAppOpenProps, parseAsaPayload } from './appleSearchAds';
import {
  attributionAppOpenProps,
  parseInstallReferrer,
  readInstallAttribution,
} from './installReferrer';
import { pendingTargetOf, pendingTargetOfAdjustDeeplink } from './installTarget';

const entries = fakeEntries(NS);
/**
 * The text 'null' makes a missing record parse to null.
 */
const snapshot = () => JSON.parse(entries.get('installAttribution.v2') ?? 'null');

beforeEach(() => {
  jest.useFakeTimers();
  entries.clear();
  fakeInstallReferrer.read = null;
});
afterEach(() => void jest.useRealTimers());

// A repeated name keeps its last usable value, so the 129-character from does not displace 'a'.
// Pieces without a name or an equals sign are dropped. In the last row from begins after character
// 256, beyond the cut.
test.each([
  ['utm_source=a&utm_source=b&other=1&=x&from', { utm_source: 'b' }],
  ['utm_source=a%20b+c&utm_medium=%20', { utm_source: 'a b c' }],
  ['utm_source=a+b%zz&from=50%2', { utm_source: 'a+b%zz', from: '50%2' }],
  [`from=${'x'.repeat(128)}`, { from: 'x'.repeat(128) }],
  [`from=a&from=${'x'.repeat(129)}`, { from: 'a' }],
  [`utm_source=a&other=${'x'.repeat(240)}&from=b`, { utm_source: 'a' }],
])('the referrer %s', (text, params) => {
  expect(parseInstallReferrer(text).params).toEqual(params);
});

test('five launches ask a store that does not answer, the sixth gives up for good', async () => {
  // Noted inside the read, to prove that the attempt is counted before the store is asked, not
  // after.
  let countedAtRead = '';
  const read = jest.fn((): Promise<unknown> => {
    countedAtRead = entries.get('installAttribution.attempts.v1') ?? '';
    return new Promise(() => {});
  });
  fakeInstallReferrer.read = read;
  for (let launches = 1; launches <= 5; launches += 1) {
    // Two readers at once share one read: after each launch the number of calls has grown by one
    // only.
    const [answer, shared] = [readInstallAttribution(), readInstallAttribution()];
    await jest.advanceTimersByTimeAsync(3000);
    await expect(Promise.all([answer, shared])).resolves.toEqual([null, null]);
    expect([read.mock.calls.length, countedAtRead]).toEqual([launches, String(launches)]);
    // A timeout settles nothing, so the next launch may ask again.
    expect(snapshot()).toBeNull();
  }
  // The sixth finds five attempts and stores that it gave up; the seventh finds that record.
  // Neither asks the store.
  for (let launches = 6; launches <= 7; launches += 1) {
    await expect(readInstallAttribution()).resolves.toBeNull();
    expect(snapshot()).toEqual({ v: 2, referrer: null, readMs: 0, readStatus: 'empty' });
  }
  expect(read).toHaveBeenCalledTimes(5);
});

test('an answer is stored whole and settles it, also an empty one', async () => {
  // With no reader there is nothing to ask: no attempt is spent and nothing is stored.
  await expect(readInstallAttribution()).resolves.toBeNull();
  expect(entries.size).toBe(0);

  // 338 characters: reported cut to 256, but stored whole. The name x is not an accepted one and
  // is not reported by itself.
  const referrer = `utm_source=a&gclid=g&pair_code=AB12&x=${'x'.repeat(300)}`;
  const read = jest.fn(async (): Promise<unknown> => referrer);
  fakeInstallReferrer.read = read;
  const first = await readInstallAttribution();
  expect(attributionAppOpenProps(first)).toEqual({
    referrer: referrer.slice(0, 256),
    install_referrer_read_ms: '0',
    install_referrer_read_status: 'value',
    utm_source: 'a',
    pair_code: 'AB12',
    gclid: 'g',
  });
  expect(snapshot().referrer).toBe(referrer);
  await expect(readInstallAttribution()).resolves.toEqual(first);

  entries.clear();
  // An empty text is an answer, unlike silence, so it is stored and the second call does not ask
  // again. The two reads are one for each emptied store.
  read.mockResolvedValue('');
  await expect(readInstallAttribution()).resolves.toBeNull();
  await expect(readInstallAttribution()).resolves.toBeNull();
  expect(snapshot()).toMatchObject({ referrer: '', readStatus: 'empty' });
  expect(read).toHaveBeenCalledTimes(2);
});

const artifact = (aid: string) => ({ kind: 'artifact', aid });
const pair = { kind: 'desk-pair', code: 'AB-12' };

// A usable pair code comes first, but AB is under four characters, so the artifact gets its turn.
// For dovex links only aid counts: the b2 in the path is ignored and the capital A is refused. The
// row with 480 x's is 514 characters long, over the limit of 512.
test.each([
  ['dovex://artifact?aid=a1&pair_code=AB-12', pair],
  ['dovex://artifact/artifacts/b2?aid=A', null],
  ['dovex://artifact?aid=+a1&pair_code=AB', artifact('a1')],
  ['https://x.test/artifacts/my-game?from=a', artifact('my-game')],
  ['https://x.test/artifacts/my-game/play', null],
  [`https://x.test/?pair_code=AB-12&x=${'x'.repeat(480)}`, null],
  ['', null],
])('the link %s asks for %j', (link, target) => {
  expect(pendingTargetOfAdjustDeeplink(link)).toEqual(target);
});

// A pair code works from any source, an artifact id only together with from=artifact_share.
test.each([
  ['from=artifact_share&utm_content=a1&pair_code=AB-12', pair],
  ['from=artifact_share&utm_content=a1&pair_code=AB', artifact('a1')],
  ['from=artifact_share&utm_content=A1', null],
  ['from=other&utm_content=a1', null],
])('the referrer %s asks for %j', (referrer, target) => {
  expect(pendingTargetOf(parseInstallReferrer(referrer))).toEqual(target);
});

test('a search-ads payload counts only when it says so itself', () => {
  // Only orgId survives: adId is empty, clickDate is one character too long and other is not a
  // known field.
  const payload = { attribution: true, orgId: 40, adId: '', clickDate: 'x'.repeat(65), other: 1 };
  const parsed = parseAsaPayload(payload);
  expect(parsed).toEqual({ fields: { orgId: '40' } });
  expect(asaAttributionAppOpenProps({ fields: { orgId: '40' } })).toEqual({
    asa_attribution: 'true',
    asa_org_id: '40',
  });
  expect(parseAsaPayload({ ...payload, attribution: 'true' })).toBeNull();
  expect(parseAsaPayload({ attribution: false })).toBe('none');
  expect(parseAsaPayload([payload])).toBeNull();
});
