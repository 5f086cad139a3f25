import { createSignal } from '@/data/signals/signal';

/** Tells which product was credited by the gateway and finished in the platform's store. */
export const { subscribe: subscribePurchaseSuccess, emit: emitPurchaseSuccess } =
  createSignal<[productId: string]>();
