/** A set of listeners, called in the order of their subscription: what most services tell their changes with. */
export type Signal<Values extends unknown[] = []> = {
  /** Gives back how to unsubscribe. */
  subscribe(listener: (...values: Values) => void): () => void;
  /** Hears the next change only. */
  once(listener: (...values: Values) => void): () => void;
  emit(...values: Values): void;
};

export function createSignal<Values extends unknown[] = []>(): Signal<Values> {
  const listeners = new Set<(...values: Values) => void>();
  function subscribe(listener: (...values: Values) => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }
  return {
    subscribe,
    once(listener) {
      const unsubscribe = subscribe((...values) => {
        unsubscribe();
        listener(...values);
      });
      return unsubscribe;
    },
    emit(...values) {
      // A copy: a listener that is added meanwhile waits for the next change.
      for (const listener of [...listeners]) {
        try {
          listener(...values);
        } catch {
          // One that fails does not keep the others from hearing.
        }
      }
    },
  };
}
