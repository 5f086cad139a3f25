/*
 * Runs the like modules together against a fake gateway and a real key-value module, from stored
 * text to request to mirror. Each test starts the app afresh through launch, whose returned
 * modules share one registry and so one store and one mirror. The clock stands at 1000 until a
 * test moves it, which makes the stored like times predictable.
 */
import { installFakeGateway, type FakeAnswer } from '@/data/http/fakeGateway';

const PATH = '/templates/showcase-likes';
const DEVICE_KEY = 'nupa.showcase.likeDev.v1';
const LIKED_KEY = 'nupa.showcase.liked.v1';

/** The app as it starts with these stored texts. */
function launch(stored: Record<string, string> = {}) {
  // The mirror is held in a module variable once read, so without a reset the likes of an earlier
  // test would remain.
  jest.resetModules();
  const gateway = installFakeGateway();
  const load = <T extends object>(path: string): T => jest.requireActual<T>(path);
  const kv = load<typeof import('@/data/storage/kv')>('@/data/storage/kv');
  // The texts must be in place before the first question about a like, because the mirror reads
  // the store once and then keeps what it found.
  for (const [key, text] of Object.entries(stored)) kv.kvSet(key, text);
  return {
    gateway,
    kv,
    device: load<typeof import('./likeDevice')>('./likeDevice'),
    mirror: load<typeof import('./likedMirror')>('./likedMirror'),
    likes: load<typeof import('./showcaseLikes')>('./showcaseLikes'),
    toggle: load<typeof import('./likeToggle')>('./likeToggle'),
  };
}

