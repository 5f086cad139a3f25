/*
 * Switches this device's notifications on and off, and keeps the local state, the telemetry and
 * the gateway in step. Switching on runs in a fixed order: channel, permission, token, calling off
 * a pending removal, then the report to the gateway. Only when all of that has passed is the
 * device marked as enabled. A failure on the way is counted, and enough recent ones mark the
 * device as unable.
 */
import { fieldsOf } from '@/data/http/jsonFields';
import { track } from '@/data/telemetry/telemetry';

import { failureProps } from './failureProps';
import {
  acquirePushToken,
  currentPushChannel,
  requestPushPermission,
  type PushChannel,
} from './pushCapability';
import { callOffPushRemoval, removePushDevice } from './pushRemoval';
import {
  clearRegisterFailures,
  deviceLikelyCannotRegister,
  markDenied,
  markDisabled,
  markEnabled,
  markRegisterFailed,
  readPushLocalState,
} from './pushState';

/** Tells the gateway about this device. */
export type PushReporter = {
  register(device: { channel: PushChannel; token: string }): Promise<void>;
  preferences(preferences: Record<string, boolean>): Promise<unknown>;
};

export type EnableOutcome = 'granted' | 'denied' | 'unavailable' | 'error';

let reporter: PushReporter | null = null;

export const setPushReporter = (next: PushReporter | null): void => void (reporter = next);

/** For a screen with a switch for each kind of notification; there is none yet. */
export const postPreferences = (preferences: Record<string, boolean>): void =>
  void reporter?.preferences(preferences).catch(() => {});

export function pushErrorCode(failure: unknown): string {
  const { code } = fieldsOf(failure);
  // A code that is not a string, or is blank, is reported as 'unknown'; others are trimmed.
  return (typeof code === 'string' && code.trim()) || 'unknown';
}

/** Switches notifications on: asks the user, then puts this device on the gateway's list. Never rejects. */
export async function enablePush(
  onStage: (stage: 'requesting' | 'registering') => void = () => {},
): Promise<EnableOutcome> {
  const channel = currentPushChannel();
  if (!channel) return 'unavailable';
  let wasLeaving = false;
  try {
    onStage('requesting');
    const decision = await requestPushPermission();
    if (decision === 'unavailable') return decision;
    track('notif_permission', { decision, prompt_source: 'enable_push' });
    if (decision === 'denied') {
      markDenied();
      return decision;
    }
    onStage('registering');
    const token = await acquirePushToken();
    // This must come before the register call: a removal still due could otherwise take the device
    // off the list again after it was put there.
    wasLeaving = callOffPushRemoval();
    await reporter?.register({ channel, token });
  } catch (error) {
    noteFailure(error);
    // The removal called off above is still owed when registering failed, so it is made due again.
    if (wasLeaving) removePushDevice();
    return 'error';
  }
  markEnabled();
  clearRegisterFailures();
  track('notif_register', { status: 'ok' });
  return 'granted';
}

function noteFailure(error: unknown): void {
  const err_code = pushErrorCode(error);
  track('notif_register', { status: 'error', err_code, ...failureProps(error) });
  markRegisterFailed();
  // Read after markRegisterFailed, so the count includes this failure: the second one gives
  // fail_count 2.
  const state = readPushLocalState();
  if (!deviceLikelyCannotRegister(state)) return;
  track('push_device_unsupported', { fail_count: state.registerFailCount, err_code });
}

/** Off at once; the gateway hears of it when it can. */
export function disablePush(): void {
  markDisabled();
  removePushDevice();
}
