import { createSignal } from './signal';

/** Counts the moments at which the network is believed to work again. */
let epoch = 0;
const recovery = createSignal();

export const networkRecoveryEpoch = (): number => epoch;

export const subscribeNetworkRecovery = recovery.subscribe;

export function signalNetworkRecovered(): void {
  epoch += 1;
  recovery.emit();
}
