/**
 * Neither does anything, so their order doesn't matter in a test.
 */
export const holdSplash = (): void => {};
export const hideSplash = (): void => {};
