import * as Device from 'expo-device';
import { Platform } from 'react-native';

/** A browser has no platform constants; only iOS names an interface idiom. */
const constants = (): Record<string, unknown> => ({ ...Platform.constants });

const FORM_FACTORS = new Map<unknown, 'phone' | 'tablet'>([
  [Device.DeviceType.PHONE, 'phone'],
  [Device.DeviceType.TABLET, 'tablet'],
]);

/** What the device says of itself: by React Native's platform constants, and by the device library. */
export const deviceInfo = {
  systemVersion: (): unknown => Platform.Version,
  platformModel: (): unknown => constants().Model,
  platformBrand: (): unknown => constants().Brand,
  interfaceIdiom: (): unknown => constants().interfaceIdiom,
  modelName: (): unknown => Device.modelName,
  brand: (): unknown => Device.brand,
  formFactor: () => FORM_FACTORS.get(Device.deviceType) ?? null,
  /** Signs of a browser that a script drives. */
  webdriver: (): unknown => globalThis.navigator?.webdriver,
  userAgent: (): unknown => globalThis.navigator?.userAgent,
};
