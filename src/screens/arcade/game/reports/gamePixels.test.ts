/*
 * Checks how calls of a game page become pixels, drops or nothing, using sessions whose clock the
 * tests move by hand. A table covers the single calls; the other tests cover what lasts between
 * calls: open rounds and levels, the two limits, the stay itself and the experiments. The limits
 * count within one session, so the order of calls and the time between them are part of what is
 * tested.
 */
import { gamePixelArgs, GameBridgeSession } from './gamePixels';

/**
 * The session reads `time.now` anew whenever it needs the time, so a test moves the clock by
 * assigning to it. The clock starts at 5000, more than a window past 0, so the first call opens a
 * window of its own.
 */
function openSession() {
  const time = { now: 5000 };
  const session = new GameBridgeSession('live-a', () => time.now);
  /** What a call becomes, in short. */
  const tell = (op: string, ...a: unknown[]): string | null => {
    const pixel = session.toPixel({ op, a });
    if (!pixel) return null;
    const { eventSubType, eventAction, subId, Nums, experiments } = pixel;
    return [eventSubType, eventAction, subId, Nums, experiments]
      .filter((part) => part !== undefined)
      .join(' ');
  };
  return { time, session, tell };
}

// The first element of a row is the op and the rest are its arguments. A bare reason such as
// `bad_arg` means that the call gave no pixel and was counted under that name. 1e21 fails as an id
// because it is written "1e+21", and the plus sign is not allowed.
test.each<[unknown[], string]>([
  [['round.start', 3.7], 'Round Start 3'],
  [['level.start', -3], 'Level Start -3'],
  [['level.start', 1e21], 'bad_arg'],
  [['level.start', 'a b'], 'bad_arg'],
  [['level.start', 'x'.repeat(33)], 'bad_arg'],
  [['level.end', 'never', 'win'], 'unknown_open'],
  [['level.end', 'never', 'Win'], 'bad_arg'],
  [['score', 'points', 12.9], 'Score Report points 12'],
  [['score', 'points', -1], 'bad_arg'],
  [['score', 'points', 1e9 + 1], 'bad_arg'],
  [['milestone', 'floor-10'], 'Milestone Reach floor-10'],
  [['economy', 'coins', 25.9], 'Economy Add coins 25'],
  [['economy', 'coins', -25.9], 'Economy Spend coins 25'],
  [['economy', 'coins', 0], 'bad_arg'],
  [['economy', 'coins', '5'], 'bad_arg'],
  [['ad', 'menu', 'SKIP'], 'Ad Skip menu'],
  [['ad', 'menu', 'open'], 'bad_arg'],
  [['ui', 'shop', 'open'], 'UI Open shop'],
  [['error', 404], 'Error Report 404'],
  [['exposure', 'shop', 'cheap'], 'Experiment Expose shop shop:cheap'],
  [['exposure', 'shop'], 'bad_arg'],
  [['experiments', ['cheap']], 'bad_arg'],
  [['experiments', { shop: 'cheap', 'a b': 'c' }], 'bad_arg'],
  [['session.enter'], 'bad_op'],
  [['constructor'], 'bad_op'],
])('%j becomes %s', ([op, ...a], expected) => {
  const { session, tell } = openSession();
  const pixel = tell(String(op), ...a);
  // The session is new for each row, so a dropped call shows as the one reason whose count is 1.
  const dropped = Object.entries(session.drops).find(([, count]) => count === 1)?.[0];
  expect(pixel ?? dropped).toBe(expected);
  expect(session.dropTotal()).toBe(pixel ? 0 : 1);
});

test('an end tells how long it took, and only once', () => {
  const { time, session, tell } = openSession();
  tell('round.start', 3.7);
  // 12.6 seconds, rounded to 13.
  time.now += 12_600;
  expect(tell('round.end', 3, 'win')).toBe('Round Win 3 13');
  expect(tell('round.end', 3, 'win')).toBeNull();

  // The 65th open one pushes out the first.
  for (let i = 0; i <= 64; i += 1) {
    // A whole second between starts keeps them all clear of the rate limit.
    time.now += 1000;
    tell('level.start', i);
  }
  expect(tell('level.end', 0, 'lose')).toBeNull();
  // Level 1 began at 19,600 and the clock now stands at 82,600, which makes 63 seconds.
  expect(tell('level.end', 1, 'lose')).toBe('Level Lose 1 63');
  expect(session.drops.unknown_open).toBe(2);
});

