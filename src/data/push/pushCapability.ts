/*
 * Holds the push provider in use and answers through it which channel fits, whether the user
 * permits notifications, and what the device's token is. The provider has to be set first: without
 * one there is no channel, the permission is 'unavailable' and asking for a token throws.
 */
import { resolvePushAndroidChannel } from '@/data/build/env';
import { track } from '@/data/telemetry/telemetry';

import { awaitPushRegistrationToken } from './awaitPushRegistrationToken';
import { failureProps } from './failureProps';
import { gmsCountsAsAvailable, readGmsStatus } from './gmsStatus';
import type { PushProvider } from './pushProvider';

/** What this device can do about notifications. */
export type PushChannel = 'apns' | 'fcm' | 'jpush';
export type PushPermission = 'granted' | 'denied' | 'unavailable';

let provider: PushProvider | null = null;

export const setPushProvider = (next: PushProvider | null): void => void (provider = next);

export function decidePushChannel(device: {
  platform: 'ios' | 'android';
  hasGooglePlayServices: boolean;
  fcmConfigured: boolean;
  jpushAvailable: boolean;
}): PushChannel | null {
  if (device.platform === 'ios') return 'apns';
  // Both conditions are needed: with Play services but a build set to another channel, the choice
  // falls to 'jpush' if that is available, else to null.
  if (device.hasGooglePlayServices && device.fcmConfigured) return 'fcm';
  return device.jpushAvailable ? 'jpush' : null;
}

function isFcmConfigured(): boolean {
  try {
    return resolvePushAndroidChannel() === 'fcm';
  } catch (error) {
    // A build setting that can't be resolved is tracked and counts as not configured, so choosing
    // a channel goes on without 'fcm'.
    track('push_capability_unresolved', failureProps(error));
    return false;
  }
}

/** Null: this device can't be notified. */
export function currentPushChannel(): PushChannel | null {
  if (!provider) return null;
  return decidePushChannel({
    platform: 'android',
    hasGooglePlayServices:
      provider.hasGooglePlayServices?.() ?? gmsCountsAsAvailable(readGmsStatus()),
    fcmConfigured: isFcmConfigured(),
    jpushAvailable: provider.jpushAvailable?.() ?? false,
  });
}

/** For prompts beside the switch in the settings; there are none yet. */
export const pushCapable = (): boolean => currentPushChannel() !== null;

export const requestPushPermission = async (): Promise<PushPermission> =>
  provider ? provider.requestPermission() : 'unavailable';

/**
 * A provider without checkPermission also gives 'unavailable', which therefore doesn't prove that
 * there is no provider.
 */
export const checkPushPermission = async (): Promise<PushPermission> =>
  provider?.checkPermission ? provider.checkPermission() : 'unavailable';

export async function acquirePushToken(): Promise<string> {
  if (!provider) throw new Error('push provider unavailable');
  return awaitPushRegistrationToken(provider.registrationDriver());
}
