/*
 * Feeds hand-made states to the rules that decide which invitation or notice is shown. The table
 * checks three rules at once for each state, and the last test covers the flags about Google Play
 * services. No storage is involved, since the rules take the state as an argument.
 */
import {
  shouldShowGmsResolvableNotice,
  shouldShowNudge,
  shouldShowPrimer,
  shouldShowUnsupportedNotice,
} from './pushPrompts';
import type { PushLocalState } from './pushState';

const fresh: PushLocalState = {
  enabled: false,
  promptDismissedAt: null,
  nudgeDismissed: false,
  deniedAt: null,
  registerFailCount: 0,
  registerFailAt: null,
};

/** Primer, nudge, unsupported notice. */
const shown = (state: Partial<PushLocalState>, pushCapable = true) => {
  // A small fixed time: the failure at 9 in the last row is 991 ms old, well within the 30 days
  // that make it count.
  const now = 1000;
  return [
    shouldShowPrimer({ ...fresh, ...state }, { pushCapable, turnCompleted: true, now }),
    shouldShowNudge({ ...fresh, ...state }, { pushCapable, now }),
    shouldShowUnsupportedNotice({ ...fresh, ...state }, { pushCapable, now }),
  ];
};

test.each<[Partial<PushLocalState>, boolean[]]>([
  [{}, [true, false, false]],
  [{ enabled: true }, [false, false, false]],
  [{ deniedAt: 5 }, [false, false, false]],
  [{ promptDismissedAt: 5 }, [false, true, false]],
  [{ promptDismissedAt: 5, nudgeDismissed: true }, [false, false, false]],
  [{ promptDismissedAt: 5, registerFailCount: 2, registerFailAt: 9 }, [false, false, true]],
])('with %j', (state, expected) => {
  expect(shown(state)).toEqual(expected);
  // A device that can't be notified shows none of the three in these states, as no Google Play
  // flag is passed here.
  expect(shown(state, false)).toEqual([false, false, false]);
});

test('what is wrong with Google Play services has a notice of its own', () => {
  const dismissed = { ...fresh, promptDismissedAt: 5 };
  const device = { pushCapable: true };
  expect(shouldShowNudge(dismissed, { ...device, gmsNeedsAttention: true })).toBe(false);
  expect(shouldShowUnsupportedNotice(fresh, { ...device, gmsUnavailable: true })).toBe(true);
  // A fault that can be repaired wins over gmsUnavailable, so the user gets the notice about the
  // repair instead.
  expect(
    shouldShowUnsupportedNotice(fresh, { ...device, gmsResolvable: true, gmsUnavailable: true }),
  ).toBe(false);
  expect(shouldShowGmsResolvableNotice(fresh, { gmsResolvable: true })).toBe(true);
});
