/**
 * Does nothing, so a test can call it without a browser.
 */
export function installKeyboardUse(): void {}
