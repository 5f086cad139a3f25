/** Calls every listener in the order of subscription. One that fails does not keep the others from hearing. */
export function callListeners<A extends unknown[]>(
  listeners: ReadonlySet<(...values: A) => void>,
  ...values: A
): void {
  for (const listener of listeners) {
    try {
      listener(...values);
    } catch {
      // Its own concern.
    }
  }
}
