/**
 * Does nothing in all three, so no listeners are left on a window.
 */
export function swallowDragClick(): void {}

export function installPressGuard(): void {}

export function installPressEnd(): void {}