beforeEach(() => jest.useFakeTimers({ now: 1000 }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// The limits are 8 and 64 characters: seven is one too few, 65 one too many, and a dot is outside
// the alphabet. A refused id is replaced, and the replacement is stored so that it stays the same
// afterwards.
test.each([
  ['abcdefgh', true],
  ['abcdefg', false],
  ['abcd.efgh', false],
  ['a'.repeat(65), false],
])('the stored device id %s is kept: %s', (id, kept) => {
  const { device, kv } = launch({ [DEVICE_KEY]: id });
  const used = device.likeDeviceId();
  expect(used === id).toBe(kept);
  expect(used).toMatch(/^[\w-]{8,64}$/);
  expect(kv.kvGet(DEVICE_KEY)).toBe(used);
});

// A bare "#" counts as an empty fragment and gets no "&". An address that already carries a seed
// is returned unchanged, even when it names another device.
test.each([
  ['https://x/', 'https://x/#ldev=device-1'],
  ['https://x/#', 'https://x/#ldev=device-1'],
  ['https://x/#a=1', 'https://x/#a=1&ldev=device-1'],
  ['https://x/#a=1&ldev=b', 'https://x/#a=1&ldev=b'],
])('%s is seeded as %s', (address, seeded) => {
  const { device } = launch({ [DEVICE_KEY]: 'device-1' });
  expect(device.withLikeDeviceSeed(address)).toBe(seeded);
});

// Both calls go to the same path, so one prepared answer serves the two. A count of 3.7 is cut to
// 3 and -2 is raised to 0, while the text "3" spoils the whole answer. The word "yes" is not true,
// so it reads as not liked.
test.each<[FakeAnswer, object, boolean]>([
  [{ body: { likes: 3.7, likedByMe: true } }, { ok: true, likes: 3, likedByMe: true }, true],
  [{ body: { likes: -2, likedByMe: 'yes' } }, { ok: true, likes: 0, likedByMe: false }, true],
  [{ body: { likes: '3', likedByMe: true } }, { ok: false, reason: 'unavailable' }, false],
  [{ body: 'null' }, { ok: false, reason: 'unavailable' }, false],
  [{ status: 404 }, { ok: false, reason: 'unsupported' }, false],
  [{ status: 429 }, { ok: false, reason: 'unavailable' }, false],
  [{ status: 503 }, { ok: false, reason: 'unavailable' }, false],
  ['no network', { ok: false, reason: 'offline' }, false],
])('the answer %j', async (answer, result, synced) => {
  const { gateway, likes } = launch();
  gateway.answer(PATH, answer);
  await expect(likes.postShowcaseLikeDetailed('a', 'like')).resolves.toEqual(result);
  await expect(likes.syncLikedFromServer('a')).resolves.toBe(synced);
});

test('requests name the device, never the session', async () => {
  const { gateway, likes } = launch({ [DEVICE_KEY]: 'device-1', 'nupa.session': 'secret' });
  await likes.postShowcaseLike('a b', 'unlike');
  await likes.syncLikedFromServer('a b');
  expect(gateway.requestsTo(PATH)).toMatchObject([
    {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: { slug: 'a b', device: 'device-1', action: 'unlike' },
    },
    { method: 'GET', path: `${PATH}?slug=a%20b&device=device-1`, headers: {} },
  ]);
  // toMatchObject lets extra headers pass, so the absence of this one needs its own check.
  expect(gateway.requestsTo(PATH).some(({ headers }) => 'authorization' in headers)).toBe(false);
});

// The slug is also the name of an inherited object property, which a Map does not mistake for an
// entry. The second write ends early because the state is already as asked: the time stays 1000
// although the clock says 2000, and no listener is called.
test('a second like keeps the time of the first and tells nobody', () => {
  const { mirror, kv } = launch();
  const told = jest.fn();
  mirror.subscribeLiked(told);
  mirror.writeLikedMirror('constructor', true);
  jest.setSystemTime(2000);
  mirror.writeLikedMirror('constructor', true);
  expect(kv.kvGet(LIKED_KEY)).toBe('{"constructor":1000}');
  expect(told).toHaveBeenCalledTimes(1);
  mirror.writeLikedMirror('constructor', false);
  expect(mirror.isLikedLocally('constructor')).toBe(false);
  expect(told).toHaveBeenCalledTimes(2);
});

// Entries whose value is not a finite number are dropped one by one. The array has to be refused
// as a whole, since its indexes "0" and "1" would otherwise pass for slugs with times.
test.each([
  ['{"a":1,"b":"2","c":null}', ['a']],
  ['[1,2]', []],
  ['"a"', []],
  ['{', []],
])('the stored set %s holds %j', (text, slugs) => {
  const { mirror } = launch({ [LIKED_KEY]: text });
  expect([...mirror.likedMirror().keys()]).toEqual(slugs);
  expect(mirror.isLikedLocally('constructor')).toBe(false);
});

test('a counting control is put right by the answer, or back where it was', async () => {
  const { gateway, toggle, mirror } = launch();
  expect(toggle.applyToggle({ likes: 0, liked: true })).toEqual({
    next: { likes: 0, liked: false },
    action: 'unlike',
  });

  const settled = jest.fn();
  const failed = jest.fn();
  const before = { likes: 4, liked: false };
  gateway.answer(PATH, { body: { likes: 9, likedByMe: true } });
  // The returned view is the guess made at the tap, 4 + 1 = 5. The gateway's 9 arrives later
  // through the callback.
  expect(toggle.runLikeToggle(before, 'a', settled, failed)).toEqual({ likes: 5, liked: true });
  expect(mirror.isLikedLocally('a')).toBe(true);
  // Lets the pending promises finish under the fake timers, so that the answer has settled before
  // it is checked.
  await jest.advanceTimersByTimeAsync(0);
  expect(settled).toHaveBeenLastCalledWith({ likes: 9, liked: true });

  gateway.answer(PATH, 'no network');
  toggle.runLikeToggle(before, 'b', settled, failed);
  await jest.advanceTimersByTimeAsync(0);
  // A failed request hands back the earlier view and sets the mirror by it, which undoes the like
  // written at the tap.
  expect(settled).toHaveBeenLastCalledWith(before);
  expect(mirror.isLikedLocally('b')).toBe(false);
  expect(failed).toHaveBeenCalledTimes(1);
});
