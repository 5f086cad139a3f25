import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';

import { useAccountToken } from '@/data/session/useAccountToken';
import {
  isWalletOfSession,
  refreshWalletBalance,
  subscribeWallet,
  walletSnapshot,
  type WalletRefreshResult,
} from '@/data/gems/wallet';

/** Whether the user has an account for gems, as far as the device and the gateway know. */
export type GemsSession = { signedIn: boolean; markServerRejected: () => void };

export const walletRefreshRejectsSession = (result: WalletRefreshResult): boolean =>
  result.kind === 'failed' &&
  result.reason === 'http' &&
  (result.status === 401 || result.status === 403);

export const purchaseOutcomeRequiresSignIn = (outcome: {
  kind: string;
  reason?: string;
}): boolean => outcome.kind === 'failed' && outcome.reason === 'signin_required';

/** Also keeps the balance up to date: for each new session, and when the screen is come back to. */
export function useGemsSession(): GemsSession {
  const navigation = useNavigation();
  const token = useAccountToken();
  const [rejectedToken, setRejectedToken] = useState('');
  const markServerRejected = useCallback(() => setRejectedToken(token), [token]);

  useEffect(() => {
    if (!token) return;
    let current = true;
    let asking = false;
    const refresh = async () => {
      if (asking) return;
      asking = true;
      const result = await refreshWalletBalance();
      asking = false;
      if (current && walletRefreshRejectsSession(result)) setRejectedToken(token);
    };
    void refresh();
    const unsubscribe = navigation.addListener('focus', () => void refresh());
    return () => {
      current = false;
      unsubscribe();
    };
  }, [token, navigation]);

  return { signedIn: token !== '' && token !== rejectedToken, markServerRejected };
}

/** Null until the gateway has told it to this session. */
export function readGems(): number | null {
  const { synced, gems } = walletSnapshot();
  return synced && isWalletOfSession() ? gems : null;
}

/** The wallet outlives a sign-out: show it to who is signed in. */
export const useGemsBalance = (): number | null => useSyncExternalStore(subscribeWallet, readGems);
