import { callListeners } from './callListeners';

/** A set of listeners: what most services tell their changes with. */
export type Signal<Values extends unknown[] = []> = {
  /** Gives back how to unsubscribe. */
  subscribe(listener: (...values: Values) => void): () => void;
  emit(...values: Values): void;
};

export function createSignal<Values extends unknown[] = []>(): Signal<Values> {
  const listeners = new Set<(...values: Values) => void>();
  return {
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    // A copy: a listener that is added meanwhile waits for the next change.
    emit: (...values) => callListeners(new Set(listeners), ...values),
  };
}
