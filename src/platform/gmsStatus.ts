import { requireOptionalNativeModule } from 'expo';

/** Whether Google Play services work on this device. Answers are checked by the caller. */
export type GmsStatusModule = {
  probe(): unknown;
  /** Shows the system's own dialog that repairs or updates them. */
  promptResolve(): Promise<unknown>;
};

export const loadGmsStatus = (): GmsStatusModule | null =>
  requireOptionalNativeModule<GmsStatusModule>('GmsStatus');