test('20 pixels a second and 600 in all, besides those of the stay itself', () => {
  const { time, session, tell } = openSession();
  expect(session.back()).toBeNull();
  expect(session.enter()).toMatchObject({ eventAction: 'Enter', subId: 'none' });
  const tellTimes = (count: number) =>
    Array.from({ length: count }, () => tell('milestone', 'm')).filter(Boolean).length;
  expect(tellTimes(21)).toBe(20);
  // One millisecond short of a new window, so this is the second `rate_limited` drop after the
  // 21st call above.
  time.now += 999;
  expect(tellTimes(1)).toBe(0);
  // A clock set back by an hour has to open a new window too, or the page would stay limited until
  // the hour had passed again.
  time.now -= 3_600_000;
  expect(tellTimes(1)).toBe(1);
  let sent = 21;
  // 21 are sent already: 28 full seconds make 581, the next one sends 19 and drops 1, and the last
  // 11 drop 220. That gives 600 sent and 221 capped.
  for (let second = 0; second < 40; second += 1) {
    time.now += 1000;
    sent += tellTimes(20);
  }
  expect(sent).toBe(600);
  expect(session.drops).toMatchObject({ rate_limited: 2, capped: 221 });
  // The stay began at 5000, so 60.4 seconds are told as 60, although the page has used up its
  // limit.
  time.now = 65_400;
  expect(session.back()).toMatchObject({ eventAction: 'Back', subId: 'none', Nums: 60 });
  expect(session.back()).toBeNull();
});

test('leaving names the round or level that is still open', () => {
  const { session, tell } = openSession();
  session.enter();
  tell('level.start', 'one');
  tell('round.start', 'two');
  tell('round.start', 'three');
  // With "three" closed, "two" is the latest one open, ahead of the older level "one".
  tell('round.end', 'three', 'quit');
  expect(session.back()).toMatchObject({ subId: 'two', Nums: 0 });
});

test('pixels carry the experiments of the page, sorted by layer', () => {
  const { session, tell, time } = openSession();
  // `JSON.parse` makes "__proto__" a plain key, whereas an object literal would set the prototype.
  tell('experiments', JSON.parse('{"shop":"cheap","__proto__":1}'));
  expect(tell('milestone', 'm')).toBe('Milestone Reach m __proto__:1,shop:cheap');
  // Two layers are known already, so three more would make five, one above the limit.
  expect(tell('experiments', { a: 'a', b: 'b', c: 'c' })).toBeNull();
  expect(tell('exposure', 'long', 'x'.repeat(32))).toMatch(/^Experiment Expose long __proto__:1,/);
  // The stamp would grow to 175 characters. The method is called directly here and counts no drop
  // itself, so `bad_arg` stays at 1.
  expect(session.mergeExperiments([['shop', 'x'.repeat(120)]])).toBe(false);
  expect(session.drops.bad_arg).toBe(1);

  // Told once for each layer, but again when it could not be sent.
  expect(tell('exposure', 'long', 'y')).toBeNull();
  // Two pixels of this window are used, so this fills it and the next exposure is refused.
  for (let i = 0; i < 20; i += 1) tell('milestone', 'm');
  expect(tell('exposure', 'shop', 'cheap')).toBeNull();
  time.now += 1000;
  expect(tell('exposure', 'shop', 'cheap')).toMatch(/Expose shop/);

  session.enter();
  const back = session.back();
  expect(back && gamePixelArgs(back)).toEqual([
    { eventType: 'Game', eventSubType: 'Session', eventAction: 'Back', subId: 'none' },
    {
      Source: 'live-a',
      Nums: 0,
      experiments: '__proto__:1,long:y,shop:cheap',
      param6: '__proto__:1,long:y,shop:cheap',
    },
  ]);
});
