import { AppleAuthenticationScope, isAvailableAsync, signInAsync } from 'expo-apple-authentication';

/** The system's own sign-in with Apple, which only iOS has. */
export type AppleCredential = {
  /** The same for every sign-in of this person to this app. */
  user: string;
  identityToken: string | null;
  /** Apple tells these two at the first sign-in only. */
  email: string | null;
  fullName: { givenName: string | null; familyName: string | null } | null;
};

export type AppleSignIn = {
  isAvailable(): Promise<boolean>;
  /** Asks for name and e-mail address too. Rejects with a `code`, also when the user cancels. */
  signIn(nonce: string): Promise<AppleCredential>;
};

export const appleSignIn: AppleSignIn = {
  isAvailable: isAvailableAsync,
  signIn: (nonce) =>
    signInAsync({
      nonce,
      requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
    }),
};
