import { ageMs } from '@/data/clock';
import {
  hasAccount,
  hasSession,
  subscribeSession,
  subscribeSessionToken,
} from '@/data/session/sessionStore';
import { onForegroundReturn } from '@/data/signals/appLifecycle';
import { keepTrying } from '@/data/signals/keepTrying';
import { subscribeNetworkRecovery } from '@/data/signals/networkRecovery';

import { keepSaleToItsBuyer } from './sale';
import { refreshWallet, refreshWalletBalance, walletSnapshot } from './wallet';

/** The network is believed to be back more often than it was away. */
const FRESH_MS = 60_000;

async function bringUpToDate(): Promise<boolean> {
  const { lane } = walletSnapshot();
  // A guest's gems are seen in games only.
  if (!hasSession() || (!hasAccount() && lane === null)) return true;
  const result = await (lane === null ? refreshWalletBalance() : refreshWallet(lane));
  // One refusal may be a stray one.
  return result.kind === 'ok' || !hasSession();
}

/** Asks for the gems of each new session, and again when the user or the network comes back. */
export function installWalletUpkeep(): () => void {
  const refreshing = keepTrying(bringUpToDate);
  const undos = [
    refreshing.stop,
    subscribeSessionToken(refreshing.start),
    subscribeSession(keepSaleToItsBuyer),
    onForegroundReturn(refreshing.start),
    subscribeNetworkRecovery(() => {
      if (ageMs(walletSnapshot().syncedAt) > FRESH_MS) refreshing.start();
    }),
  ];
  return () => undos.forEach((undo) => undo());
}
