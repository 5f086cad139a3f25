import { callListeners } from '@/data/signals/callListeners';

/** Tells that a purchase of gems was credited by the gateway and finished in the platform's store. */
const listeners = new Set<() => void>();

export function subscribePurchaseSuccess(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const emitPurchaseSuccess = (): void => callListeners(new Set(listeners));
