/** Whether Google Play services work on this device. Answers are checked by the caller. */
export type GmsStatusModule = {
  probe(): unknown;
  /** Shows the system's own dialog that repairs or updates them. */
  promptResolve(): Promise<unknown>;
};

/** Null: no kept library tells more than yes or no. A native module of the app could be put here. */
export const loadGmsStatus = (): GmsStatusModule | null => null;
