import { readSessionToken, subscribeSessionToken } from '@/data/session/sessionStore';
import { onForegroundReturn } from '@/data/signals/appLifecycle';
import { subscribeNetworkRecovery } from '@/data/signals/networkRecovery';

import { gemsStoreAvailable } from './gemsStore';
import { subscribePurchaseSuccess } from './purchaseFeed';
import { gemsStoreProvider } from './storeProvider';
import { refreshWalletBalance } from './wallet';

/**
 * Sees to it that gems arrive for everything that was paid for: what an earlier run left over, what the
 * store reports late, and what waited for the network or a sign-in. Loads the store's library.
 */
export function installGemsStoreReplay(): () => void {
  if (!gemsStoreAvailable()) return () => {};
  const store = gemsStoreProvider();
  if (!store.available()) return () => {};

  let sweptSession = '';
  let isAskedAgain = false;
  async function sweep(): Promise<void> {
    const session = readSessionToken();
    // More may have been paid for since the sweep began, which can take minutes.
    isAskedAgain = session === sweptSession;
    if (!session || isAskedAgain) return;
    sweptSession = session;
    await store.restore();
    if (sweptSession !== session) return;
    sweptSession = '';
    if (isAskedAgain) await sweep();
  }

  const uninstalls = [
    () => void (sweptSession = ''),
    subscribePurchaseSuccess(() => void refreshWalletBalance()),
    store.installUnfinishedRecovery(),
    onForegroundReturn(() => void sweep()),
    subscribeNetworkRecovery(() => void sweep()),
    // What was refused to the session before may be meant for this one.
    subscribeSessionToken(() => void sweep()),
  ];
  return () => uninstalls.forEach((uninstall) => uninstall());
}
