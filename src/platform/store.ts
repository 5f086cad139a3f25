import { requireOptionalNativeModule } from 'expo';

/** The phone's own store, where people pay. What it reports about a purchase is proved by the gateway. */
export type StoreClient = {
  /** Rejects when the store can't be reached. */
  connect(): Promise<void>;
  /** Products that the store doesn't know are left out. */
  products(ids: readonly string[], type: StoreProductType): Promise<StoreProduct[]>;
  /** What was bought and not finished yet, also in earlier runs of the app. */
  unfinishedPurchases(): Promise<StorePurchase[]>;
  /** Resolves when the store has taken the request; how it ends is told to the listeners. */
  request(order: StoreOrder): Promise<void>;
  onPurchase(listener: (purchase: StorePurchase) => void): () => void;
  onError(listener: (code: string) => void): () => void;
};

export type StoreProductType = 'in-app' | 'subs';

export type StoreProduct = {
  id: string;
  /** As the store writes it for this user. */
  displayPrice?: string;
  currency?: string;
  /** Ways to subscribe. */
  offers: readonly { token: string; price?: string }[];
};

export type StoreOrder = {
  productId: string;
  type: StoreProductType;
  /** Lets the store tell accounts apart. */
  accountId?: string;
  /** The same for Apple's store, which takes a UUID. */
  accountToken?: string;
  offerToken?: string;
};

export type StorePurchase = {
  productId: string;
  purchaseToken: string;
  /** Ordered, but not paid yet: at a till, or by a parent's consent. */
  isPending: boolean;
  /** What the order said, where it said anything. */
  accountId?: string;
  /** Closes it in the store. A consumable can be bought again only then. */
  finish(isConsumable: boolean): Promise<void>;
};

type Library = typeof import('expo-iap');
type LibraryPurchase = import('expo-iap').Purchase;
type LibraryProduct = NonNullable<Awaited<ReturnType<Library['fetchProducts']>>>[number];

/** Null where the app was built without the store. Loads the library, so don't ask at the start. */
export function loadStoreClient(): StoreClient | null {
  if (!requireOptionalNativeModule('ExpoIap')) return null;
  try {
    return wrap(require('expo-iap'));
  } catch {
    return null;
  }
}

function productOf(product: LibraryProduct): StoreProduct {
  const offers = 'subscriptionOffers' in product ? (product.subscriptionOffers ?? []) : [];
  return {
    id: product.id,
    displayPrice: product.displayPrice,
    currency: product.currency,
    offers: offers.flatMap((offer) => {
      const phases = offer.pricingPhasesAndroid?.pricingPhaseList;
      const token = offer.offerTokenAndroid;
      return token ? [{ token, price: phases?.[0]?.formattedPrice }] : [];
    }),
  };
}

function wrap(library: Library): StoreClient {
  const purchaseOf = (purchase: LibraryPurchase): StorePurchase => ({
    productId: purchase.productId,
    purchaseToken: purchase.purchaseToken ?? '',
    isPending: purchase.purchaseState === 'pending',
    accountId:
      ('obfuscatedAccountIdAndroid' in purchase && purchase.obfuscatedAccountIdAndroid) ||
      undefined,
    finish: (isConsumable) => library.finishTransaction({ purchase, isConsumable }),
  });
  return {
    async connect() {
      if (!(await library.initConnection())) throw new Error('the store did not connect');
    },
    products: async (ids, type) =>
      ((await library.fetchProducts({ skus: [...ids], type })) ?? []).map(productOf),
    unfinishedPurchases: async () => (await library.getAvailablePurchases()).map(purchaseOf),
    async request({ productId, type, accountId, accountToken, offerToken }) {
      const google = { skus: [productId], obfuscatedAccountId: accountId };
      const apple = { sku: productId, appAccountToken: accountToken };
      if (type === 'in-app') {
        await library.requestPurchase({ type, request: { google, apple } });
        return;
      }
      const subscriptionOffers = offerToken ? [{ sku: productId, offerToken }] : undefined;
      await library.requestPurchase({
        type,
        request: { google: { ...google, subscriptionOffers }, apple },
      });
    },
    onPurchase(listener) {
      const subscription = library.purchaseUpdatedListener((purchase) =>
        listener(purchaseOf(purchase)),
      );
      return () => subscription.remove();
    },
    onError(listener) {
      const subscription = library.purchaseErrorListener(({ code }) => listener(code ?? ''));
      return () => subscription.remove();
    },
  };
}
