// Nothing calls these yet: a screen that invites to notifications will.
import { clock } from '@/data/clock';

import { deviceLikelyCannotRegister, setPushLocalState, type PushLocalState } from './pushState';

/** When to invite to notifications, and when to say that this device has none. */
type Device = { pushCapable: boolean; now?: number };

export const shouldShowPrimer = (
  state: PushLocalState,
  { pushCapable, turnCompleted, now }: Device & { turnCompleted: boolean },
): boolean =>
  pushCapable &&
  turnCompleted &&
  !state.enabled &&
  state.promptDismissedAt === null &&
  state.deniedAt === null &&
  !deviceLikelyCannotRegister(state, now);

/** A smaller reminder for those who waved the first question aside. */
export const shouldShowNudge = (
  state: PushLocalState,
  { pushCapable, gmsNeedsAttention = false, now }: Device & { gmsNeedsAttention?: boolean },
): boolean =>
  !gmsNeedsAttention &&
  pushCapable &&
  !state.enabled &&
  !state.nudgeDismissed &&
  state.promptDismissedAt !== null &&
  !deviceLikelyCannotRegister(state, now);

export function shouldShowUnsupportedNotice(
  state: PushLocalState,
  device: Device & { gmsResolvable?: boolean; gmsUnavailable?: boolean },
): boolean {
  if (state.nudgeDismissed || device.gmsResolvable) return false;
  if (device.gmsUnavailable) return true;
  return device.pushCapable && deviceLikelyCannotRegister(state, device.now);
}

export const shouldShowGmsResolvableNotice = (
  state: PushLocalState,
  { gmsResolvable }: { gmsResolvable: boolean },
): boolean => gmsResolvable && !state.enabled && !state.nudgeDismissed;

export const markPromptDismissed = (at = clock.now()): void =>
  setPushLocalState({ promptDismissedAt: at });
export const markNudgeDismissed = (): void => setPushLocalState({ nudgeDismissed: true });
