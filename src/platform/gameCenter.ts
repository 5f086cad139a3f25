/** Sign-in to Game Center, on iOS only. Its answer is checked by the caller. */
export type GameCenter = { fetchIdentitySignature?(interactive: boolean): Promise<unknown> };

/** Null: the app has no such native module. */
export const loadGameCenter = (): GameCenter | null => null;
