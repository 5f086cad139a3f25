import { getInstallReferrerAsync } from 'expo-application';
import { Platform } from 'react-native';

export type ReferrerReader = () => Promise<unknown>;

/** Asks the store which link led to the install; null where no store keeps that. */
export const installReferrerReader = (): ReferrerReader | null =>
  Platform.OS === 'android' ? getInstallReferrerAsync : null;
