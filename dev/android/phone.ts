/** What the phone's store knows of a purchase that is not finished. */
export type Purchase = {
  id: string;
  productId: string;
  purchaseToken: string;
  purchaseState: 'purchased' | 'pending';
  platform: 'android';
  store: 'google';
  transactionDate: number;
  quantity: 1;
  isAutoRenewing: false;
  obfuscatedAccountIdAndroid?: string;
};

/** What a phone keeps while the app is closed, started anew or killed. */
export type Phone = {
  /** The link that the app's activity was opened with, until the app has let go of it. */
  link: string | null;
  /** The browser that apps open over themselves, with its first page. */
  readonly browser: PromiseWithResolvers<URL>;
  /** The app's key-value stores, by their names. */
  readonly stores: Map<string, Map<string, unknown>>;
  /** The system's encrypted store. */
  readonly secrets: Map<string, string>;
  /** What was bought and is not finished. */
  readonly purchases: Purchase[];
  /** How the next dialog of the store, and the next ad, end. */
  readonly plans: {
    store: 'bought' | 'pending' | 'cancelled';
    ad: 'watched' | 'closed' | 'missing';
  };
  /** Where the app's requests go. Without it none is answered. */
  readonly fetch?: typeof fetch;
};

export const newPhone = (online?: Pick<Phone, 'fetch'>): Phone => ({
  link: null,
  browser: Promise.withResolvers(),
  stores: new Map(),
  secrets: new Map(),
  purchases: [],
  plans: { store: 'bought', ad: 'watched' },
  ...online,
});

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
