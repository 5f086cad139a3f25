/** A phone is touched. */
export function installKeyboardUse(): void {}
