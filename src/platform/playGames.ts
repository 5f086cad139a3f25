import { requireOptionalNativeModule } from 'expo';

/** Sign-in to Play Games Services. Answers are checked by the caller. */
export type PlayGames = {
  /** Gives a code for the gateway, made out to its client id; no text when the player is not signed in. */
  requestServerAuthCode?(clientId: string, forceRefreshToken: boolean): Promise<unknown>;
  getPlayerDisplayName?(): Promise<unknown>;
  /** Shows the platform's own sign-in; true when the player ends up signed in. */
  signIn?(): Promise<unknown>;
};

/** In a build that names no Play Games project it has no functions. */
export const loadPlayGames = (): PlayGames | null =>
  requireOptionalNativeModule<PlayGames>('PlayGames');
