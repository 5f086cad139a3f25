import { hasSession, subscribeSessionToken } from '@/data/session/sessionStore';
import { onForegroundReturn } from '@/data/signals/appLifecycle';

import { GEMS_STORE_PRODUCT_IDS, gemsStoreAvailable } from './gemsStore';
import { subscribePurchaseSuccess } from './purchaseFeed';
import { gemsStoreProvider } from './storeProvider';
import { refreshWalletBalance } from './wallet';

/**
 * Sees to it that gems arrive for everything that was paid for: what an earlier run left over, what the
 * store reports late, and what waited for a sign-in. Loads the store's library.
 */
export function installGemsStoreReplay(): () => void {
  if (!gemsStoreAvailable()) return () => {};
  const store = gemsStoreProvider();
  if (!store.available()) return () => {};

  let isSweeping = false;
  let isSessionNew = false;
  async function sweep(): Promise<void> {
    if (isSweeping || !hasSession()) return;
    isSweeping = true;
    do {
      isSessionNew = false;
      await store.restore(GEMS_STORE_PRODUCT_IDS);
      // What was refused to the session before may be meant for this one.
    } while (isSessionNew && hasSession());
    isSweeping = false;
  }

  const uninstalls = [
    subscribePurchaseSuccess(() => void refreshWalletBalance()),
    store.installUnfinishedRecovery(),
    onForegroundReturn(() => void sweep()),
    subscribeSessionToken(() => {
      isSessionNew = true;
      void sweep();
    }),
  ];
  return () => uninstalls.forEach((uninstall) => uninstall());
}
