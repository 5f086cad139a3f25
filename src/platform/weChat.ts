/** Sign-in with the WeChat app. Its answers are checked by the caller. */
export type WeChat = {
  /** Makes the app known to WeChat, which is asked for before anything else. */
  register(appId: string, universalLink: string): Promise<unknown>;
  isInstalled(): Promise<unknown>;
  /** Leads the user to WeChat; true when it was sent. How they decide comes as a result. */
  requestAuth(scope: string, state: string): Promise<unknown>;
  /** A result is a record with `state`, `errCode` and, when the user agrees, `code`. */
  onAuthResult(listener: (result: unknown) => void): () => void;
};

/** Null: the app is built without WeChat's library. A native module of the app could be put here. */
export const loadWeChat = (): WeChat | null => null;
