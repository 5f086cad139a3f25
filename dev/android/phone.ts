/** What a phone keeps while the app is closed, started anew or killed. */
export type Phone = {
  /** The link that the app's activity was opened with, until the app has let go of it. */
  link: string | null;
  /** The app's key-value stores, by their names. */
  readonly stores: Map<string, Map<string, unknown>>;
  /** The system's encrypted store. */
  readonly secrets: Map<string, string>;
};

export const newPhone = (): Phone => ({ link: null, stores: new Map(), secrets: new Map() });

/** The running app, as native code reaches it. */
export type AppHost = {
  /** Tells the app's listeners of an event. */
  emit(event: string, payload?: unknown): void;
  /** The same for the listeners of one of Expo's modules. */
  tell(module: string, event: string, payload: unknown): void;
  /** Something else comes to the front, and goes again. */
  leave(): void;
  comeBack(): void;
};
