/** A phone marks no focus. */
export {};
