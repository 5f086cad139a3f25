/** A phone marks no focus. */
export function installFocusRing(): void {}
