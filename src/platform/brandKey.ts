import Constants from 'expo-constants';
import { Platform } from 'react-native';
import { requireOptionalNativeModule } from 'expo';

/**
 * The brand key that the installed app was built with. `Constants.expoConfig` may belong to a
 * downloaded update, so on a phone only the manifest inside the installed package counts.
 */
export function readNativeBrandKey(): unknown {
  if (Platform.OS === 'web') return Constants.expoConfig?.extra?.brandKey;
  const manifest: unknown = requireOptionalNativeModule<{ manifest?: unknown }>(
    'ExponentConstants',
  )?.manifest;
  const record: unknown = typeof manifest === 'string' ? JSON.parse(manifest) : manifest;
  return (record as { extra?: { brandKey?: unknown } } | null | undefined)?.extra?.brandKey;
}
