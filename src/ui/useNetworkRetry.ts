import { useEffect, useEffectEvent, useRef } from 'react';

import { networkRecoveryEpoch, subscribeNetworkRecovery } from '@/data/signals/networkRecovery';

/** Tries again what has failed as soon as the network is back, also when it came back during the try that failed. */
export function useNetworkRetry(hasFailed: boolean, retry: () => void): void {
  const epochOfTry = useRef(0);
  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    if (!hasFailed) {
      epochOfTry.current = networkRecoveryEpoch();
      return;
    }
    if (networkRecoveryEpoch() !== epochOfTry.current) tryAgain();
    else return subscribeNetworkRecovery(() => tryAgain());
  }, [hasFailed]);
}
