import type { AppleCredential, AppleSignIn } from '../appleSignIn';

/** Absent, as on Android, until a test makes it available. */
export const appleSignIn = {
  isAvailable: jest.fn(async (): Promise<boolean> => false),
  signIn: jest.fn<Promise<AppleCredential>, [nonce: string]>(),
} satisfies AppleSignIn;
